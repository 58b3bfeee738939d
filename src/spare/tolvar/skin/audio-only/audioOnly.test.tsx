// @vitest-environment happy-dom
import { act } from 'react';
import { expect, it, onTestFinished, vi } from 'vitest';
import { drawForTest } from '../../../../tolvar/container/drawForTest';
import { ContainerForTest } from '../../../../tolvar/container/testing';
import { formatDateCountdown } from '../pieces/time';
import { ConnectedAudioOnlyOverlay } from './ConnectedAudioOnlyOverlay';
import { CountDown } from './CountDown';
import { getNextOffset, getOffsetToShow, getPreviousOffset } from './carousel';
import { Image } from './Image';
import { Marquee } from './Marquee';

/**
 * Noon UTC on the first of January 2026; the tests set their clocks relative to it.
 */
const START = Date.UTC(2026, 0, 1, 12);

/**
 * Faked timers would otherwise reach into the next test, so the real ones come back even when an
 * expectation fails.
 */
function setClock(now: number) {
  vi.useFakeTimers({ now });
  onTestFinished(() => void vi.useRealTimers());
}

// A row of 1000 pixels in a window of 600 may move 1000 - 600 + 8 = 408 pixels. Four steps of 100
// lead to -400, and the fifth is cut short at -408.
it('steps through the languages and stops at both ends', () => {
  const forth = [0];
  let next = getNextOffset(0, 1000, 600);
  // The bound of ten keeps a mistake in the steps from looping for ever.
  while (next.offset !== undefined && forth.length < 10) {
    forth.push(next.offset);
    if (next.isLast) break;
    next = getNextOffset(next.offset, 1000, 600);
  }
  expect(forth).toEqual([0, -100, -200, -300, -400, -408]);
  const back = [-408];
  // Ends at 0, which is falsy. From -8 the way back is shorter than a step, so it goes straight to
  // 0.
  while (back.at(-1)) back.push(getPreviousOffset(back.at(-1) ?? 0));
  expect(back).toEqual([-408, -308, -208, -108, -8, 0]);
  // The row is narrower than its window, so there is no offset to move to and the end is already
  // reached.
  expect(getNextOffset(0, 500, 600)).toEqual({ offset: undefined, isLast: true });
  // The last of them comes into sight, one that shows leaves the row alone, then the first.
  const show = (offset: number, start: number) =>
    getOffsetToShow(offset, { start, width: 200 }, 600);
  // A button at 800, 200 wide, needs 600 - 8 - 200 - 800 = -408. The one at 400 already shows at
  // -300, and the one at 0 brings the row back to its beginning.
  expect([show(0, 800), show(-300, 400), show(-408, 0)]).toEqual([-408, -300, 0]);
});

it('counts down to the start and stands still from then on', () => {
  // One day, one hour, one minute and one second before the start, so each unit shows a 1.
  setClock(START - 90_061_000);
  const { page } = drawForTest(<CountDown dateTime={START} />);
  expect(page.textContent).toBe('1Days1Hours1Mins1Secs');
  act(() => vi.advanceTimersByTime(1000));
  expect(page.textContent).toBe('1Days1Hours1Mins0Secs');
  // Moves the clock without running the timer. The ticks that follow see 1500 and 500 milliseconds
  // left, and the third is past the start and ends the timer; the days are gone because they are
  // zero.
  vi.setSystemTime(START - 2500);
  act(() => vi.advanceTimersByTime(10_000));
  expect(page.textContent).toBe('0Hours0Mins0Secs');
});

it('shows a picture once it is there, and takes it back when the next one fails', () => {
  const { draw, find } = drawForTest(<Image src="" alt="" />);
  const isReady = () => !!find('.kq-image--ready');
  const tell = (event: string) => act(() => find('img')?.dispatchEvent(new Event(event)));
  // An empty source sets no handlers, so this event must change nothing.
  tell('load');
  expect(isReady()).toBe(false);
  draw(<Image src="/a.jpg" alt="" className="own" />);
  tell('load');
  expect(isReady()).toBe(true);
  // The component's own class name comes after the spread props and replaces the caller's.
  expect(find('img')?.className).toBe('kq-image__thumbnail');
  draw(<Image src="/b.jpg" alt="" />);
  // A new source does not reset the state: the picture counts as ready until the new one reports
  // an error.
  expect(isReady()).toBe(true);
  tell('error');
  expect(isReady()).toBe(false);
});

it('moves a line that has no room, first out, then round and round', () => {
  // The test DOM does no layout, so the width of the text has to be made up.
  const widths = vi.spyOn(HTMLElement.prototype, 'scrollWidth', 'get').mockReturnValue(300);
  onTestFinished(() => widths.mockRestore());
  const { draw, find } = drawForTest(<Marquee text="A long title" />);
  const box = find('.kq-marquee__content') as HTMLElement;
  const getRules = () =>
    [...document.head.querySelectorAll('style')].map((rule) => rule.textContent);
  // The text's 300 pixels and the gap of 10, to the left since the text does not run from right to
  // left.
  expect(box.style.transform).toBe('translateX(-310px)');
  box.dispatchEvent(new Event('transitionend'));
  // The inline transform has to go, as the animation of the class takes over from here.
  expect(box.style.transform).toBe('');
  expect(box.className).toContain('kq-marquee__scroll');
  expect(getRules()).toEqual([expect.stringContaining('translateX(-310px)')]);
  // This text is too wide as well, but its transition never ends, so it adds no rules; those of
  // the first text go with its effect.
  draw(<Marquee text="Another long title" />);
  widths.mockReturnValue(0);
  draw(<Marquee text="Short" />);
  expect(find('.kq-marquee__content')?.style.transform).toBe('');
  expect(getRules()).toEqual([]);
});

