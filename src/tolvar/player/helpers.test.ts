/*
 * Checks the player's helpers without a real player or network: time conversion around breaks,
 * track labels, merging of configuration, event delivery, content type detection and the choice of
 * a handler. Requests go to one shared mock, which is reset after each test, and handlers are bare
 * objects with just the members that the choice reads.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { buildConfig, handler } from './config';
import { DEFAULT_CONFIG } from './defaultConfig';
import { EventProxy } from './EventProxy';
import { CanPlaySource } from './enums';
import { createLocalizationService } from './localization';
import { chooseHandler, detectContentType } from './sources';
import { getContentTimeFromStreamTime, getStreamTimeFromContentTime } from './time';
import { dvrMiddleware, linearDvrMiddleware } from './timeline';

it('content time stands still in a break, and leads behind it once it was watched', () => {
  const breaks = [
    { startTime: 100, duration: 30, isWatched: true },
    { startTime: 200, duration: 10, isWatched: false },
  ];
  const toContent = (time: number) => getContentTimeFromStreamTime(time, breaks);
  const toStream = (time: number) => getStreamTimeFromContentTime(time, breaks);
  // Both breaks are taken out, watched or not: 140 - 30 = 110 and 215 - 30 - 10 = 175. Within a
  // break time stays at its start, so 205 gives 200 - 30 = 170.
  expect([50, 100, 115, 130, 140, 205, 215].map(toContent)).toEqual([
    50, 100, 100, 100, 110, 170, 175,
  ]);
  // Here `isWatched` counts. Content time 100 lands behind the watched break, at 130, but 170
  // lands at 200, where the unwatched one begins.
  expect([50, 100, 110, 170, 175].map(toStream)).toEqual([50, 130, 140, 200, 215]);
});

// "eng" as a label only repeats the code and is replaced, whereas "Commentary" and "SDH" say more
// and stay. "not a code" is refused by `Intl` and comes back as it was.
it.each([
  ['en', undefined, 'en', 'English'],
  ['en_US', '', 'en-US', 'American English'],
  ['eng', 'eng', 'en', 'English'],
  ['fr', 'Commentary', 'fr', 'Commentary'],
  ['en', 'SDH', 'en', 'SDH'],
  ['', undefined, '', ''],
  ['not a code', undefined, 'not a code', 'not a code'],
])('a track of "%s" labelled %s is "%s", "%s"', (code, label, shownCode, shownLabel) => {
  const service = createLocalizationService(() => DEFAULT_CONFIG.localization);
  expect(service.formatLanguageCode('text', code)).toBe(shownCode);
  expect(service.formatLanguageLabel('text', code, label)).toBe(shownLabel);
});

it('fragments lie over the defaults: records merge, lists grow, the live scale is made last', () => {
  // Binding gives another function, which `buildConfig` doesn't take for the default one.
  const cut = dvrMiddleware.bind(undefined);
  const config = buildConfig(
    { localization: { displayLanguage: { text: 'fr' } }, middlewares: [cut] },
    { defaultInitialAudioTrack: ['en'], muted: undefined },
    { defaultInitialAudioTrack: ['fr'] },
  );
  expect(config.localization.displayLanguage).toEqual({ audio: 'en', text: 'fr' });
  expect(config.defaultInitialAudioTrack).toEqual(['en', 'fr']);
  expect(config.middlewares).toEqual([linearDvrMiddleware, cut, dvrMiddleware]);
  // Merging must not write into the shared defaults.
  expect(DEFAULT_CONFIG.localization.displayLanguage.text).toBe('en');
});

it('one listener that fails keeps nobody else from hearing', () => {
  const error = vi.fn();
  const source = new EventProxy<{ on: number; off: number }>({ error });
  const heard: string[] = [];
  const note = (type: string, value: number) => heard.push(`${type} ${value}`);
  source.on('on', () => {
    throw new Error('no');
  });
  // One registration for both types: 'off' uses it up, so the later 'on' isn't noted.
  source.once(['on', 'off'], note);
  // Both are gone before the first event; otherwise 'off 1' would be heard more than once.
  source.createSubscriptionContext().on('off', note).on('on', note).unsubscribe();
  source.emit('off', 1);
  source.emit('on', 2);
  expect(heard).toEqual(['off 1']);
  // The failure goes to the logger and not to whoever emits.
  expect(error).toHaveBeenCalledOnce();
});

const fetched = vi.fn<typeof fetch>();
afterEach(() => {
  vi.unstubAllGlobals();
  fetched.mockReset();
});

// The record holds the type answered per request method; a method without one fails. In the first
// row the ending of the path counts, not the one in the query, and in the fourth 'text/html' from
// HEAD isn't believed, so GET decides.
it.each<[string, Record<string, string | undefined>, string]>([
  ['https://tv/a.m3u8?token=b.mpd', {}, 'application/vnd.apple.mpegurl'],
  ['https://tv/a.ism/Manifest', {}, 'application/vnd.ms-sstr+xml'],
  ['https://tv/play', { HEAD: 'application/dash+xml' }, 'application/dash+xml'],
  ['https://tv/play', { HEAD: 'text/html', GET: 'video/mp4' }, 'video/mp4'],
  ['https://tv/play', {}, 'application/octet-stream'],
])('%s answered with %s is %s', async (url, answers, type) => {
  fetched.mockImplementation(async (_, init) => {
    const answer = answers[init?.method ?? 'GET'];
    if (!answer) throw new Error('offline');
    return new Response(null, { headers: { 'content-type': answer } });
  });
  vi.stubGlobal('fetch', fetched);
  expect(await detectContentType(url, DEFAULT_CONFIG, new AbortController().signal)).toBe(type);
});

it('the surest handler is taken, and only one that has to be asked is loaded', async () => {
  const answering = (answer: CanPlaySource) => ({ canPlayType: () => answer }) as never;
  // `says` is the answer before loading, `isReally` that of the loaded class.
  const lazy = (conclusive: boolean, says: CanPlaySource, isReally = says) => ({
    id: 'lazy',
    canPlayType: () => says,
    isCanPlayTypeConclusive: conclusive,
    loadHandler: vi.fn(async () => answering(isReally)),
  });
  const { NO, MAYBE, PROBABLY } = CanPlaySource;
  const unsure = lazy(false, MAYBE, NO);
  const sure = lazy(true, PROBABLY);
  const present = handler({ Handler: answering(MAYBE) });
  // The last in the list wins, since `PROBABLY` beats `MAYBE`.
  expect((await chooseHandler([present, unsure, sure], 'video/mp4'))?.definition).toBe(sure);
  // First in the list, but its loaded class says `NO`.
  expect((await chooseHandler([unsure, present], 'video/mp4'))?.definition).toBe(present);
  expect(await chooseHandler([unsure], 'video/mp4')).toBeUndefined();
  expect(unsure.loadHandler).toHaveBeenCalled();
  // Being chosen doesn't load a handler either.
  expect(sure.loadHandler).not.toHaveBeenCalled();
});
