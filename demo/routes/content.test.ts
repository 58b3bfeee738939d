/*
 * Tests the content, item, live, guide and playback routes together, by sending requests to an
 * in-process app without a network. Before each test a fresh viewer, catalogue and app are built
 * around a fixed clock, and the routes reach them through the shared `demo` object. Tests
 * therefore set up a case by changing `viewer`, `demo.now` or a catalogue item, and then read the
 * JSON answers. The expected ids and counts are those of the demo catalogue, so a change there can
 * fail tests here.
 */
import { Hono } from 'hono';
import { beforeEach, expect, test, vi } from 'vitest';
import { createCatalogue } from '../catalogue/index.ts';
import { sampleHistory } from '../catalogue/sampleHistory.ts';
import type { Demo, Viewer } from '../context.ts';
import { contentRoutes } from './content.ts';
import { guideRoutes } from './guide.ts';
import { itemRoutes } from './items.ts';
import { liveRoutes } from './live.ts';
import { playbackRoutes } from './playback.ts';

// biome-ignore lint/suspicious/noExplicitAny: JSON as it comes, looked into by the tests.
type Answer = { [field: string]: any };

let viewer: Viewer;
let demo: Demo;
let app: Hono;

beforeEach(() => {
  // Months count from 0, so this is 6 May 2030, 20:10 in the local time of the machine.
  const startedAt = new Date(2030, 4, 6, 20, 10).getTime();
  viewer = {
    id: 'v-1',
    guest: false,
    progress: sampleHistory(startedAt),
    favourites: [],
    favouriteChannels: new Set(),
  };
  demo = {
    startedAt,
    // The clock stands still unless a test replaces this function. The schedule test does so after
    // the routes are mounted, on this same object.
    now: () => startedAt,
    catalogue: createCatalogue(startedAt),
    settings: () => ({}),
    viewer: () => viewer,
    origin: () => 'http://tv.test',
    publish: () => {},
  };
  app = new Hono();
  for (const routes of [contentRoutes, itemRoutes, liveRoutes, guideRoutes, playbackRoutes]) {
    app.route('/', routes(demo));
  }
});

/**
 * Does not look at the status, so an error answer is parsed like any other; tests that care about
 * the status call `app.request` themselves.
 */
const get = async (path: string): Promise<Answer> => (await app.request(path)).json();

/** Follows the cursors of a list to its end. */
const readAll = async (path: string, entries: (answer: Answer) => unknown[]) => {
  const seen: unknown[] = [];
  const answers: Answer[] = [];
  let cursor = '';
  for (;;) {
    const join = path.includes('?') ? '&' : '?';
    const answer = await get(cursor ? `${path}${join}lastSeen=${cursor}` : path);
    answers.push(answer);
    seen.push(...entries(answer));
    const { lastSeen, moreDataAvailable } = answer.paging;
    // The last page needs a cursor as well, because the paging test goes on to ask beyond the end
    // with it. A cursor that repeats would keep this loop running without end, hence the second
    // check.
    expect(lastSeen, `${path} after "${cursor}"`).toBeTruthy();
    expect(lastSeen).not.toBe(cursor);
    cursor = lastSeen;
    if (!moreDataAvailable) return { seen, answers, cursor };
  }
};

/**
 * The type is part of the name, so equal numbers of different types stay distinct. Entries without
 * an `id` are named by their channel.
 */
const ids = (list: Answer[]) => list.map(({ type, id, channelId }) => `${type}.${id ?? channelId}`);

