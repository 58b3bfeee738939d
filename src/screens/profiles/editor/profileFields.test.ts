/*
 * Checks the limits of a name, the rows that each kind of profile gets, the defaults filled into
 * stored and new profiles, and the wording of values. The realm is shared by the tests, so what
 * they change in it is put back.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { $realm } from '../../../core/realm';
import { getValueText } from './controls/valueText';
import {
  type EditedProfile,
  getErrorMessage,
  getSubtitleRealmOptions,
  normalizeData,
  setupData,
} from './profileFields';

// Undoes the spy on the isKidsProfilesEnabled getter after each test.
afterEach(() => vi.restoreAllMocks());

// Blanks around a name do not count: 64 letters between blanks pass, while 65 letters alone are
// too long.
test.each([
  ['', 'nameTooShortErrorMessage'],
  ['   ', 'nameTooShortErrorMessage'],
  ['K', undefined],
  [`  ${'k'.repeat(64)}  `, undefined],
  ['k'.repeat(65), 'nameTooLongErrorMessage'],
])('the name "%s"', (name, error) => {
  expect(getErrorMessage(name)).toBe(error);
});

// There are eight rows at most. The delete row needs a profile that is not the main one and has an
// id, and the type row needs kids profiles, so a main profile without kids has 8 - 2 = 6.
test.each([
  { what: 'a main profile', profile: { category: 'MAIN', profileId: 'p' }, kids: true, rows: 7 },
  { what: 'another one', profile: { category: 'SECONDARY', profileId: 'p' }, kids: true, rows: 8 },
  { what: 'a new one', profile: { category: 'SECONDARY' }, kids: true, rows: 7 },
  { what: 'one without kids', profile: { category: 'MAIN', profileId: 'p' }, kids: false, rows: 6 },
])('$what has $rows fields', ({ profile, kids, rows }) => {
  vi.spyOn($realm, 'isKidsProfilesEnabled', 'get').mockReturnValue(kids);
  const edited = { ...profile, preferences: {} } as EditedProfile;
  const data = setupData(
    edited,
    () => {},
    () => {},
  );
  expect(data).toHaveLength(rows);
  const type = data.find(({ label }) => label === 'profileType');
  expect(type?.disabled).toBe(kids ? profile.category === 'MAIN' : undefined);
  expect(data.some(({ label }) => label === 'deleteProfile')).toBe(rows === 8);
});

// A subtitle choice of false must survive as false, since it is a choice and not a gap.
test('a stored profile keeps its choices, and a new one begins with those of the app', () => {
  const preferences = { language: 'fr_FR', subTitleLanguage: false as const, audioLanguage: 'de' };
  const stored = normalizeData({ displayName: 'Sam', preferences }, 'edit');
  expect(stored).toEqual({
    displayName: 'Sam',
    preferences: { ...preferences, autoAdvance: false },
  });

  const { subtitleLanguages } = $realm.dataRaw;
  // With 'de' alone on offer the en_US locale is no subtitle choice, so the new profile below gets
  // the string 'false'.
  $realm.dataRaw.subtitleLanguages = ['de'];
  expect(getSubtitleRealmOptions().map(({ value }) => value)).toEqual([false, 'de']);
  expect(normalizeData({ displayName: 'Sam' }, 'create')).toMatchObject({
    displayName: '',
    type: 'ADULT',
    category: 'SECONDARY',
    preferences: { language: 'en_US', subTitleLanguage: 'false', autoAdvance: false },
  });
  // A plain assignment is not undone by restoreAllMocks, so the list is put back by hand.
  $realm.dataRaw.subtitleLanguages = subtitleLanguages;
});

test.each([
  [undefined, ''],
  ['en_US', 'English (US)'],
  ['en-US', 'English (US)'],
  ['xx', 'xx'],
])('the value %s reads "%s"', (value, text) => {
  expect(getValueText(value)).toBe(text);
});
