/*
 * Works out which logo to lay over the picture and how large. Live streams read the realm's
 * settings and get a fixed width with a limit, other videos size it from their own watermark.
 * Incomplete or unknown values give no logo.
 */
import { $realm } from '../../core/realm';
import { em } from '../../theme/em';
import { WatermarkDimension, WatermarkPosition } from '../content/enums';
import type { StreamInfo } from './video/types';

/** In `em`. */
const WATERMARK_LOGO_WIDTH = 8.5;
const WATERMARK_LOGO_MAX_WIDTH = '15%';

/**
 * Compares with the enum's values, case included; a missing position fails too.
 */
const isValidLogoPosition = (position?: string | null): boolean =>
  Object.values<unknown>(WatermarkPosition).includes(position);

export const isValidLogoDimension = (dimension?: string | null): boolean =>
  Object.values<unknown>(WatermarkDimension).includes(dimension);

export type LogoOptions = {
  url: string;
  position: string;
  width?: string;
  height?: string;
  maxWidth?: string;
};

/** Live streams carry the tenant's mark, videos one of their own. */
export function getLogo({
  watermark,
  isLive,
}: {
  watermark?: StreamInfo['watermark'];
  isLive?: boolean;
}): LogoOptions | undefined {
  if (isLive) {
    const { watermarkUrl: url, watermarkPosition: position } = $realm.data.settings;
    if (!url || !position || !isValidLogoPosition(position)) return undefined;
    const width = `${em(WATERMARK_LOGO_WIDTH)}px`;
    return { url, position, width, maxWidth: WATERMARK_LOGO_MAX_WIDTH };
  }
  const { imageUrl: url, position, display } = watermark ?? {};
  if (!url || !position || !isValidLogoPosition(position)) return undefined;
  if (!display || !isValidLogoDimension(display.dimension)) return undefined;
  // The lowercased dimension becomes the property name, hence the check above. `percentage` is a
  // fraction: 0.25 gives '25%'.
  return { url, position, [display.dimension.toLowerCase()]: `${display.percentage * 100}%` };
}
