/*
 * Checks what is spoken of a card, how its group is read from a key and where a press on it leads.
 * The press tests run the real navigation code against a fake navigator placed in navigatorRef, so
 * they cover the way from the action's data to the route and its parameters.
 */
import { afterAll, afterEach, beforeAll, describe, expect, it, vi } from 'vitest';
import { navigatorRef } from '../../../navigation/navigatorRef';
import { getGroupIndex, getTextFromContentAttributes } from './cardText';
import { onEnterPress } from './onEnterPress';

const text = (value: string) => ({ $type: 'textBlock', attributes: { text: value } });
const block = { $type: 'gridBlock', attributes: { elements: [text('A'), text('B')] } };

// In a group the block wins over the text before it, and each of its lines brings a leading space.
// Without groupingData the block is passed over, even when it comes first.
it.each([
  ['the lines of its block in a group', { groupingData: {}, content: [text('T'), block] }, ' A B'],
  ['its first text', { content: [block, text('T'), text('U')] }, 'T'],
  ['its title without any text', { content: [block] }, 'Title'],
])('a card is spoken with %s', (_name, attributes, spoken) => {
  const card = {
    data: { $type: 'card', attributes },
    action: { type: '', data: { title: 'Title' } },
  };
  expect(getTextFromContentAttributes(card)).toBe(spoken);
});

it('a card of the schedule knows its group', () => {
  expect(getGroupIndex('elements[0]-groups[12]-cards[1]')).toBe(12);
  // Without "groups" lastIndexOf gives -1, so only the final "]" is left to match against and no
  // number is found.
  expect(getGroupIndex('elements[0]-cards[1]')).toBeNaN();
});

describe('a press on a card', () => {
  beforeAll(() => {
    vi.useFakeTimers();
  });
  afterAll(() => {
    vi.useRealTimers();
  });
  afterEach(() => {
    // Quick presses count as one.
    vi.runAllTimers();
    navigatorRef.current = null;
  });

  it.each([
    [{ id: 'a#123', type: 'VOD' }, 'VideoPlayer', { id: 123, type: 'VOD' }],
    [{ id: '123', type: 'VOD' }, 'VideoPlayer', { id: 123 }],
    [{ id: 'a#77', type: 'Season' }, 'Season', { id: '77' }],
    [{ id: 'a#42', type: 'playlist' }, 'Playlist', { id: '42', isFromComposedCard: true }],
    [
      { id: 'a#1', type: 'VOD', accessLevel: 'GRANTED_ON_SIGN_IN' },
      'Authentication',
      { screen: 'Login' },
    ],
  ])('%o opens %s', (data, route, params) => {
    const navigate = vi.fn();
    navigatorRef.current = { isReady: () => true, navigate } as never;
    onEnterPress({ action: { type: 'route', data } })();
    expect(navigate).toHaveBeenCalledWith(route, expect.objectContaining(params));
  });

  it('without a content leads nowhere', () => {
    const navigate = vi.fn();
    navigatorRef.current = { isReady: () => true, navigate } as never;
    // The first two have no id and stop before the type is looked at; "soon" gets as far as play,
    // where it is not a number.
    for (const data of [undefined, { type: 'season' }, { id: 'vod#soon', type: 'VOD' }]) {
      onEnterPress({ action: { type: 'route', data } })();
    }
    expect(navigate).not.toHaveBeenCalled();
  });
});
