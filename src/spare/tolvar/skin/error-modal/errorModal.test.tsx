// @vitest-environment happy-dom
import { act } from 'react';
import { expect, it, onTestFinished, vi } from 'vitest';
import { drawForTest } from '../../../../tolvar/container/drawForTest';
import { DASH_HANDLER_ID, HLS_HANDLER_ID } from '../../../../tolvar/handlers/guards';
import { FakeHandler } from '../../../../tolvar/handlers/testing';
import { buildConfig, handler } from '../../../../tolvar/player/config';
import { ErrorTypes, SourceTypes } from '../../../../tolvar/player/enums';
import { Player } from '../../../../tolvar/player/Player';
import { ErrorModal } from './ErrorModal';

/**
 * The clock is fixed to this moment, so the expected lines can contain an exact timestamp.
 */
const NOW = '2026-01-02T03:04:05.000Z';

/** Shows the list over a player whose handler has the given id, with an engine to speak for it. */
async function openModal(id: string, props = {}) {
  // Only Date is faked. Real timers keep running, so awaiting the load can't hang on a stopped
  // clock.
  vi.useFakeTimers({ now: new Date(NOW), toFake: ['Date'] });
  onTestFinished(() => void vi.useRealTimers());
  // Holds one listener per event name, since the fake engine's `on` is the map's own `set`. It is
  // bound because `set` needs the map as its `this`.
  const listeners = new Map<string, (...args: unknown[]) => void>();
  class Handler extends FakeHandler {
    /**
     * The id alone decides whether the handler is taken for HLS, DASH or neither.
     */
    override getId = () => id;
    override getEngine = () => ({ on: listeners.set.bind(listeners) });
    /**
     * A table with a single entry, enough to tell a known code from an unknown one.
     */
    getDashJs = () => ({ MediaPlayer: { errors: { MANIFEST_ERROR_ID: 10 } } });
  }
  const player = new Player(
    document.createElement('div'),
    buildConfig({ handlers: [handler({ Handler })], logging: { writeToConsole: false } }),
  );
  // Drawn before the source is loaded, so the modal's subscription is in place when loading
  // starts.
  const { page, find, press } = drawForTest(<ErrorModal player={player} {...props} />);
  await act(() =>
    player.load({ source: { sourceType: SourceTypes.URL, url: 'https://tv/a.m3u8' } }),
  );
  // Sent to the document, where the modal listens for its shortcut.
  const key = (name: string, shiftKey = false) =>
    act(() => document.dispatchEvent(new KeyboardEvent('keydown', { key: name, shiftKey })));
  return {
    press,
    find,
    key,
    // Asks for the class, as the dialog is in the document whether open or not.
    isOpen: () => !!find('.kq-error-modal-overlay--in'),
    getLines: () =>
      [...page.querySelectorAll('.kq-error-modal__message')].map(({ textContent }) => textContent),
    // Speaks as the engine would. An event nobody listens to does nothing.
    tellEngine: (event: string, ...args: unknown[]) => act(() => listeners.get(event)?.(...args)),
    // Fails through the handler, so that the error takes the way through the player.
    fail: (message: string) =>
      act(() => (player.getHandler() as Handler).fail({ type: ErrorTypes.UNKNOWN, message })),
  };
}

it('lists what the HLS engine tells, newest first, and not what the player makes of it', async () => {
  const { tellEngine, fail, getLines, find, press } = await openModal(HLS_HANDLER_ID);
  expect(find('.kq-error-modal__content')?.textContent).toBe('No Errors!');
  tellEngine('hlsError', 'hlsError', { type: 'networkError', details: 'fragLoadError' });
  tellEngine('hlsError', 'hlsError', { type: 'mediaError', details: 'stalled', reason: 'A gap' });
  // The player's error is left out because an HLS engine reports for itself, so two lines remain.
  fail('The same');
  // Time and text are separate elements, so textContent joins them without a space. A reason
  // follows the full stop; without one the line ends there.
  expect(getLines()).toEqual([
    `${NOW}HLS Error: mediaError - stalled. A gap`,
    `${NOW}HLS Error: networkError - fragLoadError.`,
  ]);
  press('.kq-error-modal__clear');
  expect(getLines()).toEqual([]);
  // The footer goes with the last message.
  expect(find('.kq-error-modal__footer')).toBeNull();
});

it('names DASH errors by the table of the engine', async () => {
  const { tellEngine, getLines } = await openModal(DASH_HANDLER_ID);
  tellEngine('error', { error: { code: 10, message: 'Not there' } });
  tellEngine('error', { error: { code: 99, message: 'Odd' } });
  // A bare string has no message to show, so three events give two lines.
  tellEngine('error', { error: 'download' });
  // Code 10 is found in the table and gets its name; 99 is not, and shows only its message.
  expect(getLines()).toEqual([
    `${NOW}Dash Error: Odd.`,
    `${NOW}Dash Error: MANIFEST_ERROR_ID - Not there.`,
  ]);
});

it('lists the errors of the player for all other engines', async () => {
  const { fail, getLines } = await openModal('other');
  fail('Broken');
  // Neither HLS nor DASH, so the error type and message are those of the player's event.
  expect(getLines()).toEqual([`${NOW}UNKNOWN: Broken.`]);
});

it('comes and goes by its shortcut, and tells its owner when it was closed', async () => {
  const onModalClose = vi.fn();
  // Only the key is replaced, so Shift is still needed and the default M no longer works.
  const { key, isOpen, press } = await openModal('other', { shortcut: { key: 'e' }, onModalClose });
  key('M', true);
  expect(isOpen()).toBe(false);
  key('E', true);
  expect(isOpen()).toBe(true);
  key('Escape');
  expect(isOpen()).toBe(false);
  key('E', true);
  press('.kq-error-modal__heading button');
  expect(isOpen()).toBe(false);
  // Once for Escape and once for the button; the shortcut was used here only to open.
  expect(onModalClose).toHaveBeenCalledTimes(2);
});

it('leaves it to its owner whether it shows', async () => {
  const onIsModalActiveChange = vi.fn();
  // The mock doesn't change `isModalActive`, so the owner in effect refuses to close.
  const controlledState = { isModalActive: true, onIsModalActiveChange };
  const { key, isOpen } = await openModal('other', { controlledState });
  key('m', true);
  // The shortcut asks for the opposite of the owner's value, and the dialog stays open until that
  // value changes.
  expect(onIsModalActiveChange).toHaveBeenCalledWith(false);
  expect(isOpen()).toBe(true);
});
