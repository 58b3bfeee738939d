/*
 * Builds one app from the page, item and search routes over a shared demo and reads its JSON the
 * way a client would, following the addresses and cursors that answers contain. The viewer and the
 * tenant are fixed except for two flags, which a test flips and must set back, as the later tests
 * use the same app. Expected ids and titles come from the real catalogue, so changing its items
 * can break tests here.
 */
import { Hono } from 'hono';
import { beforeAll, expect, test } from 'vitest';
import { createCatalogue } from '../catalogue/index.ts';
import type { Element } from '../composed/elements.ts';
import type { Demo, Viewer } from '../context.ts';
import { labelsFor } from '../labels.ts';
import { itemRoutes } from './items.ts';
import { searchRoutes } from './search.ts';
import { viewRoutes } from './views.ts';

// biome-ignore lint/suspicious/noExplicitAny: JSON as it comes, looked into by the tests.
type Json = any;

const app = new Hono();
let demo: Demo;
/**
 * Both flags are read afresh with every request, so a test can change them without building the
 * app again.
 */
let watchlistsEnabled = true;
let guest = false;

beforeAll(() => {
  const viewer: Viewer = {
    id: 'v-1',
    guest: false,
    progress: new Map([[1202, { seconds: 600, watchedAt: 1 }]]),
    favourites: [],
    favouriteChannels: new Set(),
  };
  // Months count from 0, so this is noon on 5 June 2030, in the local time of the machine.
  const startedAt = new Date(2030, 5, 5, 12).getTime();
  demo = {
    startedAt,
    now: () => startedAt,
    catalogue: createCatalogue(startedAt),
    settings: () => ({ watchlistsEnabled }),
    // A copy for each request, with the flag in place of the fixed `guest` above.
    viewer: () => ({ ...viewer, guest }),
    origin: () => 'http://tv.test',
    publish: () => {},
  };
  for (const routes of [viewRoutes, itemRoutes, searchRoutes]) app.route('/', routes(demo));
});

const get = async (address: string): Promise<Json> => (await app.request(address)).json();

const find = (elements: Json[], type: string) => elements.find(({ $type }) => $type === type);

/** Every record within a value. */
const within = (value: Json): Json[] =>
  value && typeof value === 'object' ? [value, ...Object.values(value).flatMap(within)] : [];

test('titles have pages with a first button, filled rows and words that clients know', async () => {
  const { en_US: labels = {} } = labelsFor('en-US').translations as Record<string, Json>;
  const audience = { origin: '', now: demo.startedAt };
  for (const [view, type] of [
    ['vod', 'VOD'],
    ['playlist', 'PLAYLIST'],
    ['season', 'VOD_SEASON'],
    ['series', 'VOD_SERIES'],
    ['live_event', 'LIVE'],
  ] as const) {
    // Every seventh is enough to meet each kind of title.
    const titles = demo.catalogue.allOf(type, audience).filter((_, index) => index % 7 === 0);
    for (const { id } of titles) {
      const page = `${view} ${id}`;
      // The plus of the time zone has to be written as %2B, since a bare plus in a query is read
      // as a space.
      const { elements } = await get(`/api/v1/view?type=${view}&id=${id}&timezone=%2B02:00`);
      // A page may come without buttons. `first` is then undefined, and the hero is expected in
      // the header zone instead of zone A.
      const [first] = elements[0].attributes.actions[0]?.attributes.elements ?? [];
      expect(elements[0], page).toMatchObject({ $type: 'hero', $zone: first ? 'A' : 'header' });
      if (first) expect(first.attributes.type, page).toBe('primary');
      for (const { attributes } of elements.filter(({ $type }: Element) => $type === 'bucket')) {
        expect(attributes.items.length, page).toBeGreaterThan(0);
        // With a cursor the client would begin with the second page.
        if (attributes.type !== 'related') expect(attributes.paging, page).toEqual({});
      }
      // Collects labels from every depth of the page; any that the English texts lack is listed in
      // the failure, next to the page it was on.
      const used = within(elements).flatMap(({ $type, attributes }) =>
        $type && attributes.label ? [attributes.label] : [],
      );
      expect(
        used.filter((label) => !labels[label]),
        page,
      ).toEqual([]);
    }
  }
  expect((await app.request('/api/v1/view?type=vod&id=999999')).status).toBe(404);
});

