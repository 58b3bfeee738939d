import { Platform } from '../../core/platform/Platform';
import { getLanguageNumberAgreement } from '../../i18n/format';
import { numberAgreementLabelMap } from '../../i18n/labelKeys';
import { i18nLanguages } from '../../i18n/languages';
import { translate } from '../../i18n/translationService';

export { getFormattedLabel } from '../../i18n/format';

/** The text for so many seasons, episodes or videos; the number itself is still to be filled in. */
export function getTranslatedNumberAgreementLabel(
  count: number,
  contentType: keyof typeof numberAgreementLabelMap,
): string {
  const hasDualForms = Platform.lang === i18nLanguages.iso3Map.ara;
  return translate(
    numberAgreementLabelMap[contentType][getLanguageNumberAgreement(count, hasDualForms)],
  );
}
