import type { Plugin } from 'vite';
import { WEB_RECORDS } from './builds.ts';

/** What the app reads for its build record where `chooseTelevision` is used. */
export const CHOSEN_RECORD = 'globalThis.chosenBuildRecord';

/**
 * Lets one build be any television, for tests: `?tv=tizen` in the page's address. All other builds
 * are fixed when they are made.
 */
export const chooseTelevision = (): Plugin => ({
  name: 'choose-television',
  transformIndexHtml: (html) =>
    html.replace(
      '<head>',
      `$&<script id="television">${CHOSEN_RECORD.replace('globalThis', 'window')}=function(all){return all[(/[?&]tv=(\\w+)/.exec(location.search)||[])[1]]||all.none}(${JSON.stringify(WEB_RECORDS)})</script>`,
    ),
});
