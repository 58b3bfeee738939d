/*
 * Defines icons as constants, each made by passing SVG artwork and, where needed, options to
 * `icon`. Most of the artwork drawn here uses coordinates from 0 to 24, even where the viewBox is
 * far larger or smaller. Where `size` and `viewBox` are both given, `size` equals the viewBox's
 * height, so the two have to be changed together.
 */
import { Circle, Path, Rect } from 'react-native-svg';
import { STAR } from '../../icons/artwork';
import { WATCHLIST_FRAME, WatchlistLines } from '../../icons/watchlistBars';
import { icon } from '../../plenar/components/icons/IconFrame';
import { Area, Lines, Plate, SPEAKER } from '../../plenar/components/icons/lines';

/** More of the kit's icons, that no page asks for yet. */

export const VolumeOn = icon(
  <Lines>
    <Path d={`${SPEAKER}M16 8.3a5.3 5.3 0 0 1 0 7.4`} />
  </Lines>,
);
/**
 * The cross is joined to the speaker's path; its absolute `M` places it wherever that path ends.
 */
export const VolumeMuted = icon(
  <Lines>
    <Path d={`${SPEAKER}M16 9.5l5 5M21 9.5l-5 5`} />
  </Lines>,
);
export const Microphone = icon(
  <Lines size={435.2}>
    <Rect x={9} y={2.5} width={6} height={11.5} rx={3} />
    <Path d="M5 11.5a7 7 0 0 0 14 0M12 18.5v3M8.5 21.5h7" />
  </Lines>,
  { viewBox: '0 0 435.2 435.2' },
);
/**
 * The lower-case `m` counts from the end of the third line: 14 + 6.5 and 18 - 10.5 give (20.5,
 * 7.5). Moving that line moves the arrow too.
 */
export const PluginsIcon = icon(
  <Lines size={24}>
    <Path d="M3 6h11M3 12h9M3 18h11m6.5-10.5L16 12l4.5 4.5" />
  </Lines>,
);
/**
 * The arcs, of radius 7.5 and 3.7, and the dot share the centre (3, 19).
 */
export const Chromecast = icon(
  <Lines>
    <Path d="M3 8V7a2 2 0 0 1 2-2h14a2 2 0 0 1 2 2v10a2 2 0 0 1-2 2h-5M3 11.5a7.5 7.5 0 0 1 7.5 7.5M3 15.3A3.7 3.7 0 0 1 6.7 19M3 19h0" />
  </Lines>,
);
/**
 * By the SVG standard a line of no length, `h0`, shows as a dot only with round or square caps.
 */
export const DotsMenu = icon(
  <Lines size={512} weight={4}>
    <Path d="M12 5h0M12 12h0M12 19h0" />
  </Lines>,
  { viewBox: '0 0 512 512', isViewBoxFixed: true },
);
export const Fullscreen = icon(
  <Lines size={18}>
    <Path d="M4 8.5V6a2 2 0 0 1 2-2h2.5M15.5 4H18a2 2 0 0 1 2 2v2.5M20 15.5V18a2 2 0 0 1-2 2h-2.5M8.5 20H6a2 2 0 0 1-2-2v-2.5" />
  </Lines>,
  { viewBox: '0 0 18 18' },
);
export const Info = icon(
  <Lines>
    <Circle cx={12} cy={12} r={9} />
    <Path d="M12 11.5v4.5M12 8h0" />
  </Lines>,
  { takesColor: true },
);
/**
 * The dot has a path of its own because its stroke is wider than the arrow's.
 */
export const MoveDown = icon(
  <Lines size={436.346}>
    <Path d="M12 4h0" strokeWidth={3} />
    <Path d="M12 9v11.5M6.5 15l5.5 5.5 5.5-5.5" />
  </Lines>,
  { viewBox: '0 0 436.346 436.346' },
);
/**
 * `MoveDown` mirrored, each height y becoming 24 - y.
 */
export const MoveUp = icon(
  <Lines size={436.346}>
    <Path d="M12 20h0" strokeWidth={3} />
    <Path d="M12 15V3.5M6.5 9 12 3.5 17.5 9" />
  </Lines>,
  { viewBox: '0 0 436.346 436.346' },
);
/**
 * The keyhole runs against the direction of the body around it, which leaves it open under either
 * SVG fill rule. Keep the directions opposite when redrawing.
 */
