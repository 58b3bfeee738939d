/*
 * Builds each item of the catalogue from its table entry, and answers lists, streams and the
 * programme guide from the same parts. An item starts as the fields of its type, then gets
 * translated texts, then merged changes, and last what depends on the viewer and the present time;
 * later layers replace earlier ones. The changes and the times at which progress was set are the
 * only state that is altered after creation. Channels are live items too: they are found by the id
 * of their event, while the guide and the schedule use the channel id.
 */
import { type Channel, channels, createSchedule, type Programme } from './channels.ts';
import { descriptionsOf } from './descriptions.ts';
import { createEvents, type LiveEvent } from './events.ts';
import { missingPicture, picture } from './pictures.ts';
import { type Playlist, playlists } from './playlists.ts';
import { sectionLinks } from './sectionLinks.ts';
import { allSeasons, allSeries, episodes, type Season, type Series } from './series.ts';
import { planStream, type StreamPlan } from './streams.ts';
import { titlesOf } from './titles.ts';
import { trailers } from './trailers.ts';
import { translate } from './translations.ts';
import type { Audience, Item, ItemRef, ItemType, Video } from './types.ts';
import { singleVideos, testVideos } from './videos.ts';

/**
 * Trailers are not part of this list; they join it in the lookup table, where they can be fetched
 * by id.
 */
export const videos: Video[] = [...singleVideos, ...episodes, ...testVideos];

/**
 * Lets lists and the history leave out trailers, which share a table with the videos.
 */
const trailerIds = new Set(trailers.map(({ id }) => id));

type Fields = Record<string, unknown>;

/**
 * Exceptions by video id; a video not named here is GRANTED. GRANTED_ON_SIGN_IN is the one value
 * that is raised later, for a signed-in viewer.
 */
const accessLevels = new Map([
  [1006, 'DENIED'],
  [1007, 'GRANTED_ON_SIGN_IN'],
  [1079, 'GEOBLOCKED'],
]);
/**
 * Exceptions to the usual maximum height of 1080.
 */
const heights = new Map([
  [1001, 2160],
  [1013, 2160],
  [1077, 2159],
  [1078, 2160],
]);

/** Known by id alone: no list and no search shows them. */
const TEST_GENRE = 'test card';

/**
 * Addresses depend on the origin of the request, so they are made per answer and not stored. The
 * small cover has the same address as the large one.
 */
const art = (origin: string, id: number) => ({
  thumbnailUrl: picture(origin, 'still', id),
  coverUrl: picture(origin, 'cover', id),
  smallCoverUrl: picture(origin, 'cover', id),
  posterUrl: picture(origin, 'poster', id),
  titleUrl: picture(origin, 'title', id),
});

/**
 * Fields that are the same for every viewer. The episode parts are added only when the video has
 * an episode; spreading undefined adds nothing, so a film lacks those keys altogether instead of
 * having empty ones.
 */
const videoFields = (
  { id, title, description, duration, genre, episode }: Video,
  origin: string,
) => ({
  title,
  description,
  genre,
  duration,
  ...art(origin, id),
  accessLevel: accessLevels.get(id) ?? 'GRANTED',
  maxHeight: heights.get(id) ?? 1080,
  contentDownload: { permission: 'DISALLOWED' },
  onlinePlayback: 'AVAILABLE',
  adsConfiguration: { adUnits: [] },
  ...(episode && {
    episodeInformation: {
      season: episode.season,
      seasonNumber: episode.seasonNumber,
      episodeNumber: episode.episodeNumber,
      seriesInformation: { id: episode.series },
    },
    watchContext: [
      { type: 'SEASON', id: episode.season },
      { type: 'SERIES', id: episode.series },
    ],
  }),
});

/**
 * A channel marked as having no logo still gets an address, that of the missing picture, rather
 * than an empty field.
 */
const channelLogo = ({ id, hasNoLogo }: Channel, origin: string) =>
  hasNoLogo ? missingPicture(origin) : picture(origin, 'channel', id);

/**
 * Expects milliseconds; a time that is not a valid number makes toISOString throw.
 */
