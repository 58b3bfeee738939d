/*
 * Pins down the edge cases of small helpers by example; the tests share no state and need neither
 * store nor service.
 */
import { expect, test } from 'vitest';
import {
  replaceApiVersion,
  setUrlParams,
  transformV2PaginationToV4,
} from '../../core/http/apiHelpers';
import { createAction } from './createAction';
import { decodeHTMLEntities, sanitizeObject, sortBy, union, uniqBy } from './dataUtils';
import { memoiseLast } from './memoiseLast';

test('an action has a payload only when one is given, null included', () => {
  // Looks at the keys because `toEqual` would let a `payload: undefined` pass.
  expect(Object.keys(createAction('[A] B'))).toEqual(['type']);
  expect(createAction('[A] B', null)).toEqual({ type: '[A] B', payload: null });
});

test('urls change their version and parameters, or stay as they are', () => {
  expect(replaceApiVersion('http://tv/api/v2', 'v4')).toBe('http://tv/api/v4');
  expect(replaceApiVersion('http://tv/api/v2', '')).toBe('http://tv/api/v2');
  expect(setUrlParams('http://tv/a?timezone=x&b=1', { timezone: 'Europe/Paris' })).toBe(
    'http://tv/a?timezone=Europe%2FParis&b=1',
  );
  // A relative address comes back unchanged, even though `b` was to become 2.
  expect(setUrlParams('/a?b=1', { b: 2 })).toBe('/a?b=1');
  expect(transformV2PaginationToV4({ page: 3, totalPages: 3 }).moreDataAvailable).toBe(false);
});

test('lists keep the first of equal values and their order', () => {
  expect(union([1, 2], [2, 3])).toEqual([1, 2, 3]);
  const items = [
    { id: 2, name: 'a' },
    { id: 1, name: 'b' },
    { id: 2, name: 'c' },
  ];
  expect(uniqBy(items, 'id').map(({ name }) => name)).toEqual(['a', 'b']);
  // The sort is stable: id 1 comes first, then "a" and "c", both with id 2, in their old order.
  expect(sortBy(items, 'id').map(({ name }) => name)).toEqual(['b', 'a', 'c']);
});

test('texts and records lose what they should not show', () => {
  expect(decodeHTMLEntities('&quot;A&quot; &amp; &lt;b&gt;&nbsp;&#039;&euro;')).toBe(
    `"A" & <b> '&euro;`,
  );
  // The ampersand is decoded first, so `&amp;lt;` becomes `&lt;` and then `<`.
  expect(decodeHTMLEntities('Tom &amp; Ann&#039;s &amp;lt;3')).toBe("Tom & Ann's <3");
  const record = { zero: 0, empty: '', none: null, list: [], part: {}, flag: false, text: 'x' };
  expect(sanitizeObject(record)).toEqual({ zero: 0, text: 'x' });
});

test('only the last answer is remembered', () => {
  let runs = 0;
  const sum = memoiseLast((a: number, b: number) => {
    runs += 1;
    return a + b;
  });
  // The third call replaces the remembered answer, so the fourth computes again: three runs for
  // four calls.
  expect([sum(1, 2), sum(1, 2), sum(2, 2), sum(1, 2)]).toEqual([3, 3, 4, 3]);
  expect(runs).toBe(3);
});
