import { View, type ViewProps, type ViewStyle } from 'react-native';

type Point = { x: number; y: number };

type Props = ViewProps & {
  colors: readonly string[];
  /** Where each colour stands between start and end, 0 to 1; evenly spread when not given. */
  locations?: readonly number[];
  /** In shares of the box; from top to bottom when not given. */
  start?: Point;
  end?: Point;
};

const TOP: Point = { x: 0, y: 0 };
const BOTTOM: Point = { x: 0, y: 1 };

/** The side or corner that the gradient runs to, and the part of the way that its colours take. */
function getCourse(start: Point, end: Point) {
  const [dx, dy] = [end.x - start.x, end.y - start.y];
  const vertical = (dy > 0 && 'bottom') || (dy < 0 && 'top') || '';
  const horizontal = (dx > 0 && 'right') || (dx < 0 && 'left') || '';
  const [from, length] = dy === 0 ? [start.x, dx] : [start.y, dy];
  return {
    direction: ['to', vertical, horizontal].filter(Boolean).join(' '),
    from: length < 0 ? 1 - from : from,
    length: Math.abs(length),
  };
}

export function getGradient({ colors, locations, start = TOP, end = BOTTOM }: Props): string {
  const { direction, from, length } = getCourse(start, end);
  const last = Math.max(colors.length - 1, 1);
  const stops = colors.map((color, index) => {
    const place = from + (locations?.[index] ?? index / last) * length;
    return `${color} ${Math.round(place * 10_000) / 100}%`;
  });
  return `linear-gradient(${[direction, ...stops].join(', ')})`;
}

export function LinearGradient(props: Props) {
  const { colors: _colors, locations: _locations, start: _start, end: _end, ...view } = props;
  const background = { backgroundImage: getGradient(props) } as ViewStyle;
  return <View {...view} style={[view.style, background]} />;
}
