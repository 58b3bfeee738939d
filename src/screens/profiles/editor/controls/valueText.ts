/*
 * Turns a stored field value into the text that the viewer reads: a translated label for the known
 * values, a language name for a known locale, and otherwise the value as it stands.
 */
import { UserProfileType } from '../../../../data/user/profiles/types';
import { TRANSLATION_LABELS } from '../../../../i18n/labelKeys';
import { i18nLanguages } from '../../../../i18n/languages';
import { translate } from '../../../../i18n/translationService';
import { getLanguageNamePlayerFormat } from '../../../../playback/session/trackLanguages';
import type { FieldValue } from '../profileFields';

const { ON, OFF, ADULT, CHILD } = TRANSLATION_LABELS;

/**
 * The string 'false' is listed beside the boolean because normalizeData writes it for a language
 * that is off.
 */
const LABELS = new Map<FieldValue | undefined, string>([
  [true, ON],
  [false, OFF],
  ['false', OFF],
  [UserProfileType.ADULT, ADULT],
  [UserProfileType.CHILD, CHILD],
]);

/** A field's value in the viewer's words. */
export function getValueText(value?: FieldValue): string {
  const label = LABELS.get(value);
  if (label) return translate(label);
  const text = String(value ?? '');
  // The names are keyed with an underscore, so 'en-US' is looked up as 'en_US'; 'xx' is not found
  // and stays 'xx'.
  const isLocale = Object.hasOwn(i18nLanguages.languageNames, text.replace('-', '_'));
  return isLocale ? getLanguageNamePlayerFormat(text) : text;
}
