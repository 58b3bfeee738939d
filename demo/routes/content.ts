/*
 * Answers for sections of content: a section with a page of its rows, its shortcuts alone, one row
 * found by id or by name, a playlist, and what is popular. Handlers build the audience from the
 * request and ask the catalogue with it; apart from the popular lists, they answer not found where
 * it has nothing. The rows of a section are paged by the id of the last row, whereas items within
 * a row, shortcuts and playlist videos go by the counting cursor of pageOf. The popular lists use
 * page numbers instead.
 */
import { type Context, Hono } from 'hono';
import { picture } from '../catalogue/pictures.ts';
import type { Row } from '../catalogue/rows.ts';
import { translate } from '../catalogue/translations.ts';
import type { Audience } from '../catalogue/types.ts';
import type { Demo } from '../context.ts';
import { audienceOf, notFound, numberedPageOf, pageOf, sizeOf } from './lists.ts';

const shade = {
  gradientTop: false,
  gradientRight: false,
  gradientBottom: true,
  gradientLeft: true,
};

/** Sections and their rows, playlists and what is popular. */
export const contentRoutes = (demo: Demo): Hono => {
  const app = new Hono();

  // The section route and the single-row routes both come through here, so a row has one shape
  // wherever it is asked. Order matters in rowTypeData: row.look overrides the defaults above it,
  // background as a whole included, and description comes last so that the translated text
  // replaces the raw one.
  const rowRecord = (
    row: Row,
    section: string,
    audience: Audience,
    size: number,
    lastSeen?: string,
  ) => {
    const { list, paging } = pageOf(row.items, size, lastSeen);
    return {
      exid: row.exid,
      name: row.name ?? row.title,
      section,
      type: row.type,
      contentList: demo.catalogue.resolve(list, audience),
      paging,
      backgroundVideoState: 'DISABLED',
      rowTypeData: {
        rowType: 'BASIC',
        ...(row.title && { title: translate(row.title, audience.language) }),
        textAlignment: 'LEFT',
        playlistImageType: 'NONE',
        displayPosters: false,
        hideMetadata: false,
        videoDurationDisplayMode: 'SHOW',
        rowCount: 1,
        background: {
          imageUrl: row.background ? picture(audience.origin, 'background', row.background) : '',
          ...shade,
        },
        ...row.look,
        description: translate(String(row.look?.description ?? ''), audience.language),
      },
    };
  };

  // Guide rows and geo-blocked items are listed whatever the display switches of the query say.
  app.get('/api/v4/content/:section', (c) => {
    const name = c.req.param('section');
    const audience = audienceOf(demo, c);
    const section = demo.catalogue.section(name, audience);
    if (!section) return notFound();

    // The cursor is the last row's id, so that a row which comes or goes meanwhile shifts nothing.
    const lastSeen = c.req.query('lastSeen');
    // An unknown id makes findIndex give -1, which the added 1 turns into 0; a known one gives the
    // position after it. A cursor that names the third row gives 2 + 1 = 3.
    const start = lastSeen ? section.rows.findIndex(({ exid }) => exid === lastSeen) + 1 : 0;
    // A start of 0 despite a cursor means that its row is not there. The page is then empty, for
    // slicing from 0 would send the first rows a second time; its own cursor becomes 'end' and it
    // promises no more data.
    const rows =
      lastSeen && start === 0 ? [] : section.rows.slice(start, start + sizeOf(c, 'bpp', 4));
    const { image, colour } = section.background;
    return c.json({
      buckets: rows.map((row) => rowRecord(row, name, audience, sizeOf(c, 'rpp', 8))),
      bucketShortcuts: shortcuts(section.shortcuts, sizeOf(c, 'bspp', 20)),
      heroes: demo.catalogue.heroes(name, audience),
      background: {
        colour,
        ...(image && {
          image: {
            imageUrl: picture(audience.origin, 'background', image),
            fillType: 'FIXED',
            opacity: 14,
            ...shade,
          },
        }),
      },
      paging: {
        lastSeen: rows.at(-1)?.exid ?? 'end',
        moreDataAvailable: rows.length > 0 && start + rows.length < section.rows.length,
      },
      seo: {},
    });
  });

  const shortcuts = (exids: string[], size: number, lastSeen?: string) => {
    const { list, paging } = pageOf(exids, size, lastSeen);
    return { items: list.map((exid) => ({ exid })), paging };
  };

  // Has to be registered before the route with :name below, which matches this path too: Hono
  // tries handlers in the order of their registration.
  app.get('/api/v4/content/:section/bucket-shortcuts', (c) => {
    const section = demo.catalogue.section(c.req.param('section'), audienceOf(demo, c));
    if (!section) return notFound();
    return c.json(shortcuts(section.shortcuts, sizeOf(c, 'rpp', 20), c.req.query('lastSeen')));
  });

  // The first match wins, so of two rows that share a name the later one can be reached by its id
  // but not by its name.
  const rowPage = (c: Context, sectionName: string, matches: (row: Row) => boolean) => {
    const audience = audienceOf(demo, c);
    const row = demo.catalogue.section(sectionName, audience)?.rows.find(matches);
    if (!row) return notFound();
    const size = sizeOf(c, 'rpp', 15);
    return c.json(rowRecord(row, sectionName, audience, size, c.req.query('lastSeen')));
  };

  app.get('/api/v4/content/:section/bucket/:exid', (c) =>
    rowPage(c, c.req.param('section'), ({ exid }) => exid === c.req.param('exid')),
  );
  app.get('/api/v4/content/:section/:name', (c) =>
    rowPage(c, c.req.param('section'), (row) => (row.name ?? row.title) === c.req.param('name')),
  );

  app.get('/api/v4/playlist/:id{[0-9]+}', (c) => {
    const audience = audienceOf(demo, c);
    const id = Number(c.req.param('id'));
    const playlist = demo.catalogue.playlist(id);
    const item = demo.catalogue.item('PLAYLIST', id, audience);
    if (!playlist || !item) return notFound();
    const { list, paging } = pageOf(playlist.videos, sizeOf(c, 'rpp', 20), c.req.query('lastSeen'));
    // Without a type of its own: with one the answer would be taken for a row.
    const { type: _type, ...fields } = item;
    return c.json({
      ...fields,
      tags: playlist.tags,
      metaFields: {},
      socialSharingDetail: {},
      vods: demo.catalogue.resolve(
        list.map((video) => ({ type: 'VOD', id: video })),
        audience,
      ),
      paging,
    });
  });

  const popular = (c: Context, type: 'LIVE' | 'VOD') => {
    const audience = audienceOf(demo, c);
    // At most 60 videos in pages of 12 make five pages; the live events are not cut.
    const items =
      type === 'LIVE'
        ? demo.catalogue.liveNow(audience)
        : demo.catalogue.allOf('VOD', audience).slice(0, 60);
    const { list, ...paging } = numberedPageOf(items, 12, sizeOf(c, 'p', 1));
    return { [type === 'LIVE' ? 'events' : 'vods']: list, ...paging };
  };
  // Both lists read the same p and turn their pages together; one that has run out is empty beside
  // the other.
  app.get('/api/v2/popular', (c) =>
    c.json({ popularEvents: popular(c, 'LIVE'), popularVods: popular(c, 'VOD') }),
  );
  app.get('/api/v2/popular/events', (c) => c.json(popular(c, 'LIVE')));
  app.get('/api/v2/popular/vods', (c) => c.json(popular(c, 'VOD')));

  return app;
};