test('paging a list to its end gives everything once', async () => {
  // Three favourites with pages of two make the list span more than one page.
  viewer.favourites = [1020, 1001, 1013];
  // Each entry holds a path, a way to name the entries of one answer, and the expected total. Both
  // kinds of ending occur: 45 in pages of 15 ends on a full page, 25 in pages of 20 on a partial
  // one.
  const lists: [string, (answer: Answer) => unknown[], number][] = [
    ['/api/v4/content/home/bucket/A?rpp=15', (answer) => ids(answer.contentList), 45],
    ['/api/v4/content/epg/bucket/GALL?rpp=5', (answer) => ids(answer.contentList), 15],
    ['/api/v4/playlist/42?rpp=20', (answer) => ids(answer.vods), 25],
    ['/api/v4/series/8?rpp=20', (answer) => ids(answer.seasons), 50],
    ['/api/v4/season/71?rpp=4', (answer) => ids(answer.episodes), 6],
    ['/api/v4/favourite/vods?rpp=2', (answer) => ids(answer.content), 3],
    ['/api/v4/customer/history/vod?rpp=5', (answer) => ids(answer.vods), 14],
  ];
  for (const [path, entries, count] of lists) {
    const { seen, cursor } = await readAll(path, entries);
    expect(seen, path).toHaveLength(count);
    expect(new Set(seen).size, path).toBe(count);
    const join = path.includes('?') ? '&' : '?';
    // Asking on from the final cursor has to give an empty page with yet another cursor, not start
    // the list over.
    const beyond = await get(`${path}${join}lastSeen=${cursor}`);
    expect(entries(beyond), `${path} beyond its end`).toEqual([]);
    expect(beyond.paging.lastSeen).not.toBe(cursor);
  }
});

test('home comes in pages of four rows, each page with the heroes', async () => {
  const { seen, answers } = await readAll('/api/v4/content/home?bpp=4&rpp=8', ({ buckets }) =>
    buckets.map(({ exid }: Answer) => exid),
  );
  // Six rows reach past the first page of four, so the order is also checked across the seam
  // between pages.
  expect(seen.slice(0, 6)).toEqual(['A', 'C', 'B', 'D', 'E', 'F']);
  expect(seen.length).toBeGreaterThanOrEqual(12);
  expect(new Set(seen).size).toBe(seen.length);
  for (const { heroes, bucketShortcuts } of answers) {
    expect(heroes).toHaveLength(5);
    expect(bucketShortcuts.items).toEqual([{ exid: 'B' }, { exid: 'A' }]);
  }
  // `bpp` limits the rows of a page, `rpp` the cards within a row.
  expect(answers[0]?.buckets[0].contentList).toHaveLength(8);
});

test('every section that the menu or a card opens has filled rows', async () => {
  // Entries that open no section fall out, since `flatMap` drops the empty array.
  const sections = demo.catalogue
    .menus({ origin: '', now: 0 })
    .flatMap(({ items }) => items)
    .flatMap(({ data }) => data.section ?? []);
  // Makes sure the loop has something to check, and covers a name whose space and ampersand must
  // be encoded in the path.
  expect(sections).toContain('Kids & Family');
  for (const section of [...sections, 'card-states']) {
    const { buckets } = await get(`/api/v4/content/${encodeURIComponent(section)}?bpp=50`);
    expect(buckets.length, section).toBeGreaterThan(0);
    for (const { exid, contentList } of buckets) {
      expect(contentList.length, `${section}, ${exid}`).toBeGreaterThan(0);
    }
  }
});

test("events stand under the day of the viewer's own clock", async () => {
  // 5 June 2040, 23:30 UTC. At +09:00 that is 08:30 on 6 June, at -03:30 it is 20:00 still on 5
  // June.
  const start = Date.UTC(2040, 5, 5, 23, 30);
  demo.catalogue.mergeItem('LIVE', 2021, { startDate: start, endDate: start + 60_000 });
  const dayIn = async (zone: string) => {
    const path = `/api/v4/content/schedule?bpp=90&rpp=90&zo=${encodeURIComponent(zone)}`;
    const { buckets } = await get(path);
    return buckets.find(({ contentList }: Answer) => ids(contentList).includes('LIVE.2021'))?.name;
  };
  expect(await dayIn('+09:00')).toBe('2040-06-06');
  expect(await dayIn('-03:30')).toBe('2040-06-05');
  expect(await dayIn('Z')).toBe('2040-06-05');
  // Zones are accepted by name as well as by offset.
  expect(await dayIn('Asia/Tokyo')).toBe('2040-06-06');
});

