/*
 * Makes a set of SVG icons, each a component that draw returns around fixed path strings. The
 * first string is drawn as lines and the second as a filled area, both in the one colour given as
 * fill. Shapes that several icons need are kept as constants and joined to other path data as
 * plain text.
 */
import { Path, Svg } from 'react-native-svg';
import { type DrawingProps, Lines, STAR } from '../../../icons/artwork';

/**
 * What is left out becomes 24 by 24 and white. The paths stay on the grid of 24 whatever the size,
 * so a width and height of 48 simply double the drawing.
 */
type Props = Pick<DrawingProps, 'width' | 'height' | 'fill'>;

/** Lines, areas or both, on a grid of 24; where two areas overlap, one is cut out of the other. */
const draw =
  (lines: string, areas?: string) =>
  ({ width = 24, height = 24, fill = '#FFFFFF' }: Props) => (
    <Svg width={width} height={height} viewBox="0 0 24 24">
      {lines ? (
        <Lines color={fill}>
          <Path d={lines} />
        </Lines>
      ) : null}
      {areas && <Path d={areas} fill={fill} fillRule="evenodd" />}
    </Svg>
  );

/**
 * Starts at (12, 3) and goes round in two half circles of radius 9, as a single arc cannot end
 * where it began. Like the other shapes here it opens with an absolute M, so it can follow or
 * precede another path in one string.
 */
const CIRCLE = 'M12 3a9 9 0 1 1 0 18 9 9 0 0 1 0-18z';
const BOX = 'M6 4h12a2 2 0 0 1 2 2v12a2 2 0 0 1-2 2H6a2 2 0 0 1-2-2V6a2 2 0 0 1 2-2z';
/**
 * The body is closed, while the shackle is an open line from (8.5, 11) over an arc to (15.5, 11),
 * so this suits drawing as lines, not as an area.
 */
const PADLOCK = 'M6 11h12v9H6zM8.5 11V7.5a3.5 3.5 0 0 1 7 0V11';
const SPEAKER = 'M4 9.5v5h3.5L12 18.5v-13L7.5 9.5z';
/**
 * The lower two lines end at x 13 and 10, which leaves the bottom right free for the plus or the
 * triangle of the watchlist icons, both starting at 13.5 or beyond.
 */
const LIST = 'M4 6h16M4 11.5h9M4 17h6';
const TRIANGLE = 'M8 5.5v13l10.5-6.5z';
const SMALL_TRIANGLE = 'M10 8.5v7l5.5-3.5z';
const SCREEN = 'M4 5h16a1 1 0 0 1 1 1v10a1 1 0 0 1-1 1H4a1 1 0 0 1-1-1V6a1 1 0 0 1 1-1z';

export const Arrow = draw('M4 12h16M13.5 5.5 20 12l-6.5 6.5');
export const ArrowDownIcon = draw('M5.5 9l6.5 6.5L18.5 9');
export const ArrowLeft = draw('M15 5.5 8.5 12l6.5 6.5');
export const ArrowRight = draw('M9 5.5 15.5 12 9 18.5');
export const ArrowUpIcon = draw('M5.5 15 12 8.5l6.5 6.5');
export const Audio = draw(
  'M4 15v-3a8 8 0 0 1 16 0v3M4 14h3v6H5a1 1 0 0 1-1-1zM20 14h-3v6h2a1 1 0 0 0 1-1z',
);
export const Checkbox = draw(`${BOX}M8 12.5l3 3 5.5-6.5`);
export const CheckboxBlank = draw(BOX);
/**
 * Box and tick are one area, so the even-odd rule cuts the tick out and the background shows
 * through it. Splitting them into two paths would fill the tick in the box's own colour.
 */
