/*
 * Serves single videos, events, seasons and series, along with lists of videos drawn from the
 * viewer's history and favourites, from a genre or from what is related. Single videos and events
 * go through playableItem, which adds details and, where access is granted, the address for
 * playback. The video lists go through videoPage, which cuts a page out of the ids before the
 * catalogue resolves them into records. The viewer's favourites are the state changed here: one
 * route replaces the list that another reads.
 */
import { type Context, Hono } from 'hono';
import { MATCH } from '../catalogue/matches.ts';
import { withPicture } from '../catalogue/related.ts';
import type { Item, ItemRef } from '../catalogue/types.ts';
import type { Demo } from '../context.ts';
import { audienceOf, notFound, pageOf, sizeOf } from './lists.ts';
import { playbackAddress } from './playbackAddress.ts';

/** Rows promise this video; asked by id, it turns out not to be for this country. */
const BLOCKED_ON_ARRIVAL = 1012;

/** The tenant whose televisions can draw what happens in a match. */
const STATISTICS_REALM = 'zop.kelvortv';

/** What only the item itself tells. */
function detailsOf(demo: Demo, c: Context, { type, id }: Item): Partial<Item> {
  if (type === 'VOD') {
    return {
      thumbnailsPreview: `${demo.origin(c)}/media/vod-${id}/previews.bif`,
      ...(id === BLOCKED_ON_ARRIVAL && { accessLevel: 'GEOBLOCKED' }),
    };
  }
  // Both conditions must hold, the one event and the one realm; any other event gets no plugins
  // field at all, not an empty list.
  const hasStatistics = id === MATCH.eventId && demo.settings(c).realm === STATISTICS_REALM;
  const plugIn = { type: 'kelvor', configuration: { kelvorMatchId: MATCH.id } };
  return hasStatistics ? { plugins: [plugIn] } : {};
}

/** An item as it is asked right before playback, with the address of its streams. */
export const playableItem = (demo: Demo, c: Context, type: 'VOD' | 'LIVE', id: number) => {
  const audience = audienceOf(demo, c);
  const found = demo.catalogue.item(type, id, audience);
  if (!found) return undefined;
  // Details are laid over the catalogue's item before access is judged. That order counts for
  // video 1012: its accessLevel has become GEOBLOCKED by the time of the check below, so it gets
  // no playerUrlCallback even if the catalogue grants it.
  const item: Item = { ...found, ...detailsOf(demo, c, found) };
  const kind = type === 'VOD' ? 'vod' : 'live';
  return item.accessLevel === 'GRANTED'
    ? { ...item, playerUrlCallback: playbackAddress(audience.origin, kind, id) }
    : item;
};

