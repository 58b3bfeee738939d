/*
 * Runs the real service, player configuration and source resolver against a fake handler and a
 * stubbed fetch, to see which address is played, which plugins are present and what the player is
 * told. Each call of play builds a service of its own, while the listener mocks are shared. The
 * last tests need no player: they hand made-up adverts to getWhyThisAdImage.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { DependencyManager, type Services } from '../../core/DependencyManager';
import { $http } from '../../core/http/instances';
import { fakeHandler } from '../handlers/testing';
import { buildConfig } from '../player/config';
import { SourceTypes } from '../player/enums';
import type { Advert, IndustryIcon } from '../plugins/ads/yospace';
import { addNuvraSourceResolver } from './sourceResolver';
import type { TolvarVideoPlayerConfiguration } from './TolvarVideoPlayerConfiguration';
import { TolvarVideoPlayerService, type VideoMedia } from './TolvarVideoPlayerService';
import { getWhyThisAdImage } from './whyThisAd';

const NOW = Date.parse('2026-05-17T12:00:00Z');

/**
 * Shared by the tests and not reset in between here, so an assertion should look at the last call
 * rather than at a count.
 */
const listenerProps = {
  onVideoEnded: vi.fn(),
  onTimeUpdate: vi.fn(),
  onReady: vi.fn(),
  setLoading: vi.fn(),
  setIsPlayingBreak: vi.fn(),
  setIconClickFallbackImage: vi.fn(),
};

/** The service's player for an item whose address the page knows already. */
async function play(media: Partial<VideoMedia> = {}) {
  // Only finalize and getConfiguration are supplied, hence the cast.
  const service = new TolvarVideoPlayerService({
    finalize: async () => {},
    getConfiguration: () =>
      buildConfig(addNuvraSourceResolver(), {
        handlers: [fakeHandler({ isLive: media.isLive, range: { start: 0, end: 600 } })],
        logging: { writeToConsole: false },
      }),
  } as unknown as TolvarVideoPlayerConfiguration);
  await service.configure();
  // The overrides are spread last and replace whole fields, so a given `hls` would displace the
  // page's address entirely.
  const player = await service.initializeVideoPlayer({
    ...{ id: 7, type: 'VOD', title: 'Harbour Lights', correlationId: 'ab-cd', realm: 'zop.parvel' },
    hls: { url: 'https://tv/page.m3u8' },
    sourcesRequestedAt: NOW - 1000,
    listenerProps,
    ...media,
  });
  // The resolver works asynchronously, so there may be no address yet when the player is returned.
  await vi.waitFor(() => expect(player.getSourceUrl()).toBeTruthy());
  return player;
}

const json = (body: unknown) =>
  new Response(JSON.stringify(body), { headers: { 'content-type': 'application/json' } });

