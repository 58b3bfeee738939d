// @vitest-environment happy-dom
import { afterEach, expect, it, vi } from 'vitest';
import { LibraryState } from './enums';
import { LibraryLoader } from './LibraryLoader';

const log = { debug: vi.fn(), info: vi.fn(), warn: vi.fn(), error: vi.fn() };
/**
 * Nothing is really added to the page or fetched; the mock only records the script element.
 */
const scripts = vi.spyOn(document.head, 'append').mockImplementation(() => {});
/**
 * Plays the browser's part by firing the event on the script that was appended last.
 */
const answer = (event: 'load' | 'error') => {
  const [script] = scripts.mock.lastCall ?? [];
  (script as HTMLScriptElement).dispatchEvent(new Event(event));
};

afterEach(() => scripts.mockClear());

it('loads once for all who ask, and again after a failure', async () => {
  let isLoaded = false;
  const loader = new LibraryLoader({
    createLogger: () => log,
    // Asked anew each time, so the test can switch the variable later.
    isLoaded: () => isLoaded,
    name: 'Numbers',
    url: 'https://numbers/sdk.js',
    lazyLoadLibrary: true,
  });
  const states: LibraryState[] = [loader.getLibraryState()];
  loader.onLibraryStateChanged.subscribe(({ state }) => states.push(state));
  expect(scripts).not.toHaveBeenCalled();

  // Not awaited yet: the promise settles only once the script has answered.
  const failing = loader.loadLibrary();
  answer('error');
  await expect(failing).rejects.toThrow('Numbers');

  const asked = [loader.loadLibrary(), loader.loadLibrary()];
  // One script for the failed attempt, and one that both later calls share.
  expect(scripts).toHaveBeenCalledTimes(2);
  isLoaded = true;
  answer('load');
  // The third call comes after the load and adds no further LOADING to the states.
  await Promise.all([...asked, loader.loadLibrary()]);
  const { NOT_LOADED, LOADING, FAILED, LOADED } = LibraryState;
  expect(states).toEqual([NOT_LOADED, LOADING, FAILED, LOADING, LOADED]);
});
