/*
 * Drives the remote's key handlers with a real MediaSearch and SpokenTime on top of a real Player
 * whose stream is faked. Key events change the position held by the wrapper at once, while the
 * seek reaches the stream's handler later, so the tests move a fake clock and compare three
 * things: the held position, the seeks the handler received and the actions the wrapper was asked
 * for. Exact times matter, because key-downs pass through a throttle and searches run on timers.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { Platform } from '../../../core/platform/Platform';
import { Keys } from '../../../focus/remoteKeys';
import { TextToSpeech } from '../../../focus/textToSpeech';
import builtInTranslations from '../../../i18n/builtInTranslations.json';
import { $translation } from '../../../i18n/translationService';
import type { FakeStream } from '../../handlers/testing';
import { MediaSearch } from './MediaSearch';
import { createRemoteKeys } from './remoteKeys';
import { SpokenTime } from './spokenTime';
import { createWrapper } from './testing';

/** The remote of a television that plays such a stream, with the timeline in focus. */
async function watch(stream: FakeStream, contentTime = 0) {
  const tv = await createWrapper(stream, contentTime);
  const { wrapper } = tv;
  const speech = new SpokenTime(wrapper);
  const search = new MediaSearch(wrapper, speech);
  search.updateVideoJumps();
  const keys = createRemoteKeys(wrapper, search, speech);
  // Without this, arrows and Enter would merely show the controls. It also speaks, which uses up
  // the first announcement.
  keys.setTimelineSelection(true);
  const down = (keyCode: number) => keys.onKeyDown({ keyCode } as KeyboardEvent);
  const up = (keyCode: number) => keys.onKeyUp({ keyCode } as KeyboardEvent);
  return {
    ...tv,
    keys,
    down,
    up,
    /** Where the viewer is told to be. */
    position: () => wrapper.held.contentTime,
    // Takes 210 ms in all, just longer than the 200 ms throttle, so that the next press isn't
    // dropped.
    async press(keyCode: number) {
      down(keyCode);
      await vi.advanceTimersByTimeAsync(100);
      up(keyCode);
      await vi.advanceTimersByTimeAsync(110);
    },
  };
}

const wait = (time: number) => vi.advanceTimersByTimeAsync(time);

// The fake clock must be in place before a test calls watch, since createWrapper advances it while
// loading.
beforeEach(() => {
  vi.useFakeTimers();
  vi.spyOn(Platform, 'isWebBased', 'get').mockReturnValue(true);
});

afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

const HOUR = { duration: 3600 };
/**
 * Live content times count back from the live picture, so this range runs from -600 to 0.
 */
const LIVE = { isLive: true, range: { start: 0, end: 600 } };

