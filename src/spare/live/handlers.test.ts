/*
 * Checks which of the next programmes are kept when a viewer follows one event. One message about
 * events 5 and 6 goes through the handler, and the dispatched actions are read back in order.
 */
import { expect, test, vi } from 'vitest';
import { WebSocketHandlers } from './handlers';

const programme = { startDate: '2026-05-17T10:00:00.000Z', endDate: '2026-05-17T11:00:00.000Z' };
const message = JSON.stringify({
  programmingInfo: [5, 6].map((liveEventId) => ({
    liveEventId,
    currentProgramme: programme,
    nextProgramme: programme,
  })),
});

test.each([
  ['every event', undefined, [5, 6]],
  ['the one that is followed', 6, [6]],
  ['none while another is followed', 7, undefined],
])('what comes next is kept of %s', (_, liveEventId, expected) => {
  const dispatch = vi.fn();
  const handle = WebSocketHandlers.createEPGMessageHandler();
  handle({ channel: 'c', message }, dispatch, () => ({ preferredLocale: 'en_US', liveEventId }));
  const [localised, next] = dispatch.mock.calls.map(([action]) => action);
  expect(localised.payload).toMatchObject({ programmingInfo: [{}, {}] });
  // While 7 is followed, no second action is dispatched, so `next` is undefined and matches the
  // undefined `expected`.
  expect(next?.payload).toEqual(expected && expect.objectContaining({ contentId: expected }));
});
