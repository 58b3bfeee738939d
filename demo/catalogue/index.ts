/*
 * Joins the separate tables into one catalogue that answers lookups, searches and questions about
 * series, and lists the pictures those answers refer to. Items are created once per catalogue and
 * handed to search, related items and sections, so a field merged into an item shows up in each of
 * them. Lookups of series, seasons and playlists read module-level tables instead and do not see
 * merged fields. The picture list is computed once on import, apart from any catalogue, and has to
 * use the same kinds and ids as the code that builds the addresses.
 */
import { channels } from './channels.ts';
import { filmCredits, seriesCredits } from './credits.ts';
import { createEvents } from './events.ts';
import { allHeroes, heroesOf } from './heroes.ts';
import { createItems, videos } from './items.ts';
import { teams } from './matches.ts';
import { createMenus, menuIcons } from './menu.ts';
import { playlists } from './playlists.ts';
import { createRelated } from './related.ts';
import { createReleaseDates } from './releases.ts';
import { backgrounds, findSection } from './rows.ts';
import { rank } from './search.ts';
import { sectionLinks } from './sectionLinks.ts';
import { allSeasons, allSeries } from './series.ts';
import { titlesOf } from './titles.ts';
import { trailerOf, trailers } from './trailers.ts';
import type { Audience, Item, ItemType, PictureKind, PictureNeeded } from './types.ts';

export type { Item, ItemType } from './types.ts';

/** Everything there is to watch. Each answer is derived from it, so an item looks the same everywhere. */
export type Catalogue = ReturnType<typeof createCatalogue>;

/**
 * Leads from a season to its series, because credits are kept per series and not per season.
 */
const seriesOfSeason = new Map(allSeasons.map(({ id, series }) => [id, series.id]));
/**
 * The same for episodes. A video that is in no season has no entry, which is how a film is told
 * apart; an id found in two series would lead to the later one.
 */
const seriesOfVideo = new Map(
  allSeasons.flatMap(({ episodes, series }) => episodes.map(({ id }) => [id, series.id])),
);

/**
 * The start time anchors the events, schedules and release dates, so two catalogues with different
 * start times have different programmes.
 */
export const createCatalogue = (startedAt: number) => {
  // Holds the merged changes of this catalogue; a second call would start without them.
  const items = createItems(startedAt);
  const releaseDates = createReleaseDates(startedAt);

  /** Who made a title; an episode and a season have the credits of their series. */
  const credits = (type: ItemType, id: number) => {
    // Credits of the video itself win over those of its series. The 0 stands for no series, since
    // the lookup needs a number.
    if (type === 'VOD') return filmCredits.get(id) ?? seriesCredits.get(seriesOfVideo.get(id) ?? 0);
    if (type === 'VOD_SEASON') return seriesCredits.get(seriesOfSeason.get(id) ?? 0);
    return type === 'VOD_SERIES' ? seriesCredits.get(id) : undefined;
  };

  // The names, besides titles, by which search can find an item. For a channel these include the
  // programme on the air, so the same words may find it at one hour and not at the next.
  const namesOf = ({ type, id, programmingInfo }: Item) => {
    const { director, cast = [] } = credits(type, id) ?? {};
    const { currentProgramme } = (programmingInfo ?? {}) as {
      currentProgramme?: { programme: string; episode: string };
    };
    // Drops the gaps left by a missing director or an item without a current programme, so that
    // ranking receives only names that exist.
    return [director, ...cast, currentProgramme?.programme, currentProgramme?.episode].filter(
      (name) => name !== undefined,
    );
  };

  return {
    ...items,
    credits,
    /** Items of some types that answer the words, in any language; the best answer first. */
    search: (query: string, types: ItemType[], audience: Audience): Item[] =>
      types
        // By its English name too, whatever the language it is shown in.
        .flatMap((type) => items.allOf(type, { ...audience, language: 'en' }))
        .map((item) => {
          // The shown title comes first and includes a merged one; the names in other languages
          // follow. The items ranked here are in English, so the hits are fetched again below in
          // the viewer's language. Equal ranks keep the order of the types asked for, as the sort
          // is stable.
          const titles = [String(item.title), ...Object.values(titlesOf(item.type, item.id))];
          return { item, rank: rank({ item, titles, names: namesOf(item) }, query) };
        })
        .filter((found) => found.rank > 0)
        .sort((a, b) => b.rank - a.rank)
        .flatMap(({ item }) => items.item(item.type, item.id, audience) ?? []),
    related: createRelated(items),
    /** When a video came to the service. */
    releasedAt: (videoId: number) => releaseDates.get(videoId),
    trailer: trailerOf,
    /** Merges fields into an item wherever it appears; the type as any caller names it. */
    mergeItem: items.merge,
    section: (name: string, audience: Audience) => findSection(name, items, audience),
    heroes: heroesOf,
    menus: createMenus,
    series: (id: number) => allSeries.find((series) => series.id === id),
    season: (id: number) => allSeasons.find((season) => season.id === id),
    // Goes through the episodes of the seasons, so a film or a trailer gives undefined.
    seasonOf: (videoId: number) =>
      allSeasons.find(({ episodes }) => episodes.some(({ id }) => id === videoId)),
    /** Seconds; 0 for no video. */
    durationOf: (videoId: number) => videos.find(({ id }) => id === videoId)?.duration ?? 0,
    /** All episodes of the series that an episode belongs to, in order; none for a film. */
    episodesAround: (videoId: number) => {
      // Searches from the series down, because a season alone would give just its own episodes.
      const series = allSeries.find(({ seasons }) =>
        seasons.some(({ episodes }) => episodes.some(({ id }) => id === videoId)),
      );
      // Seasons follow one another in table order: seasons of three and two episodes give five
      // ids, the three first.
      return (series?.seasons ?? []).flatMap(({ episodes }) => episodes.map(({ id }) => id));
    },
    playlist: (id: number) => playlists.find((playlist) => playlist.id === id),
    channels,
  };
};

