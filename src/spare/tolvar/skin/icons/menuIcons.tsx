/*
 * Builds the icons for menus, ads and links out of path data, through `drawing`. The shapes are
 * created once, when the module loads, and shared by all uses of an icon. Attributes given as a
 * fourth argument override the defaults of `drawing`, and the props of a caller override both.
 */
import { drawing, mirrored } from './drawing';

export const AdsSkipAdIcon = drawing(
  'ads-skip-ad',
  '0 0 56 56',
  <path d="M14 8h11l19 20-19 20H14l19-20z" />,
);

export const CaretDown = drawing('caret-down', '0 0 24 24', <path d="M7 10l5 5 5-5z" />);

export const CheckIcon = drawing(
  'check',
  '0 0 30 30',
  <path d="M11.5 24.5L2.5 15.5l2.5-2.5 6.5 6.5L25 6l2.5 2.5z" />,
);

/**
 * Points left, with its tip at x = 6.5. The right chevron is the same element mirrored in a width
 * of 24, which puts the tip at 17.5, so a change here alters both.
 */
const chevron = <path d="M15.5 6L14 4.5 6.5 12l7.5 7.5 1.5-1.5-6-6z" />;

/**
 * This class replaces the usual "kq-icon kq-icon--chevron-left" instead of joining it, so style
 * rules for `kq-icon` don't reach the chevrons.
 */
export const ChevronLeft = drawing('chevron-left', '0 0 24 24', chevron, {
  className: 'icon icon--chevron-left',
});

export const ChevronRight = drawing('chevron-right', '0 0 24 24', mirrored(24, chevron), {
  className: 'icon icon--chevron-right',
});

export const Close = drawing(
  'close',
  '0 0 24 24',
  <path d="M19 6.5L17.5 5 12 10.5 6.5 5 5 6.5l5.5 5.5L5 17.5 6.5 19l5.5-5.5 5.5 5.5 1.5-1.5-5.5-5.5z" />,
);

/**
 * The hole in the middle depends on direction: the rim runs clockwise and the inner circle
 * anticlockwise, which cancel out under SVG's default fill rule. Reversing one of them would fill
 * the hole.
 */
export const CogIcon = drawing(
  'cog',
  '0 0 512 512',
  <path d="M211 80L217 27A232 232 0 0 1 295 27L301 80A182 182 0 0 1 349 99L390 67A232 232 0 0 1 445 122L413 163A182 182 0 0 1 432 211L485 217A232 232 0 0 1 485 295L432 301A182 182 0 0 1 413 349L445 390A232 232 0 0 1 390 445L349 413A182 182 0 0 1 301 432L295 485A232 232 0 0 1 217 485L211 432A182 182 0 0 1 163 413L122 445A232 232 0 0 1 67 390L99 349A182 182 0 0 1 80 301L27 295A232 232 0 0 1 27 217L80 211A182 182 0 0 1 99 163L67 122A232 232 0 0 1 122 67L163 99A182 182 0 0 1 211 80zM256 176a80 80 0 1 0 0 160 80 80 0 0 0 0-160z" />,
);

export const HeadphonesIcon = drawing(
  'headphones',
  '0 0 512 512',
  <path d="M40 320v-56a216 216 0 0 1 432 0v56h-44v-56a172 172 0 0 0-344 0v56zM72 280h32a40 40 0 0 1 40 40v96a40 40 0 0 1-40 40H80a40 40 0 0 1-40-40V312a32 32 0 0 1 32-32zM408 280h32a32 32 0 0 1 32 32v104a40 40 0 0 1-40 40h-24a40 40 0 0 1-40-40v-96a40 40 0 0 1 40-40z" />,
);

export const InfoIcon = drawing(
  'info',
  '0 0 24 24',
  <path
    fillRule="evenodd"
    d="M12 2a10 10 0 1 1 0 20 10 10 0 0 1 0-20zm-1 4.5V9h2V6.5zm0 4.5v6.5h2V11z"
  />,
);

export const OpenInNewIcon = drawing(
  'open-in-new',
  '0 0 24 24',
  <path d="M5 3h7v2H5v14h14v-7h2v7a2 2 0 0 1-2 2H5a2 2 0 0 1-2-2V5a2 2 0 0 1 2-2zm9 0h7v7h-2V6.4l-9.3 9.3-1.4-1.4L17.6 5H14z" />,
);

/**
 * The svg's fill is inherited by its shapes, so the path needs its own `fill="none"` to remain an
 * outline.
 */
export const ShareIcon = drawing(
  'share',
  '0 0 576 512',
  <path
    fill="none"
    stroke="currentColor"
    strokeWidth="44"
    strokeLinejoin="round"
    d="M336 64l200 172-200 172V304c-136 0-232 36-288 144 8-160 96-272 288-280z"
  />,
  { fill: 'currentColor' },
);

/**
 * With the even-odd rule the nesting decides what is painted: the frame is inside one outline and
 * filled, the screen inside two and empty, the caption bars inside three and filled again.
 */
export const TextTracksIcon = drawing(
  'text-tracks',
  '0 0 512 512',
  <path
    fillRule="evenodd"
    d="M72 64h368a48 48 0 0 1 48 48v288a48 48 0 0 1-48 48H72a48 48 0 0 1-48-48V112a48 48 0 0 1 48-48zm0 44a4 4 0 0 0-4 4v288a4 4 0 0 0 4 4h368a4 4 0 0 0 4-4V112a4 4 0 0 0-4-4zM112 236h72v44h-72zM216 236h184v44H216zM112 316h184v44H112zM328 316h72v44h-72z"
  />,
  { version: '1.1' },
);
