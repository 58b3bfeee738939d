import { fileURLToPath } from 'node:url';
import react from '@vitejs/plugin-react';
import { defineConfig, type UserConfig } from 'vite';
import { BASES, type BuildTarget, getBuildRecord } from './scripts/builds.ts';
import { CHOSEN_RECORD, chooseTelevision } from './scripts/chosenTelevision.ts';
import { compressScripts } from './scripts/compress.ts';
import { leadOlderTelevisions, olderTelevisions } from './scripts/older/plugin.ts';

/** Pages for people and tests that look at parts of the app on their own. */
const TEST_PAGES = ['device.html', 'gallery.html'];

/** Libraries have files of their own for browsers. */
const EXTENSIONS = ['.web.tsx', '.web.ts', '.web.js', '.tsx', '.ts', '.js', '.json'];

/** Only asked for by files that load late: found then, they would reload the page. */
const LATE_LIBRARIES = [
  'react-native-web/dist/vendor/react-native/Animated/AnimatedImplementation.js',
];

const root = fileURLToPath(new URL('.', import.meta.url));

/** Everything the two builds differ in stands in `scripts/builds.ts`. */
export function viteConfig(target: BuildTarget): UserConfig {
  const base = BASES[target];
  const record = getBuildRecord(target, process.env.TV || undefined);
  const outDir = `${process.env.DIST ?? 'dist'}/${target}`;
  const isChosenLater = !!process.env.TEST_PAGES && target !== 'androidtv';
  return {
    root,
    base,
    // Builds lock it: what goes into other folders may be built meanwhile.
    cacheDir: `node_modules/.vite/${outDir}`,
    plugins: [
      react(),
      target === 'older' && olderTelevisions(),
      target === 'web' && leadOlderTelevisions(base, BASES.older),
      isChosenLater && chooseTelevision(),
      !process.env.TEST_PAGES && compressScripts(),
    ],
    define: {
      __BUILD_RECORD__: isChosenLater ? CHOSEN_RECORD : JSON.stringify(record),
      __DEV__: 'false',
      global: 'globalThis',
      'process.env.NODE_ENV': JSON.stringify(process.env.NODE_ENV ?? 'production'),
    },
    resolve: {
      alias: [
        { find: /^react-native$/, replacement: `${root}src/device/react-native/index.ts` },
        { find: /^react-native-svg$/, replacement: `${root}src/device/svg.tsx` },
        // Tests count what React draws, which its usual production build doesn't tell.
        ...(process.env.TEST_PAGES
          ? [{ find: /^react-dom\/client$/, replacement: 'react-dom/profiling' }]
          : []),
      ],
      extensions: EXTENSIONS,
    },
    // The development server bundles libraries ahead, by rules of its own.
    optimizeDeps: {
      include: LATE_LIBRARIES,
      rolldownOptions: {
        resolve: { extensions: EXTENSIONS },
        plugins: [
          {
            // Bundled with them, it would be a second television.
            name: 'one-television',
            resolveId: {
              filter: { id: /^react-native$/ },
              handler: (id) => ({ id, external: true }),
            },
          },
        ],
      },
    },
    build: {
      outDir,
      emptyOutDir: true,
      target: 'es2022',
      // The largest is the app itself for older televisions: nearly 1 MB, and no news at each start.
      chunkSizeWarningLimit: 1000,
      rollupOptions: {
        checks: { pluginTimings: false },
        input: process.env.TEST_PAGES ? ['index.html', ...TEST_PAGES] : ['index.html'],
      },
    },
  };
}

export default defineConfig(() => viteConfig((process.env.TARGET as BuildTarget) ?? 'androidtv'));
