import { type Context, Hono } from 'hono';
import { readBody } from '../answers.ts';
import { descriptionsOf } from '../catalogue/descriptions.ts';
import type { Item, ItemType } from '../catalogue/index.ts';
import { localeOf, titlesOf } from '../catalogue/titles.ts';
import type { Demo } from '../context.ts';
import { audienceOf } from './lists.ts';

/** As many as the index answers in one request. */
const MOST_QUERIES = 50;

/** One query of the hosted index's protocol. */
type Query = {
  query?: string;
  filters?: string;
  /** "attribute:value"; those of an inner list are alternatives. */
  facetFilters?: (string | string[])[];
  page?: number;
  hitsPerPage?: number;
};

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

const hasFacet = (item: Item, facet: string) => {
  const [, field = '', value] = /^(-?[\w.]+):(.*)$/.exec(facet) ?? [];
  const isWanted = !field.startsWith('-');
  const held = [item[field.replace(/^-/, '')]].flat().map(String);
  return value === undefined || held.includes(value) === isWanted;
};

/** The titles of an item by locale, as the index keeps them. */
const localisationsOf = (type: ItemType, { id, title, description }: Item) => ({
  en_US: { title, description },
  ...Object.fromEntries(
    Object.entries(titlesOf(type, id)).map(([language, name]) => [
      localeOf[language],
      { title: name, description: descriptionsOf(type, id)[language] ?? '' },
    ]),
  ),
});

/** The hosted search index over the same catalogue. */
export function searchRoutes(demo: Demo) {
  const app = new Hono();

  const answer = (
    c: Context,
    { query = '', filters = '', facetFilters = [], page = 0, hitsPerPage = 20 }: Query,
  ) => {
    // The index is the same for all; clients choose among its localisations.
    const audience = { ...audienceOf(demo, c), language: 'en' };
    const found = RECORD_TYPES.flatMap(([type, recordType]) =>
      // What a query filters out need not be looked at.
      /\btype:/.test(filters) && !filters.includes(`type:${recordType}`)
        ? []
        : demo.catalogue.search(query, [type], audience).map((item) => ({
            ...item,
            ...demo.catalogue.credits(type, item.id),
            type: recordType as ItemType,
            objectID: `${recordType}.${item.id}`,
            localisations: localisationsOf(type, item),
            videosCount: item.vodCount,
            seasonsCount: item.seasonCount,
          })),
    ).filter(
      (item) =>
        matches(item, filters) &&
        facetFilters.every((facet) => [facet].flat().some((choice) => hasFacet(item, choice))),
    );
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
    return c.json({
      results: requests.slice(0, MOST_QUERIES).map((request) => answer(c, request)),
    });
  });
  return app;
}
