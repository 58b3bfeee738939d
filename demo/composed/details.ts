/*
 * Builds the page about one title as a list of elements, each marked with its zone. detailsPage
 * picks a builder by the item's type; the builder gathers what the catalogue knows, puts the head
 * with its texts and buttons first, then a content zone with rows of videos. Many of the small
 * makers answer a missing fact with undefined, false or an empty list, which the element makers or
 * the spreading drop, so builders can name everything inline. Input comes through the scene and
 * the item alone.
 */
import type { Credits } from '../catalogue/credits.ts';
import type { Catalogue, Item } from '../catalogue/index.ts';
import { withPicture } from '../catalogue/related.ts';
import type { Audience, ItemType } from '../catalogue/types.ts';
import { pageOf } from '../routes/lists.ts';
import * as make from './elements.ts';

type Element = make.Element;

/** What the pages about one title are made from. */
export type Scene = {
  catalogue: Catalogue;
  audience: Audience;
  /** Tenants keep titles in watchlists or among favourites. */
  hasWatchlists: boolean;
};

const RELATED_SIZE = 20;
/** So little is left when the credits roll. */
const CREDITS_SHARE = 0.95;

const GREY = { color: '#B8BCC4' };
const BADGE = '#3A414D';

// --- Lines of small print ---

const genre = (name: unknown) => typeof name === 'string' && make.text({ label: `genre_${name}` });

/**
 * Rounds to whole minutes before splitting off the hours, so the rest can't come out as 60: 7190
 * seconds are 120 minutes, hence 2 hours and 0 minutes. Very short lengths, 0 included, read as 1
 * minute.
 */
const runtime = (seconds: number) => {
  const minutes = Math.max(1, Math.round(seconds / 60));
  const hours = Math.floor(minutes / 60);
  return make.text(
    hours > 0
      ? { label: 'runtimeHours', tokens: { hours, minutes: minutes % 60 } }
      : { label: 'runtimeMinutes', tokens: { minutes } },
  );
};

/**
 * Only exactly 1 takes the bare label. 0 goes with the plural: an empty season gets
 * episodeCountPlural with a vodCount of 0.
 */
const count = (label: string, token: string, amount: number) =>
  make.text({ label: amount === 1 ? label : `${label}Plural`, tokens: { [token]: amount } });

const year = (credits?: Credits) => credits && make.text(String(credits.year));

/** The sample recordings are spoken and subtitled in these. */
const languages = ['en-GB', 'fr-FR'].map((code) => make.text(code, { format: 'language' }));

const madeBy = (credits?: Credits) =>
  credits && [
    make.text(
      { label: 'starring', tokens: { names: credits.cast.join(', ') } },
      { numberOfLines: 2, style: GREY },
    ),
    make.text({ label: 'directedBy', tokens: { name: credits.director } }, { style: GREY }),
  ];

const description = (item: Item) => make.text(String(item.description), { numberOfLines: 4 });

// --- Buttons ---

const keep = ({ hasWatchlists, audience }: Scene, item: Item): make.Button[] => {
  // The two ways of keeping exclude each other: with watchlists a title of any type gets the
  // button, without them only single videos can become favourites.
  if (hasWatchlists) {
    // Guests have none.
    if (audience.viewer?.guest) return [];
    const data = { id: item.id, type: item.type };
    return [
      { content: { label: 'watchlist' }, icon: 'watchlist', action: { type: 'watchlist', data } },
    ];
  }
  if (item.type !== 'VOD') return [];
  const data = { favourite: item.favourite === true };
  return [
    { content: { label: 'favourite' }, icon: 'favourite', action: { type: 'favourites', data } },
  ];
};

/**
 * Two lookups must succeed: the film has a trailer, and the catalogue gives that trailer to this
 * audience as an item. Otherwise the empty list spreads to no button.
 */
const trailer = ({ catalogue, audience }: Scene, filmId: number): make.Button[] => {
  const found = catalogue.trailer(filmId);
  const item = found && catalogue.item('VOD', found.id, audience);
  if (!item) return [];
  const action = { type: 'trailer', data: { trailers: [item] } };
  return [{ content: { label: 'trailer' }, icon: 'trailer', action }];
};

const SIGN_IN: make.Button = {
  content: { label: 'signInToWatch' },
  icon: 'signIn',
  action: { type: 'signIn', data: {} },
};

const play = (
  label: 'play' | 'resume' | 'restart',
  data: Record<string, unknown>,
): make.Button => ({
  content: { label },
  icon: label,
  action: { type: 'play', data },
});

/** Seconds at which to go on; 0 for what has not been begun, or has been seen. */
const progressOf = ({ watchProgress, duration }: Item) => {
  // With a duration of 1000 the limit is 950: progress 949 is returned as it is, 950 becomes 0 and
  // the video starts afresh. A missing duration also gives 0, because comparing with NaN is false.
  const progress = Number(watchProgress ?? 0);
  return progress < Number(duration) * CREDITS_SHARE ? progress : 0;
};