test('the schedule runs from what is still on since yesterday to the last event', async () => {
  const midnight = new Date(2030, 4, 7).getTime();
  const HOUR = 3_600_000;
  // It is now 01:00 on 7 May. Event 2020 began at 00:10 today, and 2021 at 23:00 yesterday; both
  // run until 02:00, so both have to be listed.
  demo.now = () => midnight + HOUR;
  const { mergeItem } = demo.catalogue;
  mergeItem('LIVE', 2020, { startDate: midnight + 600_000, endDate: midnight + 2 * HOUR });
  mergeItem('LIVE', 2021, { startDate: midnight - HOUR, endDate: midnight + 2 * HOUR });
  // The plus sign is written as %2B because a bare one in a query is read as a space.
  for (const zone of ['', '&zo=%2B09:00', '&zo=-11:00']) {
    const { buckets } = await get(`/api/v4/content/schedule?bpp=90&rpp=90${zone}`);
    const events: Answer[] = buckets.flatMap(({ contentList }: Answer) => contentList);
    expect(ids(events)).toEqual(expect.arrayContaining(['LIVE.2020', 'LIVE.2021']));
    const starts = events.map(({ startDate }) => Number(startDate));
    // The events are compared across all day rows in sequence. The copy matters: `sort` works in
    // place and would otherwise reorder the very list under test.
    expect(starts, zone).toEqual([...starts].sort((a, b) => a - b));
  }
});

test('the promised ids keep their meaning', async () => {
  const vod = (id: number) => get(`/api/v2/vod/${id}?includePlaybackDetails=URL`);
  const event = (id: number) => get(`/api/v2/event/${id}`);
  expect(await vod(1001)).toMatchObject({ type: 'VOD', title: 'Harbour Lights', duration: 120 });
  expect((await vod(1001)).playerUrlCallback).toMatch(/^http:\/\/tv\.test\/api\/playback\/.+\?/);
  expect(await vod(1002)).toMatchObject({ watchProgress: 45 });
  expect(ids((await get('/api/v4/playlist/300')).vods)).toEqual([
    'VOD.1003',
    'VOD.1004',
    'VOD.1005',
  ]);
  expect(await vod(1006)).toMatchObject({ accessLevel: 'DENIED' });
  // A denied item must not reveal a playback address either.
  expect(await vod(1006)).not.toHaveProperty('playerUrlCallback');
  expect(await vod(1007)).toMatchObject({ accessLevel: 'GRANTED' });
  // The routes see this viewer object, so the same film that was granted above now asks for a
  // sign-in.
  viewer.guest = true;
  expect(await vod(1007)).toMatchObject({ accessLevel: 'GRANTED_ON_SIGN_IN' });
  expect(await vod(1012)).toMatchObject({ accessLevel: 'GEOBLOCKED' });
  const { contentList } = await get('/api/v4/content/home/bucket/A?rpp=15');
  // In a list the blocked film still looks granted; only its own page above says GEOBLOCKED.
  expect(contentList[11]).toMatchObject({ id: 1012, accessLevel: 'GRANTED' });

  expect(await event(2012)).toMatchObject({
    type: 'LIVE',
    live: true,
    programmingInfo: { channelId: 212, currentProgramme: { live: 'LIVE' } },
  });
  // The live test further down relies on this start, 30 seconds after the demo's own.
  expect(await event(2020)).toMatchObject({ live: false, startDate: demo.startedAt + 30_000 });
  expect((await event(2021)).subEvents.length).toBeGreaterThan(0);
  expect((await event(2025)).subEvents.length).toBeGreaterThan(0);
  expect((await event(2022)).localBroadcasters).toHaveLength(2);
  expect(await event(2023)).toMatchObject({ live: true, audioOnly: true });
  expect(await event(2024)).toHaveProperty('epgId');
  expect((await get('/api/v4/series/9')).seasons).toEqual([]);
});

test('a changed item is changed wherever it appears', async () => {
  // Items are merged under the type 'VOD_VIDEO', although answers show them as 'VOD'.
  demo.catalogue.mergeItem('VOD_VIDEO', 1001, { title: 'Changed', watchProgress: 7 });
  viewer.favourites = [1001];
  const lists = await Promise.all([
    get('/api/v4/content/home/bucket/A').then(({ contentList }) => contentList),
    get('/api/v4/playlist/42').then(({ vods }) => vods),
    get('/api/v4/favourite/vods').then(({ content }) => content),
    get('/api/v2/vod/1001').then((item) => [item]),
  ]);
  for (const list of lists) {
    // The first place is enough, because 1001 leads the row and the playlist and is the only
    // favourite; the single item was wrapped in an array to fit.
    expect(list[0]).toMatchObject({
      id: 1001,
      title: 'Changed',
      watchProgress: 7,
      favourite: true,
    });
  }
});

