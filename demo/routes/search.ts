import { type Context, Hono } from 'hono';
import { readBody } from '../answers.ts';
import type { Item, ItemType } from '../catalogue/index.ts';
import type { Demo } from '../context.ts';
import { audienceOf } from './lists.ts';

/** One query of the hosted index's protocol. */
type Query = { query?: string; filters?: string; page?: number; hitsPerPage?: number };

/** Items as the index names their types. */
const RECORD_TYPES: [ItemType, string][] = [
  ['VOD', 'VOD_VIDEO'],
  ['LIVE', 'LIVE_EVENT'],
  ['PLAYLIST', 'VOD_PLAYLIST'],
  ['VOD_SERIES', 'VOD_SERIES'],
];

/** "type:LIVE_EVENT AND startDate > 1700000000000" */
function matches(item: Item, filters = '') {
  return filters.split(' AND ').every((condition) => {
    const [, field = '', sign, value] = /^(\w+)\s*([:>])\s*(.+)$/.exec(condition.trim()) ?? [];
    if (!sign) return true;
    return sign === ':' ? String(item[field]) === value : Number(item[field]) > Number(value);
  });
}

const words = (value: unknown) => String(value ?? '').toLowerCase();

/** How well an item answers the text: by the start of its title, a word of it, or what it is about. */
function rank(item: Item, text: string) {
  const title = words(item.title);
  if (title.startsWith(text)) return 3;
  if (title.includes(` ${text}`)) return 2;
  return words(`${item.description} ${item.genre}`).includes(text) ? 1 : 0;
}

/** The hosted search index over the same catalogue. */
export function searchRoutes(demo: Demo) {
  const app = new Hono();

  const answer = (c: Context, { query = '', filters, page = 0, hitsPerPage = 20 }: Query) => {
    const audience = audienceOf(demo, c);
    const text = query.trim().toLowerCase();
    const found = RECORD_TYPES.flatMap(([type, recordType]) =>
      demo.catalogue.allOf(type, audience).map((item) => ({
        ...item,
        type: recordType as ItemType,
        videosCount: item.vodCount,
        seasonsCount: item.seasonCount,
      })),
    )
      .filter((item) => matches(item, filters) && rank(item, text) > 0)
      .sort((a, b) => rank(b, text) - rank(a, text));
    return {
      hits: found.slice(page * hitsPerPage, (page + 1) * hitsPerPage),
      page,
      hitsPerPage,
      nbHits: found.length,
      nbPages: Math.ceil(found.length / hitsPerPage),
      query,
    };
  };

  app.post('/1/indexes/*', async (c) => {
    const { requests = [] } = await readBody<{ requests: Query[] }>(c.req);
    return c.json({ results: requests.map((request) => answer(c, request)) });
  });
  return app;
}
