/*
 * Shows a button that counts the seconds until the ad can be skipped and then skips it. The time
 * context supplies the seconds, and the player controls do the skipping.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FocusKeys } from '../../../focus/focusKeys';
import { TRANSLATION_LABELS } from '../../../i18n/labelKeys';
import { useTranslate } from '../../../i18n/TranslationContext';
import { em } from '../../../theme/em';
import { Styles } from '../../../theme/styles';
import { theme } from '../../../theme/theme';
import { usePlayerContext, usePlayerTimeContext } from '../../../tolvar/container/usePlayerContext';
import { BackgroundColor } from '../../../ui/components/button/BaseButton';
import { Button } from '../../../ui/components/button/Button';

/** Counts down to the moment from which the ad may be skipped. */
export function SkipAd() {
  const { translate } = useTranslate();
  const { skipCurrentAd } = usePlayerContext().controls;
  // Negative means no skipping and hides the button. A missing break status is treated the same
  // way through the -1.
  const seconds = usePlayerTimeContext().breakStatus?.whenSkippable ?? -1;
  const [isFocused, setIsFocused] = useState(false);
  if (seconds < 0) return null;
  // At 5 the button is disabled and its text ends in "5s"; at 0 it is enabled and the text becomes
  // the offer to skip.
  const isSkippable = seconds === 0;
  const text = isSkippable
    ? translate(TRANSLATION_LABELS.SKIP_AD)
    : `${translate(TRANSLATION_LABELS.SKIP_AD_IN)} ${seconds}s`;
  // One button serves both stages under the same focus key, so it needn't be replaced when the
  // countdown ends. Its letters lose their shadow only while it has focus and can be pressed.
  return (
    <View style={styles.place}>
      <Button
        focusKey={FocusKeys.PLAYER_SKIP_AD}
        text={text}
        accessibilityLabel={text}
        toUpperCase
        disabled={!isSkippable}
        backgroundColor={BackgroundColor.TRANSPARENT}
        iconDisabledColor={theme.TEXT_COLOR}
        style={styles.button}
        textStyle={[styles.text, !(isSkippable && isFocused) && Styles.TEXT_SHADOW]}
        onFocusChange={setIsFocused}
        onPress={skipCurrentAd}
      />
    </View>
  );
}

/**
 * Level with the ad countdown, which stands at the opposite side of the screen.
 */
const styles = StyleSheet.create({
  place: {
    position: 'absolute',
    top: '90%',
    right: '5%',
    marginEnd: Styles.GUTTER_SMALL,
    backgroundColor: theme.OVERLAY_BACKGROUND_COLOR_LIGHT,
  },
  button: { marginBottom: 0, paddingHorizontal: Styles.GUTTER },
  text: { fontSize: em(1.2) },
});