describe('an arrow on the timeline', () => {
  it('steps with each press, and the picture follows once', async () => {
    const tv = await watch(HOUR, 125);
    await tv.press(Keys.LEFT);
    expect(tv.position()).toBe(120);
    await wait(500);
    await tv.press(Keys.LEFT);
    await wait(500);
    // The first wish would have been due by now.
    expect(tv.seeks()).toEqual([]);
    // The second key was released at 810 ms. The check above came 610 ms after that, the next one
    // comes 1110 ms after it.
    await wait(500);
    expect(tv.seeks()).toEqual(['seekTo 110']);
    expect(tv.wrapper.held.playerTryingToSetTime).toBe(false);
  });

  it.each([
    [200, 60],
    [150, 30],
  ])('tapped six times, every %i ms, leads %i seconds on', async (pause, seconds) => {
    // The throttle has no trailing call. At 200 ms all six taps count, 6 × 10 = 60; at 150 ms
    // those at 0, 300 and 600 ms pass and the three between are dropped, which gives 30.
    const tv = await watch(HOUR, 0);
    for (let tap = 0; tap < 6; tap++) {
      tv.down(Keys.RIGHT);
      tv.up(Keys.RIGHT);
      await wait(pause);
    }
    expect(tv.position()).toBe(seconds);
  });

  it('runs faster the longer it is held, and stops when it is let go', async () => {
    const tv = await watch(HOUR, 0);
    const places: number[] = [];
    // A held key repeats its key-down without a release. The first one steps through navigateTo to
    // 10; the later ones find isLongPressSeeking set and go through navigateToLoop, gaining 40,
    // 120, 80 and 80 seconds.
    for (let repeat = 0; repeat < 5; repeat++) {
      tv.down(Keys.RIGHT);
      places.push(tv.position());
      await wait(200);
    }
    expect(places).toEqual([10, 50, 170, 250, 330]);
    // However soon after the last key.
    tv.up(Keys.RIGHT);
    const found = tv.position();
    await wait(3000);
    expect(tv.position()).toBe(found);
    expect(tv.seeks()).toEqual([`seekTo ${found}`]);
  });

  // The position is clamped to the edge, but the seek is in stream time: live 0 is 600 and -600 is
  // 0. At the end of a recording the seek stays a second short, 3599 for 3600.
  it.each([
    ['the end of a recording', HOUR, 3595, Keys.RIGHT, 3600, 'seekTo 3599'],
    ['the live picture', LIVE, -4, Keys.RIGHT, 0, 'seekTo 600'],
    ['the oldest picture', LIVE, -597, Keys.LEFT, -600, 'seekTo 0'],
  ])('reaches %s', async (_, stream, from, key, to, seek) => {
    const tv = await watch(stream, from);
    await tv.press(key);
    expect(tv.position()).toBe(to);
    // There is nothing beyond; the wish stands.
    await tv.press(key);
    await wait(1000);
    expect(tv.seeks()).toEqual([seek]);
    // The seek has been sent by now, so a press at the edge must not leave a new wish pending.
    await tv.press(key);
    expect(tv.wrapper.held.playerTryingToSetTime).toBe(false);
  });

  // The next multiple of ten is 60 in all four cases. At 2.8 or 2.5 seconds away it is passed over
  // for the one after; at 3.5 seconds away it is taken.
  it.each([
    [62.8, Keys.LEFT, 50],
    [63.5, Keys.LEFT, 60],
    [57.5, Keys.RIGHT, 70],
    [56.5, Keys.RIGHT, 60],
  ])(
    'leads from %d by key %i to %i, never to where the viewer is already',
    async (from, key, to) => {
      const tv = await watch(HOUR, from);
      await tv.press(key);
      expect(tv.position()).toBe(to);
    },
  );

  it('only shows the controls where there is nothing to move', async () => {
    // A range of 60 seconds is too short for the player to allow moving in it, so Pause and Enter
    // are refused as well as the arrows.
    const tv = await watch({ ...LIVE, range: { start: 0, end: 60 } });
    for (const key of [Keys.LEFT, Keys.RIGHT, Keys.REWIND, Keys.PAUSE, Keys.ENTER]) {
      await tv.press(key);
    }
    await wait(2000);
    expect([tv.position(), tv.seeks(), tv.asked]).toEqual([0, [], []]);
    expect(tv.wrapper.showVideoControls).toHaveBeenCalled();
  });
});

