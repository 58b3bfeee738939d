/*
 * Feeds single messages to one basketball and one golf handler and compares everything they
 * dispatch. The handlers keep nothing between messages, so one of each serves all the rows.
 */
import { expect, it, vi } from 'vitest';
import { createBasketballMessageHandler, createGolfMessageHandler } from './liveStatistics';

const basketball = createBasketballMessageHandler({ gameId: 7 });
const golf = createGolfMessageHandler({ tournamentExid: 'open' });
/**
 * Has what a golf scorecard needs to be passed on: rounds, and a first external source with an id.
 * One row empties the sources to see it dropped.
 */
const scorecard = { statType: 'SCORECARD', rounds: [1], externalSources: [{ id: 'x' }] };

it.each([
  [
    'a box score is kept by game',
    basketball,
    { version: 1, statType: 'BOX_SCORE', boxScore: { home: 2 } },
    { type: '[BasketballBoxScore] UPDATE_LIVE_STAT', payload: { id: 7, data: { home: 2 } } },
  ],
  [
    'game information stands for itself',
    basketball,
    { version: 1, statType: 'GAME_INFORMATION', gameInformation: { period: 3 } },
    { type: '[BasketballGameInformation] UPDATE_LIVE_STAT', payload: { period: 3 } },
  ],
  ['a later format is left alone', basketball, { version: 2, statType: 'BOX_SCORE' }, undefined],
  [
    'a scorecard names its tournament',
    golf,
    scorecard,
    { type: '[Golf Scorecard] LIVE_UPDATE', payload: { ...scorecard, tournamentExid: 'open' } },
  ],
  ['a scorecard of nobody', golf, { ...scorecard, externalSources: [] }, undefined],
  [
    'an empty leaderboard is news',
    golf,
    { statType: 'LEADERBOARD_SCORE', leaderboardPlayerScores: [] },
    { type: '[Golf Leaderboard] LIVE_PLAYER_UPDATE', payload: [] },
  ],
  ['a leaderboard without scores', golf, { statType: 'LEADERBOARD_SCORE' }, undefined],
  ['an unknown statistic', golf, { statType: 'WEATHER', rounds: [1] }, undefined],
] as const)('%s', (_, handler, message, action) => {
  const dispatch = vi.fn();
  // The record is wrapped once more, because the handler reads the `message` property of the
  // parsed text.
  handler({ channel: 'c', message: JSON.stringify({ message }) }, dispatch);
  // Compares the whole list of calls, so a second dispatch would fail the row as well.
  expect(dispatch.mock.calls).toEqual(action ? [[action]] : []);
});

it('survives what is no message', () => {
  const dispatch = vi.fn();
  // The first can't be parsed, the second parses to null, and the third has no inner `message`.
  for (const message of ['{', 'null', '{}']) golf({ channel: 'c', message }, dispatch);
  expect(dispatch).not.toHaveBeenCalled();
});
