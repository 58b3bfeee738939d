import { fileURLToPath } from 'node:url';
import { defineConfig } from 'vitest/config';
import { isFault } from '../scripts/faults.ts';

export default defineConfig({
  test: {
    root: fileURLToPath(new URL('..', import.meta.url)),
    include: ['journeys/**/*.test.ts'],
    globalSetup: 'journeys/build.ts',
    testTimeout: 60_000,
    hookTimeout: 60_000,
    // What a journey waits for may take its time on a busy machine.
    expect: { poll: { timeout: 20_000 } },
    // Each browser draws and decodes on several cores; more at once take as long and lose their beat.
    maxWorkers: 3,
    onUnhandledError: isFault,
  },
});
