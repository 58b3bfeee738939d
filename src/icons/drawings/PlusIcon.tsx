/*
 * Draws a plus sign that is partly see-through by default.
 */
import { Path, Svg } from 'react-native-svg';
import { type DrawingProps, Lines } from '../artwork';

/**
 * `fillOpacity` is applied to the stroke, as the sign consists of lines only.
 */
export const PlusIcon = ({
  width = 32,
  height = 32,
  viewBox = '0 0 32 32',
  fill = 'white',
  fillOpacity = '0.495575',
}: DrawingProps) => (
  <Svg width={width} height={height} viewBox={viewBox}>
    <Lines color={fill} size={32}>
      <Path d="M12 5v14M5 12h14" strokeOpacity={fillOpacity} />
    </Lines>
  </Svg>
);
