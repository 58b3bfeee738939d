/*
 * Answers GET requests for composed pages with JSON that holds an id, a template name and a list
 * of elements. Each handler works out the caller's audience, has a composing function build the
 * elements from the catalogue, and wraps them, or answers not found. Nothing is remembered here
 * between requests.
 */
import { type Context, Hono } from 'hono';
import { typeOf } from '../catalogue/items.ts';
import { detailsPage } from '../composed/details.ts';
import type { Element } from '../composed/elements.ts';
import { resultsPage } from '../composed/results.ts';
import { readRequest, schedulePage, scheduleRow } from '../composed/schedule.ts';
import type { Demo } from '../context.ts';
import { audienceOf, notFound } from './lists.ts';

/** Pages that the service composes: clients draw their elements one by one. */
export const viewRoutes = (demo: Demo): Hono => {
  const app = new Hono();
  const { catalogue } = demo;

  // The id falls back to the template name, so the grid, search and schedule answers carry the
  // same word in both fields. Details pass the id that was asked for.
  const view = (c: Context, viewTemplate: string, elements: Element[], id = viewTemplate) =>
    c.json({ id, viewTemplate, elements });

  /** The page's own address, as the caller reaches it. */
  const addressOf = (c: Context) => {
    const { pathname, search } = new URL(c.req.url);
    return `${demo.origin(c)}${pathname}${search}`;
  };

  app.get('/api/v1/view', (c) => {
    const audience = audienceOf(demo, c);
    const { type = '', id = '' } = c.req.query();
    // The type is upper-cased for the lookup only; the answer repeats it as the caller wrote it. A
    // missing id becomes 0, since Number('') is 0.
    const item = catalogue.item(typeOf(type.toUpperCase()), Number(id), audience);
    const hasWatchlists = demo.settings(c).watchlistsEnabled === true;
    const elements = item ? detailsPage({ catalogue, audience, hasWatchlists }, item) : [];
    // An unknown item and an item whose page has no elements both end as not found.
    return elements.length > 0 ? view(c, type, elements, id) : notFound();
  });

  app.get('/api/v1/view/content-grid', (c) =>
    view(c, 'grid', resultsPage(catalogue, audienceOf(demo, c), addressOf(c), 'grid')),
  );
  app.get('/api/v1/search', (c) =>
    view(c, 'search', resultsPage(catalogue, audienceOf(demo, c), addressOf(c), 'search')),
  );

  const scheduleOf = (c: Context) => {
    const audience = audienceOf(demo, c);
    const { from, lastSeen } = c.req.query();
    // Facets may repeat, and query() keeps one value for a name. With facet=a&facet=b this gives
    // both, and without any an empty list.
    const facets = c.req.queries('facet') ?? [];
    return { audience, request: readRequest({ from, lastSeen, facets }, audience) };
  };
  app.get('/api/v1/view/schedule', (c) => {
    const { audience, request } = scheduleOf(c);
    return view(c, 'schedule', schedulePage(catalogue, audience, request, addressOf(c)));
  });
  app.get('/api/v1/view/schedule/:day', (c) => {
    const { audience, request } = scheduleOf(c);
    const row = scheduleRow(catalogue, audience, c.req.param('day'), request);
    return row ? view(c, 'schedule', row) : notFound();
  });

  return app;
};
