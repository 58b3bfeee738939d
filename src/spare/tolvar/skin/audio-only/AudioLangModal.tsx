/*
 * Lets the listener choose an audio track from a dialog whose row of buttons turns into a carousel
 * when it is too wide. useCarousel moves the row by a CSS transform and keeps the offset in a ref,
 * so that a step needs no new rendering. Arrows, swipes and keyboard focus all end in move, which
 * keeps offset, transform and arrows in step. Closing the dialog puts the row back to its start.
 */
import {
  type FocusEvent,
  type TouchEvent,
  type UIEvent,
  useEffect,
  useLayoutEffect,
  useRef,
} from 'react';
import { css } from '../../../../tolvar/layers/css';
import type { AudioTrack } from '../../../../tolvar/player/types';
import { ChevronLeft, ChevronRight, Close } from '../icons/WebSkinIcons';
import { useClosing } from '../pieces/useClosing';
import { useFocusOnMenuItem } from '../pieces/useFocusOnMenuItem';
import { getNextOffset, getOffsetToShow, getPreviousOffset } from './carousel';

type Props = {
  tracks: AudioTrack[];
  currentTrack?: AudioTrack;
  setAudioTrack(track: AudioTrack): void;
  /** Without a value it changes what is. */
  toggleModal(isActive?: boolean): void;
  isModalActive: boolean;
};

const ARROW = 'kq-audio-modal-carousel__arrow';
const HIDDEN_ARROW = `${ARROW}--hide`;

/** The row of languages, and what moves it under the window that shows a part of it. */
function useCarousel(isModalActive: boolean, isLarge: boolean) {
  const root = useRef<HTMLDivElement>(null);
  const options = useRef<HTMLDivElement>(null);
  const row = useRef<HTMLDivElement>(null);
  const left = useRef<HTMLButtonElement>(null);
  const right = useRef<HTMLButtonElement>(null);
  // 0 shows the start of the row; the further the row has moved on, the lower the value. It must
  // match the transform, since the next step is reckoned from it.
  const offset = useRef(0);
  const touchStart = useRef<number>(undefined);

  // React knows nothing of these classes: it takes them away whenever it changes its own.
  // biome-ignore lint/correctness/useExhaustiveDependencies: which is when the window opens or closes.
  useLayoutEffect(() => {
    if (!root.current || !options.current || !row.current || !left.current) return;
    // Measured before the browser paints, so the arrows don't flash up. A row of up to two tracks
    // never counts as a carousel, however wide its labels are.
    const overflows = row.current.scrollWidth > options.current.clientWidth && isLarge;
    root.current.classList.toggle('kq-audio-modal--carousel', overflows);
    if (overflows) left.current.classList.add(HIDDEN_ARROW);
  }, [isModalActive, isLarge]);

  useEffect(() => {
    if (isModalActive || !row.current || !root.current || !right.current) return;
    const line = row.current;
    // The offset and the right arrow are reset at once, while the visible row waits for the end of
    // the transition.
    offset.current = 0;
    right.current.classList.remove(HIDDEN_ARROW);
    if (!line.style.transform) return;
    // Not while the viewer can still see it.
    const jumpBack = () => {
      line.style.transform = 'translateX(0)';
    };
    const modal = root.current;
    modal.addEventListener('transitionend', jumpBack, { once: true });
    // Runs when the dialog opens again or goes away before the transition has ended. Without the
    // jump the row would still stand where it was, although the offset already says 0.
    return () => {
      modal.removeEventListener('transitionend', jumpBack);
      jumpBack();
    };
  }, [isModalActive]);

  // Whichever way the row moves, there is now something to go back to, so the arrow on the side it
  // came from is shown again. Hiding the other one at the end of the row is left to the callers.
  const move = (to: number, freed: HTMLElement) => {
    offset.current = to;
    if (row.current) row.current.style.transform = `translateX(${to}px)`;
    freed.classList.remove(HIDDEN_ARROW);
  };

  const stepForward = () => {
    if (!row.current || !options.current || !left.current || !right.current) return;
    const { scrollWidth } = row.current;
    const next = getNextOffset(offset.current, scrollWidth, options.current.clientWidth);
    // Without a new offset the row stays where it is, yet the right arrow can still be hidden by
    // the next line.
    if (next.offset !== undefined) move(next.offset, left.current);
    if (next.isLast) right.current.classList.add(HIDDEN_ARROW);
  };

  const stepBack = () => {
    if (!row.current || !left.current || !right.current) return;
    const previous = getPreviousOffset(offset.current);
    move(previous, right.current);
    // At the start there is nothing further left to show.
    if (previous === 0) left.current.classList.add(HIDDEN_ARROW);
  };

  /** Tab leads to languages that the window doesn't show. */
  const follow = ({ target }: FocusEvent<HTMLElement>) => {
    if (!row.current || !options.current || !left.current || !right.current) return;
    const { scrollWidth } = row.current;
    const { clientWidth } = options.current;
    const { offsetLeft, offsetWidth } = target;
    const start = offsetLeft - row.current.offsetLeft;
    const next = getOffsetToShow(offset.current, { start, width: offsetWidth }, clientWidth);
    if (next === offset.current) return;
    // A lower offset means that the row went forward, which frees the left arrow; a higher one
    // frees the right.
    move(next, next < offset.current ? left.current : right.current);
    if (next === 0) left.current.classList.add(HIDDEN_ARROW);
    // The focused language is the last one when it reaches the end of the row: 300 + 100 in a row
    // of 400 hides the right arrow.
    if (start + offsetWidth >= scrollWidth) right.current.classList.add(HIDDEN_ARROW);
  };
  /** The browser would scroll there as well. */
  const keepInPlace = ({ currentTarget }: UIEvent<HTMLElement>) => {
    // The row is placed by its transform alone. A scroll position on top of that would shift it
    // twice, and the offset would no longer tell what is in view.
    currentTarget.scrollLeft = 0;
  };

  const swipe = {
    onTouchStart: ({ changedTouches }: TouchEvent) => {
      touchStart.current = changedTouches[0]?.clientX;
    },
    onTouchEnd: ({ changedTouches }: TouchEvent) => {
      const end = changedTouches[0]?.clientX;
      // Compared with undefined because 0, the left edge of the screen, is a valid position.
      if (touchStart.current === undefined || end === undefined) return;
      // A finger that goes left, say from 200 to 80, pulls the next languages in.
      if (touchStart.current > end) stepForward();
      else stepBack();
    },
  };
  return { root, options, row, left, right, stepForward, stepBack, follow, keepInPlace, swipe };
}

