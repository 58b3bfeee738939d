/*
 * Checks how programmes are turned into cells for a window from hour 10 to hour 12: pauses filled
 * and merged by prepareProgrammes, slivers dropped by getProgrammesInSight. Times are written as
 * hours, and a helper turns them into milliseconds.
 */
import { expect, test } from 'vitest';
import type { EPGProgrammeItem } from '../../data/guide/types';
import { getProgrammesInSight, prepareProgrammes } from './prepareProgrammes';

const HOUR = 3_600_000;
const programme = (from: number, to: number, placeholder?: boolean) =>
  ({ id: from, startDate: from * HOUR, endDate: to * HOUR, placeholder }) as EPGProgrammeItem;

// In the third case the empty half hour from 10, the given gap up to 11 and the empty hour up to
// 12 merge into one gap.
test.each([
  [
    'what is on without a pause stays as it is',
    [
      [10, 11],
      [11, 13],
    ],
    ['10-11', '11-13'],
  ],
  [
    'a pause is one gap',
    [
      [9.5, 10.5],
      [11, 13],
    ],
    ['9.5-10.5', 'gap 10.5-11', '11-13'],
  ],
  [
    'gaps that follow each other are one',
    [
      [10.5, 11, true],
      [12, 13],
    ],
    ['gap 10-12', '12-13'],
  ],
  ['what is far away leaves the hours to the card of a silent channel', [[2, 3]], []],
] as const)('%s', (_, given, expected) => {
  const programmes = given.map(([from, to, gap]) =>
    programme(from, to, gap as boolean | undefined),
  );
  const range = { fromTs: 10 * HOUR, toTs: 12 * HOUR };
  const shown = prepareProgrammes(programmes, range).map(
    ({ startDate, endDate, placeholder }) =>
      `${placeholder ? 'gap ' : ''}${startDate / HOUR}-${endDate / HOUR}`,
  );
  expect(shown).toEqual(expected);
});

test('a programme of which only seconds are in sight has no cell', () => {
  // In hours, as the helper expects: 5,000 ms, well under the 30,000 of SHORTEST_IN_SIGHT, while
  // the middle programme keeps two hours less ten seconds.
  const fiveSeconds = 5 / 3600;
  const programmes = [
    programme(9, 10 + fiveSeconds),
    programme(10 + fiveSeconds, 12 - fiveSeconds),
    programme(12 - fiveSeconds, 13),
  ];
  expect(getProgrammesInSight(programmes, 10 * HOUR, 12 * HOUR)).toEqual([programmes[1]]);
});
