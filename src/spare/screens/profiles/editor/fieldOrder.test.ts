/*
 * Checks that `orderFields` finds the editor's real fields, forwards and backwards.
 */
import { expect, test, vi } from 'vitest';
import { $realm } from '../../../../core/realm';
import { type EditedProfile, setupData } from '../../../../screens/profiles/editor/profileFields';
import { orderFields } from './fieldOrder';

test('each field of the editor is found by its key', () => {
  vi.spyOn($realm, 'isKidsProfilesEnabled', 'get').mockReturnValue(true);
  const profile = { profileId: 'p', category: 'SECONDARY', preferences: {} } as EditedProfile;
  const nothing = () => {};
  const fields = setupData(profile, nothing, nothing);
  // Indexes can serve as keys only while `setupData` returns the fields in the enum's order.
  const keys = fields.map((_, key) => key);
  expect(orderFields(fields, keys)).toEqual(fields);
  // `reverse` changes both arrays in place, but the result is built before `fields` is turned.
  expect(orderFields(fields, keys.reverse())).toEqual(fields.reverse());
});
