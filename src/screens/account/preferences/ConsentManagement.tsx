/*
 * Shows a heading, an explanation and one button that opens the consent manager's privacy
 * settings. It keeps no state: the texts come from translations, and the focus props go straight
 * on to the button, so the surrounding page decides where focus lands.
 */
import { StyleSheet, View } from 'react-native';
import { ConsentManager } from '../../../core/consent';
import { FocusKeys } from '../../../focus/focusKeys';
import { BUTTON_LABELS, TTS_LABELS } from '../../../i18n/labelKeys';
import { useTranslate } from '../../../i18n/TranslationContext';
import { Styles } from '../../../theme/styles';
import { theme } from '../../../theme/theme';
import { Text } from '../../../ui/components/Text';
import { PreferencesButton } from './PreferencesButton';

/**
 * Both are optional and concern the button, the one part here that can be pressed.
 */
type Props = { focusRef?: (view: object | null) => void; forceFocus?: boolean };

/** The way back to what the viewer has consented to. */
export function ConsentManagement({ focusRef, forceFocus }: Props) {
  const { translate } = useTranslate();
  return (
    <View style={styles.column}>
      <Text style={[styles.heading, { fontFamily: theme.PRIMARY_FONT }]}>
        {translate(TTS_LABELS.CONSENT_MANAGEMENT)}
      </Text>
      <Text>{translate(TTS_LABELS.CONSENT_MANAGEMENT_DESCRIPTION)}</Text>
      <PreferencesButton
        focusKey={FocusKeys.CONSENT_MANAGEMENT_BUTTON}
        label={BUTTON_LABELS.CONSENT_MANAGEMENT}
        onPress={() => ConsentManager.showPrivacySettings()}
        focusRef={focusRef}
        forceFocus={forceFocus}
      />
    </View>
  );
}

/**
 * The width leaves room for the sidebar at its expanded size, so the text wraps beside it and does
 * not run underneath. Aligning to the start keeps the button from stretching across the column.
 */
const styles = StyleSheet.create({
  column: {
    width: Styles.DEVICE_WIDTH - Styles.SIDEBAR_EXPANDED - 1,
    paddingHorizontal: Styles.GUTTER,
    paddingTop: Styles.GUTTER,
    alignItems: 'flex-start',
    gap: Styles.GUTTER,
  },
  heading: { color: theme.WHITE_COLOR, fontSize: Styles.FONT_SIZE_X_BIGGER },
});
