/*
 * Checks the size chosen for a screen width, a programme's share of the shown range, and the range
 * before it.
 */
import { expect, test } from 'vitest';
import {
  calculateProgrammePercentage,
  EPG_SIZES,
  getPastTimeRange,
  getSizeSpecifications,
} from './time';

test('the cards measure programmes by the size of the screen', () => {
  // The breakpoints themselves belong to the smaller size.
  expect([1025, 1024, 860].map(getSizeSpecifications)).toEqual([
    EPG_SIZES.BIG,
    EPG_SIZES.MEDIUM,
    EPG_SIZES.SMALL,
  ]);
  const at = (time: string) => Date.parse(`2024-05-17T${time}Z`);
  const range = { fromTs: at('10:00'), toTs: at('11:30') };
  const programme = { startDate: at('09:00'), endDate: at('10:45') };
  // A width of 900 shows 90 minutes; 10:00 to 10:45 covers 45 of them.
  const percentage = calculateProgrammePercentage(
    900,
    { differenceInPast: true },
    programme,
    range,
  );
  expect(percentage).toBe(50);
  // The size passed in overrides the width: three hours back from 10:00.
  expect(getPastTimeRange({ current: range }, 0, 900, undefined, EPG_SIZES.BIG)).toEqual({
    fromTs: at('07:00'),
    toTs: at('10:00'),
  });
});
