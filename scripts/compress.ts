import { writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, constants } from 'node:zlib';
import type { Plugin } from 'vite';

const compress = promisify(brotliCompress);
const SMALLEST = { params: { [constants.BROTLI_PARAM_QUALITY]: constants.BROTLI_MAX_QUALITY } };

/** Scripts shorter than this, in letters, gain nothing over the quick compression on request. */
const WORTHWHILE = 8_000;

/** Puts the smallest form of each script beside it, where hosts of static files look for it. */
export const compressScripts = (): Plugin => ({
  name: 'compress-scripts',
  apply: 'build',
  async writeBundle({ dir = '' }, bundle) {
    const scripts = Object.values(bundle).filter((file) => file.type === 'chunk');
    await Promise.all(
      scripts.map(async ({ code, fileName }) => {
        if (code.length < WORTHWHILE) return;
        await writeFile(join(dir, `${fileName}.br`), await compress(code, SMALLEST));
      }),
    );
  },
});
