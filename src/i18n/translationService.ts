import { getLanguageHeaderKey } from '../core/http/appSteps';
import { $http } from '../core/http/instances';
import { localeId } from '../core/localeId';
import { deviceFlags } from '../core/platform/deviceFlags';
import { Platform } from '../core/platform/Platform';
import { $storage } from '../core/storage';
import { isLabelFile, type LabelFile, Translation } from './Translation';

export const $translation = new Translation({
  storageProvider: $storage,
  http: $http,
  shouldBypassStorageService: deviceFlags.isComcast || deviceFlags.isPanasonic,
});

/** The cached labels may be gone, or of another language: then the service is asked for them. */
async function applyChosen(locale: string, served: LabelFile): Promise<void> {
  const isCached = await $translation.hydrate();
  if (isCached && $translation.selectedLocale === locale) return;
  try {
    await $translation.fetch(getLanguageHeaderKey());
  } catch (error) {
    console.warn('The labels in the chosen language could not be had', error);
    if (!isCached) $translation.applyFallback(served);
  }
}

/**
 * Chooses the labels the app starts with: the served ones, or the cached ones when the viewer has
 * chosen another language than the served one.
 */
export async function setupTranslations(file: LabelFile | null | undefined): Promise<void> {
  try {
    const chosen = await $storage.get(Translation.KEY_SELECTED_LOCALE);
    if (chosen) Platform.setLocale(chosen);
    if (!isLabelFile(file)) throw new Error('The start-up answer holds no labels');
    if (!chosen || chosen === file.selected_locale) await $translation.update(file);
    else await applyChosen(chosen, file);
  } catch (error) {
    console.warn('The served labels could not be set up; the built-in ones are used', error);
    const { default: builtIn } = await import('./builtInTranslations.json');
    $translation.applyFallback(builtIn);
  }
}

/** "en_GB" for English as written in Great Britain. */
export const toLanguageString = ({ language, region }: { language: string; region: string }) =>
  localeId(language, region);

/** The text of a label key, for code that is no component. */
export const translate = (...args: Parameters<Translation['get']>) => $translation.get(...args);
