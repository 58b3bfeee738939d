import { channels } from './channels.ts';
import { createEvents } from './events.ts';
import { allHeroes, heroesOf } from './heroes.ts';
import { createItems, videos } from './items.ts';
import { teams } from './matches.ts';
import { createMenus, menuIcons } from './menu.ts';
import { playlists } from './playlists.ts';
import { backgrounds, findSection } from './rows.ts';
import { sectionLinks } from './sectionLinks.ts';
import { allSeasons, allSeries } from './series.ts';
import type { Audience, PictureKind, PictureNeeded } from './types.ts';

export type { Item, ItemType } from './types.ts';

/** Everything there is to watch. Each answer is derived from it, so an item looks the same everywhere. */
export type Catalogue = ReturnType<typeof createCatalogue>;

export const createCatalogue = (startedAt: number) => {
  const items = createItems(startedAt);
  return {
    ...items,
    /** Merges fields into an item wherever it appears; the type as any caller names it. */
    mergeItem: items.merge,
    section: (name: string, audience: Audience) => findSection(name, items, audience),
    heroes: heroesOf,
    menus: createMenus,
    series: (id: number) => allSeries.find((series) => series.id === id),
    season: (id: number) => allSeasons.find((season) => season.id === id),
    /** All episodes of the series that an episode belongs to, in order; none for a film. */
    episodesAround: (videoId: number) => {
      const series = allSeries.find(({ seasons }) =>
        seasons.some(({ episodes }) => episodes.some(({ id }) => id === videoId)),
      );
      return (series?.seasons ?? []).flatMap(({ episodes }) => episodes.map(({ id }) => id));
    },
    playlist: (id: number) => playlists.find((playlist) => playlist.id === id),
    channels,
  };
};

type Subject = { id: number | string; title: string; genre: string; mood: string };

const needed = (kinds: PictureKind[], subjects: Subject[]): PictureNeeded[] =>
  subjects.flatMap(({ id, title, genre, mood }) =>
    kinds.map((kind) => ({ kind, id: String(id), title, genre, mood })),
  );

const onChannels = channels.map(({ eventId, name, genre, mood }) => ({
  id: eventId,
  title: name,
  genre,
  mood,
}));
const events = createEvents(0);

/** Every picture that an answer can name. */
export const picturesNeeded: PictureNeeded[] = [
  ...needed(
    ['still', 'cover', 'poster', 'title'],
    [
      ...videos,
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