test('a favourite comes first and once, and goes when it is taken back', async () => {
  const favourites = async () => ids((await get('/api/v4/favourite/vods')).content);
  // Adding 1001 again moves it back in front of 1013 instead of listing it twice.
  for (const id of [1001, 1013, 1001]) {
    await app.request(`/api/v2/favourite/vods/${id}`, { method: 'PUT', body: '{}' });
  }
  expect(await favourites()).toEqual(['VOD.1001', 'VOD.1013']);
  await app.request('/api/v2/favourite/vods/1001', { method: 'DELETE', body: '{}' });
  expect(await favourites()).toEqual(['VOD.1013']);
});

test('the guide has no gap from two days back to eight days ahead', async () => {
  const day = 86_400_000;
  const from = new Date(demo.startedAt - 2 * day).toISOString();
  const to = new Date(demo.startedAt + 8 * day).toISOString();
  const query = demo.catalogue.channels.map(({ id }) => `channelId=${id}`).join('&');
  const { channels } = await get(`/api/v4/epg/content/programmes?${query}&from=${from}&to=${to}`);
  expect(Object.keys(channels)).toHaveLength(15);
  // Off the air at the moment.
  expect(channels[215].length).toBeGreaterThan(0);
  // Channel 215 only has to have some programmes; it is left out of the check for gaps.
  delete channels[215];
  for (const [id, programmes] of Object.entries<Answer[]>(channels)) {
    // ISO dates in one format sort as text in order of time. The first programme must have begun
    // by the start of the window, and the last must reach its end.
    expect(programmes[0]?.startDate <= from, id).toBe(true);
    expect(programmes.at(-1)?.endDate >= to, id).toBe(true);
    programmes.forEach((programme, index) => {
      const next = programmes[index + 1];
      // Each programme has to begin exactly when the one before ends; the last has no successor to
      // compare.
      if (next) expect(next.startDate, `${id}, ${programme.startDate}`).toBe(programme.endDate);
      expect(Date.parse(programme.endDate)).toBeGreaterThan(Date.parse(programme.startDate));
      expect(String(programme.id)).toMatch(/^\d{7}$/);
    });
  }
});

test('an error says what is wrong as plain JSON and carries no ids', async () => {
  for (const path of ['/api/v2/vod/999999', '/api/v4/content/nowhere', '/api/v4/playlist/7']) {
    const response = await app.request(path);
    expect(response.status, path).toBe(404);
    expect(response.headers.get('content-type')).toBe('application/json');
    // `toEqual` allows no further fields, so an id slipping into the answer would fail here.
    expect(await response.json()).toEqual({ status: 404, messages: [expect.any(String)] });
  }
});

test('televisions hear when an event begins and when a channel changes its programme', async () => {
  // Fifteen seconds before 13:00. The programme changes on the hour, and event 2020 begins 30
  // seconds after the start, at 13:00:15.
  vi.useFakeTimers({ now: new Date(2030, 4, 6, 12, 59, 45) });
  try {
    const published: [string, unknown][] = [];
    const startedAt = Date.now();
    // Created after the clock is faked, so that the timers it sets can be moved forward by hand.
    // The routes from `beforeEach` publish into nothing and do not disturb the list.
    liveRoutes({
      ...demo,
      now: () => Date.now(),
      catalogue: createCatalogue(startedAt),
      publish: (topic, message) => published.push([topic, message]),
    });
    // Ends at 13:00:16, just past both moments. The change of programme comes first, which the
    // order of the destructuring below depends on.
    await vi.advanceTimersByTimeAsync(31_000);
    const [change, event] = published;
    expect(published).toHaveLength(2);
    expect(event).toEqual(['events_live', { id: 2020, type: 'LIVE', live: true }]);
    expect(change?.[0]).toBe('epg_now_playing');
    // This topic carries its message as a JSON string, whereas the event above came as a plain
    // object.
    const { programmingInfo } = JSON.parse(String(change?.[1]));
    expect(programmingInfo[0]).toMatchObject({
      liveEventId: 2001,
      channelId: 201,
      currentProgramme: {
        programme: { localisedValues: { en_US: 'Tessaly Valley' } },
        live: 'LIVE',
      },
    });
  } finally {
    // Runs after a failed expectation too, so later tests get the real clock back.
    vi.useRealTimers();
  }
});

