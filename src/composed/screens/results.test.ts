/*
 * Checks the three steps from a viewer's choice to new results: rewriting the address of the view,
 * waiting while words are typed, and turning ticked options into an action. The addresses and
 * options are plain values in and out; only the typing needs a clock, which is faked.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { getFilterAction, toggleOption } from '../elements/filters/filterState';
import { createTypingPause } from './typingPause';
import { withFacets, withoutFacets, withQuery, withSort } from './viewAddress';

/**
 * Has two facets, a sort order and a page size, so that each change can show what it leaves alone.
 */
const ADDRESS = 'https://tv.test/search?query=har&facet=a%3A1&facet=b%3A2&sort=title&rpp=24';
/**
 * Decoded for reading, but still in order: the expectations also fix that new facets go to the
 * end.
 */
const read = (address: string) => decodeURIComponent(new URL(address).search);

// Empty words and the order of relevance remove their parameter instead of leaving it empty. Each
// filter becomes one facet, its values joined by commas.
it.each([
  ['other words', withQuery(ADDRESS, 'sea'), '?query=sea&facet=a:1&facet=b:2&sort=title&rpp=24'],
  ['no words', withQuery(ADDRESS, ''), '?facet=a:1&facet=b:2&sort=title&rpp=24'],
  ['no filters', withoutFacets(ADDRESS), '?query=har&sort=title&rpp=24'],
  [
    'other filters',
    withFacets(ADDRESS, { genre: ['drama', 'comedy'], lang: ['en'] }),
    '?query=har&sort=title&rpp=24&facet=genre:drama,comedy&facet=lang:en',
  ],
  [
    'the order of relevance',
    withSort(ADDRESS, 'relevance', 'DESC'),
    '?query=har&facet=a:1&facet=b:2&rpp=24&sortDirection=DESC',
  ],
])('an address takes %s and keeps the rest', (_, address, query) => {
  expect(read(address)).toBe(query);
});

describe('while the viewer types', () => {
  beforeEach(() => void vi.useFakeTimers());
  afterEach(() => void vi.useRealTimers());

  // 'ha' has not gone after 1999 ms, and 'har' goes at once and takes its place. 'harb' is still
  // waiting after 900 ms when 'harbo' replaces it. The last 'ha' gives way to the empty text,
  // which is sent too, as it clears the search.
  it('few letters wait long, three go at once, more wait a moment, and only the newest goes', () => {
    const send = vi.fn();
    const typing = createTypingPause(send);
    typing.type('h');
    typing.type('ha');
    vi.advanceTimersByTime(1999);
    expect(send).not.toHaveBeenCalled();
    typing.type('har');
    vi.advanceTimersByTime(5000);
    typing.type('harb');
    vi.advanceTimersByTime(900);
    typing.type('harbo');
    vi.advanceTimersByTime(5000);
    typing.type('ha');
    typing.type('');
    vi.advanceTimersByTime(5000);
    expect(send.mock.calls.flat()).toEqual(['har', 'harbo', '']);
  });
});

it('a choice is sent once for each change, and reset when nothing is left', () => {
  const drama = { filterKey: 'genre', value: 'drama' };
  const actions = {
    apply: { action: { type: 'APPLY', data: { url: 'u' } } },
    reset: { action: { type: 'RESET' } },
  };
  // Each step builds on the one before: `one` is used again below, so toggling must not change the
  // object it is given.
  const one = toggleOption(undefined, drama);
  const two = toggleOption(one, { filterKey: 'genre', value: 'crime' });
  expect(two).toEqual({ genre: ['drama', 'crime'] });
  expect(getFilterAction(one, two, actions)).toEqual({
    type: 'APPLY',
    data: { url: 'u', facets: two },
  });
  // An active option is taken out, and its key goes with the last value, which leaves an empty
  // object and so a reset.
  const none = toggleOption(one, { ...drama, isActive: true });
  expect(none).toEqual({});
  expect(getFilterAction(one, none, actions)).toEqual({ type: 'RESET' });
  // Undefined and an empty object both mean that nothing is chosen, so going from one to the other
  // sends nothing.
  expect(getFilterAction(undefined, {}, actions)).toBeUndefined();
  expect(getFilterAction(one, one, actions)).toBeUndefined();
  // An earlier reset was lost while the page was on its way.
  expect(getFilterAction({}, {}, actions, true)).toEqual({ type: 'RESET' });
  // The page was made with an option that nobody here has chosen.
  const ticked = { ...drama, isActive: true };
  expect(toggleOption({ lang: ['en'] }, ticked)).toEqual({ lang: ['en'] });
  // Unticking such an option has to lead to a reset although nothing was chosen here before. From
  // undefined, the result can't be a plain empty object, for which no action is expected above.
  // Whatever marks it must not show in the next choice.
  for (const before of [undefined, {}]) {
    const after = toggleOption(before, ticked);
    expect(getFilterAction(before, after, actions)).toEqual({ type: 'RESET' });
    expect(toggleOption(after, { filterKey: 'lang', value: 'en' })).toEqual({ lang: ['en'] });
  }
});
