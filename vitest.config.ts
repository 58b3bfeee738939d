/*
 * Runs the tests with the constants and module aliases of the `androidtv` build, taken from its
 * Vite configuration, so that both resolve `react-native` to the same module.
 */
import { defineConfig } from 'vitest/config';
import { isFault } from './scripts/faults.ts';
import { viteConfig } from './vite.config.ts';

const { define, resolve } = viteConfig('androidtv');

export default defineConfig({
  define,
  resolve,
  test: {
    include: ['src/**/*.test.{ts,tsx}', 'demo/**/*.test.ts', 'scripts/**/*.test.ts'],
    environment: 'node',
    setupFiles: ['scripts/vitest.setup.ts'],
    testTimeout: 30_000,
    hookTimeout: 120_000,
    silent: 'passed-only',
    onUnhandledError: isFault,
    server: { deps: { inline: [/react-native/, /@react-navigation/] } },
  },
});
