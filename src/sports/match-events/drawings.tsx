/*
 * Draws the match event pictures as SVG from a few shared pieces. Each exported component passes
 * its size to Grid, directly or through Penalty or Face, and Grid lays a 24 by 24 field over that
 * size, so coordinates are in grid units whatever size is asked. Later children paint over earlier
 * ones, so their order matters.
 */
import type { ReactNode } from 'react';
import { Circle, G, Path, Rect, Svg } from 'react-native-svg';
import { type DrawingProps, Lines } from '../../icons/artwork';
import { theme } from '../../theme/theme';

type Props = Pick<DrawingProps, 'width' | 'height' | 'fill'>;

const WHITE = theme.WHITE_COLOR;
const DARK = '#1C1C1E';
const YELLOW = '#F7D046';
const GREEN = '#3DB26B';
export const RED = '#ED4249';

const Grid = ({ width, height, children }: Props & { children: ReactNode }) => (
  <Svg width={width} height={height} viewBox="0 0 24 24">
    {children}
  </Svg>
);

/**
 * Ends in z, and RIM opens with an absolute M, so the two can be joined and filled as one path.
 */
const PENTAGON = 'M12 8.1 15.7 10.8 14.3 15.2 9.7 15.2 8.3 10.800z';
/**
 * Each seam runs from a corner of PENTAGON to the inner point of a RIM patch: from 15.7 10.8 the
 * step 3 -1 ends at 18.7 9.8, where the second patch opens. The three paths have to change
 * together.
 */
const SEAMS = 'M12 8.1V5M15.7 10.8l3-1M14.3 15.2l1.8 2.500M9.7 15.200l-1.8 2.500M8.3 10.800l-3-1';
const RIM =
  'M12 5 8.7 2.5A10 10 0 0 1 15.3 2.5zM18.7 9.8 20 6A10 10 0 0 1 22 12.2zM16.1 17.7h4.1A10 10 0 0 1 14.9 21.6zM7.9 17.7 9.1 21.6A10 10 0 0 1 3.8 17.7zM5.3 9.8 2 12.200A10 10 0 0 1 4 6z';

/** A football that fills the grid. */
const Ball = ({ color = WHITE, transform }: { color?: string; transform?: string }) => (
  <G transform={transform}>
    <Circle cx={12} cy={12} r={10} fill={color} />
    <Path d={PENTAGON + RIM} fill={DARK} />
    <Path d={SEAMS} stroke={DARK} strokeWidth={1} />
  </G>
);

/**
 * Turns about its own middle: x + 5.5 is half the width of 11, and 4 plus half the height of 16 is
 * 12. The default x of 6.5 puts that middle at 12 12.
 */
const Card = ({ color, x = 6.5, angle = 8 }: { color: string; x?: number; angle?: number }) => (
  <Rect
    x={x}
    y={4}
    width={11}
    height={16}
    rx={1.5}
    fill={color}
    transform={`rotate(${angle} ${x + 5.5} 12)`}
  />
);

/** The referee's whistle. */
export const StartPhase = (props: Props) => (
  <Grid {...props}>
    <Lines color={WHITE} weight={1.8}>
      <Path d="M9 9.500h12v3.300l-6.7 1.400A5.5 5.5 0 1 1 9 9.500z" />
      <Circle cx={9} cy={15} r={1.8} />
      <Path d="M9 6V3.500M13 6l1.5-2M5 6 3.5 4" />
    </Lines>
  </Grid>
);

export const Time = (props: Props) => (
  <Grid {...props}>
    <Lines color={WHITE} weight={1.8}>
      <Circle cx={12} cy={13.5} r={8} />
      <Path d="M12 9v4.500l3 2M9.5 2.500h5M12 2.500v3M18.5 6l1.5 1.5" />
    </Lines>
  </Grid>
);

/**
 * The shaft stands at x 7.5, so its users pass Lines an x of 4.5 to bring it to 12, the middle of
 * the grid.
 */
const ARROW = 'M7.5 21V4M2.5 9l5-5 5 5';

