import { restartApp } from './lifecycle';

/** The bundler's name for a script of the app that could not be had. */
const SCRIPT_MISSED = 'vite:preloadError';

/** What fails later is nothing that the viewer waits for. */
const PATIENCE_MS = 10_000;

const isServerThere = () =>
  fetch(window.location.pathname, { cache: 'no-store' }).then(
    ({ ok }) => ok,
    () => false,
  );

/**
 * Does again what failed for want of a script. When it still can't be had although the server answers,
 * only a new start gets on: a new version has replaced the files, or the browser, as all up to 2023,
 * doesn't ask twice for a script that failed once.
 */
export function tryAgain(retry: () => void): void {
  let isWaiting = true;
  const startAnew = async () => {
    if ((await isServerThere()) && isWaiting) restartApp();
  };
  window.addEventListener(SCRIPT_MISSED, startAnew, { once: true });
  setTimeout(() => {
    isWaiting = false;
    window.removeEventListener(SCRIPT_MISSED, startAnew);
  }, PATIENCE_MS);
  retry();
}