describe('the search keys', () => {
  it('run by themselves, faster with each press and from anew after the third', async () => {
    const tv = await watch(HOUR, 123);
    const walk = async (key: number) => {
      tv.down(key);
      const places = [tv.position()];
      // Let go of at once, so the places that follow show the search running on without the key.
      tv.up(key);
      for (let step = 0; step < 2; step++) {
        await wait(200);
        places.push(tv.position());
      }
      return [tv.wrapper.held.searchSpeed, ...places];
    };
    // Each step takes 200 ms and covers 10, 40 or 80 seconds at speeds 1, 2 and 3. The press
    // itself makes the first step, so the second walk begins at 150 + 40 = 190. Turning round
    // starts at speed 1 again.
    expect(await walk(Keys.FAST_FWD)).toEqual([1, 130, 140, 150]);
    expect(await walk(Keys.FAST_FWD)).toEqual([2, 190, 230, 270]);
    expect(await walk(Keys.FAST_FWD)).toEqual([3, 350, 430, 510]);
    expect(await walk(Keys.FAST_FWD)).toEqual([1, 520, 530, 540]);
    expect(await walk(Keys.REWIND)).toEqual([1, 530, 520, 510]);
    expect(tv.seeks()).toEqual([]);

    // The player is still playing during a search, so Play ends the search and lets its wish
    // through instead of asking the wrapper to play.
    await tv.press(Keys.PLAY);
    const found = tv.position();
    await wait(1000);
    expect(tv.seeks()).toEqual([`seekTo ${found}`]);
    expect(tv.asked).toEqual([]);
  });

  it('start at the live picture too, though its clock runs a little ahead', async () => {
    const tv = await watch(LIVE, 0.3);
    tv.down(Keys.REWIND);
    await wait(500);
    // Steps at 0, 200 and 400 ms lead to -10, -20 and -30.
    expect(tv.position()).toBe(-30);
  });
});

it('says what the keys do', async () => {
  $translation.applyFallback(builtInTranslations);
  // Spied on before watch, whose own selection of the timeline makes the first announcement, the
  // one with the title.
  const speak = vi.spyOn(TextToSpeech, 'speak');
  const tv = await watch(HOUR, 125);
  tv.keys.setTimelineSelection(true);
  await tv.press(Keys.LEFT);
  await tv.press(Keys.FAST_FWD);
  expect(speak.mock.calls.map(([text]) => text)).toEqual([
    'Downstream - Playing at , 2 minutes, and 5 seconds',
    ' - Playing at , 2 minutes, and 5 seconds',
    'Back 10 seconds',
    'Forward',
  ]);
});

it('Back gives a search up, and the picture stays', async () => {
  const tv = await watch(HOUR, 0);
  // The held position is still 0 here, so the 123 expected at the end has to come from the player.
  tv.handler.moveTo(123);
  await tv.press(Keys.FAST_FWD);
  expect(tv.keys.onBack()).toBe(true);
  await wait(2000);
  expect([tv.position(), tv.seeks(), tv.asked]).toEqual([123, [], []]);
});

it('goes where the viewer wished although the player was busy by then', async () => {
  const tv = await watch(HOUR, 100);
  await tv.press(Keys.RIGHT);
  // The wish falls due while an action is running. It has to be kept and carried out afterwards,
  // not lost.
  tv.wrapper.playbackActionRunning = true;
  await wait(1000);
  expect(tv.seeks()).toEqual([]);
  tv.wrapper.playbackActionRunning = false;
  await wait(1000);
  expect(tv.seeks()).toEqual(['seekTo 110']);
});

it('plays and pauses once for each press, however long it is held', async () => {
  const tv = await watch(HOUR);
  for (const key of [Keys.ENTER, Keys.MEDIA_PLAY_PAUSE, Keys.PAUSE]) {
    // The repeats are far enough apart to pass the throttle; what stops them is the flag that the
    // first key-down sets and the release clears.
    for (let repeat = 0; repeat < 3; repeat++) {
      tv.down(key);
      await wait(200);
    }
    tv.up(key);
  }
  expect(tv.asked).toEqual(['toggle', 'toggle', 'pause']);
});

it('Back closes one thing at a time, and then leaves', async () => {
  const tv = await watch(HOUR);
  // The fake wrapper just records what it is asked, so the test closes each thing itself before
  // the next press.
  tv.wrapper.held.showPopupUi = true;
  tv.wrapper.props.forceShowVideoControls = true;
  const press = () => expect(tv.keys.onBack()).toBe(true);
  press();
  tv.wrapper.held.showPopupUi = false;
  press();
  tv.wrapper.props.forceShowVideoControls = false;
  press();
  expect(tv.asked).toEqual(['popup false', 'hide', 'leave']);
});
