import { Circle, Path, Svg } from 'react-native-svg';
import { type DrawingProps, Lines } from '../artwork';

export const Preferences = ({
  width = 38,
  height = 32,
  viewBox = '0 0 38 32',
  fill = 'white',
}: DrawingProps) => (
  <Svg width={width} height={height} viewBox={viewBox}>
    <Lines color={fill} size={32}>
      <Circle cx={9} cy={7.5} r={3.8} />
      <Path d="M2.5 20c0-4.3 2.6-6.5 6.5-6.5q1 0 2 .2" />
      <Path d="M19.3 11.3L19.4 9.6L21.2 9.6L21.3 11.3L22.5 11.8L23.8 10.6L25.2 12.0L24.0 13.3L24.5 14.5L26.2 14.6L26.2 16.4L24.5 16.5L24.0 17.7L25.2 19.0L23.8 20.4L22.5 19.2L21.3 19.7L21.2 21.4L19.4 21.4L19.3 19.7L18.1 19.2L16.8 20.4L15.4 19.0L16.6 17.7L16.1 16.5L14.4 16.4L14.4 14.6L16.1 14.5L16.6 13.3L15.4 12.0L16.8 10.6L18.1 11.8z" />
      <Circle cx={20.3} cy={15.5} r={1} fill={fill} />
    </Lines>
  </Svg>
);
