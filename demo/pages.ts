import { existsSync, readFileSync, statSync } from 'node:fs';
import { extname, join, normalize } from 'node:path';
import { gzipSync } from 'node:zlib';
import type { MiddlewareHandler } from 'hono';

const TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.webp': 'image/webp',
  '.ico': 'image/x-icon',
  '.woff2': 'font/woff2',
  '.woff': 'font/woff',
  '.ttf': 'font/ttf',
};

const COMPRESSED = new Set(['.html', '.js', '.css', '.json', '.svg', '.ttf']);

type Page = { modified: number; plain: Buffer; zipped?: Buffer };

/** Serves the two builds: the Android TV one at "/", the web one at "/web/". */
export function servePages(dist: string): MiddlewareHandler {
  const cache = new Map<string, Page>();

  function read(file: string): Page {
    const modified = statSync(file).mtimeMs;
    const known = cache.get(file);
    if (known?.modified === modified) return known;
    const plain = readFileSync(file);
    const page = {
      modified,
      plain,
      zipped: COMPRESSED.has(extname(file)) ? gzipSync(plain) : undefined,
    };
    cache.set(file, page);
    return page;
  }

  return async (c, next) => {
    if (c.req.method !== 'GET') return next();
    const path = normalize(decodeURIComponent(c.req.path));
    const [build, inside] = /^\/web(\/|$)/.test(path)
      ? ['web', path.slice('/web'.length)]
      : ['androidtv', path];
    const asked = join(dist, build, inside.endsWith('/') || !inside ? 'index.html' : inside);
    const isFile = existsSync(asked) && statSync(asked).isFile();
    // An address without a file is one of the app's own.
    const file = isFile || extname(inside) ? asked : join(dist, build, 'index.html');
    if (!existsSync(file)) return next();

    const { plain, zipped } = read(file);
    const isZipped = zipped && c.req.header('accept-encoding')?.includes('gzip');
    const isLasting = path.includes('/assets/');
    return new Response(new Uint8Array(isZipped ? zipped : plain), {
      headers: {
        'content-type': TYPES[extname(file)] ?? 'application/octet-stream',
        'cache-control': isLasting ? 'public, max-age=31536000, immutable' : 'no-cache',
        ...(isZipped && { 'content-encoding': 'gzip' }),
      },
    });
  };
}
