/*
 * Suggests what to watch next by comparing genres. The item's genre is widened to its kin, films
 * are gathered in two groups, same genre and near genre, and one series and one collection are
 * slipped in between them. The result holds bare references, and whatever the item's own page
 * shows is left out.
 */
import type { Items } from './items.ts';
import { playlists } from './playlists.ts';
import { allSeries, type Season } from './series.ts';
import type { Audience, Item, ItemRef, ItemType } from './types.ts';

/** Genres that appeal to the same people. */
const KINSHIPS = [
  ['drama', 'romance', 'history', 'sea'],
  ['crime', 'mystery', 'thriller'],
  ['comedy', 'family', 'kids', 'shorts'],
  ['nature', 'science', 'travel', 'food', 'documentary', 'slow'],
  ['scifi', 'adventure', 'thriller'],
  ['sport', 'football', 'running', 'rowing', 'cycling', 'boxing'],
  ['music', 'classical', 'radio', 'talk', 'stage'],
];

/**
 * The length to fill up to with near films, not an upper limit on the list.
 */
const FEW = 12;

/** What to watch after an item: the same genre first, then its kin, with a series and a collection. */
export const createRelated =
  (items: Items) =>
  (type: ItemType, id: number, audience: Audience): ItemRef[] => {
    const item = items.item(type, id, audience);
    if (!item) return [];
    const genre = genreOf(item, type, id);
    // A genre may stand in several groups, and their kin are joined: 'thriller' brings crime and
    // mystery as well as scifi and adventure. A genre in no group has no kin.
    const kin = new Set(KINSHIPS.filter((genres) => genres.includes(genre)).flat());
    const own = videosOf(type, id);
    const films = items
      .allOf('VOD', audience)
      .filter((video) => !own.includes(video.id) && video.episodeInformation === undefined);
    const same = films.filter((film) => film.genre === genre);
    const near = films.filter((film) => film.genre !== genre && kin.has(String(film.genre)));
    const isKin = (other: { genre: string; id: number }) =>
      (other.genre === genre || kin.has(other.genre)) && other.id !== id;
    // Keeps a season or an episode from being answered with the series it belongs to.
    const isOwn = (season: Season) =>
      season.id === id || season.episodes.some((episode) => episode.id === id);
    const series = allSeries.find(
      (other) => isKin(other) && other.seasons.length > 0 && !other.seasons.some(isOwn),
    );
    const playlist = playlists.find((other) => isKin(other) && other.videos.length > 0);
    // All films of the same genre stay, and at least four places are open to near ones. With 3 of
    // the same genre up to 9 near ones follow, 12 in all; with 10 it is up to 4, so 14.
    const videos: ItemRef[] = [...same, ...near.slice(0, Math.max(FEW - same.length, 4))].map(
      (film) => ({ type: 'VOD', id: film.id }),
    );
    // With enough films the series comes fourth and the collection eighth. If either was not
    // found, the films simply close up.
    return [
      ...videos.slice(0, 3),
      ...(series ? [{ type: 'VOD_SERIES' as const, id: series.id }] : []),
      ...videos.slice(3, 6),
      ...(playlist ? [{ type: 'PLAYLIST' as const, id: playlist.id }] : []),
      ...videos.slice(6),
    ];
  };

/** What the page about an item shows anyway. */
const videosOf = (type: ItemType, id: number): readonly number[] =>
  (type === 'PLAYLIST' && playlists.find((list) => list.id === id)?.videos) || [id];

/**
 * A collection's genre is read from the playlist itself, other types' from the item. If there is
 * none, the result is an empty string and not the word "undefined".
 */
const genreOf = (item: Item, type: ItemType, id: number) =>
  String((type === 'PLAYLIST' ? playlists.find((list) => list.id === id) : item)?.genre ?? '');

/** Among films, series and collections show their picture too, not their lettering. */
export const withPicture = <One extends object>(item: One) => ({ ...item, titleUrl: undefined });