/** Single items, seasons and series; the viewer's history and favourites. */
export const itemRoutes = (demo: Demo): Hono => {
  const app = new Hono();

  const byId = (type: 'VOD' | 'LIVE') => (c: Context) => {
    const item = playableItem(demo, c, type, Number(c.req.param('id')));
    if (!item) return notFound();
    // Playback details are part of the answer unless the query says NONE; then the address alone
    // is taken out and the rest stays the same.
    if (c.req.query('includePlaybackDetails') !== 'NONE') return c.json(item);
    const { playerUrlCallback: _address, ...rest } = item;
    return c.json(rest);
  };
  app.get('/api/v2/vod/:id{[0-9]+}', byId('VOD'));
  app.get('/api/v4/vod/:id{[0-9]+}', byId('VOD'));
  app.get('/api/v2/event/:id{[0-9]+}', byId('LIVE'));

  // The cursor counts ids, not resolved records, so it moves on by the ids taken even if the
  // catalogue resolves fewer of them. The size given here is a fallback for a query without a
  // usable rpp.
  const videoPage = (c: Context, ids: number[], size: number) => {
    const { list, paging } = pageOf(ids, sizeOf(c, 'rpp', size), c.req.query('lastSeen'));
    const refs: ItemRef[] = list.map((id) => ({ type: 'VOD', id }));
    return { videos: demo.catalogue.resolve(refs, audienceOf(demo, c)), paging };
  };

  app.get('/api/v4/season/:id{[0-9]+}', (c) => {
    const season = demo.catalogue.season(Number(c.req.param('id')));
    // A season must be known both as a season, for its episodes, and as an item for this audience;
    // if either is missing the answer is not found.
    const item = season && demo.catalogue.item('VOD_SEASON', season.id, audienceOf(demo, c));
    if (!item) return notFound();
    const ids = season.episodes.map(({ id }) => id);
    const { videos, paging } = videoPage(c, ids, 25);
    const { type: _type, ...fields } = item;
    return c.json({ ...fields, episodes: videos, paging });
  });

  app.get('/api/v4/series/:id{[0-9]+}', (c) => {
    const audience = audienceOf(demo, c);
    const series = demo.catalogue.series(Number(c.req.param('id')));
    const item = series && demo.catalogue.item('VOD_SERIES', series.id, audience);
    if (!item) return notFound();
    const refs: ItemRef[] = series.seasons.map(({ id }) => ({ type: 'VOD_SEASON', id }));
    const { list, paging } = pageOf(refs, sizeOf(c, 'rpp', 25), c.req.query('lastSeen'));
    const { type: _type, ...fields } = item;
    return c.json({ ...fields, seasons: demo.catalogue.resolve(list, audience), paging });
  });

  app.get('/api/v4/series/:id{[0-9]+}/adjacentTo/:season{[0-9]+}', (c) => {
    // An unknown series becomes an empty list, so it ends in the same not found as an unknown
    // season.
    const seasons = demo.catalogue.series(Number(c.req.param('id')))?.seasons ?? [];
    const index = seasons.findIndex(({ id }) => id === Number(c.req.param('season')));
    if (index < 0) return notFound();
    const size = sizeOf(c, 'size', 20);
    const audience = audienceOf(demo, c);
    const records = (list: typeof seasons) =>
      demo.catalogue.resolve(
        list.map(({ id }) => ({ type: 'VOD_SEASON', id })),
        audience,
      );
    // The season itself is in neither list. At index 3 with size 2, these are the seasons at 1 and
    // 2 and those at 4 and 5. Math.max keeps the start from going negative, which slice would
    // count from the end: at index 1 of three seasons with size 2, slice(-1, 1) would be empty and
    // lose the first season.
    return c.json({
      precedingSeasons: records(seasons.slice(Math.max(0, index - size), index)),
      followingSeasons: records(seasons.slice(index + 1, index + 1 + size)),
    });
  });

  app.get('/api/v4/customer/history/vod', (c) => {
    const watched = demo.catalogue.history(audienceOf(demo, c)).map(({ id }) => id);
    const { videos, paging } = videoPage(c, watched, 12);
    return c.json({ vods: videos, paging });
  });

  app.get('/api/v4/favourite/vods', (c) => {
    const { videos, paging } = videoPage(c, demo.viewer(c).favourites, 12);
    return c.json({ content: videos, paging });
  });

  app.on(['PUT', 'DELETE'], '/api/v2/favourite/vods/:id{[0-9]+}', (c) => {
    const id = Number(c.req.param('id'));
    const viewer = demo.viewer(c);
    // Checked for both methods, so a video the catalogue no longer gives this viewer can't be
    // removed from the favourites either.
    if (!demo.catalogue.item('VOD', id, audienceOf(demo, c))) return notFound();
    // Taking the id out first keeps the list free of duplicates and puts the latest favourite in
    // front: PUT of 9 on 7, 8, 9 gives 9, 7, 8. Repeating a PUT or a DELETE does no harm.
    const others = viewer.favourites.filter((favourite) => favourite !== id);
    viewer.favourites = c.req.method === 'PUT' ? [id, ...others] : others;
    return c.json({});
  });

  const ofGenre = (c: Context, genre: unknown) =>
    demo.catalogue
      .allOf('VOD', audienceOf(demo, c))
      .filter((video) => video.genre === genre)
      .map(({ id }) => id);

  app.get('/api/v3/tagged/vod', (c) => {
    const { videos, paging } = videoPage(c, ofGenre(c, c.req.query('tag')), 5);
    return c.json({ contentItems: videos, paging });
  });

  // Videos that belong to a live event; also asked, in vain, after any item that could not be had.
  app.get('/api/v4/vods/live/:id{[0-9]+}', (c) => {
    const event = demo.catalogue.item('LIVE', Number(c.req.param('id')), audienceOf(demo, c));
    // An unknown event yields an empty page with a normal answer, unlike the other routes by id.
    const { videos, paging } = videoPage(c, event ? ofGenre(c, event.genre) : [], 5);
    return c.json({ contentItems: videos, paging });
  });

  app.get('/api/v4/:type{vod|live|live_event|playlist|season|series}/:id{[0-9]+}/related', (c) => {
    const types = {
      vod: 'VOD',
      live: 'LIVE',
      live_event: 'LIVE',
      playlist: 'PLAYLIST',
      season: 'VOD_SEASON',
      series: 'VOD_SERIES',
    } as const;
    // The pattern of the route admits just the keys of this table, which is what makes the cast
    // hold; a kind added to one must be added to the other.
    const type = types[c.req.param('type') as keyof typeof types];
    const id = Number(c.req.param('id'));
    const item = demo.catalogue.item(type, id, audienceOf(demo, c));
    if (!item) return notFound();
    const audience = audienceOf(demo, c);
    const refs = demo.catalogue.related(type, id, audience);
    const { list, paging } = pageOf(refs, sizeOf(c, 'rpp', 20), c.req.query('lastSeen'));
    const contentItems = demo.catalogue.resolve(list, audience).map(withPicture);
    return c.json({ contentItems, paging });
  });

  return app;
};
