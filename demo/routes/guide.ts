/*
 * Serves the programme guide: programmes of chosen channels, the channels of a category, a paged
 * guide, the running order of an event, and the viewer's favourite channels. The three routes that
 * deal in time first turn two query parameters into a window in milliseconds through windowOf and
 * refuse the request if that fails. Channels are picked by filtering the catalogue's own list, so
 * ids it doesn't know drop out silently. Favourites are the one thing changed here, and they live
 * on the viewer.
 */
import { type Context, Hono } from 'hono';
import { readBody, refuse } from '../answers.ts';
import type { ItemRef } from '../catalogue/types.ts';
import type { Demo } from '../context.ts';
import { audienceOf, notFound, pageOf, sizeOf } from './lists.ts';

const DAY = 86_400_000;

/** Repeated and comma-separated values of a query parameter, as numbers. */
const numbers = (c: Context, name: string) =>
  (c.req.queries(name) ?? []).flatMap((value) => value.split(',')).map(Number);

/** The asked stretch of time; a day from now where nothing else is said, undefined if it is none. */
const windowOf = (
  { now }: Demo,
  c: Context,
  read: (value: string) => number,
  names: [string, string],
) => {
  // The pair is read by position: the name of the beginning first, that of the end second.
  const [fromText, toText] = names.map((name) => c.req.query(name));
  const from = fromText ? read(fromText) : now();
  // The end depends on the beginning: with only a beginning given, the window is the 24 hours
  // after it. An unreadable beginning is NaN, which carries over into this default and is caught
  // below. Whether the end comes after the beginning isn't checked.
  const to = toText ? read(toText) : from + DAY;
  return Number.isFinite(from) && Number.isFinite(to) ? { from, to } : undefined;
};

/** Channels and their programmes. */
export const guideRoutes = (demo: Demo): Hono => {
  const app = new Hono();

  app.get('/api/v4/epg/content/programmes', (c) => {
    const time = windowOf(demo, c, Date.parse, ['from', 'to']);
    if (!time) return refuse(400, 'anErrorOccured');
    const audience = audienceOf(demo, c);
    // Both parameters may be repeated or hold lists, and the set merges them: channelId=1,2 with
    // categorisedChannelId=2,3 asks for 1, 2 and 3.
    const asked = new Set([...numbers(c, 'channelId'), ...numbers(c, 'categorisedChannelId')]);
    const known = demo.catalogue.channels.filter(({ id }) => asked.has(id));
    return c.json({
      channels: Object.fromEntries(
        known.map(({ id }) => [id, demo.catalogue.programmes(id, time.from, time.to, audience)]),
      ),
      maxProgrammeWindow: 7,
      maxProgrammeWindowSecs: (7 * DAY) / 1000,
    });
  });

  app.get('/api/v4/epg/content/category/:id{[0-9]+}/channels', (c) => {
    const audience = audienceOf(demo, c);
    const refs: ItemRef[] = demo.catalogue.channels
      .filter(({ categoryId }) => categoryId === Number(c.req.param('id')))
      .map(({ id }) => ({ type: 'EPG', id }));
    return refs.length > 0
      ? c.json({ channels: demo.catalogue.resolve(refs, audience) })
      : notFound();
  });

  app.get('/api/v4/epg', (c) => {
    const time = windowOf(demo, c, Date.parse, ['from', 'to']);
    if (!time) return refuse(400, 'anErrorOccured');
    const audience = audienceOf(demo, c);
    const asked = new Set(numbers(c, 'channel'));
    // No channel parameter means the whole list, not an empty one.
    const channels = demo.catalogue.channels.filter(({ id }) => asked.size === 0 || asked.has(id));
    // A single channel is asked with the cursor of the whole list, which says nothing about it.
    const lastSeen = asked.size === 0 ? c.req.query('lastSeen') : undefined;
    const { list, paging } = pageOf(channels, sizeOf(c, 'rpp', 5), lastSeen);
    return c.json({
      channels: list.map(({ id }) => ({
        ...demo.catalogue.guideChannel(id, audience),
        programmes: demo.catalogue.programmes(id, time.from, time.to, audience),
      })),
      pagingResponse: paging,
      programmePagingResponse: {
        from: new Date(time.from).toISOString(),
        to: new Date(time.to).toISOString(),
      },
    });
  });

  /** The running order of events that keep a guide of their own; here they share a channel's. */
  const SHARED_CHANNEL = 204;
  app.get('/api/v3/external-table/epg', (c) => {
    // Here the times come as plain numbers of milliseconds, not as date texts, hence Number as the
    // reader.
    const time = windowOf(demo, c, Number, ['fromTs', 'toTs']);
    if (!time) return refuse(400, 'anErrorOccured');
    const audience = audienceOf(demo, c);
    // The check for undefined matters when the query has no epgId: without it, an event that has
    // none either would count as a match.
    const known = demo.catalogue
      .allOf('LIVE', audience)
      .some(({ epgId }) => epgId !== undefined && epgId === c.req.query('epgId'));
    // An unknown epgId gets an empty running order with a normal answer, not a 404.
    const programmes = known
      ? demo.catalogue.programmes(SHARED_CHANNEL, time.from, time.to, audience)
      : [];
    // Units differ within one entry: duration is divided by 1000, while startTime stays in
    // milliseconds since 1970.
    return c.json({
      epg: programmes.map((programme) => ({
        videoID: programme.id,
        title: programme.episode,
        description: programme.description,
        duration: programme.duration / 1000,
        startTime: Date.parse(programme.startDate),
        thumbnailImage: programme.thumbnailUrl,
        location: '',
      })),
      pagingResponse: { moreDataAvailable: false, lastSeen: 0 },
    });
  });

  app.post('/api/v2/epg/favourite/channel/:action{add|remove}', async (c) => {
    const { channels } = await readBody<{ channels: unknown }>(c.req);
    if (!Array.isArray(channels)) return refuse(400, 'anErrorOccured');
    const { favouriteChannels } = demo.viewer(c);
    // Going through the catalogue instead of the body keeps unknown ids out of the favourites and
    // takes a repeated id once. The ids may come as texts, since they are converted before the
    // comparison.
    for (const { id } of demo.catalogue.channels) {
      if (!channels.map(Number).includes(id)) continue;
      if (c.req.param('action') === 'add') favouriteChannels.add(id);
      else favouriteChannels.delete(id);
    }
    return c.json({});
  });

  return app;
};
