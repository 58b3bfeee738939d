import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { FocusableElement } from '../focus/FocusableElement';
import { FocusContainer } from '../focus/FocusContainer';
import { FocusKeys } from '../focus/focusKeys';
import { Styles } from '../theme/styles';
import { theme } from '../theme/theme';
import { CardFrame } from '../ui/components/cards/FocusIndicator';
import { LoadingCard } from '../ui/components/LoadingCard';
import { RowTitle } from './RowTitle';
import { getRowTitle } from './rowItems';
import { TITLE_START } from './rowMargins';
import { type StandIn, useHandOver } from './useHandOver';

type Props = StandIn & {
  /** Unknown as long as the service is asked for it. */
  bucketId?: string;
  title?: string;
};

/** Stands in for a row that is not drawn yet, so that no press is lost however quick the keys come. */
export const RowToCome = memo(function RowToCome(props: Props) {
  const { bucketId, title, isDrawn } = props;
  const { isNeeded, onFocusChange } = useHandOver(props, `${FocusKeys.BUCKET}-${bucketId}`);
  if (!isNeeded) return null;
  return (
    <View style={[styles.row, isDrawn && styles.behind]}>
      <RowTitle title={getRowTitle(title ?? '')} />
      <View style={styles.cards}>
        {!bucketId && (
          <View style={styles.loading}>
            <LoadingCard />
          </View>
        )}
        {/* A row to the focus as well: going sideways, nobody gets into one above or below. */}
        <FocusContainer>
          <FocusableElement disableZoom onFocusChange={onFocusChange}>
            {(focused) => (
              <CardFrame focused={focused}>
                <View style={styles.outline} />
              </CardFrame>
            )}
          </FocusableElement>
        </FocusContainer>
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  row: { marginTop: Styles.GUTTER_BIG },
  behind: { position: 'absolute', top: 0, start: 0, zIndex: -1 },
  cards: { alignItems: 'flex-start', marginStart: TITLE_START, paddingTop: Styles.GUTTER },
  loading: { position: 'absolute', top: 0, start: 0 },
  outline: {
    width: Styles.CARD_WIDTH,
    height: Styles.CARD_HEIGHT,
    backgroundColor: theme.NERO_COLOR,
  },
});