/** The choice of the spoken language. */
export function AudioLangModal(props: Props) {
  const { tracks, currentTrack, setAudioTrack, toggleModal, isModalActive } = props;
  // The same limit gives the dialog its large style and allows the carousel: two tracks don't
  // reach it, three do.
  const isLarge = tracks.length > 2;
  const { root, options, row, left, right, ...carousel } = useCarousel(isModalActive, isLarge);
  const firstTrack = useRef<HTMLButtonElement>(null);
  useClosing({ ref: root, isOpen: isModalActive, close: () => toggleModal(false) });
  useFocusOnMenuItem({ ref: firstTrack, focusable: isModalActive, onCurrentElement: true });

  return (
    <div
      ref={root}
      role="dialog"
      aria-label="Audio Selection"
      className={css('kq-audio-modal', {
        'kq-audio-modal--active': isModalActive,
        'kq-audio-modal--large': isLarge,
      })}
    >
      <button
        type="button"
        className="kq-audio-modal__close"
        aria-label="close"
        onClick={() => toggleModal(false)}
      >
        <Close />
      </button>
      <span className="kq-audio-modal__title">Audio Selection:</span>
      <div className="kq-audio-modal-carousel">
        <button
          type="button"
          ref={left}
          className={ARROW}
          aria-label="scroll left"
          onClick={carousel.stepBack}
        >
          <span>
            <ChevronLeft />
          </span>
        </button>
        {/* biome-ignore lint/a11y/noStaticElementInteractions: it follows its buttons and fingers */}
        <div
          ref={options}
          className="kq-audio-modal__options"
          onFocus={carousel.follow}
          onScroll={carousel.keepInPlace}
          {...carousel.swipe}
        >
          <div ref={row} className="kq-audio-modal__content-wrapper">
            {tracks.map((track, index) => (
              <button
                type="button"
                key={track.id}
                ref={index === 0 ? firstTrack : undefined}
                className={track.id === currentTrack?.id ? 'kq-audio-active-track' : undefined}
                aria-pressed={track.id === currentTrack?.id}
                onClick={() => {
                  setAudioTrack(track);
                  // Passes false and doesn't just toggle, so that a choice can only close the
                  // dialog.
                  toggleModal(false);
                }}
              >
                {track.label}
              </button>
            ))}
          </div>
        </div>
        <button
          type="button"
          ref={right}
          className={ARROW}
          aria-label="scroll right"
          onClick={carousel.stepForward}
        >
          <span>
            <ChevronRight />
          </span>
        </button>
      </div>
    </div>
  );
}
