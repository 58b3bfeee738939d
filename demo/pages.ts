/*
 * Serves the built web pages from disk as a middleware. A request's path selects a build and a
 * file in it, addresses of the app's own places fall back to that build's index.html, and what
 * can't be served is passed on to the next handler. Contents are compressed to suit the browser
 * and kept in a cache for the life of the process, keyed by encoding and file and checked against
 * the file's modification time.
 */
import { existsSync, statSync } from 'node:fs';
import { readFile } from 'node:fs/promises';
import { extname, join, normalize } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';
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

/**
 * Formats such as PNG, JPEG and WOFF2 are compressed already, so a second pass would cost time for
 * little gain.
 */
const COMPRESSED = new Set(['.html', '.js', '.css', '.json', '.svg', '.ttf']);

const encoders = {
  br: (plain: Buffer) =>
    promisify(brotliCompress)(plain, { params: { [constants.BROTLI_PARAM_QUALITY]: 9 } }),
  gzip: (plain: Buffer) => promisify(gzip)(plain),
  identity: async (plain: Buffer) => plain,
};
type Encoding = keyof typeof encoders;

/** The bundler's names change with what is in the file. */
const HASHED = /\/assets\/.*-[\w-]{8}\.\w+$/;

/**
 * A malformed escape such as "%E0%A4" makes decodeURIComponent throw and gives undefined.
 * Normalizing here resolves ".." before the build is read from the path: "/web/../a.js" becomes
 * "/a.js".
 */
function decode(path: string) {
  try {
    return normalize(decodeURIComponent(path));
  } catch {
    return undefined;
  }
}

/**
 * A missing path gives false rather than an exception, and so does a folder.
 */
const isFile = (file: string) => statSync(file, { throwIfNoEntry: false })?.isFile() ?? false;

/**
 * Holds promises rather than finished bytes, so requests that arrive during the first read share
 * it.
 */
const cache = new Map<string, { modified: number; bytes: Promise<Buffer> }>();

/** Each file is read and compressed once a process, and again after a new build. */
function read(file: string, encoding: Encoding) {
  const key = `${encoding} ${file}`;
  const modified = statSync(file).mtimeMs;
  const known = cache.get(key);
  if (known?.modified === modified) return known.bytes;
  // A Brotli file lying beside the original is sent as it stands instead of compressing anew. The
  // cache still goes by the original's modification time.
  const ready = encoding === 'br' && isFile(`${file}.br`);
  const bytes = ready ? readFile(`${file}.br`) : readFile(file).then(encoders[encoding]);
  cache.set(key, { modified, bytes });
  return bytes;
}

/** Serves the two builds: the Android TV one at "/", the web one at "/web/". */
export function servePages(dist: string): MiddlewareHandler {
  return async (c, next) => {
    const path = decode(c.req.path);
    if (!path || !['GET', 'HEAD'].includes(c.req.method)) return next();
    // "/web/app.js" gives the build "web" and "/app.js" inside it, while "/app.js" has no prefix
    // and belongs to "androidtv". The lookahead keeps "/website" from being read as "/web".
    const [start, web] = /^\/(web|older)(?=\/|$)/.exec(path) ?? [''];
    const build = web ?? 'androidtv';
    const inside = path.slice(start.length);
    const index = join(dist, build, 'index.html');
    const asked = join(dist, build, inside);
    // An address that names no file is one of the app's own.
    const isPlace = !extname(inside) && !inside.startsWith('/assets/');
    // "/web/series/12" names no file and has no extension, so it gets index.html. A missing
    // "/logo.png" stays itself and goes on to the next handler.
    const file = !isFile(asked) && isPlace ? index : asked;
    if (!existsSync(file)) return next();

    const accepted = c.req.header('accept-encoding') ?? '';
    // Brotli is preferred when the browser accepts both.
    const encoding = COMPRESSED.has(extname(file))
      ? ((['br', 'gzip'] as const).find((name) => accepted.includes(name)) ?? 'identity')
      : 'identity';
    return new Response(new Uint8Array(await read(file, encoding)), {
      headers: {
        'content-type': TYPES[extname(file)] ?? 'application/octet-stream',
        'cache-control': HASHED.test(file) ? 'public, max-age=31536000, immutable' : 'no-cache',
        vary: 'accept-encoding',
        ...(encoding !== 'identity' && { 'content-encoding': encoding }),
      },
    });
  };
}