const planned = (scheduledAt: number, description: string) => ({
  type: 'GENERAL',
  state: 'READY_FOR_RELEASE',
  computedState: 'PLANNED',
  scheduledAt: new Date(scheduledAt).toISOString(),
  description,
});

/**
 * Sets no `live` field: that depends on the present moment and is worked out later from startDate
 * and endDate, which therefore stay plain numbers. In the premiere, type and computedState must
 * come after the spread, or the values of a planned release would win.
 */
const eventFields = (event: LiveEvent, origin: string) => ({
  title: event.title,
  description: event.description,
  genre: event.genre,
  ...art(origin, event.id),
  startDate: event.start,
  endDate: event.end,
  location: event.location,
  accessLevel: event.accessLevel,
  audioOnly: event.audioOnly,
  displayLiveBadge: 'DISPLAY',
  localBroadcasters: event.broadcasters.map(({ name, logo }) => ({
    name,
    logo: logo === 'missing' ? missingPicture(origin) : picture(origin, 'logo', logo),
  })),
  ...(event.epgId && { epgId: event.epgId }),
  ...(event.premiere && {
    premiereRelease: {
      ...planned(event.start, 'Premiere'),
      type: 'PREMIERE',
      computedState: 'LIVE',
    },
  }),
  ...(event.bouts.length > 0 && {
    subEvents: event.bouts.map(({ id, title, fighters }) => ({
      id,
      title,
      details: {
        participants: fighters.map((fighter) => ({
          fighterId: fighter.id,
          name: fighter.name,
          description: fighter.from,
          thumbnailUrl: picture(origin, 'avatar', fighter.id),
        })),
      },
    })),
  }),
});

/**
 * The season must carry its series, as genre and series title come from there. Season 850 alone
 * announces a release, one day (86,400,000 ms) after the start.
 */
const seasonFields = (season: Season & { series: Series }, origin: string, startedAt: number) => ({
  title: season.title,
  description: season.description,
  genre: season.series.genre,
  seasonNumber: season.seasonNumber,
  episodeCount: season.episodes.length,
  seriesInformation: { id: season.series.id, title: season.series.title },
  ...art(origin, season.id),
  ...(season.id === 850 && {
    upcomingReleases: [{ computedReleases: [planned(startedAt + 86_400_000, 'The next street')] }],
  }),
});

/**
 * A series without seasons announces its first episode nine days after the start; once it has a
 * season, the key is gone.
 */
const seriesFields = (series: Series, origin: string, startedAt: number) => ({
  title: series.title,
  description: series.description,
  genre: series.genre,
  seasonCount: series.seasons.length,
  ...art(origin, series.id),
  ...(series.seasons.length === 0 && {
    upcomingReleases: [
      { computedReleases: [planned(startedAt + 9 * 86_400_000, 'First episode')] },
    ],
  }),
});

/**
 * Both counts are the length of the list of videos, whether or not each of them can be found.
 */
const playlistFields = (playlist: Playlist, origin: string) => ({
  title: playlist.title,
  description: playlist.description,
  vodCount: playlist.videos.length,
  videosCount: playlist.videos.length,
  playlistType: playlist.playlistType,
  upcomingReleases: [],
  ...art(origin, playlist.id),
});

/** Other names under which callers know a type. */
const aliases: Record<string, string> = {
  VOD_VIDEO: 'VOD',
  SEASON_VOD: 'VOD',
  LIVE_EVENT: 'LIVE',
  VOD_PLAYLIST: 'PLAYLIST',
  SERIES: 'VOD_SERIES',
  SEASON: 'VOD_SEASON',
};

/** The type as the catalogue names it. */
export const typeOf = (name = '') => (aliases[name] ?? name) as ItemType;

/**
 * Of two entries with the same id the later one wins, but it takes the place of the first in the
 * order. Lists of all items follow this order.
 */
const byId = <T extends { id: number }>(list: T[]) =>
  new Map(list.map((entry) => [entry.id, entry]));

/**
 * Derived from the function, so a method added to its result becomes part of the type without
 * further work.
 */
export type Items = ReturnType<typeof createItems>;

