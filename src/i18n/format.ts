export const LanguageDirection = { LTR: 'ltr', RTL: 'rtl' } as const;
export type LanguageDirection = (typeof LanguageDirection)[keyof typeof LanguageDirection];

export const LabelNumberAgreement = {
  SINGULAR: 'singular',
  PLURAL: 'plural',
  DUAL: 'dual',
} as const;
export type LabelNumberAgreement = (typeof LabelNumberAgreement)[keyof typeof LabelNumberAgreement];

/** Token name to the value that takes its place. */
export type LabelTokens = Record<string, string | number | null | undefined>;

/**
 * Puts values in place of "{{token}}", the first occurrence of each, one token after the other.
 * A missing value leaves an empty place.
 */
export function getFormattedLabel(text: string, tokens: LabelTokens): string {
  return Object.entries(tokens).reduce(
    // A function, since "$&" and its like in a title would otherwise be read as patterns.
    (result, [token, value]) => result.replace(`{{${token}}}`, () => String(value ?? '')),
    text,
  );
}

export function getLanguageNumberAgreement(
  count: number,
  hasDualForms = false,
): LabelNumberAgreement {
  if (count === 1) return LabelNumberAgreement.SINGULAR;
  if (!hasDualForms) return LabelNumberAgreement.PLURAL;
  if (count === 2) return LabelNumberAgreement.DUAL;
  return count > 10 ? LabelNumberAgreement.SINGULAR : LabelNumberAgreement.PLURAL;
}
