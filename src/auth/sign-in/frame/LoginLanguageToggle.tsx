/*
 * Shows the language in force as a button and opens the choice of languages when it is pressed.
 * The tenant's data decide whether the button appears and whether it shows a code, a flag or both.
 * On the PIN screen its spoken label also carries the sign-in instructions, handed in as an
 * appendix by LoginHeader. A focus guide around the row takes the button as its destination.
 */
import { StyleSheet, View } from 'react-native';
import { Platform } from '../../../core/platform/Platform';
import { LanguageBadgeStyles } from '../../../core/realm/enums';
import { FocusGuide, useFocusGuideDestinationRef } from '../../../focus/FocusGuide';
import { FocusKeys } from '../../../focus/focusKeys';
import { TRANSLATION_LABELS } from '../../../i18n/labelKeys';
import { useLabels } from '../../../i18n/useLabels';
import { CountryFlag } from '../../../icons/CountryFlag';
import { em } from '../../../theme/em';
import { Styles } from '../../../theme/styles';
import { BackgroundColor } from '../../../ui/components/button/BaseButton';
import { Button } from '../../../ui/components/button/Button';
import {
  useHasLanguageChoice,
  useLanguageBadgeStyle,
  useOpenLanguageChoice,
} from './languageChoice';

/**
 * Exported because AuthenticationView takes it off the screen's height; a row made higher here
 * makes that frame lower by as much.
 */
export const LANGUAGE_TOGGLE_HEIGHT = em(2);
/**
 * On web-based platforms the flag gets the same measure as the row's height, elsewhere the smaller
 * em(1).
 */
const FLAG_SIZE = em(Platform.isWebBased ? 2 : 1);

type Props = {
  focusKeySuffix: string;
  forceFocus?: boolean;
  /**
   * Given, it is attached to the button in place of the focus guide's own ref.
   */
  focusRef?: (view: View | null) => void;
  /** Spoken after the button's own words. */
  accessibilityLabelAppendix?: string;
};

/** The language in force, which opens the choice of another one. */
export function LoginLanguageToggle({
  focusKeySuffix,
  forceFocus,
  focusRef,
  accessibilityLabelAppendix = '',
}: Props) {
  const badgeStyle = useLanguageBadgeStyle();
  const hasLanguageChoice = useHasLanguageChoice();
  const openLanguageChoice = useOpenLanguageChoice();
  // The ref picks up the button's view, and destinations passes it to the guide around it.
  const { destinations, ref } = useFocusGuideDestinationRef();
  const labels = useLabels([TRANSLATION_LABELS.SELECT_LANGUAGE]);
  // The style falls back to ALL where the tenant names none, so it is empty only if it was set
  // that way. The return stands after the hooks because their number must not change between
  // renders.
  if (!badgeStyle || !hasLanguageChoice) return null;

  const { languageCode, region } = Platform.formattedLocale;
  const { value: label } = labels[TRANSLATION_LABELS.SELECT_LANGUAGE];
  return (
    <FocusGuide destinations={destinations}>
      <View style={styles.row}>
        <Button
          text={languageCode}
          label="chooseLanguage"
          toUpperCase
          size="small"
          justifyPosition="alignEnd"
          backgroundColor={BackgroundColor.TRANSPARENT}
          textStyle={[styles.code, badgeStyle === LanguageBadgeStyles.FLAG && styles.hidden]}
          focusKey={`${FocusKeys.LANGUAGE_TOGGLE}-${focusKeySuffix}`}
          forceFocus={forceFocus}
          focusableRef={focusRef ?? ref}
          accessibilityLabel={`${label} - ${accessibilityLabelAppendix}`}
          invertOrder
          onPress={openLanguageChoice}
        >
          {badgeStyle !== LanguageBadgeStyles.CODE && (
            <CountryFlag region={region} size={FLAG_SIZE} style={styles.flag} />
          )}
        </Button>
      </View>
    </FocusGuide>
  );
}

/**
 * With the FLAG style the button still gets the code as its text, and hidden takes it out of the
 * layout. With the CODE style the flag isn't rendered in the first place.
 */
const styles = StyleSheet.create({
  row: { height: LANGUAGE_TOGGLE_HEIGHT },
  code: { fontSize: Styles.FONT_SIZE_BIG },
  hidden: { display: 'none' },
  flag: { marginStart: Styles.PADDING_SMALL },
});
