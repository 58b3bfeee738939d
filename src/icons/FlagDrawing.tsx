import { Image, StyleSheet } from 'react-native';
import { Styles } from '../theme/styles';
import { theme } from '../theme/theme';
import type { CountryFlagProps } from './CountryFlag';

/** Addresses only: of all flags, just the ones in sight are loaded. */
const pictures = import.meta.glob<string>('/node_modules/country-flag-icons/3x2/*.svg', {
  eager: true,
  query: '?url&no-inline',
  import: 'default',
});

const HEIGHT_TO_WIDTH = 2 / 3;

export function FlagDrawing({ region = '', size, style }: CountryFlagProps) {
  const uri = pictures[`/node_modules/country-flag-icons/3x2/${region.toUpperCase()}.svg`];
  if (!uri) return null;
  return (
    <Image
      source={{ uri }}
      style={[styles.flag, { width: size, height: size * HEIGHT_TO_WIDTH }, style]}
    />
  );
}

const styles = StyleSheet.create({
  // The outline shows where a black stripe ends on black, and a white one on white.
  flag: { borderRadius: Styles.BORDER_RADIUS, borderWidth: 1, borderColor: theme.GREY_COLOR },
});
