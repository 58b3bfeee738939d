import { I18nManager } from 'react-native';
import { Platform } from '../../core/platform/Platform';
import { checkLangDirection } from '../../i18n/locale';
import { restartAfterChoice } from '../../navigation/profileChoice';

const RESTART_IN_MS = 1000;

/** Lays the app out in the direction of the language; tells whether that needs a new start. */
export function applyTextDirection(
  locale: string,
  startTimer: (work: () => void, delay: number) => void,
): boolean {
  const isRTL = checkLangDirection(locale);
  try {
    I18nManager.allowRTL(true);
    if (isRTL === I18nManager.isRTL) return false;
    I18nManager.forceRTL(isRTL);
  } catch (error) {
    // The next start would not know of it either.
    console.warn('The device does not keep the direction', error);
    return false;
  }
  if (Platform.isTVOS || Platform.isAndroid) startTimer(restartAfterChoice, RESTART_IN_MS);
  else restartAfterChoice();
  return true;
}