export const Substitution = (props: Props) => (
  <Grid {...props}>
    <Lines color={GREEN} weight={2.4}>
      <Path d="M8 19V5M4 9l4-4 4 4" />
    </Lines>
    <Lines color={RED} weight={2.4}>
      <Path d="M16 5v14M12 15l4 4 4-4" />
    </Lines>
  </Grid>
);

export const SubOn = (props: Props) => (
  <Grid {...props}>
    <Lines color={GREEN} weight={3.5} x={4.5}>
      <Path d={ARROW} />
    </Lines>
  </Grid>
);

/**
 * The half turn wraps the shifted arrow, so the shaft stays at 12 while the tip goes from y 4 to
 * 20.
 */
export const SubOff = (props: Props) => (
  <Grid {...props}>
    <G transform="rotate(180 12 12)">
      <Lines color={RED} weight={3.5} x={4.5}>
        <Path d={ARROW} />
      </Lines>
    </G>
  </Grid>
);

export const RefereeCard = ({ fill = YELLOW, ...props }: Props) => (
  <Grid {...props}>
    <Card color={fill} />
  </Grid>
);

/**
 * The red card comes second and so covers the yellow one where they overlap.
 */
export const RedYellowCard = (props: Props) => (
  <Grid {...props}>
    <Card color={YELLOW} x={3.5} angle={-10} />
    <Card color={RED} x={9.5} angle={10} />
  </Grid>
);

export const Goal = (props: Props) => (
  <Grid {...props}>
    <Ball />
  </Grid>
);

export const GoalOwn = (props: Props) => (
  <Grid {...props}>
    <Ball color={RED} />
  </Grid>
);

/** A goal with the ball in it, or beside it. */
const Penalty = ({ ball, children, ...props }: Props & { ball: string; children: ReactNode }) => (
  <Grid {...props}>
    <Lines color={WHITE} weight={1.8}>
      <Path d="M2.5 19V5.500h19V19" />
    </Lines>
    <Ball transform={ball} />
    {children}
  </Grid>
);

/**
 * The scale applies before the move: the ball's middle at 12 12 lands at 11.02 13.52 with a radius
 * of 4.6, between the posts at 2.5 and 21.5.
 */
export const PenaltyScored = (props: Props) => (
  <Penalty {...props} ball="translate(5.5 8) scale(.46)">
    <Lines color={GREEN} weight={2.4}>
      <Path d="m13 16.5 2.5 2.5 5-6" />
    </Lines>
  </Penalty>
);

export const PenaltyMissed = (props: Props) => (
  <Penalty {...props} ball="translate(5.5 8) scale(.46)">
    <Lines color={RED} weight={2.4}>
      <Path d="m14 13 5.5 5.500M19.5 13 14 18.5" />
    </Lines>
  </Penalty>
);

/** How much of a clock's face has gone by; extra time is marked with a plus. */
const Face = ({ isFull, isExtra, ...props }: Props & { isFull?: boolean; isExtra?: boolean }) => (
  <Grid {...props}>
    <Lines color={WHITE} weight={1.8}>
      <Circle cx={12} cy={12} r={9.5} />
      {isExtra && <Path d="M12 8.500v7M8.5 12h7" />}
    </Lines>
    {isFull ? (
      <Circle cx={12} cy={12} r={7} fill={WHITE} />
    ) : (
      <Path d="M12 5a7 7 0 0 1 0 14z" fill={WHITE} />
    )}
    {isExtra && (
      <Lines color={RED} weight={2.6}>
        <Path d="M12 8.500v7M8.5 12h7" />
      </Lines>
    )}
  </Grid>
);

/**
 * With neither flag only the right half is filled, by an arc from 12 5 to 12 19.
 */
export const HalfTime = (props: Props) => <Face {...props} />;
export const FullTime = (props: Props) => <Face {...props} isFull />;
export const ExtraHalfTime = (props: Props) => <Face {...props} isExtra />;
export const ExtraFullTime = (props: Props) => <Face {...props} isExtra isFull />;
