import type { Context } from 'hono';
import type { Catalogue } from './catalogue/index.ts';
import type { Audience } from './catalogue/types.ts';

/** What one signed-in viewer or guest has done since the server started. */
export type Viewer = NonNullable<Audience['viewer']> & { id: string; profileId?: string };

/** The running service as the routes see it. Each route file exports one function of it. */
export type Demo = {
  startedAt: number;
  /** The service's time in milliseconds: the only place it is taken from. */
  now: () => number;
  catalogue: Catalogue;
  /** The tenant settings served from now on, their pictures addressed as the caller sees them. */
  settings: (c?: Context) => Record<string, unknown>;
  /** Who asks; a request with an expired or unknown token never reaches a route. */
  viewer: (c: Context) => Viewer;
  /** "http://127.0.0.1:8080", as the caller sees it. */
  origin: (c: Context) => string;
  /** Sends one message to the tenant's televisions that listen for the topic. */
  publish: (topic: string, message: unknown) => void;
};
