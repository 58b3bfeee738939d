// @vitest-environment happy-dom
import { act } from 'react';
import { describe, expect, it, onTestFinished, vi } from 'vitest';
import { drawForTest } from '../../../../tolvar/container/drawForTest';
import { keepApart } from '../pieces/keepApart';
import { AnnotationPosition } from '../seek-bar/annotationPosition';
import { SeekBar, type SeekBarProps } from '../seek-bar/SeekBar';
import { Time } from './Time';
import { Volume } from './Volume';

/** Every element is a hundred pixels wide and high. */
function measure() {
  // The box is replaced on the prototype, so it holds for all elements and must be restored before
  // other tests measure anything.
  const box = vi
    .spyOn(Element.prototype, 'getBoundingClientRect')
    .mockReturnValue(new DOMRect(0, 0, 100, 100));
  onTestFinished(() => box.mockRestore());
}

/**
 * Presses at the first place, moves through the rest and lets go at the last. Places are
 * percentages of the mocked box: clientX counts from the left and clientY from the bottom, so the
 * same numbers serve horizontal and vertical sliders.
 */
function drag(page: HTMLElement, ...places: number[]) {
  const slider = page.querySelector('[role="slider"]') as HTMLElement;
  // The pointer exists only as dispatched events, so there is nothing real to capture.
  slider.setPointerCapture = () => {};
  // Each event gets its own `act`, so React has rendered its effects before the next one is sent.
  const send = (type: string, place = 0) =>
    act(
      () =>
        void slider.dispatchEvent(
          new PointerEvent(type, { bubbles: true, clientX: place, clientY: 100 - place }),
        ),
    );
  send('pointerdown', places[0]);
  // A single place gives no moves, just a press and a release at the same spot.
  for (const place of places.slice(1)) send('pointermove', place);
  send('pointerup', places.at(-1));
}

describe('the seek bar', () => {
  const film = { seekable: { start: 0, end: 120 }, currentTime: 60 };
  const breaks = [{ startTime: 30, duration: 20, isWatched: true }];
  const open = (props: Partial<SeekBarProps>) => {
    const seek = vi.fn();
    const { page } = drawForTest(<SeekBar {...film} seek={seek} {...props} />);
    const marks = [...page.querySelectorAll<HTMLElement>('.kq-slider__marker')].map(({ style }) => [
      style.left,
      style.width,
    ]);
    return { page, seek, marks };
  };

  it('gives ads their room, or leaves them out of its scale', () => {
    measure();
    const { marks, page, seek } = open({ breaks });
    // On a scale of 120 seconds the break at 30 stands at 25% and its 20 seconds have a width.
    expect(marks).toEqual([['25%', `${(20 / 120) * 100}%`]]);
    drag(page, 10, 50);
    expect(seek).toHaveBeenLastCalledWith(60);

    const collapsed = open({ breaks, collapseBreaks: true });
    // Without the break the scale is 100 seconds long, so its start is at 30% and the mark has no
    // width.
    expect(collapsed.marks).toEqual([['30%', '']]);
    drag(collapsed.page, 50);
    // Half of 100 is 50 seconds of film. That lies after the break, so its 20 seconds are added
    // back to give 70.
    expect(collapsed.seek.mock.calls).toEqual([[70]]);
  });

  it('marks moments by time or by date, and only those that have a place', () => {
    const endDate = new Date();
    const { TOP, CENTER } = AnnotationPosition;
    const moments = [30, 500, new Date(endDate.getTime() - 30_000), new Date(0), undefined];
    const annotations = [
      ...moments.map((timestamp) => ({ timestamp, position: TOP })),
      { timestamp: 5, position: CENTER },
    ];
    const live = { seekable: { start: -60, end: 0 }, endDate, annotations: { annotations } };
    // The times 30 and 500 lie past the end at 0 and are held at 100%. The date 30 seconds before
    // `endDate` is halfway through the 60 second window. The date of 1970, the missing timestamp
    // and the centred annotation give no mark.
    expect(open(live).marks.map(([left]) => left)).toEqual(['100%', '100%', '50%']);
  });

  it.each([
    [3600, '0:30:00'],
    [3599, '30:00'],
  ])('of %d seconds says where it is as %s', (end, text) => {
    // Half an hour in both cases: only the length of the range, at or just below 3600, decides
    // whether hours appear.
    const { page } = open({ seekable: { start: 0, end }, currentTime: 1800 });
    expect(page.querySelector('[role="slider"]')?.getAttribute('aria-valuetext')).toBe(text);
  });
});

it.each([
  ['0.3 to the bottom', [30, 0], false, [0.3, 0, 0.4], 1],
  ['0.7 to the bottom', [70, 0], false, [0.7, 0, 0.7], 1],
  ['0.2 to 0.5 while muted', [20, 50], true, [0.2, 0.5, 0.5], 2],
])('the volume dragged from %s', (_, places, muted, volumes, toggles) => {
  measure();
  // The mocks don't feed anything back, so the props stay at their first values. That is why the
  // muted case toggles twice, at the start and at the end, and reports 0.5 both for the move and
  // for the release.
  const calls = { setVolume: vi.fn(), toggleMute: vi.fn() };
  drag(
    drawForTest(<Volume volume={0.9} muted={muted} showVolumeSlider {...calls} />).page,
    ...places,
  );
  expect(calls.setVolume.mock.calls.flat()).toEqual(volumes);
  expect(calls.toggleMute).toHaveBeenCalledTimes(toggles);
});

it.each([
  [{ currentTime: 3660, duration: 3599 }, '61:00 / 59:59'],
  [{ currentTime: 65, duration: 3600 }, '0:01:05 / 1:00:00'],
  [
    { currentTime: 5, duration: 9, delimiter: '$&', labelPattern: '%DELIMITER% %DELIMITER%' },
    '$& %DELIMITER%',
  ],
])('the clock shows %o as %s', (props, text) => {
  // The first case has no hours although its current time exceeds one, since the duration is under
  // 3600. The last shows that `$&` stays literal and that a second placeholder of the same kind is
  // left in the text.
  expect(drawForTest(<Time {...props} />).page.textContent).toBe(text);
});

it.each([
  [
    [10, 50],
    [10, 50],
  ],
  [
    [10, 12, 50],
    [10, 20, 50],
  ],
  [
    [95, 97],
    [85, 95],
  ],
])('marks at %j stand at %j so that none covers another', (places, apart) => {
  // Marks are 10 wide on a length of 100, and places are their middles. So 12 moves to 20 beside
  // 10, and the last can stand no further than 95, which pushes its neighbour back to 85.
  expect(
    keepApart(
      places,
      places.map(() => 10),
      100,
    ),
  ).toEqual(apart);
});
