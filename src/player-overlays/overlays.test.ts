/*
 * Checks helpers of the overlays as plain functions, without drawing anything: reading viewer id
 * requests, picking the programmes of a day, wording the outcome of a watchlist change and the
 * texts of a fight.
 */
import { expect, test } from 'vitest';
import { getShownId, getShownTime, isMeantFor, readMessage } from '../playback/vcid/vcid';
import { getSideText } from '../sports/fightCard/fighterStatsTexts';
import { getProgrammesOf } from './menus/epg/useEPGSidebarData';
import { getOutcome } from './menus/watchlist/Watchlists';

// A field that is absent restricts nothing, so an empty request concerns any video. The id is
// compared with its type: the text "1001" is not the number 1001. Durations are in seconds and
// come out in milliseconds, 30 as 30,000; a missing one and 0 both give 10,000.
test.each([
  ['{}', true, 10_000],
  ['{"video":1001,"vcidType":"VOD","duration":30}', true, 30_000],
  ['{"video":"1001"}', false, 10_000],
  ['{"vcidType":"LIVE","duration":0}', false, 10_000],
  ['{"vcidType":"ALL"}', true, 10_000],
])('the request %s for the viewer id concerns what plays: %s', (text, isMeant, time) => {
  const message = readMessage(text);
  // An unreadable message would be null here and fail, as null is neither true nor false.
  expect(message && isMeantFor(message, 1001, 'VOD')).toBe(isMeant);
  expect(message && getShownTime(message)).toBe(time);
});

test('a request for the viewer id that can not be read is none; the short id names the person', () => {
  // The text null is valid JSON but holds no request, so it must end like broken JSON.
  expect([readMessage('no JSON'), readMessage('null')]).toEqual([null, null]);
  expect([getShownId('user1|x|y'), getShownId('user1|x|y', 'LONG')]).toEqual([
    'user1',
    'user1|x|y',
  ]);
});

test('a day of the guide shows what touches it, whichever answer came last', () => {
  const programme = (title: string, startTime: number) => ({ title, startTime, duration: 10 });
  // Each lasts 10, so they span 85–95, 95–105, 150–160 and 200–210. Against the day from 100 to
  // 200 the second counts because it ends inside, and the last doesn't because the end of the day
  // is not part of it.
  const entries = ['before', 'begun', 'within', 'after'].map((title, index) =>
    programme(title, [85, 95, 150, 200][index] as number),
  );
  const shown = getProgrammesOf(entries as never, { fromTs: 100, toTs: 200 });
  expect(shown.map(({ title }) => title)).toEqual(['begun', 'within']);
});

test('an addition to a watchlist that failed is never told as a success', () => {
  // No error stands for success, and 409 for an item that is already on the list.
  const labels = [undefined, { status: 409 }, { status: 500 }].map(
    (error) => getOutcome(error).label,
  );
  expect(labels).toEqual([
    'addToWatchlistSuccess',
    'duplicatedItemMessage',
    'errorOccurredPleaseTryAgain',
  ]);
});

test('a fight result without a label of its own is written as the service names it', () => {
  // Mimics a translator that wraps an unknown key in marks. "decision" has no label here, so the
  // service's own word must appear, with a capital, instead of the marked key.
  const translate = (key: string) => (key === 'win' ? 'WIN' : `__##${key}##__`);
  expect(getSideText('result', 'win - decision', translate)).toBe('WIN - Decision');
  expect(getSideText('result', undefined, translate)).toBe('-');
});
