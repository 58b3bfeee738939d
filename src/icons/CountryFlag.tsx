import type { ImageStyle, StyleProp } from 'react-native';
import { LazyComponent } from './LazyComponent';

export type CountryFlagProps = {
  /** Such as "US". */
  region?: string;
  /** The flag's width. */
  size: number;
  style?: StyleProp<ImageStyle>;
};

/** The flag of a country; a region without one shows nothing. */
export const CountryFlag = LazyComponent<CountryFlagProps>(
  async () => (await import('./FlagDrawing')).FlagDrawing,
);