/** Every item of the catalogue, each built in one place for all answers that carry it. */
export const createItems = (startedAt: number) => {
  // Events and schedule are laid out once; as time passes, only the choice of what is live among
  // them changes.
  const events = createEvents(startedAt);
  const schedule = createSchedule(startedAt);
  // Keyed by type and id, as in 'VOD.1001', because the same number can occur under two types. It
  // is read on each request, so a change shows in the next answer.
  const changes = new Map<string, Fields>();
  /** When a test set the progress of a video, which then stands until the viewer watches on. */
  const progressSetAt = new Map<number, number>();

  // The keys are the type names themselves, which lets code pick a table with `tables[type]`. In
  // VOD a trailer would replace a video with the same id.
  const tables = {
    VOD: byId([...videos, ...trailers]),
    LIVE: byId(events),
    VOD_SERIES: byId(allSeries),
    VOD_SEASON: byId(allSeasons),
    PLAYLIST: byId(playlists),
    SECTION_LINK: byId(sectionLinks),
  };
  const channelsById = byId(channels);
  // By the id of the live item, not of the channel; mixing up the two maps finds nothing or the
  // wrong channel.
  const channelsByEvent = new Map(channels.map((channel) => [channel.eventId, channel]));

  // The duration is in milliseconds, like start and end: half an hour is 1,800,000. The start
  // belongs to a programme and the end does not, so at the moment of change only the new one is
  // LIVE.
  const programmeRecord = ({ id, show, episode, start, end }: Programme, audience: Audience) => ({
    id,
    programme: show.title,
    episode,
    description: show.description,
    genre: show.genre,
    duration: end - start,
    thumbnailUrl: picture(audience.origin, 'still', show.id),
    startDate: new Date(start).toISOString(),
    endDate: new Date(end).toISOString(),
    live: start <= audience.now && audience.now < end ? 'LIVE' : 'NOT_LIVE',
  });

  /** The programmes of a channel that touch the time from `from` to `to`. */
  const programmes = (channelId: number, from: number, to: number, audience: Audience) =>
    (schedule.get(channelId) ?? [])
      .filter(({ start, end }) => start < to && end > from)
      .map((programme) => programmeRecord(programme, audience));

  // A channel as a live item, with dates and programme taken from whatever is on at the moment.
  // Unlike an event it sets `live` itself, and that keeps the later step from working it out from
  // the dates.
  const onAirFields = (channel: Channel, audience: Audience) => {
    const { origin, now, viewer } = audience;
    const list = schedule.get(channel.id) ?? [];
    // Gives -1 in a gap or when the channel has no schedule, which leaves `current` undefined.
    const index = list.findIndex(({ start, end }) => start <= now && now < end);
    const current = list[index];
    // Without the check, -1 plus 1 would offer the first programme of the whole schedule as the
    // next one. The next is simply the following entry, so the schedule has to be in order of
    // time.
    const next = index < 0 ? undefined : list[index + 1];
    // Off the air, both dates fall back to the start of the service, and the current and next
    // programme are absent.
    return {
      title: channel.name,
      description: channel.description,
      genre: channel.genre,
      ...art(origin, channel.eventId),
      live: current !== undefined,
      startDate: current?.start ?? startedAt,
      endDate: current?.end ?? startedAt,
      accessLevel: channel.accessLevel ?? 'GRANTED',
      audioOnly: false,
      displayLiveBadge: 'DISPLAY',
      localBroadcasters: [],
      channelId: channel.id,
      favouriteChannel: viewer?.favouriteChannels.has(channel.id) ?? false,
      programmingInfo: {
        channelId: channel.id,
        channelLogoUrl: channelLogo(channel, origin),
        secondaryChannelLogoUrl: channelLogo(channel, origin),
        ...(current && { currentProgramme: programmeRecord(current, audience) }),
        ...(next && { nextProgramme: programmeRecord(next, audience) }),
      },
    };
  };

  // The unpersonalised fields of an item, or undefined for an unknown id. What is none of the
  // types tested for is looked up among the section links.
  const fieldsOf = (type: ItemType, id: number, audience: Audience): Fields | undefined => {
    const { origin, language } = audience;
    if (type === 'VOD') {
      const video = tables.VOD.get(id);
      return video && videoFields(video, origin);
    }
    if (type === 'LIVE') {
      // Channels come before events, so an id known to both is answered as a channel.
      const channel = channelsByEvent.get(id);
      if (channel) return onAirFields(channel, audience);
      const event = tables.LIVE.get(id);
      return event && eventFields(event, origin);
    }
    if (type === 'VOD_SEASON') {
      const season = tables.VOD_SEASON.get(id);
      return season && seasonFields(season, origin, startedAt);
    }
    if (type === 'VOD_SERIES') {
      const series = tables.VOD_SERIES.get(id);
      return series && seriesFields(series, origin, startedAt);
    }
    if (type === 'PLAYLIST') {
      const playlist = tables.PLAYLIST.get(id);
      return playlist && playlistFields(playlist, origin);
    }
    // The title is translated here by its text; names listed for the id, if there are any, still
    // replace it in `item`.
    const link = tables.SECTION_LINK.get(id);
    return (
      link && {
        title: translate(link.title, language),
        sectionName: link.sectionName,
        ...art(origin, id),
      }
    );
  };

  /** What only this viewer sees of an item. */
  const personal = (type: ItemType, id: number, fields: Fields, audience: Audience): Fields => {
    // Works on fields that already include merged changes, so a merged date or access level counts
    // in the decisions below.
    const { viewer, now } = audience;
    // Meant for events: live from the start up to, but not including, the end. A `live` field that
    // is already set, by a channel or by a merge, is left alone.
    if (type === 'LIVE' && fields.live === undefined) {
      return { live: Number(fields.startDate) <= now && now < Number(fields.endDate) };
    }
    if (type !== 'VOD') return {};
    const seen = viewer?.progress.get(id);
    // Progress that was merged holds until the viewer watches again: set at 5000, a viewing at
    // 4000 leaves it in place and one at 6000 replaces it. Equal times count as the viewer's.
    const isNewer = seen && seen.watchedAt >= (progressSetAt.get(id) ?? 0);
    // Watched seconds are capped at the duration, so 95 seconds of a 90-second video become 90.
    // The time of viewing is given even when merged progress stands. Access is raised only for a
    // viewer who is no guest; other levels stay as they are, signed in or not.
    return {
      favourite: viewer?.favourites.includes(id) || fields.favourite === true,
      ...(seen && {
        ...(isNewer && { watchProgress: Math.min(seen.seconds, Number(fields.duration)) }),
        watchedAt: new Date(seen.watchedAt).toISOString(),
      }),
      ...(fields.accessLevel === 'GRANTED_ON_SIGN_IN' &&
        viewer &&
        !viewer.guest && { accessLevel: 'GRANTED' }),
    };
  };

  // Merging fields does not create an item: without a table entry the answer stays undefined.
  const item = (type: ItemType, id: number, audience: Audience): Item | undefined => {
    const own = fieldsOf(type, id, audience);
    if (!own) return undefined;
    const { language = '' } = audience;
    const title = titlesOf(type, id)[language] ?? own.title;
    const description = descriptionsOf(type, id)[language] ?? own.description;
    // Changes come last, so a merged title beats the translation in every language. The stream
    // plan is taken out because it is settings for `stream` and no part of the item.
    const { stream: _stream, ...fields }: Fields = {
      ...own,
      title,
      description,
      ...changes.get(`${type}.${id}`),
    };
    // Viewer fields replace merged ones, and id and type come last so that no merge can alter
    // them.
    return { ...fields, ...personal(type, id, fields, audience), id, type };
  };

  /** How an item is streamed; a test may have changed it. */
  const stream = (type: 'VOD' | 'LIVE', id: number): StreamPlan | undefined => {
    // Channels are looked up separately because they are not added to the LIVE table; without the
    // second test a channel that is not also an event would have no stream.
    if (!tables[type].has(id) && !(type === 'LIVE' && channelsByEvent.has(id))) return undefined;
    const changed = changes.get(`${type}.${id}`);
    // A merged duration goes before that of the table, so the plan agrees with the item as shown.
    const duration = Number(changed?.duration ?? tables.VOD.get(id)?.duration);
    return planStream(type, id, duration, changed?.stream as Partial<StreamPlan> | undefined);
  };

  /** The next hours of a channel. One that is off the air tells when it returns: without any programme clients take it for gone. */
  const comingUp = (channelId: number, audience: Audience) => {
    // A guide opens at the present half hour, and has no gap where something has just ended.
    const now = audience.now - (audience.now % 1_800_000);
    // At 14:47 the window runs from 14:30 to 20:30, and a programme from 14:10 to 14:35 is still
    // in it. If the window is empty, the search goes on without an end and keeps the first hit,
    // which is the nearest one only while the schedule is in order of time.
    const soon = programmes(channelId, now, now + 6 * 3_600_000, audience);
    return soon.length > 0
      ? soon
      : programmes(channelId, now, Number.POSITIVE_INFINITY, audience).slice(0, 1);
  };

  // The same channel as a row of the guide. Its changes are kept under 'EPG' and the channel id,
  // apart from those of its live item, so a merge into one does not show in the other. They come
  // last and can replace even the programmes.
  const guideChannel = (channelId: number, audience: Audience) => {
    const channel = channelsById.get(channelId);
    if (!channel) return undefined;
    const logoUrl = channelLogo(channel, audience.origin);
    return {
      type: 'EPG',
      channelId: channel.id,
      categoryId: channel.categoryId,
      liveEventId: channel.eventId,
      name: channel.name,
      logoUrl,
      secondaryLogoUrl: logoUrl,
      brandColour: channel.colour,
      accessLevel: channel.accessLevel ?? 'GRANTED',
      favourite: audience.viewer?.favouriteChannels.has(channel.id) ?? false,
      programmes: comingUp(channel.id, audience),
      ...changes.get(`EPG.${channel.id}`),
    };
  };

  // Removes what was not found and tells the compiler so, which a plain filter function may not
  // do.
  const isItem = <T>(value: T | undefined): value is T => value !== undefined;

  // Asked only for videos, since another type may use the same number as a trailer.
  const isListed = (id: number) => !trailerIds.has(id);
  const allOf = (type: ItemType, audience: Audience): Item[] => {
    // Channels stand before events in every list of live items. The test genre is checked after
    // the items are built, so a merged genre can hide an item or bring it back.
    const ids = [...(type === 'LIVE' ? channelsByEvent.keys() : []), ...tables[type].keys()];
    return ids
      .filter((id) => type !== 'VOD' || isListed(id))
      .map((id) => item(type, id, audience))
      .filter(isItem)
      .filter(({ genre }) => genre !== TEST_GENRE);
  };

  return {
    item,
    stream,
    allOf,
    programmes,
    guideChannel,
    // Keeps the order of the references, duplicates included, and silently drops those that lead
    // to nothing, so the result can be shorter than the list asked for.
    resolve: (refs: ItemRef[], audience: Audience) =>
      refs
        .map(({ type, id }) =>
          type === 'EPG' ? guideChannel(id, audience) : item(type, id, audience),
        )
        .filter(isItem),
    // Channels that are off the air drop out here, as do events before their start and from their
    // end on.
    liveNow: (audience: Audience) => allOf('LIVE', audience).filter(({ live }) => live),
    // Soonest first. A channel off the air has the start of the service as its date, so it does
    // not count as upcoming once that time has been reached.
    upcoming: (audience: Audience) =>
      allOf('LIVE', audience)
        .filter(({ live, startDate }) => !live && Number(startDate) > audience.now)
        .sort((a, b) => Number(a.startDate) - Number(b.startDate)),
    /** Newest first. */
    history: (audience: Audience): Item[] =>
      [...(audience.viewer?.progress ?? [])]
        .filter(([id]) => isListed(id))
        .sort(([, a], [, b]) => b.watchedAt - a.watchedAt)
        .map(([id]) => item('VOD', id, audience))
        .filter(isItem),
    // Adds to earlier changes field by field; a nested object is replaced as a whole. LIVE_EVENT
    // with 2025 is stored as 'LIVE.2025', so either name reaches the same item. Without `now`, set
    // progress dates from the start of the service, and any viewing from then on replaces it.
    merge: (type: string, id: number, fields: Fields, now = startedAt) => {
      const key = `${typeOf(type)}.${id}`;
      changes.set(key, { ...changes.get(key), ...fields });
      if (fields.watchProgress !== undefined) progressSetAt.set(id, now);
    },
  };
};
