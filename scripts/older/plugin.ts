import { readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import type { Plugin, Rolldown } from 'vite';
import { findUnknownStyle, forOlderTelevisions } from './styleSheets.ts';

/**
 * The web build for televisions whose browser is too old for the usual one. They know no modules, or
 * not all that modules may say, so each script is a function that a small loader runs.
 */

/** The oldest browser that the scripts can be put in words for. */
const OLDEST = 'chrome53';

const POLYFILLS = 'src/device/older/polyfills.ts';

const OURS = fileURLToPath(new URL('../../src/device/older/', import.meta.url));

/** Where react-native-web turns styles into the page's, ours stand before its own. */
function replaceStyles(id: string, importer = '') {
  if (importer.startsWith(OURS)) return null;
  if (id.endsWith('createOrderedCSSStyleSheet.js')) return `${OURS}styleSheet.ts`;
  return importer.includes('/createDOMProps/') ? `${OURS}resolveStyles.ts` : null;
}

type Bundle = Rolldown.OutputBundle;

/** A script with all that it can't run without. */
function getNeeds(bundle: Bundle, fileName: string, needs = new Set<string>()) {
  const chunk = bundle[fileName];
  if (chunk?.type !== 'chunk' || needs.has(fileName)) return needs;
  needs.add(fileName);
  for (const name of chunk.imports) getNeeds(bundle, name, needs);
  return needs;
}

const toNames = (files: Iterable<string>) =>
  JSON.stringify([...files].map((file) => file.replace('assets/', '')));

/** `import()` as the bundler writes it for Node, which has every file at hand. */
const LAZY = /Promise\.resolve\(\)\.then\(\(\)=>(?=(?:[\w$.]+\()?require\("\.\/([^"]+)"\))/g;

function wrap(bundle: Bundle, chunk: Rolldown.OutputChunk) {
  const found = new Set<string>();
  const code = chunk.code.replace(LAZY, (_, name) => {
    found.add(`assets/${name}`);
    return `require.load(${toNames(getNeeds(bundle, `assets/${name}`))}).then(()=>`;
  });
  const missed = chunk.dynamicImports.find((file) => !found.has(file));
  if (missed) throw new Error(`${chunk.fileName} loads ${missed} in a way the loader can't follow`);
  const [name] = JSON.parse(toNames([chunk.fileName]));
  const styles = [...(chunk.viteMetadata?.importedCss ?? [])].map((file) => {
    const sheet = bundle[file];
    return sheet?.type === 'asset' ? `tvStyles(${JSON.stringify(String(sheet.source))});` : '';
  });
  return `tvChunk("${name}",function(require,exports,module){"use strict";${styles.join('')}${code}\n});`;
}

/**
 * Leads a browser that is too old for the usual build to the other one. What it costs the page, the
 * spaces between its elements gave before.
 */
export const leadOlderTelevisions = (usual: string, older: string): Plugin => ({
  name: 'lead-older-televisions',
  apply: 'build',
  transformIndexHtml: {
    order: 'post',
    handler: (html) =>
      html
        .replace(/>\s+</g, '><')
        .replace(
          '<head>',
          `$&<script>[].findLast||location.replace(location.href.replace("${usual}","${older}"))</script>`,
        ),
  },
});

const ENTRY = /<script type="module"[^>]*><\/script>/;

export const olderTelevisions = (): Plugin => {
  let assets: string;
  return {
    name: 'older-televisions',
    apply: 'build',
    config: ({ build }) => ({
      css: { postcss: { plugins: [forOlderTelevisions] } },
      build: {
        target: OLDEST,
        cssTarget: OLDEST,
        modulePreload: false,
        rollupOptions: {
          input: [build?.rollupOptions?.input ?? [], POLYFILLS].flat() as string[],
          output: { format: 'cjs', exports: 'named' },
          // Only modules know where they are.
          transform: { define: { 'import.meta.url': '""', 'import.meta.resolve': 'undefined' } },
        },
      },
    }),
    configResolved({ base }) {
      assets = `${base}assets`;
    },
    resolveId: {
      order: 'pre',
      filter: { id: /(createOrderedCSSStyleSheet|StyleSheet\/index)\.js$/ },
      handler: replaceStyles,
    },
    transform: {
      order: 'pre',
      filter: { id: /\/src\/(?!device\/).*\.tsx?$/ },
      handler(code) {
        const style = findUnknownStyle(code);
        if (style) this.error(`Older televisions don't know the style ${style}`);
      },
    },
    transformIndexHtml: {
      order: 'post',
      handler(html, { bundle = {}, chunk }) {
        const polyfills = Object.values(bundle).find((file) => file.name === 'polyfills');
        if (!chunk || !polyfills) return html;
        const entries = [polyfills.fileName, chunk.fileName];
        const needs = new Set(entries.flatMap((name) => [...getNeeds(bundle, name)]));
        const loader = readFileSync(new URL('loader.js', import.meta.url), 'utf8');
        const start = `${loader.replace('ASSETS', assets)}tvStart(${toNames(entries)},${toNames(needs)})`;
        return html.replace(ENTRY, '').replace('</body>', () => `<script>${start}</script></body>`);
      },
    },
    generateBundle: {
      order: 'post',
      handler(_, bundle) {
        for (const file of Object.values(bundle)) {
          if (file.type === 'chunk') file.code = wrap(bundle, file);
        }
      },
    },
  };
};
