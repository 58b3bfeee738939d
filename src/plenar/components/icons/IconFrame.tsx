import type { ReactNode } from 'react';
import { Svg, type SvgProps } from 'react-native-svg';

export type IconProps = SvgProps & { fill?: string; color?: string };

const FILL = '#D8D8D8';

type FrameProps = IconProps & { children: ReactNode };

/** What every icon is drawn into. Its lines and areas take "currentColor", which is the fill. */
const IconFrame = ({
  width = 25,
  height = 25,
  viewBox = '0 0 32 32',
  fill = FILL,
  color = fill,
  children,
  ...canvas
}: FrameProps) => (
  <Svg {...canvas} width={width} height={height} viewBox={viewBox} fill={fill} color={color}>
    {children}
  </Svg>
);

type Design = {
  viewBox?: string;
  /** Shown in no other view box than its own. */
  isViewBoxFixed?: boolean;
  /** For who names no fill, where it isn't the frame's. */
  ink?: string;
  /** Takes `color` before `fill`; the other icons know no `color`. */
  takesColor?: boolean;
};

export const icon =
  (drawing: ReactNode, { viewBox, isViewBoxFixed, ink = FILL, takesColor }: Design = {}) =>
  ({ color, ...props }: IconProps) => (
    <IconFrame
      {...props}
      viewBox={(!isViewBoxFixed && props.viewBox) || viewBox}
      color={(takesColor && color) || props.fill || ink}
    >
      {drawing}
    </IconFrame>
  );