export const CheckboxFilled = draw('', `${BOX}M7 12.5l4 4 6.5-7.7-1.5-1.3-5.1 6.1-2.5-2.5z`);
export const Chromecast = draw(
  'M3 8.5V6a1 1 0 0 1 1-1h16a1 1 0 0 1 1 1v12a1 1 0 0 1-1 1h-6M3 12a7 7 0 0 1 7 7M3 15.5A3.5 3.5 0 0 1 6.5 19M3 19h0',
);
export const Close = draw('M6 6l12 12M18 6 6 18');
export const DotsMenu = draw(
  '',
  'M12 3.5a2 2 0 1 1 0 4 2 2 0 0 1 0-4zM12 10a2 2 0 1 1 0 4 2 2 0 0 1 0-4zM12 16.5a2 2 0 1 1 0 4 2 2 0 0 1 0-4z',
);
export const Episode = draw(`${SCREEN}M8 20.5h8`, 'M10 7.5v7l5.5-3.5z');
export const EventIcon = draw(
  'M5 6h14v14H5zM5 10.5h14M8.5 3.5V6M15.5 3.5V6',
  'M13 13.5h3.5V17H13z',
);
export const Film = draw('M4 5h16v14H4zM8 5v14M16 5v14M4 9.7h4M4 14.3h4M16 9.7h4M16 14.3h4');
export const Filter = draw('M4 5h16l-6 7.5V19l-4-2v-4.5z');
export const Fullscreen = draw('M4 9V4h5M15 4h5v5M20 15v5h-5M9 20H4v-5');
/**
 * The dot is a line of no length (h0), which SVG paints only with round or square caps, so it
 * depends on the caps that Lines sets.
 */
export const Info = draw(`${CIRCLE}M12 11v5.5M12 7.5h0`);
export const Lock = draw(PADLOCK);
export const Microphone = draw(
  'M12 3.5a3 3 0 0 1 3 3V11a3 3 0 0 1-6 0V6.5a3 3 0 0 1 3-3zM5.5 11a6.5 6.5 0 0 0 13 0M12 17.5v3',
);
export const MoveDown = draw('M12 4v12M6.5 11l5.5 5.5 5.5-5.5M5 20h14');
export const MoveUp = draw('M12 20V8M6.5 13 12 7.5l5.5 5.5M5 4h14');
export const Play = draw(TRIANGLE);
export const PlayCircle = draw(CIRCLE, SMALL_TRIANGLE);
/**
 * The triangle lies inside the circle in the same path and so becomes a hole.
 */
export const PlayCircleSolid = draw(
  '',
  `M12 2a10 10 0 1 1 0 20 10 10 0 0 1 0-20z${SMALL_TRIANGLE}`,
);
/**
 * The triangle is TRIANGLE moved one unit to the right, to make room for the bar at x 5.
 */
export const PlayFromBeginning = draw('M5 5.5v13', 'M9 5.5v13l10.5-6.5z');
export const Playlist = draw('M8.5 6H20M8.5 12H20M8.5 18H20M4 6h0M4 12h0M4 18h0');
export const PlaylistV2 = draw('M7 3.5h10M5.5 7h13M4 10.5h16v10H4z', 'M10.5 12.7v5.6l4.3-2.8z');
export const PlaySolid = draw('', 'M7 4v16l13-8z');
export const PluginsIcon = draw(
  'M9.5 7.5V5.5a2 2 0 0 1 4 0v2H18V12h-1.5a2 2 0 0 0 0 4H18v4H5V7.5z',
);
export const Search = draw('M10.5 4a6.5 6.5 0 1 1 0 13 6.5 6.5 0 0 1 0-13zM15.5 15.5 20 20');
export const Season = draw('M8.5 3.5h7M6 7.5h12M5 11.5h14v9H5z');
export const Series = draw('M7 4h13v10.5M4 8h12.5v11.5H4z');
export const Shared = draw('M12 14.5V3.5M7.5 7.5 12 3.5l4.5 4M8 11H5v9.5h14V11h-3');
export const SignInLock = draw(
  PADLOCK,
  'M12 13.2a1.5 1.5 0 0 1 .8 2.8v1.7h-1.6V16a1.5 1.5 0 0 1 .8-2.8z',
);
export const Sort = draw('M7.5 4.5v15M4 16l3.5 3.5L11 16M16.5 19.5v-15M13 8l3.5-3.5L20 8');
export const Star = draw('', STAR);
export const StarLine = draw(STAR);
/**
 * The same outline is both drawn and filled, so the line adds an edge around the area that Star
 * lacks.
 */
export const StarSolid = draw(STAR, STAR);
export const Subtitle = draw('M4 5h16v14H4zM7 11.5h5M15.5 11.5H17M7 15h1.5M12 15h5');
export const VolumeMuted = draw(`${SPEAKER}M16 9.5l5 5M21 9.5l-5 5`);
export const VolumeOn = draw(`${SPEAKER}M15.5 9a4.5 4.5 0 0 1 0 6M18 6.5a8 8 0 0 1 0 11`);
export const WatchlistAdd = draw(`${LIST}M17 13.5v7M13.5 17h7`);
export const WatchlistPlay = draw(LIST, 'M14.5 13v7l5.5-3.5z');
