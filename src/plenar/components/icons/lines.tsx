import type { ReactNode } from 'react';
import { G, Path } from 'react-native-svg';
import { Lines as FamilyLines } from '../../../icons/artwork';

/** What the icons are drawn with. */

type LinesProps = { size?: number; x?: number; y?: number; weight?: number; children: ReactNode };

/** Drawn on a grid of 24, whatever view box they stand in; `size` is the grid's size there. */
export const Lines = ({ size = 32, ...lines }: LinesProps) => (
  <FamilyLines color="currentColor" size={size} {...lines} />
);

/** An area with the soft corners that the lines have. */
export const Area = ({ d }: { d: string }) => <Path d={d} fill="currentColor" />;

/** An area with holes, sharp as it stands. */
export const Plate = ({ d, size = 32 }: { d: string; size?: number }) => (
  <G transform={`scale(${size / 24})`}>
    <Path d={d} fill="currentColor" fillRule="evenodd" />
  </G>
);

/** Of all icons of sound. */
export const SPEAKER = 'M3.5 9.3v5.4H7l5 4.3V5L7 9.3z';
