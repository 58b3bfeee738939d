/*
 * Builds the set of icons. Each drawing is handed to icon(), which returns a component that puts
 * it into the common frame and settles view box and colour. Most drawings are made on a grid of 24
 * that Lines or Plate scales to the size given, so coordinates stay below 24 even where the view
 * box is 88 wide. Shapes are coloured through "currentColor", which the frame sets.
 */
import { Circle, Path, Rect } from 'react-native-svg';
import { WATCHLIST_FRAME, WatchlistBars } from '../../../icons/watchlistBars';
import { icon } from './IconFrame';
import { Area, Lines, Plate, SPEAKER } from './lines';

const LEFT = 'm15.5 5-7 7 7 7';
const RIGHT = 'm8.5 5 7 7-7 7';

const Arrow = icon(
  <Lines weight={3}>
    <Path d={LEFT} />
  </Lines>,
);
export const ArrowLeft = Arrow;
export const ArrowRight = icon(
  <Lines weight={3}>
    <Path d={RIGHT} />
  </Lines>,
);
export const ArrowUpIcon = icon(
  <Lines weight={3}>
    <Path d="m5 15.5 7-7 7 7" />
  </Lines>,
);
export const ArrowDownIcon = icon(
  <Lines>
    <Path d="m5 8.5 7 7 7-7" />
  </Lines>,
);

/**
 * The waves begin with an absolute M of their own, so they can follow the speaker's closed outline
 * in the same path.
 */
export const Audio = icon(
  <Lines size={20} y={0.5}>
    <Path d={`${SPEAKER}M15.5 9a4.3 4.3 0 0 1 0 6M18.3 6a8.5 8.5 0 0 1 0 12`} />
  </Lines>,
  { viewBox: '0 0 20 21' },
);
/**
 * The grid of 24 becomes 20 wide, so the lowest point, 18, lands at 18 * 20 / 24 = 15, inside the
 * height of 16.
 */
export const Subtitle = icon(
  <Lines size={20}>
    <Path d="M5 1.5h14a2.5 2.5 0 0 1 2.5 2.5v8a2.5 2.5 0 0 1-2.5 2.5h-7L7.5 18v-3.5H5A2.5 2.5 0 0 1 2.5 12V4A2.5 2.5 0 0 1 5 1.5zM7 6h10M7 10h6" />
  </Lines>,
  { viewBox: '0 0 20 16' },
);

// As large as the grid that they are drawn on, which leaves room in the frame.
const PLATE =
  'M6.5 3h11A3.5 3.5 0 0 1 21 6.5v11a3.5 3.5 0 0 1-3.5 3.5h-11A3.5 3.5 0 0 1 3 17.5v-11A3.5 3.5 0 0 1 6.5 3z';
const CHECK = 'M6.9 12.9l3.5 3.5 6.7-6.7a1 1 0 0 0-1.4-1.4l-5.3 5.3-2.1-2.1a1 1 0 0 0-1.4 1.4z';

export const CheckboxBlank = icon(
  <Lines size={24}>
    <Rect x={4} y={4} width={16} height={16} rx={2.5} />
  </Lines>,
);
/**
 * Plate and check are one path, and the even-odd rule turns the inner shape into a hole. Drawn as
 * two paths in the same colour, the check would vanish.
 */
export const CheckboxFilled = icon(<Plate size={24} d={PLATE + CHECK} />);
export const Close = icon(
  <Lines>
    <Path d="m6 6 12 12M18 6 6 18" />
  </Lines>,
);
export const Search = icon(
  <Lines>
    <Circle cx={10.5} cy={10.5} r={6.5} />
    <Path d="m15.5 15.5 5 5" />
  </Lines>,
);
/**
 * The lines stop where the knobs begin: in the first row they leave 6 to 10 open for a circle
 * around 8 with radius 2. Moving a knob means changing its line too.
 */
