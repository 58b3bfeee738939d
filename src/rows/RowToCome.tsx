import { memo, useEffect, useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FocusableElement } from '../focus/FocusableElement';
import { useFocus } from '../focus/FocusContext';
import { FocusKeys } from '../focus/focusKeys';
import { Styles } from '../theme/styles';
import { theme } from '../theme/theme';
import { CardFrame } from '../ui/components/cards/FocusIndicator';
import { LoadingCard } from '../ui/components/LoadingCard';
import { RowTitle } from './RowTitle';
import { getRowTitle } from './rowItems';
import { TITLE_START } from './rowMargins';

type Props = {
  /** Its place on the page. */
  index: number;
  /** Unknown as long as the service is asked for it. */
  bucketId?: string;
  title?: string;
  /** The row is there. */
  isDrawn: boolean;
  onRowFocusChange: (index: number) => void;
};

/**
 * Stands in for a row that is not drawn yet, so that no press is lost however quick the keys come:
 * its outline takes focus, and goes when it has handed it on to the row.
 */
export const RowToCome = memo(function RowToCome(props: Props) {
  const { index, bucketId, title, isDrawn, onRowFocusChange } = props;
  const { setFocus } = useFocus();
  const [isFocused, setIsFocused] = useState(false);
  useEffect(() => {
    if (isFocused) onRowFocusChange(index);
  }, [isFocused, onRowFocusChange, index]);
  // With the row, before a key can come in between.
  useLayoutEffect(() => {
    if (isFocused && isDrawn) setFocus(`${FocusKeys.BUCKET}-${bucketId}`);
  }, [isFocused, isDrawn, bucketId, setFocus]);
  if (isDrawn && !isFocused) return null;
  return (
    <View style={[styles.row, isDrawn && styles.behind]}>
      <RowTitle title={getRowTitle(title ?? '')} />
      <View style={styles.cards}>
        {!bucketId && (
          <View style={styles.loading}>
            <LoadingCard />
          </View>
        )}
        <FocusableElement disableZoom onFocusChange={setIsFocused}>
          {(focused) => (
            <CardFrame focused={focused}>
              <View style={styles.outline} />
            </CardFrame>
          )}
        </FocusableElement>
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
