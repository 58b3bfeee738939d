/*
 * Lets an account list, make, rename, delete, fill and reorder its watchlists. Handlers for a
 * single list go through the watchlist helper, which builds on account to find the list among the
 * viewer's own before they run. Changes are made on the account object itself, so later requests
 * see them. Lists store just types and ids; the items are looked up in the catalogue again for
 * each answer that shows them.
 */
import { type Context, Hono } from 'hono';
import type { Account, Watchlist } from '../accounts.ts';
import { readBody, refuse } from '../answers.ts';
import { typeOf } from '../catalogue/items.ts';
import type { Service } from '../service.ts';
import { forAccount } from './account.ts';
import { audienceOf, notFound, pageOf, sizeOf } from './lists.ts';

type Entry = Watchlist['content'][number];

/**
 * Both types go through typeOf, so different spellings of a type can match. Ids are compared as
 * text because a path gives strings while stored ids are numbers: 12 matches '12'.
 */
const isSame = (entry: Entry, contentType: string | undefined, id: string | undefined) =>
  typeOf(entry.contentType) === typeOf(contentType) && String(entry.id) === id;

/** The lists a viewer keeps, in both versions: of videos only, and of anything. */
export const watchlistRoutes = (service: Service): Hono => {
  const { demo } = service;
  const app = new Hono();
  // One count for all accounts, so two of them never get the same new id. It starts over with each
  // call of watchlistRoutes, and the first id made is w101.
  let made = 0;
  const account = (answer: Parameters<typeof forAccount>[1]) => forAccount(service, answer);

  // Entries are resolved one at a time so that each item can get back the type its entry was
  // stored with. An entry that resolves to nothing drops out, so the result can be shorter than
  // the entries.
  const itemsOf = (c: Context, entries: Entry[]) =>
    entries.flatMap(({ contentType, id }) =>
      demo.catalogue
        .resolve([{ type: typeOf(contentType), id }], audienceOf(demo, c))
        .map((item) => ({ ...item, type: contentType })),
    );

  const summary = (c: Context, { id, name, ownership, owner, content }: Watchlist) => ({
    watchlistExternalId: id,
    name,
    ownership,
    ownerExternalId: owner,
    thumbnails: itemsOf(c, content.slice(0, 4)).map((item) => {
      const { thumbnailUrl, coverUrl } = item as { thumbnailUrl?: string; coverUrl?: string };
      // An item with neither picture leaves undefined in the array, which JSON writes as null.
      return thumbnailUrl ?? coverUrl;
    }),
  });

  /** A list by the id in the path; changes to one that is not there are refused. */
  const watchlist = (
    answer: (c: Context, list: Watchlist, viewer: Account) => Response | Promise<Response>,
  ) =>
    account((c, viewer) => {
      // The search covers this viewer's lists alone, so the id of somebody else's list is answered
      // as not found.
      const list = viewer.watchlists.find(({ id }) => id === c.req.param('list'));
      return list ? answer(c, list, viewer) : notFound();
    });

  const lists = account((c, { watchlists }) => {
    const { list, paging } = pageOf(watchlists, sizeOf(c, 'rpp', 25), c.req.query('lastSeen'));
    return c.json({ watchlists: list.map((one) => summary(c, one)), pagingInfo: paging });
  });
  const details = watchlist((c, list) => {
    // The page is cut from the stored entries before they are looked up, so it can show fewer
    // items than its size. The thumbnails in the summary still come from the first four entries of
    // the whole list.
    const page = pageOf(list.content, sizeOf(c, 'rpp', 25), c.req.query('lastSeen'));
    return c.json({
      ...summary(c, list),
      content: itemsOf(c, page.list),
      pagingInfo: page.paging,
    });
  });
  app.get('/api/v3/user/watchlist', lists);
  for (const version of ['v3', 'v4']) {
    app.get(`/api/${version}/user/watchlist/:list`, details);
    // The owner in the path is not read; the list is found by its own id.
    app.get(`/api/${version}/user/watchlist/:list/:owner/`, details);
  }

  app.post(
    '/api/v3/user/watchlist',
    account(async (c, { watchlists, id: owner }) => {
      const { name } = await readBody<{ name: string }>(c.req);
      // Refused before the count moves, so a request without a name uses up no id.
      if (!name) return refuse(400, 'anErrorOccured');
      made += 1;
      const id = `w${made + 100}`;
      // The array belongs to the account and is changed in place; a new array in this local name
      // would be lost. The newest list comes first.
      watchlists.unshift({ id, name, ownership: 'OWNED', owner, content: [] });
      return c.json({ id });
    }),
  );
  app.put(
    '/api/v3/user/watchlist/:list',
    watchlist(async (c, list) => {
      list.name = (await readBody<{ name: string }>(c.req)).name ?? list.name;
      return c.body(null, 204);
    }),
  );
  app.delete(
    '/api/v3/user/watchlist/:owner/:list',
    watchlist((c, list, viewer) => {
      // Here a new array is made, so it has to be assigned on the viewer. Lists are compared as
      // objects, which works because the helper found this one in the same array.
      viewer.watchlists = viewer.watchlists.filter((other) => other !== list);
      return c.body(null, 204);
    }),
  );
  app.post(
    '/api/v3/user/watchlist/:owner/:list/save',
    watchlist((c) => c.json({})),
  );

  function add(c: Context, list: Watchlist, entries: Entry[]) {
    const isIn = entries.some(({ contentType, id }) =>
      list.content.some((entry) => isSame(entry, contentType, String(id))),
    );
    // One entry already in the list refuses the whole request before anything is added: with 1 in
    // the list, adding 1 and 2 leaves 2 out as well.
    if (isIn) return refuse(409, 'duplicatedItemMessage');
    list.content.push(
      ...entries.map(({ contentType, id }) => ({
        contentType: typeOf(contentType),
        id: Number(id),
      })),
    );
    return c.json({});
  }
  const remove = (c: Context, list: Watchlist, contentType: string | undefined) => {
    // Removing an entry that is not in the list changes nothing and still answers 204.
    list.content = list.content.filter((entry) => !isSame(entry, contentType, c.req.param('id')));
    return c.body(null, 204);
  };
  app.post(
    '/api/v3/user/watchlist/:list/vods',
    watchlist(async (c, list) => {
      const { content = [] } = await readBody<{ content: number[] }>(c.req);
      // This path takes bare video ids, so they are given the type that add expects.
      return add(
        c,
        list,
        content.map((id) => ({ contentType: 'VOD', id })),
      );
    }),
  );
  app.delete(
    '/api/v3/user/watchlist/:list/vods/:id',
    watchlist((c, list) => remove(c, list, 'VOD')),
  );
  app.post(
    '/api/v4/user/watchlist/:list/content',
    watchlist(async (c, list) =>
      add(c, list, (await readBody<{ content: Entry[] }>(c.req)).content ?? []),
    ),
  );
  app.delete(
    '/api/v4/user/watchlist/:list/content/:type/:id',
    watchlist((c, list) => remove(c, list, c.req.param('type'))),
  );

  /** The entries named take the first places, in the order given. */
  const reorder = watchlist(async (c, list) => {
    const { content = [] } = await readBody<{ content: (number | { id: string })[] }>(c.req);
    // Both forms of entry become text: 5 and { id: '3' } give '5' and '3'.
    const order = content.map((entry) => String(typeof entry === 'object' ? entry.id : entry));
    const placeOf = ({ id }: Entry) => {
      const place = order.indexOf(String(id));
      // Entries not named share the place after the last one named. Sorting is stable, so they
      // keep their order: for 1, 2, 3, 4 and the order 3, 1 the places are 1, 2, 0, 2, which gives
      // 3, 1, 2, 4.
      return place < 0 ? order.length : place;
    };
    list.content = [...list.content].sort((a, b) => placeOf(a) - placeOf(b));
    return c.json({});
  });
  app.post('/api/v3/user/watchlist/:list', reorder);
  app.post('/api/v4/user/watchlist/:list', reorder);
  return app;
};