export const Filter = icon(
  <Lines size={24}>
    <Path d="M3 6h3M10 6h11M3 12h11M18 12h3M3 18h5M12 18h9" />
    <Circle cx={8} cy={6} r={2} />
    <Circle cx={16} cy={12} r={2} />
    <Circle cx={10} cy={18} r={2} />
  </Lines>,
  { viewBox: '0 0 24 24', ink: '#000000', takesColor: true },
);
export const Sort = icon(
  <Lines size={24}>
    <Path d="M3 6h10M3 12h7M3 18h4M17.5 5v14m-3.5-3.5 3.5 3.5 3.5-3.5" />
  </Lines>,
  { viewBox: '0 0 24 24', ink: '#000000', takesColor: true },
);

export const SignInLock = icon(
  <Lines size={26} x={1}>
    <Circle cx={9.5} cy={7} r={4} />
    <Path d="M2 20.5c0-4.7 3-7 7.5-7M16 15.5v-1.7a2.2 2.2 0 0 1 4.4 0v1.7" />
    <Area d="M14.5 16h7.4v4.8h-7.4z" />
  </Lines>,
  { viewBox: '0 0 29 26', ink: 'white' },
);
export const Play = icon(
  <Lines>
    <Area d="M9 7.3v9.4l7.5-4.7z" />
  </Lines>,
);
/**
 * The view box is fixed, so one passed by the caller is ignored and the drawing keeps its crop.
 */
export const PlayFromBeginning = icon(
  <Lines size={21} x={-1}>
    <Path d="M11 5h1a8 8 0 1 1-8 8M13.5 2l-3 3 3 3" />
    <Area d="M10.7 10.5v5l4-2.5z" />
  </Lines>,
  { viewBox: '0 0 19 21', isViewBoxFixed: true },
);

const SMALL_PLAY = 'M10.2 6v5.4l4.3-2.7z';

/**
 * The scale is 88 / 24, about 3.67, which puts the frame's lower edge, 15.7, at about 57.6 of 63.
 */
export const Episode = icon(
  <Lines size={88}>
    <Rect x={1.5} y={1.5} width={21} height={14.2} rx={2} />
    <Area d={SMALL_PLAY} />
  </Lines>,
  { viewBox: '0 0 88 63', ink: 'white' },
);
/**
 * The two short lines at 6.2 and 11 split the right column, 1.5 to 15.7, into three nearly equal
 * rows.
 */
export const PlaylistV2 = icon(
  <Lines size={88}>
    <Path d="M3.5 1.5h17a2 2 0 0 1 2 2v10.2a2 2 0 0 1-2 2h-17a2 2 0 0 1-2-2V3.5a2 2 0 0 1 2-2zM16 1.5v14.2M16 6.2h6.5M16 11h6.5" />
    <Area d="M7.2 6.4v4.4l3.5-2.2z" />
  </Lines>,
  { viewBox: '0 0 88 63', ink: 'white' },
);
export const Season = icon(
  <Lines size={88}>
    <Path d="M7.5 1.5h9M4.5 5h15" />
    <Rect x={1.5} y={8.5} width={21} height={12.6} rx={2} />
    <Area d="M10.4 12.4v4.8l3.9-2.4z" />
  </Lines>,
  { viewBox: '0 0 88 83', ink: 'white' },
);
export const Series = icon(
  <Lines size={97}>
    <Rect x={1.5} y={1.3} width={17.5} height={11} rx={2} />
    <Path d="M22.5 5.5V13a2 2 0 0 1-2 2H6" />
    <Area d="M8.8 4.6v4.4l3.6-2.2z" />
  </Lines>,
  { viewBox: '0 0 97 66', ink: 'white' },
);
export const EventIcon = icon(
  <Lines size={18}>
    <Circle cx={12} cy={12} r={1.5} fill="currentColor" />
    <Path d="M8.5 8.5a5 5 0 0 0 0 7M15.5 8.5a5 5 0 0 1 0 7M5 5a9.9 9.9 0 0 0 0 14M19 5a9.9 9.9 0 0 1 0 14" />
  </Lines>,
  { viewBox: '0 0 18 18', ink: 'white' },
);

/**
 * Made without Lines, so its view box must be the one that the bars come with.
 */
export const WatchlistAdd = icon(<WatchlistBars fill="currentColor" />, {
  viewBox: WATCHLIST_FRAME,
});
