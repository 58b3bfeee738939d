/*
 * Takes the expected tags from Intl.getCanonicalLocales instead of writing them out.
 */
import { expect, it } from 'vitest';
import { getCanonicalLocales } from './locale';

it.each(['eng', 'fra', 'fre', 'DEU', 'zho-TW', 'tgl', 'en-us', 'pt-BR', 'qaa'])(
  'writes the language "%s" as newer browsers do',
  (tag) => expect(getCanonicalLocales(tag)).toEqual(Intl.getCanonicalLocales(tag)),
);

it('refuses what is no language', () => {
  // An underscore separates nothing in a language tag.
  expect(() => getCanonicalLocales('en_US')).toThrow(RangeError);
});
