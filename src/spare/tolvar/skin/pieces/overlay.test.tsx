// @vitest-environment happy-dom
import { act } from 'react';
import { expect, it } from 'vitest';
import { drawForTest } from '../../../../tolvar/container/drawForTest';
import { Overlay } from './Overlay';

/**
 * Draws the overlay with callbacks that only note their names in `calls`. `overlayIsActive` stays
 * as given, since no callback changes it.
 */
function open(overlayIsActive = false) {
  const calls: string[] = [];
  const call = (name: string) => () => void calls.push(name);
  const { find } = drawForTest(
    <Overlay
      activateOverlay={call('hold')}
      activateOverlayTimed={call('show')}
      deactivateOverlay={call('hide')}
      toggleFullscreen={call('full screen')}
      keepOverlayActiveClassname="keep"
      overlayIsActive={overlayIsActive}
      isFullscreenAllowed
    >
      <p>Picture</p>
      <div className="keep" />
      <button type="button">Play</button>
      <button type="button" className="other">
        Pause
      </button>
    </Overlay>,
  );
  /** What one event, or several, at a place of the overlay lead to. */
  const send = (selector: string, pointerType: string, ...types: string[]) => {
    // Emptied in place, because the callbacks hold this same array; the result then covers this
    // call alone.
    calls.length = 0;
    for (const type of types) {
      act(
        () =>
          void find(selector)?.dispatchEvent(
            new PointerEvent(type, { bubbles: true, pointerType }),
          ),
      );
    }
    return calls.join(', ');
  };
  // `calls` is handed out too, for tests that don't use `send` and let the list grow.
  return { calls, find, send };
}

// The columns are place, pointer, events and expected calls. Clicks come with a `pointerdown`,
// because that is where the overlay learns whether a finger is at work.
it.each([
  ['the pointer moves over the picture', 'p', 'mouse', ['pointermove'], 'show'],
  ['it rests where the controls are held', '.keep', 'mouse', ['pointermove'], 'hold'],
  ['it clicks the picture', 'p', 'mouse', ['pointerdown', 'click'], ''],
  ['it clicks the picture twice', 'p', 'mouse', ['dblclick'], 'full screen'],
  ['it clicks a button twice', 'button', 'mouse', ['dblclick'], ''],
  ['a finger taps the picture', 'p', 'touch', ['pointerdown', 'click'], 'show'],
])('%s', (_, place, pointerType, types, calls) => {
  expect(open().send(place, pointerType, ...types)).toBe(calls);
});

// The overlay counts as active for both taps, so only the place tapped makes the difference.
it('a finger puts the controls away again, unless it presses one', () => {
  const { send } = open(true);
  expect(send('p', 'touch', 'pointerdown', 'click')).toBe('hide');
  expect(send('button', 'touch', 'pointerdown', 'click')).toBe('show');
});

it('the first focus shows the controls, and the next one after the focus was elsewhere', async () => {
  const { calls, find } = open();
  const focus = (element?: HTMLElement | null) =>
    act(async () => {
      // The wait inside `act` lets work put off by a timer finish before the next step.
      element?.focus();
      await new Promise((resolve) => setTimeout(resolve));
    });
  await focus(find('button'));
  // Focus passes straight from one button to the other, which adds no second 'show'.
  await focus(find('.other'));
  expect(calls).toEqual(['show']);
  // Now the focus leaves without going to another control, so the next focus counts as a first
  // one.
  await act(async () => {
    find('.other')?.blur();
    await new Promise((resolve) => setTimeout(resolve));
  });
  await focus(find('button'));
  expect(calls).toEqual(['show', 'show']);
});
