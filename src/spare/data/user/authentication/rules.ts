/*
 * Supplies the checks for form fields as plain data: a rule has a place in the order, a message
 * key and a criterion. Small makers fill a table of fixed rules, to which `getRuleset` adds what
 * the field's configuration asks for before sorting. No value is tested here; that is left to the
 * reader of the rules.
 */
import emojiRegex from 'emoji-regex';
import {
  type AuthenticationFieldName,
  AuthenticationFieldNameEnum as Field,
  RulesetVariant,
} from './enums';
import type { FieldConfiguration, ValidationRule } from './types';

/**
 * Runs from space to tilde. The star lets an empty value pass, so that only the `required` rule
 * objects to one.
 */
const PRINTABLE_ASCII = /^[ -~]*$/;
/** Without the package's "g" flag, which makes every second test start in the middle. */
const EMOJI = new RegExp(emojiRegex(), '');

const LOCAL_PART = /[^<>()[\]\\.,;:\s@"]+(?:\.[^<>()[\]\\.,;:\s@"]+)*|".+"/;
const DOMAIN = /\[\d{1,3}(?:\.\d{1,3}){3}\]|(?:[a-zA-Z\d-]+\.)+[a-zA-Z]{2,}/;
/**
 * Both parts contain alternatives, hence the groups: without them `^` would hold for the first
 * alternative only and `$` for the last.
 */
const EMAIL = new RegExp(`^(?:${LOCAL_PART.source})@(?:${DOMAIN.source})$`);

const required = (errorMessage = ''): ValidationRule => ({
  order: 0,
  errorMessage,
  required: true,
});
const validAscii = (): ValidationRule => ({
  order: 10,
  errorMessage: 'mustBePrintableAscii',
  regex: PRINTABLE_ASCII,
});
/**
 * This pattern describes what is forbidden, so the flag turns the meaning of a match around.
 */
const noEmoji = (): ValidationRule => ({
  order: 11,
  errorMessage: 'noEmoji',
  regex: EMOJI,
  isRegexErrorPattern: true,
});
const maxLength = (length: number): ValidationRule => ({
  order: 21,
  errorMessage: 'isTooLong',
  maxLength: length,
});
const minLength = (length: number): ValidationRule => ({
  order: 22,
  errorMessage: 'isTooShort',
  minLength: length,
});
const matchField = (fieldName: AuthenticationFieldName): ValidationRule => ({
  order: 23,
  errorMessage: 'passwordsDontMatch',
  matchField: fieldName,
});
const validEmail = (): ValidationRule => ({
  order: 31,
  errorMessage: 'emailMustBeInAscii',
  regex: EMAIL,
});
const validRegex = (regex: RegExp, errorMessage = ''): ValidationRule => ({
  order: 40,
  errorMessage,
  regex,
});

/**
 * Plain `Field.PASSWORD` has no entry, so the length limits apply only where the register variant
 * is asked for.
 */
const baseRuleset: Partial<Record<AuthenticationFieldName | RulesetVariant, ValidationRule[]>> = {
  [Field.ADDRESS_LINE_1]: [noEmoji(), validAscii()],
  [Field.ADDRESS_POST_CODE]: [noEmoji(), validAscii(), maxLength(12)],
  [RulesetVariant.PASSWORD_REGISTER]: [minLength(4), maxLength(256)],
  [Field.PASSWORD_CONFIRM]: [noEmoji(), matchField(Field.PASSWORD)],
  [Field.EMAIL]: [noEmoji(), validEmail()],
  [Field.FIRST_NAME]: [noEmoji(), maxLength(64)],
  [Field.LAST_NAME]: [noEmoji(), maxLength(64)],
  [Field.FULL_NAME]: [noEmoji(), maxLength(256)],
  [Field.PHONE_NUMBER]: [noEmoji()],
  [Field.TAX_NUMBER]: [noEmoji()],
};

/** A pattern that cannot be read must not take the whole form down. */
function toPattern(text?: string): RegExp | undefined {
  try {
    return text ? new RegExp(text) : undefined;
  } catch (error) {
    console.warn('A field has an unreadable pattern', error);
    return undefined;
  }
}

/** What a field's value must satisfy, in the order in which a form tells it. */
function getRuleset(field: FieldConfiguration, variant?: RulesetVariant): ValidationRule[] {
  // The table's arrays are shared by all callers, so a copy is made before `push` and `sort`
  // change it in place. A variant replaces the field's own entry and is not added to it.
  const rules = [...(baseRuleset[variant ?? field.fieldName] ?? [])];
  if (field.required) rules.push(required(field.isRequiredMessageLabel));
  const pattern = toPattern(field.regexValidation);
  if (pattern) rules.push(validRegex(pattern, field.invalidMessageLabel));
  // A required post code with a pattern is gathered as 11, 10, 21, 0, 40 and leaves as 0, 10, 11,
  // 21, 40.
  return rules.sort((one, other) => one.order - other.order);
}

export const FormValidationRules = {
  required,
  validAscii,
  noEmoji,
  maxLength,
  minLength,
  matchField,
  validEmail,
  validRegex,
  baseRuleset,
  getRuleset,
};