test('a granted item leads to its streams, and only by the address it was given', async () => {
  const streams = async (path: string) => {
    const { playerUrlCallback } = await get(path);
    // The app is asked directly, so the origin is cut off; the query of the address has to stay.
    return get(playerUrlCallback.replace('http://tv.test', ''));
  };
  const film = await streams('/api/v2/vod/1001');
  expect(film.hls).toHaveLength(1);
  expect(film.skipMarkers).toEqual([
    { startTimeMs: 5000, stopTimeMs: 15_000, skipMarkerType: 'SKIP_INTRO' },
  ]);
  expect(await streams('/api/v3/stream/vod/1009')).toMatchObject({ hls: [], dash: [] });
  // The order counts: the missing stream is listed before the one that exists.
  const [first, second] = (await streams('/api/v2/vod/1010')).hls;
  expect([first.url, second.url]).toEqual([
    expect.stringContaining('/vod-1010/missing'),
    expect.stringContaining('/vod-1010/main'),
  ]);
  expect(await streams('/api/v4/vod/1091')).toMatchObject({ hls: [], dash: [{}] });
  expect(await streams('/api/v2/event/2070')).not.toHaveProperty('hls');
  // For a live event `hls` is a single object, for a video a list.
  expect((await streams('/api/v2/event/2001?includePlaybackDetails=URL')).hls.url).toContain(
    'live',
  );

  // Neither a bare address nor one with a made-up signature is accepted.
  for (const path of ['/api/playback/vod/1006', '/api/playback/live/2022?sig=1']) {
    expect((await app.request(path)).status).toBe(403);
  }
  expect((await app.request('/api/v3/stream/vod/1006')).status).toBe(403);
});

test('heartbeats are what the viewer resumes by', async () => {
  const beat = (body: unknown) =>
    app.request('/api/heartbeat/prod', { method: 'POST', body: JSON.stringify(body) });
  const answer = await beat([{ video: 1013, action: 2, progress: 31.4 }]);
  expect(await answer.json()).toEqual({ heartbeatInterval: 5 });
  // The fraction is dropped: 31.4 is read back as 31.
  expect(await get('/api/v2/vod/1013')).toMatchObject({ watchProgress: 31 });
  // The latest beat also brings the video to the front of the history.
  expect((await get('/api/v4/customer/history/vod')).vods[0].id).toBe(1013);

  // This closing beat at 119 is read back as the full duration, so the video counts as watched.
  await beat([{ video: 1013, action: 2, progress: 119, nature: 'last' }]);
  const { watchProgress, duration } = await get('/api/v2/vod/1013');
  expect(watchProgress).toBe(duration);

  expect((await beat([{ video: 1013, action: 2, progress: -1 }])).status).toBe(400);
  expect((await beat({ video: 1013 })).status).toBe(400);
  // The refused beats have left the progress as it was.
  expect((await get('/api/v2/vod/1013')).watchProgress).toBe(duration);
});

test('up next follows the playlist or the series in which a video is watched', async () => {
  // Each case gives the path, then the ids expected before and after the video. The size counts
  // for each side: 2 gives two before 1206 and two after, while 5 yields just the one neighbour
  // per side that playlist 300 has.
  const cases: [string, number[], number[]][] = [
    ['/api/v4/playlist/300/adjacentTo/1004?size=5', [1003], [1005]],
    ['/api/v4/vod/1206/adjacent?size=2', [1204, 1205], [1207, 1208]],
    ['/api/v4/vod/1001/adjacent?size=5', [], []],
  ];
  for (const [path, preceding, following] of cases) {
    const { precedingVods, followingVods } = await get(path);
    expect(precedingVods.map(({ id }: Answer) => id)).toEqual(preceding);
    expect(followingVods.map(({ id }: Answer) => id)).toEqual(following);
  }
});
