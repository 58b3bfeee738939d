/*
 * Draws an outline that can take focus in place of a guide row and leaves the change to the real
 * row to useHandOver. The hook gets the key of the real row and the focus changes of the outline,
 * and its answer decides whether anything is drawn.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { EPG_CHANNEL_HEIGHT, EPG_MARGIN_LEFT, EPG_WIDTH } from '../epg/epgConstants';
import { type EPGGridRow, getEPGFocusKey } from '../epg/epgSectionUtils';
import { FocusableElement } from '../focus/FocusableElement';
import { FocusContainer } from '../focus/FocusContainer';
import { FocusKeys } from '../focus/focusKeys';
import { theme } from '../theme/theme';
import { CardFrame } from '../ui/components/cards/FocusIndicator';
import { type StandIn, useHandOver } from './useHandOver';

/** Stands in for a guide's row as long as the row is not drawn, so that no press is lost. */
export const GuideRowToCome = memo(function GuideRowToCome({
  row: { id, bucketId, isDateSelector },
  ...standIn
}: StandIn & { row: EPGGridRow }) {
  // The key in the real row to hand over to: a date selector's is built from bucket and id, a
  // channel's from the id alone.
  const rowKey = isDateSelector
    ? getEPGFocusKey(FocusKeys.EPG_TIME_SELECTOR, bucketId, id)
    : `${FocusKeys.EPG_CHANNEL}-${id}`;
  const { isNeeded, onFocusChange } = useHandOver(standIn, rowKey);
  if (!isNeeded) return null;
  return (
    <View style={[styles.row, standIn.isDrawn && styles.behind]}>
      <FocusContainer>
        <FocusableElement
          // Focus is in the guide already.
          focusKey={getEPGFocusKey(FocusKeys.EPG_CHANNEL, bucketId, id)}
          disableZoom
          onFocusChange={onFocusChange}
        >
          {(focused) => (
            <CardFrame focused={focused}>
              <View style={styles.outline} />
            </CardFrame>
          )}
        </FocusableElement>
      </FocusContainer>
    </View>
  );
});

const styles = StyleSheet.create({
  row: { width: EPG_WIDTH, marginStart: EPG_MARGIN_LEFT },
  behind: { position: 'absolute', top: 0, start: 0, zIndex: -1 },
  outline: { height: EPG_CHANNEL_HEIGHT * 0.9, backgroundColor: theme.NERO_COLOR },
});