test('the buttons of a page follow the viewer and the tenant', async () => {
  const actions = async (query: string) => {
    const { elements } = await get(`/api/v1/view?${query}`);
    return elements[0].attributes.actions[0].attributes.elements.map(
      ({ attributes }: Json) => attributes.action,
    );
  };
  // The lengths must agree as well, so exactly these three buttons are allowed: resume, start over
  // and watchlist.
  expect(await actions('type=vod&id=1202')).toMatchObject([
    { type: 'play', data: { progress: 600 } },
    { type: 'play', data: { progress: 0 } },
    { type: 'watchlist', data: { id: 1202, type: 'VOD' } },
  ]);
  // A season goes on with the episode that was begun.
  expect((await actions('type=season&id=71'))[0]).toEqual({
    type: 'play',
    data: { type: 'SEASON', id: 71, videoId: 1202 },
  });
  guest = true;
  // A guest gets two buttons where the viewer had three.
  expect(await actions('type=vod&id=1202')).toHaveLength(2);
  guest = false;
  watchlistsEnabled = false;
  // Nothing of this film has been watched, so there is a single play button and the list button
  // comes second.
  expect((await actions('type=vod&id=1001'))[1].type).toBe('favourites');
  watchlistsEnabled = true;
});

test('results are paged, narrowed and sorted by their own address', async () => {
  const start = '/api/v1/search?timezone=%2B00:00';
  // Without a query there are no cards yet, but the search field already carries the address to
  // which the test adds its choices.
  const blank = await get(start);
  expect(find(blank.elements, 'cardList')).toBeUndefined();

  const url = new URL(find(blank.elements, 'search').attributes.action.data.url);
  expect(url.origin).toBe('http://tv.test');
  url.searchParams.set('query', 'the');
  url.searchParams.append('facet', 'contentType:VOD');
  // A comma joins alternatives within one facet, and each of them must show up as an active filter
  // of its own.
  url.searchParams.append('facet', 'genre:drama,comedy');
  url.searchParams.set('sort', 'title');
  const seen: string[] = [];
  // Walks through all pages by their own links and ends when a page offers no next one. The
  // filters and the sorting are checked on every page, so a link that lost them would fail.
  for (let next: string | undefined = url.href; next; ) {
    const { elements } = await get(next);
    const { cards, actions } = find(elements, 'cardList').attributes;
    seen.push(...cards.map(({ attributes }: Json) => attributes.action.data.title));
    next = actions?.next.action.data.url;

    const { filters, actions: panel } = find(elements, 'filterList').attributes;
    const active = within(filters).filter(({ isActive }) => isActive);
    expect(active.map(({ value }) => value)).toEqual(['VOD', 'drama', 'comedy']);
    expect(within(find(elements, 'sortList')).find(({ isActive }) => isActive).field).toBe('title');
    // A change begins with the first page again, and keeps the rest.
    expect(new URL(panel.apply.action.data.url).search).toBe(url.search);
  }
  expect(seen.length).toBeGreaterThan(24);
  // A repeated title would mean that two pages overlap.
  expect(new Set(seen).size).toBe(seen.length);
  expect(seen).toEqual([...seen].sort((a, b) => a.localeCompare(b)));

  // The query is in English and the viewer reads French: the match may come from one language
  // while the title is shown in another.
  const french = { headers: { 'accept-language': 'fr-FR' } };
  const found = (await (
    await app.request('/api/v1/search?query=harbour+li', french)
  ).json()) as Json;
  const [best] = find(found.elements, 'cardList').attributes.cards;
  expect(best.attributes.action.data.title).toBe('Les Lumières du port');

  const grid = await get('/api/v1/view/content-grid?timezone=%2B00:00');
  expect(find(grid.elements, 'cardList').attributes.cards).toHaveLength(24);
});