export const Lock = icon(
  <>
    <Lines>
      <Path d="M8 11V7a4 4 0 0 1 8 0v4" />
    </Lines>
    <Plate d="M6.5 10h11a2 2 0 0 1 2 2v7.5a2 2 0 0 1-2 2h-11a2 2 0 0 1-2-2V12a2 2 0 0 1 2-2zM12 13.4a1.6 1.6 0 0 0-.8 3v1.3a.8.8 0 0 0 1.6 0v-1.3a1.6 1.6 0 0 0-.8-3z" />
  </>,
);
export const Shared = icon(
  <Lines size={15} x={0}>
    <Circle cx={9.5} cy={8} r={4} />
    <Path d="M2 21.5c0-4.7 3-7 7.5-7s7.5 2.3 7.5 7M17 9.5c0-3.2 1.6-5 5-5M20 2l2.7 2.5L20 7" />
  </Lines>,
  { viewBox: '0 0 17 15', isViewBoxFixed: true },
);
/**
 * An `x` of 1 is half of what the width of 14 exceeds the size of 12 by.
 */
export const Star = icon(
  <Lines size={12} x={1}>
    <Area d={STAR} />
  </Lines>,
  { viewBox: '0 0 14 12', isViewBoxFixed: true },
);
/**
 * `y` repeats the top edge of the viewBox, -2.
 */
export const StarLine = icon(
  <Lines y={-2}>
    <Path d={STAR} />
  </Lines>,
  { viewBox: '0 -2 32 32' },
);
export const StarSolid = icon(
  <Lines y={-2}>
    <Area d={STAR} />
  </Lines>,
  { viewBox: '0 -2 32 32' },
);
export const PlaySolid = icon(
  <Lines>
    <Area d="M4 1.9v20.2L20.6 12z" />
  </Lines>,
);
export const PlayCircle = icon(
  <Lines>
    <Circle cx={12} cy={12} r={9.5} />
    <Area d="M10.5 9v6l4.5-3z" />
  </Lines>,
);
/**
 * Two half arcs make the disc, since one arc can't end where it starts; the triangle runs the
 * other way and stays open.
 */
export const PlayCircleSolid = icon(
  <Plate
    size={19}
    d="M12 1a11 11 0 1 1 0 22 11 11 0 0 1 0-22zM9.4 7.8v8.4a.8.8 0 0 0 1.2.7l6.5-4.2a.8.8 0 0 0 0-1.4l-6.5-4.2a.8.8 0 0 0-1.2.7z"
  />,
  { viewBox: '0 0 19 19', isViewBoxFixed: true, takesColor: true },
);
/**
 * Here the spare width is 89 - 84 = 5, hence the `x` of 2.5.
 */
export const Film = icon(
  <Lines size={84} x={2.5}>
    <Path d="M4.5 3h15a2 2 0 0 1 2 2v14a2 2 0 0 1-2 2h-15a2 2 0 0 1-2-2V5a2 2 0 0 1 2-2zM2.5 8.5h19M9 3 6.5 8.5M16.5 3 14 8.5" />
    <Area d="M10.3 12.3v5l4-2.5z" />
  </Lines>,
  { viewBox: '0 0 89 84', ink: 'white' },
);
export const Playlist = icon(
  <Lines size={35}>
    <Path d="M8.5 3.5h7M6 7.5h12" />
    <Rect x={3.5} y={11.5} width={17} height={9} rx={2} fill="currentColor" />
  </Lines>,
  { viewBox: '0 0 35 35' },
);
/**
 * Drawn in the larger coordinates of the watchlist frame. The stroke of 7 adds 3.5 around the
 * triangle and rounds its corners.
 */
export const WatchlistPlay = icon(
  <>
    <WatchlistLines fill="currentColor" />
    <Path
      d="M56 38v16l14-8z"
      fill="currentColor"
      stroke="currentColor"
      strokeWidth={7}
      strokeLinejoin="round"
    />
  </>,
  { viewBox: WATCHLIST_FRAME },
);
