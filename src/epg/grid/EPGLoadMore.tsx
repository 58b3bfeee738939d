/*
 * Draws a row with a single button, set in by the same margin and width as the timebar, and passes
 * presses and focus changes on to the caller. It keeps no state, so what a press loads is up to
 * the caller.
 */
import { StyleSheet, View } from 'react-native';
import { FocusKeys } from '../../focus/focusKeys';
import { BUTTON_LABELS } from '../../i18n/labelKeys';
import { useTranslate } from '../../i18n/TranslationContext';
import { Styles } from '../../theme/styles';
import { BackgroundColor } from '../../ui/components/button/BaseButton';
import { Button } from '../../ui/components/button/Button';
import { EPG_MARGIN_LEFT, EPG_WIDTH } from '../epgConstants';

type Props = {
  /**
   * Left out, it falls back to one fixed key, which two of these on a page would share.
   */
  focusKey?: string;
  onPress: () => void;
  onFocus: (focused: boolean) => void;
};

/** Asks for more channels. */
export function EPGLoadMore({ focusKey = FocusKeys.EPG_LOAD_MORE, onPress, onFocus }: Props) {
  const { translate } = useTranslate();
  return (
    <View style={styles.row}>
      <Button
        focusKey={focusKey}
        testID={BUTTON_LABELS.LOAD_MORE}
        label={BUTTON_LABELS.LOAD_MORE}
        accessibilityLabel={translate(BUTTON_LABELS.LOAD_MORE)}
        backgroundColor={BackgroundColor.SECONDARY}
        disableZoom
        zoomRatio={1}
        onPress={onPress}
        onFocusChange={onFocus}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { width: EPG_WIDTH, marginStart: EPG_MARGIN_LEFT, marginTop: Styles.GUTTER_BIG },
});
