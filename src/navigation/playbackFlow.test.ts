/*
 * Checks where a press on a video, playlist or locked item leads and which parameters the player
 * gets, with a few rules on sessions and subtitles beside it. Enhanced details are off before each
 * test, so a case that needs them turns them on itself. The press handler keeps its pause between
 * tests, which is why a test that presses has to leave no pause behind for the next one.
 */
import { Alert } from 'react-native';
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { $realm } from '../core/realm';
import type { PlayContent, PlayRequest } from '../data/playback/types';
import { VideoSessionManager } from '../data/playback/videoSessionManager';
import { findSubtitleLanguage } from '../playback/session/trackLanguages';
import { navigatorRef } from './navigatorRef';
import { openPlaylist } from './openPlaylist';
import { getPlayDestination, getVideoParams, playVideoHandler } from './playbackFlow';
import { STACK_NAMES } from './routeConstants';

/**
 * The spy replaces a getter, so each read of the property asks the mock and a value set inside a
 * test takes effect at once.
 */
const enhanced = vi.spyOn($realm, 'hasEnhancedVodDetails', 'get');
beforeEach(() => {
  enhanced.mockReturnValue(false);
});

describe('the route of a press', () => {
  test.each<[string, Partial<PlayContent>, object]>([
    ['a film shows its details', {}, { type: 'VOD', showVideoOverlay: true }],
    [
      'one of a season goes on where it was',
      { seasonId: 34, seriesId: 12 },
      {
        showVideoOverlay: false,
        shouldResumeIfPossible: true,
        watchContextDetails: { seasonId: 34, seriesId: 12 },
      },
    ],
    ['a playlist is a video', { type: 'VOD_PLAYLIST' }, { type: 'VOD', showVideoOverlay: false }],
    [
      'an event to come waits',
      { type: 'LIVE', state: 'live_upcoming' },
      { type: 'LIVE', isLiveUpcoming: true, showVideoOverlay: true },
    ],
    ['one on air plays', { type: 'LIVE' }, { showVideoOverlay: false }],
    [
      'one blocked here tells so',
      { type: 'LIVE', accessLevel: 'GEOBLOCKED' },
      { showVideoOverlay: true },
    ],
    ['a trailer plays', { isTrailer: true }, { showVideoOverlay: false }],
  ])('%s', (_name, content, params) => {
    // Only the fields named in a row are compared, and a row's own `type` replaces the VOD given
    // here.
    expect(getVideoParams({ content: { id: 1, type: 'VOD', ...content } })).toMatchObject(params);
  });
});

describe('a locked video', () => {
  const locked = { id: 1, type: 'VOD', state: 'locked' };
  const forMembers = { id: 1, type: 'VOD', accessLevel: 'GRANTED_ON_SIGN_IN' as const };
  // Rows that leave out `isLoggedIn` count as signed in, which is the default of the function
  // under test.
  test.each<[string, boolean, PlayRequest, string]>([
    ['signed out', false, { content: locked, isLoggedIn: false }, 'login'],
    ['signed out, with details', true, { content: locked, isLoggedIn: false }, 'player'],
    ['signed in', false, { content: locked }, 'nowhere'],
    ['signed in, with details', true, { content: locked }, 'player'],
    [
      'from a composed page',
      true,
      { content: forMembers, isLoggedIn: false, isComposedBucketVod: true },
      'login',
    ],
    ['for members', false, { content: forMembers }, 'login'],
  ])('%s', (_name, hasDetails, request, destination) => {
    enhanced.mockReturnValue(hasDetails);
    expect(getPlayDestination(request)).toBe(destination);
  });

  test('that the viewer has no right to says so', () => {
    const alert = vi.spyOn(Alert, 'alert').mockReturnValue();
    playVideoHandler({ content: locked });
    expect(alert).toHaveBeenCalledOnce();
    // Ends the pause that this press began; otherwise a press in a later test within the same
    // second would be swallowed.
    playVideoHandler.cancel();
  });
});

test.each([
  ['BASIC', STACK_NAMES.Playlist],
  ['SEASON', STACK_NAMES.Season],
])('a playlist of the kind %s opens %s', (playlistType, stack) => {
  const navigate = vi.fn();
  navigatorRef.current = { isReady: () => true, navigate } as never;
  const item = { id: 1, playlistType };
  openPlaylist(item);
  expect(navigate).toHaveBeenCalledWith(stack, item);
  navigatorRef.current = null;
});

test('a second press within a second is the same press, wherever it lands', () => {
  vi.useFakeTimers();
  const sessions = vi.spyOn(VideoSessionManager, 'generateSessionId');
  // The presses fall at 0, 600 and 1800 ms. The second comes 600 ms after the first and is
  // dropped; the third comes 1200 ms after the second, more than the pause of 1000, and counts.
  // Each press that counts makes one session id, hence two calls.
  for (const [pause, id] of [
    [0, 1],
    [600, 2],
    [1200, 3],
  ] as const) {
    vi.advanceTimersByTime(pause);
    playVideoHandler({ content: { id, type: 'VOD' } });
  }
  expect(sessions).toHaveBeenCalledTimes(2);
  vi.useRealTimers();
});

test('no session number is given twice', () => {
  // Both ids draw the same random number, so something other than chance has to keep them apart.
  const random = vi.spyOn(Math, 'random').mockReturnValueOnce(0.5).mockReturnValueOnce(0.5);
  const ids = [VideoSessionManager.generateSessionId(), VideoSessionManager.generateSessionId()];
  random.mockRestore();
  expect(new Set(ids).size).toBe(2);
});

test('subtitles of the same language serve when the region has none', () => {
  // The answer is the bare language, "en", and not the region's "en-GB" that was found.
  expect(findSubtitleLanguage([{ language: 'en-GB' }], 'en-US')).toBe('en');
  expect(findSubtitleLanguage([{ language: 'en-GB' }], 'fr-FR')).toBeUndefined();
});
