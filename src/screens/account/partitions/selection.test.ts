/*
 * Checks the pure rules of choosing: which values count as chosen once presses are laid over what
 * the service holds, and whether a further press is allowed. Both tables build their types with
 * the same small factory, and the second feeds the result of the first function into the other, as
 * the hook does.
 */
import { describe, expect, test } from 'vitest';
import type { PartitionType } from '../../../data/user/partitions/types';
import { type Change, canBeSelected, getSelectedValues } from './selection';

/**
 * Each letter in `held` marks one of the options a to d as selected; `fields` comes last and so
 * overrides the limits.
 */
const type = (held: string, fields: Partial<PartitionType> = {}): PartitionType => ({
  name: 'league',
  displayName: 'League',
  mappingKey: 'favLeagues',
  minOptions: 0,
  maxOptions: 3,
  userCanChangePartitions: 'ALLOWED',
  options: {
    items: [...'abcd'].map((value) => ({
      value,
      displayName: value,
      status: held.includes(value) ? 'SELECTED' : 'AVAILABLE',
    })),
    pagingResponse: { lastSeen: '', moreDataAvailable: false },
  },
  ...fields,
});

const change = (value: string, isAdded: boolean, mappingKey = 'favLeagues'): Change => ({
  mappingKey,
  value,
  isAdded,
});
const SINGLE = { maxOptions: 1 };

describe('what is chosen', () => {
  // In the second row the held a and c become a, c, b after the first change, then c, b: an added
  // value goes to the end.
  test.each([
    ['as the service holds it', type('ac'), [], ['a', 'c']],
    ['with more, and less', type('ac'), [change('b', true), change('a', false)], ['c', 'b']],
    ['one in place of another', type('a', SINGLE), [change('b', true)], ['b']],
    ['the former one after a refusal', type('a', SINGLE), [], ['a']],
    ['whatever changes elsewhere', type('a'), [change('b', true, 'favTeam')], ['a']],
  ])('%s', (_, options, changes, selected) => {
    expect(getSelectedValues(options, changes)).toEqual(selected);
  });
});

// A full single choice accepts another value because it is replaced, while a full list of three
// refuses a fourth. Taking a value away passes unless it is the one mandatory choice.
test.each([
  ['one more', type('ab'), 'c', true],
  ['one too many', type('abc'), 'd', false],
  ['one of them away', type('abc'), 'a', true],
  ['another in place of the only one', type('a', SINGLE), 'b', true],
  ['the only one away', type('a', SINGLE), 'a', true],
  ['the only one away where one is needed', type('a', { ...SINGLE, minOptions: 1 }), 'a', false],
  [
    'one that the viewer may not change',
    type('', { userCanChangePartitions: 'DISALLOWED' }),
    'a',
    false,
  ],
])('choosing %s', (_, options, value, isPossible) => {
  expect(canBeSelected(options, getSelectedValues(options, []), value)).toBe(isPossible);
});
