import { type KitTheme, Viewport } from '../../theme';

/** The key art stands beside the texts, not above them. */
export const isWide = ({ viewport }: KitTheme) =>
  viewport === Viewport.DESKTOP || viewport === Viewport.TV;
