import { readdirSync, readFileSync } from 'node:fs';
import path from 'node:path';
import { fileURLToPath } from 'node:url';

/**
 * The folders of `src/` from the ground up: each imports only those before it, types included. Part
 * of a folder may stand higher: the web player's screen draws overlays that read the player.
 */
const ROOMS = [
  ...['device', 'core', 'theme', 'i18n', 'data', 'store', 'live', 'navigation'],
  ...['icons', 'focus', 'ui', 'keyboard'],
  ...['analytics', 'auth', 'plenar', 'sports', 'epg', 'rows', 'search', 'composed'],
  ...['playback', 'tolvar', 'tolvar/screen/VideoContextWeb', 'player-overlays', 'tolvar/screen'],
  ...['screens', 'app', 'spare', 'gallery'],
];

const root = fileURLToPath(new URL('..', import.meta.url));
const IMPORT = /(?:from|import)\s*\(?\s*'(\.[^']+)'/g;

/** By the longest name that fits; -1 for a file of no room. */
const getRoom = (file) => {
  const fits = (room) => /^([/.]|$)/.test(file.startsWith(room) ? file.slice(room.length) : ' ');
  return ROOMS.indexOf(ROOMS.filter(fits).sort((one, other) => other.length - one.length)[0]);
};

/** Imports that lead up the house; tests may know everything. */
export function findImportsUpwards() {
  const files = readdirSync(`${root}src`, { recursive: true }).map((name) =>
    path.join('src', name),
  );
  return files.flatMap((file) => {
    if (!/[/\\].*[/\\].*\.tsx?$/.test(file) || /\.(test|bench)\./.test(file)) return [];
    const room = getRoom(path.relative('src', file));
    const text = readFileSync(path.join(root, file), 'utf8');
    return [...text.matchAll(IMPORT)]
      .map(([, target]) => path.relative('src', path.join(path.dirname(file), target)))
      .filter((target) => getRoom(target) > room || room < 0)
      .map((target) => `${file} -> ${target}`);
  });
}

if (process.argv[1] === fileURLToPath(import.meta.url)) {
  const found = findImportsUpwards();
  for (const entry of found)
    console.error(`${entry}: this room stands above it (scripts/rooms.mjs)`);
  process.exitCode = found.length ? 1 : 0;
}