const TRACKS = ['English', 'Deutsch', 'Français'].map((label, id) => ({ id, label, lang: '' }));

it('has what a stream without pictures needs, before the start and after', () => {
  setClock(START - 60_000);
  const keepOverlayActivated = vi.fn();
  // The same tree with other values, so that each drawing updates the overlay instead of mounting
  // a new one.
  const getContent = (isReady: boolean, live = false) => (
    <ContainerForTest
      state={{ isReady, audioTracks: TRACKS, audioTrack: TRACKS[0] }}
      time={{
        live,
        canDvr: true,
        duration: 3600,
        currentTime: 65,
        seekable: { start: 0, end: 3600 },
      }}
      overlayStates={{ keepOverlayActivated }}
    >
      <ConnectedAudioOnlyOverlay title="Radio" dateTime={START} imgSrc="/a.jpg" />
    </ContainerForTest>
  );
  const { page, draw, find } = drawForTest(getContent(false));
  expect(find('.kq-thumbnail__schedule')).not.toBeNull();
  expect(page.textContent).toContain('1Mins');
  expect(find('.kq-audio-menu, .kq-audio-seek')).toBeNull();
  expect(find('img')?.getAttribute('alt')).toBe('Radio thumbnail');

  draw(getContent(true));
  // Nothing was called before, as ready and active were both false. The mock does not make the
  // overlay active, yet the effect stays quiet because none of its dependencies change.
  expect(keepOverlayActivated).toHaveBeenCalledExactlyOnceWith(true);
  expect(find('.kq-thumbnail__schedule, .kq-countdown')).toBeNull();
  const times = [...page.querySelectorAll('.kq-audio-seek__time')].map((time) => time.textContent);
  expect(times).toEqual(['0:01:05', '1:00:00']);

  draw(getContent(true, true));
  // Live alone takes the bar away, even with canDvr set.
  expect(find('.kq-audio-seek')).toBeNull();
  expect(find('.kq-live-label')?.textContent).toBe('Live');

  // Drawing nothing unmounts the overlay, which must release the controls.
  draw(null);
  expect(keepOverlayActivated).toHaveBeenLastCalledWith(false);
});

it('lets the viewer choose the language, and closes by a press elsewhere', () => {
  setClock(START);
  const setAudioTrack = vi.fn();
  const { find, press, page } = drawForTest(
    <ContainerForTest
      state={{ isReady: true, audioTracks: TRACKS, audioTrack: TRACKS[1] }}
      controls={{ setAudioTrack }}
    >
      <ConnectedAudioOnlyOverlay title="Radio" />
    </ContainerForTest>,
  );
  const isOpen = () => !!find('.kq-audio-modal--active');
  // The clock is faked, so anything the menu puts off by up to 10 milliseconds runs only because
  // the clock is moved on here.
  const open = () => {
    press('.kq-audio-menu__current-track');
    act(() => vi.advanceTimersByTime(10));
  };
  expect(find('.kq-audio-active-track')?.textContent).toBe('Deutsch');
  const button = find('.kq-audio-menu__current-track');
  // Focus starts on the button so that its return after a choice can be checked.
  act(() => button?.focus());
  open();
  expect(isOpen()).toBe(true);
  // Focus goes to the first language of the list, not to the chosen one, which is Deutsch.
  expect(document.activeElement?.textContent).toBe('English');
  // A press inside the modal that is not on a language leaves it open.
  press('.kq-audio-modal__title');
  expect(isOpen()).toBe(true);
  press('.kq-audio-modal__content-wrapper button');
  expect(setAudioTrack).toHaveBeenCalledWith(TRACKS[0]);
  expect(isOpen()).toBe(false);
  expect(document.activeElement).toBe(button);
  open();
  act(() => page.click());
  expect(isOpen()).toBe(false);
  open();
  press('.kq-audio-menu__current-track');
  expect(isOpen()).toBe(false);
  open();
  // Focus is back on the button and the key goes to the body, so Escape must work from outside the
  // modal too.
  act(() => button?.focus());
  const escapeKey = new KeyboardEvent('keydown', { key: 'Escape', bubbles: true });
  act(() => document.body.dispatchEvent(escapeKey));
  expect(isOpen()).toBe(false);
});

it('counts down to a date, and not below it', () => {
  const now = new Date('2026-01-01T00:00:00Z');
  expect(formatDateCountdown(new Date('2026-01-03T04:05:06Z'), now)).toEqual({
    days: 2,
    hours: 4,
    minutes: 5,
    seconds: 6,
  });
  // The target comes first and the present second; here the target has passed by two days, and the
  // seconds stop at 0.
  expect(formatDateCountdown(now, new Date('2026-01-03')).seconds).toBe(0);
});
