import { useNavigation } from '@react-navigation/native';
import { deviceFlags } from '../../../core/platform/deviceFlags';
import { LanguageBadgeStyles } from '../../../core/realm/enums';
import { useRealmData } from '../../../core/realm/realmContext';
import { useRealmSettings } from '../../../core/realm/settingsContext';
import type { AppSettings } from '../../../core/realm/types';
import { Overlays } from '../../../data/overlay/model';
import { TRANSLATION_LABELS } from '../../../i18n/labelKeys';
import { useOverlay } from '../../../ui/overlays/OverlayContext';

/** Whether the tenant offers more than one language. */
export function useHasLanguageChoice(): boolean {
  const { languages } = useRealmData();
  const { realmLanguages } = useRealmSettings();
  return Math.max(languages?.length ?? 0, realmLanguages?.length ?? 0) > 1;
}

/** How the tenant wants languages shown on this device: by flag, by code or by both. */
export function useLanguageBadgeStyle(): string {
  const appSettings: Record<string, AppSettings | undefined> = useRealmData().appSettings ?? {};
  return appSettings[deviceFlags.PLATFORM]?.languageBadgeStyle ?? LanguageBadgeStyles.ALL;
}

/** Opens the choice of languages, or where the device decides on the language, says so. */
export function useOpenLanguageChoice(): () => void {
  const navigation = useNavigation();
  const { openOverlay } = useOverlay();
  return () =>
    deviceFlags.isWebOs5
      ? openOverlay(Overlays.GenericOverlay, {
          navigation,
          label: TRANSLATION_LABELS.WEBOS5_LANGUAGE_WARNING,
        })
      : openOverlay(Overlays.LanguageToggle, { navigation });
}
