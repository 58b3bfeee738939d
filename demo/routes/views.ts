import { Hono } from 'hono';
import type { Item, ItemType } from '../catalogue/types.ts';
import type { Demo } from '../context.ts';
import { audienceOf, notFound } from './lists.ts';

type Element = { $type: string; id?: string; attributes: Record<string, unknown> };

const text = (value: unknown): Element => ({ $type: 'textBlock', attributes: { text: value } });

const button = (label: string, type: string, data: Record<string, unknown>): Element => ({
  $type: 'button',
  attributes: { text: label, action: { type, data } },
});

const hero = (item: Item, actions: Element[]): Element => ({
  $type: 'hero',
  id: `hero-${item.id}`,
  attributes: {
    header: { $type: 'header', attributes: { text: item.title } },
    image: { $type: 'image', attributes: { source: item.coverUrl } },
    content: [text(item.description)],
    actions,
  },
});

const bucket = (type: string, id: number): Element => ({
  $type: 'bucket',
  id: `bucket-${type}-${id}`,
  attributes: { type, id, items: [], paging: {} },
});

const itemTypes: Record<string, ItemType> = {
  vod: 'VOD',
  live_event: 'LIVE',
  playlist: 'PLAYLIST',
  season: 'VOD_SEASON',
  series: 'VOD_SERIES',
};

/** Pages that the service composes: a hero with its buttons, and the videos that belong to it. */
export const viewRoutes = (demo: Demo): Hono => {
  const app = new Hono();

  app.get('/api/v1/view', (c) => {
    const audience = audienceOf(demo, c);
    const { catalogue } = demo;
    const view = c.req.query('type')?.toLowerCase() ?? '';
    const id = Number(c.req.query('id'));
    const type = itemTypes[view];
    const item = type && catalogue.item(type, id, audience);
    if (!item) return notFound();

    const play = (collection: string, collectionId: number, videoId?: number) =>
      videoId === undefined
        ? []
        : [button('Play', 'play', { type: collection, id: collectionId, videoId })];
    const elements = (): Element[] => {
      if (type === 'PLAYLIST') {
        const first = catalogue.playlist(id)?.videos[0];
        return [hero(item, play('PLAYLIST', id, first)), bucket('playlist', id)];
      }
      if (type === 'VOD_SEASON') {
        const first = catalogue.season(id)?.episodes[0]?.id;
        return [hero(item, play('SEASON', id, first)), bucket('season', id)];
      }
      if (type === 'VOD_SERIES') {
        const seasons = catalogue.series(id)?.seasons ?? [];
        const first = seasons[0];
        return [
          hero(item, first ? play('SEASON', first.id, first.episodes[0]?.id) : []),
          ...seasons.slice(0, 1).map((season) => bucket('season', season.id)),
        ];
      }
      const progress = Number(item.watchProgress ?? 0);
      return [
        hero(item, [button(progress > 0 ? 'Resume' : 'Play', 'play', { progress })]),
        bucket('related', id),
      ];
    };
    return c.json({ id: String(id), viewTemplate: view, elements: elements() });
  });

  return app;
};
