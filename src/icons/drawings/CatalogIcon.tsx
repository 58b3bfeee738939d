/*
 * Draws a tall card between two shorter ones.
 */
import { Rect, Svg } from 'react-native-svg';
import type { DrawingProps } from '../artwork';

/**
 * `fill` is not read here, so the cards take SVG's default black; `style` goes to the Svg itself.
 */
export const CatalogIcon = ({
  width = 36,
  height = 47,
  viewBox = '0 0 18 24',
  style,
}: DrawingProps) => (
  <Svg width={width} height={height} viewBox={viewBox} style={style}>
    <Rect x={0} y={6.5} width={3.5} height={11} rx={1} />
    <Rect x={5} y={3} width={8} height={18} rx={1.5} />
    <Rect x={14.5} y={6.5} width={3.5} height={11} rx={1} />
  </Svg>
);
