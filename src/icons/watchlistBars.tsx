import { Rect } from 'react-native-svg';

export const WATCHLIST_FRAME = '0 0 86 61';

const WEIGHT = 7;
const bar = { height: WEIGHT, rx: WEIGHT / 2 };

/** A list with room beside its lower half. */
export const WatchlistLines = ({ fill }: { fill: string }) => (
  <>
    <Rect {...bar} x={2} y={1} width={60} fill={fill} />
    <Rect {...bar} x={2} y={18} width={60} fill={fill} />
    <Rect {...bar} x={2} y={35} width={36} fill={fill} />
    <Rect {...bar} x={2} y={52} width={36} fill={fill} />
  </>
);

/** A list with room for one more, and a plus sign there. */
export const WatchlistBars = ({ fill }: { fill: string }) => (
  <>
    <WatchlistLines fill={fill} />
    <Rect {...bar} x={50} y={41} width={34} fill={fill} />
    <Rect {...bar} x={50} y={41} width={34} fill={fill} transform="rotate(-90 67 44.5)" />
  </>
);
