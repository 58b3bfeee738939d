/*
 * Builds the icons for playback, skipping, replaying and nudging. Shapes that differ just in
 * direction are written once and turned round with `mirrored`, whose width must equal that of the
 * view box for the result to stay in place. Icons made with `drawing` pass the caller's props on
 * to the svg, while those made with `fixedDrawing` take none.
 */
import { drawing, fixedDrawing, mirrored } from './drawing';

export const PlayIcon = drawing(
  'play',
  '0 0 89 102',
  <path d="M4 4.6v92.8c0 3.1 3.4 5 6 3.4l75-46.4c2.5-1.5 2.5-5.2 0-6.8L10 1.2C7.4-.4 4 1.5 4 4.6z" />,
);

export const PauseIcon = drawing(
  'pause',
  '0 0 89 102',
  <path d="M13 1h17a5 5 0 0 1 5 5v90a5 5 0 0 1-5 5H13a5 5 0 0 1-5-5V6a5 5 0 0 1 5-5zM59 1h17a5 5 0 0 1 5 5v90a5 5 0 0 1-5 5H59a5 5 0 0 1-5-5V6a5 5 0 0 1 5-5z" />,
  { version: '1.1' },
);

const skip = (
  <path d="M12 92v328c0 12.6 13.9 20.2 24.5 13.5L252 269.5c9-6.6 9-20.4 0-27L36.5 78.5C25.9 71.8 12 79.4 12 92zM280 72h20a10 10 0 0 1 10 10v348a10 10 0 0 1-10 10h-20a10 10 0 0 1-10-10V82a10 10 0 0 1 10-10z" />
);

export const PlayNextIcon = drawing('play-next', '0 0 320 512', skip);

/**
 * Mirroring maps x to 320 - x, so the bar at 270 to 310 lands at 10 to 50, in front of the
 * triangle.
 */
export const PlayPreviousIcon = drawing('play-previous', '0 0 320 512', mirrored(320, skip));

const wind = (
  <path d="M1 3v21c0 1.3 1.4 2 2.4 1.2l11.8-10.5a1.6 1.6 0 0 0 0-2.4L3.4 1.8C2.4 1 1 1.7 1 3zM16 3v21c0 1.3 1.4 2 2.4 1.2l11.8-10.5a1.6 1.6 0 0 0 0-2.4L18.4 1.8C17.4 1 16 1.7 16 3zM32 1h1.5a.5.5 0 0 1 .5.5v24a.5.5 0 0 1-.5.5H32a.5.5 0 0 1-.5-.5v-24A.5.5 0 0 1 32 1z" />
);

export const ForwardIcon = drawing('forward', '0 0 35 27', wind, { fill: 'none' });

export const RewindIcon = drawing('rewind', '0 0 35 27', mirrored(35, wind), { fill: 'none' });

/**
 * Runs anticlockwise as it stands, for going back; the icons for going forward mirror it.
 */
const arrowAround = (
  <path d="M12 4V.5L6.5 5.25 12 10V6.5A7 7 0 1 1 5 13.5H2.5A9.5 9.5 0 1 0 12 4z" />
);

/**
 * The digits are strokes without a fill, so the 0 stays open and both take the text colour.
 */
const figure = { fill: 'none', stroke: 'currentColor', strokeWidth: 1.3 };
const ten = (
  <path
    {...figure}
    d="M8 12.3l1.8-1.2v5.6M14.3 11a1.5 1.5 0 0 1 1.5 1.5v2.6a1.5 1.5 0 0 1-3 0v-2.6a1.5 1.5 0 0 1 1.5-1.5z"
  />
);

export const ReplayIcon = fixedDrawing('replay', '0 0 24 24', arrowAround);

export const ReplayTenIcon = fixedDrawing(
  'replay-ten',
  '0 0 24 24',
  <>
    {arrowAround}
    {ten}
  </>,
  { enableBackground: 'new 0 0 24 24' },
);

/**
 * The arrow alone is mirrored. With the digits inside `mirrored` too, the number would read
 * backwards.
 */
export const ForwardTenIcon = fixedDrawing(
  'forward-ten',
  '0 0 24 24',
  <>
    {mirrored(24, arrowAround)}
    {ten}
  </>,
  { enableBackground: 'new 0 0 24 24' },
);

const NUDGE_COLOR = '#F2F2F2';
/**
 * The undefined class is spread over the default one and removes it, so a nudge icon has no class
 * at all and gets its size and colour from attributes. The fill of "none" is inherited by the
 * digits, which are stroked; the arrow sets its own fill.
 */
const nudge = { className: undefined, width: '30', height: '30', fill: 'none' };
const nudgeArrow = (
  <path
    fill={NUDGE_COLOR}
    d="M15 4.5V.5L8.5 6 15 11.5v-4a9.25 9.25 0 1 1-9.25 9.25H2.75A12.25 12.25 0 1 0 15 4.5z"
  />
);
const thirty = (
  <path
    stroke={NUDGE_COLOR}
    strokeWidth="1.6"
    d="M9.7 13.4h3.8l-2.2 2.7a1.9 1.9 0 1 1-1.7 3M18.4 13.3a1.9 1.9 0 0 1 1.9 1.9v3a1.9 1.9 0 0 1-3.8 0v-3a1.9 1.9 0 0 1 1.9-1.9z"
  />
);

export const NudgeBackwardIcon = fixedDrawing(
  'nudge-backward',
  '0 0 30 30',
  <>
    {nudgeArrow}
    {thirty}
  </>,
  nudge,
);

export const NudgeForwardIcon = fixedDrawing(
  'nudge-forward',
  '0 0 30 30',
  <>
    {mirrored(30, nudgeArrow)}
    {thirty}
  </>,
  nudge,
);

export const InstantReplayIcon = fixedDrawing(
  'instant-replay',
  '0 0 512 512',
  <path d="M256 88V16L148 108l108 92v-68a154 154 0 1 1-154 154H58A198 198 0 1 0 256 88zm-22 106h42v92l70 42-21 36-91-54z" />,
);
