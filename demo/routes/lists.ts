import type { Context } from 'hono';
import { refuse } from '../answers.ts';
import type { Audience } from '../catalogue/types.ts';
import type { Demo } from '../context.ts';

/**
 * Milliseconds from local time to UTC in a zone such as "+09:00", "Z" or "Europe/Oslo"; undefined if
 * it is none.
 */
export const zoneOffsetOf = (zone: string | undefined, at: number) => {
  // A plus that nobody encoded arrives as a blank.
  const [, sign, hours, minutes = 0] = /^([+\- ])(\d\d):?(\d\d)?$/.exec(zone ?? '') ?? [];
  if (sign) {
    const ahead = (Number(hours) * 60 + Number(minutes)) * 60_000;
    return sign === '-' ? ahead : -ahead;
  }
  if (zone === 'Z') return 0;
  if (!zone) return undefined;
  try {
    const local = new Date(at).toLocaleString('sv-SE', { timeZone: zone });
    return Math.floor(at / 1000) * 1000 - Date.parse(`${local.replace(' ', 'T')}Z`);
  } catch {
    return undefined;
  }
};

/** The catalogue as the one who asks sees it. */
export const audienceOf = (demo: Demo, c: Context): Audience => {
  const now = demo.now();
  return {
    origin: demo.origin(c),
    now,
    language: c.req.header('accept-language')?.slice(0, 2).toLowerCase(),
    zoneOffset: zoneOffsetOf(c.req.query('zo') ?? c.req.query('timezone'), now),
    viewer: demo.viewer(c),
  };
};

export const notFound = () => refuse(404, 'noContentAvailable');

/** A whole number from the query between 1 and 100. */
export const sizeOf = (c: Context, name: string, fallback: number) => {
  const size = Math.floor(Number(c.req.query(name)));
  return size >= 1 ? Math.min(size, 100) : fallback;
};

export type Page<T> = { list: T[]; paging: { lastSeen: string; moreDataAvailable: boolean } };

/**
 * One page of a list. Its cursor says how many entries have been seen, and is never the cursor that
 * was asked with: clients take a page without a new cursor for no page at all.
 */
export const pageOf = <T>(all: T[], size: number, lastSeen = ''): Page<T> => {
  const start = Number(/^c(\d{1,9})$/.exec(lastSeen)?.[1] ?? 0);
  const list = all.slice(start, start + size);
  const seen = list.length === 0 && start > 0 ? start + 1 : start + list.length;
  return { list, paging: { lastSeen: `c${seen}`, moreDataAvailable: seen < all.length } };
};

/** The numbered pages of older lists. */
export const numberedPageOf = <T>(all: T[], size: number, page: number) => ({
  list: all.slice((page - 1) * size, page * size),
  page,
  totalPages: Math.max(1, Math.ceil(all.length / size)),
  totalResults: all.length,
});