test('releases come by month, a few days at a time, under the filters that were chosen', async () => {
  const path = '/api/v1/view/schedule';
  const groupsOf = ({ elements }: Json) => find(elements, 'groupList').attributes;
  // Only the first request carries the query. Later ones send nothing but the cursor and the time
  // zone, so the cursor itself has to remember the month and the filters.
  const month = async (query: string) => {
    const days: string[] = [];
    for (let next = query; next; ) {
      const { groups, actions } = groupsOf(await get(`${path}?timezone=%2B02:00&${next}`));
      days.push(...groups.map(({ id }: Json) => id));
      next = actions ? `lastSeen=${actions.next.data.lastSeen}` : '';
    }
    return days;
  };
  const may = await month('from=2030-05-01T00:00:00');
  expect(may.length).toBeGreaterThan(20);
  // Days must come in rising order and without repeats, which also shows that no day is split
  // between two pages. Their ids begin with year and month, so sorting them as text sorts them by
  // date.
  expect(may).toEqual([...new Set(may)].sort());
  expect(may.every((day) => day.startsWith('2030-05'))).toBe(true);
  // The same month, told as a moment in UTC.
  expect(await month('from=2030-04-30T22:00:00')).toEqual(may);
  const playlists = await month('from=2030-05-01T00:00:00&facet=genre:comedy');
  // Fewer days than the whole month proves that the filter was applied, also beyond the first
  // page.
  expect(playlists.length).toBeLessThan(may.length);
  expect((await month('from=2030-07-01T00:00:00')).length).toBeGreaterThan(1);

  const { groups } = groupsOf(await get(`${path}?timezone=%2B02:00&from=2030-05-24T00:00:00`));
  // Only a day with more cards than it shows has actions; their data tells where the rest begins.
  const long = groups.find(({ attributes }: Json) => attributes.actions);
  const { groupId, lastSeen } = long.attributes.actions.next.data;
  const row = await get(`${path}/${groupId}?timezone=%2B02:00&lastSeen=${lastSeen}`);
  const idsOf = ({ attributes }: Json) =>
    attributes.cards.map((card: Json) => card.attributes.action.data.id);
  expect(row.elements[0].id).toBe(groupId);
  expect(idsOf(row.elements[0]).length).toBeGreaterThan(0);
  // The rest of the day must go on after the cards already shown instead of starting over.
  expect(idsOf(long)).not.toContain(idsOf(row.elements[0])[0]);
});

test('a film is found by any part of its name, in any language, without its accents', async () => {
  const searchAll = async (requests: object[]) => {
    const body = JSON.stringify({ requests });
    const answer = await app.request('/1/indexes/*/queries', { method: 'POST', body });
    return ((await answer.json()) as Json).results;
  };
  // The filter is a default that a request may replace, since its own fields are spread after it.
  const search = async (request: object) =>
    (await searchAll([{ filters: 'type:VOD_VIDEO', ...request }]))[0];
  // Covers the start of a word, a piece that runs across a space, a missing accent, other
  // languages and scripts, and capitals. A page holds 20 hits by default, so being among the first
  // 12 also says something about the ranking.
  for (const query of ['harb', 'bour li', 'lumieres', 'hafenl', 'ميناء', '港口', 'BRANDHOLT']) {
    const { hits } = await search({ query });
    expect(
      hits.slice(0, 12).map(({ id }: Json) => id),
      query,
    ).toContain(1001);
  }
  expect((await search({ query: 'zzz' })).nbHits).toBe(0);
  // Sixty queries go out and fifty results come back: the index leaves the surplus unanswered
  // without failing the request.
  expect(await searchAll(Array(60).fill({ query: 'zzz' }))).toHaveLength(50);
  // Entries of the outer list must all hold, while one of an inner list is enough: drama, and
  // either of the two certificates.
  const { hits, nbPages } = await search({
    query: '',
    facetFilters: ['genre:drama', ['certificate:0+', 'certificate:6+']],
  });
  // Without this, an empty answer would pass, because the loop below would have nothing to check.
  expect(nbPages).toBeGreaterThan(0);
  for (const hit of hits) {
    expect(hit.genre).toBe('drama');
    expect(['0+', '6+']).toContain(hit.certificate);
  }
});

test('the seasons around one come in order, without it', async () => {
  const numbers = (list: Json[]) => list.map(({ seasonNumber }) => seasonNumber);
  const around = async (path: string) => {
    const { precedingSeasons, followingSeasons } = await get(`/api/v4/series/${path}`);
    return [numbers(precedingSeasons), numbers(followingSeasons)];
  };
  // Season 72 is itself left out, with season 1 before it and seasons 3 and 4 after it.
  expect(await around('7/adjacentTo/72?size=20')).toEqual([[1], [3, 4]]);
  const [before, after] = await around('8/adjacentTo/825?size=20');
  // The size limits each side separately. The twenty before end with 24 and the twenty after begin
  // with 26, so those nearest to the season are kept, and both lists run upwards.
  expect([before?.length, before?.at(-1), after?.length, after?.[0]]).toEqual([20, 24, 20, 26]);
  // A season that doesn't belong to the series is a 404, not a pair of empty lists.
  expect((await app.request('/api/v4/series/7/adjacentTo/1')).status).toBe(404);
});