const playVideo = (item: Item): make.Button[] => {
  if (item.accessLevel === 'GRANTED_ON_SIGN_IN') return [SIGN_IN];
  if (item.accessLevel !== 'GRANTED') return [];
  const progress = progressOf(item);
  // The order counts: hero makes the first button primary, so a begun video offers resume ahead of
  // restart.
  return progress > 0
    ? [play('resume', { progress }), play('restart', { progress: 0 })]
    : [play('play', { progress })];
};

/** Plays a collection from the video the viewer has come to. */
const playCollection = (
  { catalogue, audience }: Scene,
  type: 'PLAYLIST' | 'SEASON',
  id: number,
  videoIds: number[],
): make.Button[] => {
  const videos = catalogue.resolve(
    videoIds.map((videoId) => ({ type: 'VOD', id: videoId })),
    audience,
  ) as Item[];
  // Takes the last video in list order that has any progress, not the one watched most recently.
  // The raw watchProgress is tested because progressOf gives 0 for finished videos, which must
  // count here to lead on to their successor.
  const begun = videos.filter(({ watchProgress }) => Number(watchProgress ?? 0) > 0).at(-1);
  // An unfinished video is taken itself, a finished one hands over to its successor. With
  // durations of 1000, progress of 960, 300, 0 chooses the second video, and so does 960, 0, 0, as
  // the first is done. Past the end there is no successor, and the first video is used.
  const next = begun && (progressOf(begun) > 0 ? begun : videos[videos.indexOf(begun) + 1]);
  const video = next ?? videos[0];
  if (!video) return [];
  if (video.accessLevel === 'GRANTED_ON_SIGN_IN') return [SIGN_IN];
  // The label follows next, not video: whoever has finished the last video is sent to the first
  // one with play, since nothing is left to resume.
  return [play(next ? 'resume' : 'play', { type, id, videoId: video.id })];
};

// --- Rows under the head ---

function related({ catalogue, audience }: Scene, type: ItemType, id: number): Element[] {
  const { list, paging } = pageOf(catalogue.related(type, id, audience), RELATED_SIZE);
  // Leaves out the heading too, which would otherwise stand over an empty row.
  if (list.length === 0) return [];
  const items = catalogue.resolve(list, audience).map(withPicture);
  return [
    make.heading({ label: 'relatedContent' }),
    make.row('related', `related-${id}`, items, paging),
  ];
}

const videosOf = (
  { catalogue, audience }: Scene,
  type: 'playlist' | 'season',
  id: number,
  first?: number,
) =>
  first === undefined
    ? []
    : [make.row(type, id, catalogue.resolve([{ type: 'VOD', id: first }], audience))];

// --- The pages ---

/** The head leads the page and has the focus; one without a button would hold it for good. */
const head = (hero: Parameters<typeof make.hero>[0]) =>
  make.zone(hero.buttons.length > 0 ? 'A' : 'header', make.hero(hero));

function videoPage(scene: Scene, item: Item): Element[] {
  const { catalogue, audience } = scene;
  const { id } = item;
  const credits = catalogue.credits('VOD', id);
  const released = catalogue.releasedAt(id);
  const progress = progressOf(item);
  const season = catalogue.seasonOf(id);
  // Counted from 0, and -1 when the video belongs to no season. For the third episode it is 2: the
  // page shows number + 1, that is 3, and next is episodes[3], undefined if the season ends there.
  const number = season?.episodes.findIndex((episode) => episode.id === id) ?? -1;
  const next = season?.episodes[number + 1];
  const isUltraHd = Number(item.maxHeight) >= 2160;
  const nextItem = next && catalogue.item('VOD', next.id, audience);
  return [
    ...head({
      id,
      title: item.title,
      picture: item.coverUrl,
      content: [
        season &&
          make.text(
            {
              label: 'episodePlace',
              tokens: {
                series: season.series.title,
                season: season.seasonNumber,
                episode: number + 1,
              },
            },
            { fontWeight: 700 },
          ),
        make.tags(
          year(credits),
          runtime(Number(item.duration)),
          genre(item.genre),
          credits && make.badge(credits.certificate, BADGE),
        ),
        make.tags(
          isUltraHd && make.badge({ label: 'ultraHD' }, '#B8860B'),
          make.badge('CC', BADGE),
          ...languages,
          released !== undefined &&
            make.text(new Date(released).toISOString(), { format: 'short-month' }),
        ),
        description(item),
        ...(madeBy(credits) ?? []),
        nextItem &&
          make.text(
            { label: 'nextEpisode', tokens: { title: String(nextItem.title) } },
            { style: GREY },
          ),
        progress > 0 && make.progressBar(progress, Number(item.duration)),
        ['DENIED', 'GEOBLOCKED'].includes(String(item.accessLevel)) &&
          make.text({ label: 'contentNotAvailable' }, { fontWeight: 700 }),
      ],
      buttons: [...playVideo(item), ...keep(scene, item), ...trailer(scene, id)],
    }),
    ...make.zone(
      'content',
      ...(season
        ? [
            make.heading(season.title),
            ...videosOf(scene, 'season', season.id, season.episodes[0]?.id),
          ]
        : []),
      ...related(scene, 'VOD', id),
    ),
  ];
}

