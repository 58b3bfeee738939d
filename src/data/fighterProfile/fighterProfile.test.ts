/*
 * Checks the way from a fight to the figures on its card. One test sends a request through a whole
 * store to a demo service, which is started once and closed at the end; the others feed small
 * profiles straight to the transform functions.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { configureStore } from '../../app/store/configureStore';
import { connectDemo } from '../core/testing';
import { FighterProfileActions } from './actions';
import { getFighterByCorner, getFighterId } from './participants';
import { FighterProfileSelectors } from './selectors';
import { getHeightInFeet, transformFighterStats } from './transform';
import type { FighterProfile, SubEvent } from './types';

/**
 * Filled in beforeAll, so tests can use it, but tables built at module level can't.
 */
let demo: Awaited<ReturnType<typeof connectDemo>>;

beforeAll(async () => {
  demo = await connectDemo();
});
afterAll(() => demo.close());

test('a fight finds its two fighters, whatever order the table gives them in', async () => {
  const event = await (await fetch(`${demo.url}/api/v2/event/2021`)).json();
  const fight: SubEvent = event.subEvents[0];
  const store = configureStore();
  // External ids are asked for because getFighterByCorner matches on externalSource.
  store.dispatch(
    FighterProfileActions.fetch({
      fighterId1: getFighterId(fight, 0),
      fighterId2: getFighterId(fight, 1),
      withExternalIds: true,
    }),
  );
  const read = () => FighterProfileSelectors.getData(store.getState());
  // The slice starts with isFetching true, so false means that an answer or a failure has arrived.
  await vi.waitFor(() => expect(read().isFetching).toBe(false));
  // Turned round so that the test does not lean on the order of the answer; copied first because
  // reverse works in place on the selector's array.
  const fighters = [...(read().data ?? [])].reverse();
  const [red, blue] = fight.details?.participants ?? [];
  // entries() yields 0 for red and 1 for blue, the positions that getFighterByCorner expects.
  for (const [position, participant] of [red, blue].entries()) {
    const { headerData } = getFighterByCorner(fighters, fight, position) ?? {};
    expect(`${headerData?.firstName} ${headerData?.lastName}`).toBe(participant?.name);
  }
});

// Each row holds a name, the parts of a profile that matter and the parts of the result they lead
// to; toMatchObject ignores the rest.
test.each<[string, Partial<FighterProfile>, object]>([
  [
    'a streak counts from three on',
    { records: { winsStreak: 2 } },
    { headerData: { streak: undefined } },
  ],
  [
    'three wins are a streak',
    { records: { winsStreak: 3 } },
    { headerData: { streak: '3-Fight Win Streak' } },
  ],
  ['no fight yet', { fights: [] }, { lastFight: { result: '-', opponent: undefined } }],
  [
    'a draw and how it came',
    {
      fights: [
        {
          outcome: 'DRAW',
          winMethod: 'DECISION_SPLIT',
          opponent: { firstName: 'Jon', lastName: 'Smith' },
        },
      ],
    },
    { lastFight: { result: 'draw - decisionSplit', opponent: 'J Smith' } },
  ],
  ['nothing measured', { height: 0 }, { data: { height: '', weight: '' } }],
  [
    'a count that is missing is none',
    { wins: 20, losses: null } as never,
    { headerData: { record: '20-0-0' } },
  ],
])('%s', (_name, profile, expected) => {
  expect(transformFighterStats({ fighterID: 1, ...profile })).toMatchObject(expected);
});

// 71.6 stands for the heights that round up to a full foot.
test.each([
  [71, `5' 11"`],
  [71.6, `6' 0"`],
  [undefined, '-'],
])('%s inches are %s', (inches, text) => {
  expect(getHeightInFeet(inches)).toBe(text);
});