beforeEach(() => {
  DependencyManager.init({ httpService: $http } as Services);
  // The clock starts at NOW and moves on with real time, so timers fire without being advanced by
  // hand.
  vi.useFakeTimers({ now: NOW, shouldAdvanceTime: true });
  vi.stubGlobal('document', { getElementById: () => ({}) });
  let requests = 0;
  // Plays both steps of asking anew: the item's answer names the playback address, and that one
  // gives the stream. The number in the stream's name counts the requests, which shows whether a
  // load really asked again.
  vi.stubGlobal('fetch', async (address: string) => {
    if (address.startsWith('https://tv/playback')) {
      requests += 1;
      return json({ hls: [{ url: `https://tv/fresh-${requests}.m3u8` }] });
    }
    return json({ id: 7, playerUrlCallback: 'https://tv/playback?id=7' });
  });
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

it("plays the page's address once, and asks for a new one each time after that", async () => {
  const player = await play();
  expect(player.getSourceUrl()).toBe('https://tv/page.m3u8');
  const media = player.getMediaInfo();
  for (const url of ['https://tv/fresh-1.m3u8', 'https://tv/fresh-2.m3u8']) {
    // The same media goes in again, but the resolver counts the uses of its stream info, so the
    // page's address is spent.
    if (media) await player.load(media);
    expect(player.getSourceUrl()).toBe(url);
  }
});

it('asks for a new address when the page has waited too long', async () => {
  // The usual age of 1000 ms still counts as fresh and 5001 ms doesn't. The page's address is
  // skipped, and the very first request gives fresh-1.
  const player = await play({ sourcesRequestedAt: NOW - 5001 });
  expect(player.getSourceUrl()).toBe('https://tv/fresh-1.m3u8');
});

it('a channel has the programme guide; one of its programmes that is over has its limits', async () => {
  const ago = (minutes: number) => new Date(NOW - minutes * 60_000);
  const live = { type: 'LIVE', isLive: true, startOfProgramme: ago(8) };
  const film = await play();
  const channel = await play(live);
  const past = await play({ ...live, endOfProgramme: ago(5) });
  const has = [film, channel, past].map((player) =>
    ['epg', 'lsr'].filter((name) => player.getPluginByName(name)),
  );
  expect(has).toEqual([[], ['epg'], ['epg', 'lsr']]);
  expect(channel.getMediaInfo()?.customData).not.toHaveProperty('seekableRangeLimits');
  // The programme began 8 minutes ago and ended 5 minutes ago, which leaves 3 minutes, or 180
  // seconds, of the handler's 600.
  expect(past.getSeekableDuration()).toBeCloseTo(180, 0);
});

it('gives the player what the analytics may know, and the captions beside the stream', async () => {
  const player = await play({ subtitles: [{ lang: 'fr-FR', url: 'https://tv/fr.vtt' }] });
  // The numeric id 7 becomes a string, the label is derived from the language, and the analytics
  // get a placeholder instead of the title 'Harbour Lights'.
  expect(player.getMediaInfo()).toMatchObject({
    source: { sourceType: SourceTypes.RESOLVABLE, id: '7' },
    textTracks: [{ kind: 'subtitles', label: 'Français', lang: 'fr-FR', src: 'https://tv/fr.vtt' }],
    customData: {
      mux: { data: { video_id: '7', video_title: '[Not Available]', custom_1: 'ab-cd' } },
    },
  });
});

it('tells where a leap leads before the stream has got there', async () => {
  const player = await play();
  await vi.waitFor(() => expect(player.getLoadState().isReady).toBe(true));
  // Not awaited, because the new time is to be reported without waiting for the seek to finish.
  void player.seekTo(96);
  await vi.waitFor(() => expect(listenerProps.onTimeUpdate).toHaveBeenLastCalledWith(96, 96));
});

/**
 * Without a resource the icon has no images, which sends getWhyThisAdImage on to the extensions.
 */
const icon = (program: string, resource?: string): IndustryIcon => ({
  properties: { program },
  clickFallbackImages: resource ? [{ altText: program, resource }] : [],
});
/**
 * The name doubles as the type attribute, because the extension is found by its type and the
 * fields inside by their name.
 */
const element = (name: string, text = '', ...children: unknown[]) =>
  ({ name, text, children, attributes: { type: name } }) as never;
/**
 * Nested as the lookup walks it: the first child is 'images', its first child 'image', and that
 * one's children are the fields.
 */
const extension = element(
  'IconClickFallbackImages',
  '',
  element('images', '', element('image', '', element('AltText', 'Because'), element('Other'))),
);

// The extension is there each time, so these cases also show that an icon's image comes before it.
// In the last one no program matches and the first icon is taken.
it.each([
  ['the icon that says why', [icon('AdChoices', 'a'), icon('GoogleWhyThisAd', 'b')], 'b'],
  ['the same in quotation marks', [icon('AdChoices', 'a'), icon('"GoogleWhyThisAd"', 'b')], 'b'],
  ['the first icon', [icon('AdChoices', 'a'), icon('Other', 'b')], 'a'],
])('why an ad is shown stands in %s', (_, icons, staticResource) => {
  const advert = { getIndustryIcons: () => icons, getExtensions: () => [extension] } as never;
  expect(getWhyThisAdImage(advert)).toMatchObject({ staticResource });
});

it('why an ad is shown may stand beside its icons', () => {
  const advert = {
    getIndustryIcons: () => [icon('GoogleWhyThisAd')],
    getExtensions: () => [extension],
  };
  // The extension has 'Other' where a StaticResource could be, so only the text is found.
  expect(getWhyThisAdImage(advert as unknown as Advert)).toEqual({
    altText: 'Because',
    staticResource: undefined,
  });
});