function playlistPage(scene: Scene, item: Item): Element[] {
  const { catalogue } = scene;
  const { id } = item;
  const playlist = catalogue.playlist(id);
  const videos = playlist?.videos ?? [];
  // Stays 0 for an empty playlist. The page then leaves the runtime out, because runtime would
  // turn 0 into 1 minute.
  const seconds = videos.reduce((sum, video) => sum + catalogue.durationOf(video), 0);
  return [
    ...head({
      id,
      title: item.title,
      picture: item.coverUrl,
      content: [
        make.tags(
          count('collectionCount', 'count', videos.length),
          seconds > 0 && runtime(seconds),
          genre(playlist?.genre),
        ),
        description(item),
      ],
      buttons: [...playCollection(scene, 'PLAYLIST', id, videos), ...keep(scene, item)],
    }),
    ...make.zone(
      'content',
      ...videosOf(scene, 'playlist', id, videos[0]),
      ...related(scene, 'PLAYLIST', id),
    ),
  ];
}

/**
 * Also serves seriesPage, which passes in the item of a first season. The head carries the title
 * of the series, while id, picture, description and buttons belong to the season.
 */
function seasonPage(scene: Scene, item: Item): Element[] {
  const { catalogue, audience } = scene;
  const { id } = item;
  const season = catalogue.season(id);
  if (!season) return [];
  const { series, episodes } = season;
  const credits = catalogue.credits('VOD_SEASON', id);
  const seriesItem = catalogue.item('VOD_SERIES', series.id, audience);
  const seasons = {
    items: [{ ...item, seasonNumber: season.seasonNumber, episodeCount: episodes.length }],
    paging: { lastSeen: null, moreDataAvailable: false },
  };
  return [
    ...head({
      id,
      title: seriesItem?.title ?? series.title,
      picture: item.coverUrl,
      content: [
        make.text(
          { label: 'seasonPlace', tokens: { season: season.seasonNumber, title: season.title } },
          { fontWeight: 700 },
        ),
        make.tags(
          year(credits),
          count('episodeCount', 'vodCount', episodes.length),
          genre(series.genre),
          credits && make.badge(credits.certificate, BADGE),
        ),
        description(item),
        ...(madeBy(credits) ?? []),
      ],
      buttons: [
        ...playCollection(
          scene,
          'SEASON',
          id,
          episodes.map((episode) => episode.id),
        ),
        ...keep(scene, item),
      ],
    }),
    ...make.zone(
      'content',
      make.custom('series', { id: series.id, seasons }),
      ...videosOf(scene, 'season', id, episodes[0]?.id),
      ...related(scene, 'VOD_SEASON', id),
    ),
  ];
}

/** A series opens on its first season; one that has none yet says so. */
function seriesPage(scene: Scene, item: Item): Element[] {
  const { catalogue, audience } = scene;
  // The series may have no season, or the catalogue may give this audience no item for it. Both
  // lead to the waiting page below instead of the season's page.
  const first = catalogue.series(item.id)?.seasons[0];
  const season = first && catalogue.item('VOD_SEASON', first.id, audience);
  if (season) return seasonPage(scene, season);
  return [
    ...head({
      id: item.id,
      title: item.title,
      picture: item.coverUrl,
      content: [
        make.tags(make.text({ label: 'releaseState_WAITING' }), genre(item.genre)),
        description(item),
      ],
      buttons: keep(scene, item),
    }),
    ...make.zone('content', ...related(scene, 'VOD_SERIES', item.id)),
  ];
}

function eventPage(scene: Scene, item: Item): Element[] {
  // Has to come out as milliseconds, as it is compared with now and given to Date. NaN would make
  // toISOString throw, and no page would be built.
  const start = Number(item.startDate);
  // Until the start there is a countdown and no button, which puts the head in the header zone. At
  // the very moment of the start the event counts as begun.
  const isAhead = start > scene.audience.now;
  return [
    ...head({
      id: item.id,
      title: item.title,
      picture: item.coverUrl,
      content: [
        make.tags(
          item.live === true && make.badge({ label: 'live' }, '#C4162C'),
          make.text(new Date(start).toISOString(), { format: 'date-time' }),
          genre(item.genre),
        ),
        description(item),
        isAhead && make.countdown(start, make.badge({ label: 'live' }, '#C4162C')),
      ],
      buttons: isAhead ? [] : playVideo(item),
    }),
    ...make.zone('content', ...related(scene, 'LIVE', item.id)),
  ];
}

/**
 * Partial, so a type may lack a builder; detailsPage then answers with an empty list.
 */
const pages: Partial<Record<ItemType, (scene: Scene, item: Item) => Element[]>> = {
  VOD: videoPage,
  PLAYLIST: playlistPage,
  VOD_SEASON: seasonPage,
  VOD_SERIES: seriesPage,
  LIVE: eventPage,
};

/** The page about one title: its head, and what to watch with it. */
export const detailsPage = (scene: Scene, item: Item): Element[] =>
  pages[item.type]?.(scene, item) ?? [];
