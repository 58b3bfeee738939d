import { expect, test } from 'vitest';
import type { ExternalEPGItem } from '../../../data/guide/types';
import { filterAndSort } from './externalEntries';

test.each([
  ['still to come', false, [30, 90]],
  ['of the day, begun or not,', true, [-1, 30, 90]],
])('what is %s is listed by its start', (_, includeStarted, minutes) => {
  const now = Date.now();
  const entries = [90, 30, -1, 25 * 60].map(
    (minute) => ({ startTime: now + minute * 60_000 }) as ExternalEPGItem,
  );
  expect(
    filterAndSort(entries, includeStarted, now).map(({ startTime }) => (startTime - now) / 60_000),
  ).toEqual(minutes);
});
