/*
 * Checks that the Android TV source and the web player's track chooser begin a film with the same
 * sound and subtitles. A case first runs its steps, which change the choice kept in a module
 * variable, and then puts one film and one set of preferences to both entries of PLAYERS. Both
 * answer with a pair of languages, sound first, so one expectation serves for the two. As the
 * choice outlives a case, it is forgotten after each.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { $realm } from '../../core/realm';
import { $authentication } from '../../core/session';
import type { AccountPreferences } from '../../data/user/account/types';
import { findChosen, findPreferred } from '../../device/video/tracks';
import { chooseTracks } from '../../tolvar/screen/wrapper/chooseTracks';
import { createWrapper } from '../../tolvar/screen/wrapper/testing';
import type { PlayerItem } from '../native-player/types';
import { getVideoSource, type SourceEntry } from '../native-player/videoSource';
import { forgetChosenTracks } from './chosenTracks';
import { updateUserAudioLanguage, updateUserSubtitleLanguage } from './trackLanguages';

type Film = { sounds: string[]; subtitles: string[] };
type Preferences = Partial<AccountPreferences>;

/** What each player begins a film with. */
const PLAYERS = {
  // The source only says which tracks are wanted; the two finders turn that into an index. An
  // index outside the list reads as undefined, which stands for no track.
  async androidtv({ sounds, subtitles }: Film, data: Preferences) {
    const files = subtitles.map((lang) => ({ lang, format: 'vtt', url: `${lang}.vtt` }));
    const entry = { url: 'film.m3u8', subtitles: files } as unknown as SourceEntry;
    const facts = { data: { id: 1 } as PlayerItem, sessionId: 1, userPreferences: { data } };
    const source = getVideoSource($realm.data, facts, { entry, isCurrentlyLive: false });
    const { preferredAudioTracks, chosenSubtitleTrack, selectedSubtitleTrack } = source;
    return [
      sounds[findPreferred(sounds, preferredAudioTracks)],
      subtitles[findChosen(subtitles, chosenSubtitleTrack, selectedSubtitleTrack)],
    ];
  },
  async web({ sounds, subtitles }: Film, data: Preferences) {
    const toTrack = (lang: string, id: number) => ({ id, lang, label: lang, kind: 'subtitles' });
    const { wrapper, handler } = await createWrapper({
      audioTracks: sounds.map(toTrack),
      textTracks: subtitles.map(toTrack),
    });
    // The preferences have to be in the props before the choice is made, since chooseTracks is
    // given nothing but the wrapper.
    wrapper.props = { ...wrapper.props, userPreferences: { data } };
    chooseTracks(wrapper);
    return [handler.getCurrentAudioTrack()?.lang, handler.getCurrentTextTrack()?.lang];
  },
};

beforeEach(() => {
  vi.useFakeTimers();
  vi.spyOn($authentication, 'isLoggedIn', 'get').mockReturnValue(true);
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
  forgetChosenTracks();
});

/**
 * French is second in both lists, so a player that merely took the first track would fail the
 * cases that expect it.
 */
const film = { sounds: ['en', 'fr', 'de'], subtitles: ['en', 'fr', 'ar'] };
const french = { audioLanguage: 'fr_FR', subTitleLanguage: 'fr_FR' };
const hear = updateUserAudioLanguage;
const read = updateUserSubtitleLanguage;

/**
 * Name, steps taken beforehand, film, preferences, and the expected sound and subtitles.
 */
type Case = [string, (() => void)[], Film, Preferences, (string | undefined)[]];

it.each<Case>([
  ['what is preferred', [], film, french, ['fr', 'fr']],
  ['no subtitles', [], film, { subTitleLanguage: 'false' }, ['en', undefined]],
  [
    "the tenant's subtitles, without those preferred",
    [],
    film,
    { subTitleLanguage: 'de_DE' },
    ['en', 'en'],
  ],
  ["the viewer's choice", [() => hear('de'), () => read('ar')], film, french, ['de', 'ar']],
  ['one choice and one preference', [() => read('en')], film, french, ['fr', 'en']],
  ['subtitles switched off', [() => read()], film, french, ['fr', undefined]],
  [
    'what is preferred, where the choice is missing',
    [() => hear('es'), () => read('es')],
    film,
    french,
    ['fr', 'fr'],
  ],
  [
    'the choice as another film names it',
    [() => hear('de-AT'), () => read('pt-BR')],
    { ...film, subtitles: ['en', 'pt'] },
    french,
    ['de', 'pt'],
  ],
  [
    'what is preferred, on the next visit',
    [() => hear('de'), () => read('ar'), forgetChosenTracks],
    film,
    french,
    ['fr', 'fr'],
  ],
])('both players begin with %s', async (_, steps, next, preferences, expected) => {
  // The steps stand for an earlier film: "de-AT" chosen there has to find "de" here.
  for (const step of steps) step();
  expect(await PLAYERS.androidtv(next, preferences)).toEqual(expected);
  expect(await PLAYERS.web(next, preferences)).toEqual(expected);
});