/**
 * What a picture needs to be known by; ids may be numbers or text because logos, crests and icons
 * have names for ids.
 */
type Subject = { id: number | string; title: string; genre: string; mood: string };

/**
 * Pairs each subject with each kind: two subjects and four kinds give eight entries. Ids become
 * text, and other fields of a subject are left behind.
 */
const needed = (kinds: PictureKind[], subjects: Subject[]): PictureNeeded[] =>
  subjects.flatMap(({ id, title, genre, mood }) =>
    kinds.map((kind) => ({ kind, id: String(id), title, genre, mood })),
  );

/**
 * Uses the id of the live item, since that is what the stills and covers of a channel are
 * requested by. The channel logo goes by the channel's own id and is listed separately below.
 */
const onChannels = channels.map(({ eventId, name, genre, mood }) => ({
  id: eventId,
  title: name,
  genre,
  mood,
}));
/**
 * The list takes ids, names, genres and moods from these events but no times, so any start would
 * do.
 */
const events = createEvents(0);

/** Every picture that an answer can name. */
export const picturesNeeded: PictureNeeded[] = [
  ...needed(
    ['still', 'cover', 'poster', 'title'],
    [
      ...videos,
      ...trailers,
      ...events,
      ...onChannels,
      ...allSeries,
      ...allSeasons.map(({ id, title, series, episodes }) => ({
        id,
        title,
        genre: series.genre,
        mood: episodes[0]?.mood ?? series.mood,
      })),
      ...playlists,
      ...sectionLinks,
    ],
  ),
  ...needed(
    ['still'],
    channels.flatMap(({ shows }) => shows),
  ),
  ...needed(
    ['hero'],
    allHeroes.map((hero) => ({ ...hero, genre: 'hero' })),
  ),
  ...needed(['background'], backgrounds),
  ...needed(
    ['channel'],
    channels.map(({ id, name, genre, mood }) => ({ id, title: name, genre, mood })),
  ),
  ...needed(
    ['logo'],
    events.flatMap(({ broadcasters, genre, mood }) =>
      broadcasters
        .filter(({ logo }) => logo !== 'missing')
        .map(({ logo, name }) => ({ id: logo, title: name, genre, mood })),
    ),
  ),
  ...needed(
    ['avatar'],
    events
      .flatMap(({ bouts }) => bouts.flatMap(({ fighters }) => fighters))
      .filter(({ id }, index, all) => all.findIndex((other) => other.id === id) === index)
      .map(({ id, name }) => ({ id, title: name, genre: 'boxing', mood: 'stage night' })),
  ),
  ...needed(
    ['crest'],
    teams.map(({ id, name }) => ({ id, title: name, genre: 'football', mood: '' })),
  ),
  ...needed(
    ['icon'],
    menuIcons.map((icon) => ({ ...icon, genre: 'menu', mood: '' })),
  ),
];
