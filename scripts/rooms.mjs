import { readdirSync, readFileSync } from 'node:fs';
import path from 'node:path';
import { fileURLToPath } from 'node:url';

/** The folders of `src/` from the ground up: each imports only those before it, types included. */
const ROOMS = [
  ...['device', 'core', 'theme', 'i18n', 'data', 'store', 'live', 'navigation'],
  ...['icons', 'focus', 'ui', 'keyboard'],
  ...['analytics', 'auth', 'plenar', 'sports', 'epg', 'rows', 'search', 'composed'],
  ...['playback', 'player-overlays', 'tolvar'],
  ...['screens', 'app', 'gallery'],
];

const root = fileURLToPath(new URL('..', import.meta.url));
const IMPORT = /(?:from|import)\s*\(?\s*'(\.[^']+)'/g;

/** Imports that lead up the house; tests may know everything. */
export function findImportsUpwards() {
  const files = readdirSync(`${root}src`, { recursive: true }).map((name) =>
    path.join('src', name),
  );
  return files.flatMap((file) => {
    if (!/[/\\].*[/\\].*\.tsx?$/.test(file) || /\.(test|bench)\./.test(file)) return [];
    const [, room] = file.split(path.sep);
    const text = readFileSync(path.join(root, file), 'utf8');
    return [...text.matchAll(IMPORT)]
      .map(([, target]) => path.join(path.dirname(file), target).split(path.sep)[1])
      .filter((target) => ROOMS.indexOf(target) > ROOMS.indexOf(room) || !ROOMS.includes(room))
      .map((target) => `${file} -> ${target}`);
  });
}

if (process.argv[1] === fileURLToPath(import.meta.url)) {
  const found = findImportsUpwards();
  for (const entry of found)
    console.error(`${entry}: this room stands above it (scripts/rooms.mjs)`);
  process.exitCode = found.length ? 1 : 0;
}
