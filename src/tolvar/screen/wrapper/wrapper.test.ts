/*
 * Pins down the player wrapper's choices: which tracks it starts with, how it says the time, where
 * a programme begins and ends, and when a voice request leads to a seek. Tests that need a player
 * get one from createWrapper, change its props by hand, call the function under test and then read
 * the handler or the recorded seeks. Kept track choices, the clock and the spied page address live
 * outside the wrapper, so they have to be put back between tests.
 */
import { afterEach, expect, it, vi } from 'vitest';
import * as page from '../../../device/page';
import { forgetChosenTracks, keepChosenTracks } from '../../../playback/session/chosenTracks';
import { chooseTracks } from './chooseTracks';
import { MediaSearch } from './MediaSearch';
import { getProgrammeBoundaries } from './programmeBoundaries';
import { getCurrentTimeLabel, SpokenTime } from './spokenTime';
import { createWrapper } from './testing';
import type { WrapperProps } from './types';
import { answerVoiceRequests } from './voiceRequests';

// Without this, a frozen clock or a mocked address would carry over into the next test.
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

// 3725 is 1 × 3600 + 2 × 60 + 5, and -125 is said without its sign, as 2 minutes and 5 seconds.
it.each([
  [0, ''],
  [30, 'at , ,  30 seconds'],
  [61, 'at , 1 minute, and 1 second'],
  [3725, 'at 1 hour, 2 minutes, and 5 seconds'],
  [-125, 'at , 2 minutes, and 5 seconds'],
])('%i seconds are said as "%s"', (time, phrase) => {
  expect(getCurrentTimeLabel(time)).toBe(phrase);
});

/**
 * The language doubles as the label, so two tracks in one language differ by name only if a test
 * overrides the label.
 */
const track = (lang: string, id = 0) => ({ id, kind: 'subtitles', label: lang, lang });

// es_ES has no exact match and falls to es, pt_BR takes pt-BR although pt stands first, and nl_NL
// matches nothing and gets en-US.
it.each([
  ['es_ES', 'es'],
  ['pt_BR', 'pt-BR'],
  ['nl_NL', 'en-US'],
  ['false', undefined],
  [undefined, undefined],
])('with captions in %s it begins with %s', async (subTitleLanguage, lang) => {
  vi.useFakeTimers();
  const textTracks = ['pt', 'es', 'pt-BR', 'en-US'].map((code) => track(code));
  const audioTracks = [track('fr', 1), track('eng', 2), track('de', 3)];
  const { wrapper, handler } = await createWrapper({ textTracks, audioTracks });
  // Captions are on beforehand, so an undefined result proves that chooseTracks turned them off.
  handler.setCurrentTextTrack(textTracks[0]);
  wrapper.props = { ...wrapper.props, userPreferences: { data: { subTitleLanguage } } };
  chooseTracks(wrapper);
  expect(handler.getCurrentTextTrack()?.lang).toBe(lang);
  expect(handler.getCurrentAudioTrack()?.lang).toBe('eng');
});

it('goes on with the chosen one of two sounds in a language', async () => {
  vi.useFakeTimers();
  const audioTracks = [track('en', 1), { ...track('en', 2), label: 'Commentary' }, track('de', 3)];
  const { wrapper, handler } = await createWrapper({ audioTracks });
  // Both English tracks match the language; the name alone leads to id 2.
  keepChosenTracks({ audio: 'en', audioName: 'Commentary' });
  chooseTracks(wrapper);
  // Forgotten before the check, so that a failing expectation can't leave the choice to later
  // tests.
  forgetChosenTracks();
  expect(handler.getCurrentAudioTrack()?.id).toBe(2);
});

it('finds the sound of a preferred language by its first part', async () => {
  vi.useFakeTimers();
  const audioTracks = [track('en', 1), track('de', 2)];
  const { wrapper, handler } = await createWrapper({ audioTracks });
  wrapper.props = { ...wrapper.props, userPreferences: { data: { audioLanguage: 'de_AT' } } };
  chooseTracks(wrapper);
  expect(handler.getCurrentAudioTrack()?.lang).toBe('de');
});

const NOON = Date.UTC(2026, 0, 1, 12);
const HOUR = 3_600_000;
const onAir = { programmingInfo: { currentProgramme: { startDate: '2026-01-01T11:30:00.000Z' } } };
const replayed = { startDate: NOON - 3 * HOUR, endDate: NOON - 2 * HOUR };

// With the clock at noon, 11:00 to 13:00 from the address wins over the 11:30 start on air and is
// live. An end one millisecond before noon is over, while the start still comes from what is on
// air. A start of "noon" yields no limits, not even 11:30.
it.each([
  ['what is on air', {}, '', { start: NOON - HOUR / 2, isLive: true }],
  [
    'a programme that is over',
    { pastProgramme: replayed },
    '',
    { start: NOON - 3 * HOUR, end: NOON - 2 * HOUR, isLive: false },
  ],
  [
    'a stretch that the address names',
    {},
    `?startOfProgramme=${NOON - HOUR}&endOfProgramme=${NOON + HOUR}`,
    { start: NOON - HOUR, end: NOON + HOUR, isLive: true },
  ],
  [
    'one that is over by now',
    {},
    `?endOfProgramme=${NOON - 1}`,
    { start: NOON - HOUR / 2, end: NOON - 1, isLive: false },
  ],
  ['an address that makes no sense', {}, '?startOfProgramme=noon', { isLive: true }],
])(
  'knows the limits of %s',
  (_, props, query, { start, end, isLive }: { start?: number; end?: number; isLive: boolean }) => {
    vi.useFakeTimers({ now: NOON });
    vi.spyOn(page, 'getPageAddress').mockReturnValue(`https://tv/web/${query}`);
    const limits = getProgrammeBoundaries({ video: onAir, ...props } as unknown as WrapperProps);
    // toEqual treats an undefined limit and an absent one alike.
    expect(limits).toEqual({
      startOfProgramme: start && new Date(start),
      endOfProgramme: end && new Date(end),
      isLiveProgramme: isLive,
    });
  },
);

// 30 seconds back from 100.6 is 70.6, and the seek goes to 70: the fraction is dropped, not
// rounded.
it.each([
  ['a film', { duration: 600 }, 'seekTo 70'],
  [
    'a channel that can only be seen live',
    { isLive: true, range: { start: 0, end: 60 } },
    undefined,
  ],
])('skips back by voice in %s', async (_, stream, seek) => {
  vi.useFakeTimers();
  const { wrapper, seeks } = await createWrapper(stream, 100.6);
  const search = new MediaSearch(wrapper, new SpokenTime(wrapper));
  const before = { voicePlayPosition: null, voiceSkipOffset: null } as WrapperProps;
  wrapper.props = { ...wrapper.props, ...before, voiceSkipOffset: -30 };
  answerVoiceRequests(wrapper, search, before);
  // The same props as before are no new request, so the list below must hold one seek, not two.
  answerVoiceRequests(wrapper, search, wrapper.props);
  await vi.advanceTimersByTimeAsync(1000);
  expect(seeks()).toEqual(seek ? [seek] : []);
});
