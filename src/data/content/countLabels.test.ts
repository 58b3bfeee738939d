/*
 * Checks that the episode label follows the grammar of the mocked locale.
 */
import { expect, it, vi } from 'vitest';
import { Platform } from '../../core/platform/Platform';
import { getTranslatedNumberAgreementLabel } from './countLabels';

it('counts in the grammar of the language', () => {
  const count = (locale: string, number: number) => {
    vi.spyOn(Platform, 'locale').mockReturnValue(locale);
    return getTranslatedNumberAgreementLabel(number, 'VOD_SEASON');
  };
  const [singular, plural, dual] = [count('en_US', 1), count('en_US', 0), count('ar_AE', 2)];
  expect(new Set([singular, plural, dual]).size).toBe(3);
  // Arabic takes the singular label for 11 and the plural for 7; English takes the plural for 0 as
  // well as 2.
  expect([count('ar_AE', 11), count('ar_AE', 7), count('en_US', 2)]).toEqual([
    singular,
    plural,
    plural,
  ]);
  vi.restoreAllMocks();
});
