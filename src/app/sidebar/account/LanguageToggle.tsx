/*
 * Shows the current language code on a button that opens the choice of languages. The flag joins
 * it only while the sidebar is open and the badge style is something other than the bare code.
 * Where there is no choice to make, nothing is drawn.
 */
import { StyleSheet, View } from 'react-native';
import {
  useHasLanguageChoice,
  useLanguageBadgeStyle,
  useOpenLanguageChoice,
} from '../../../auth/sign-in/frame/languageChoice';
import { Platform } from '../../../core/platform/Platform';
import { LanguageBadgeStyles } from '../../../core/realm/enums';
import { FocusKeys } from '../../../focus/focusKeys';
import { TRANSLATION_LABELS } from '../../../i18n/labelKeys';
import { useLabels } from '../../../i18n/useLabels';
import { CountryFlag } from '../../../icons/CountryFlag';
import { em } from '../../../theme/em';
import { Styles } from '../../../theme/styles';
import { BackgroundColor } from '../../../ui/components/button/BaseButton';
import { Button } from '../../../ui/components/button/Button';
import { accountStyles } from './styles';

const FLAG_SIZE = em(Platform.isTVOS ? 1.5 : 2);

/** The language in force, and the way to another one. */
export function LanguageToggle({ expanded }: { expanded: boolean }) {
  const labels = useLabels([TRANSLATION_LABELS.SELECT_LANGUAGE]);
  const badgeStyle = useLanguageBadgeStyle();
  const openLanguageChoice = useOpenLanguageChoice();
  // This check calls a hook too, so it comes after the others and before the return; moving it
  // above them would change the number of hooks between drawings.
  if (!useHasLanguageChoice()) return null;

  // A language code "en" is shown as "EN". The spoken label is the translated request to choose a
  // language, as two letters alone would say little.
  const { languageCode, region } = Platform.formattedLocale;
  return (
    <Button
      text={languageCode.toUpperCase()}
      accessibilityLabel={labels[TRANSLATION_LABELS.SELECT_LANGUAGE].value}
      focusKey={`${FocusKeys.SIDE_NAV_BAR}-${FocusKeys.LANGUAGE_TOGGLE}`}
      backgroundColor={BackgroundColor.SECONDARY}
      iconOnly={!expanded}
      disableZoom
      style={accountStyles.button}
      onPress={openLanguageChoice}
    >
      {expanded && badgeStyle !== LanguageBadgeStyles.CODE && (
        <View style={styles.flag}>
          <CountryFlag region={region} size={FLAG_SIZE} />
        </View>
      )}
    </Button>
  );
}

const styles = StyleSheet.create({ flag: { marginEnd: Styles.GUTTER_BIG } });
