import type { ImageURISource } from 'react-native';
import type { ImageType } from '../core/platform/imageType';
import { Platform } from '../core/platform/Platform';
import { calculateCardHeight, isLowResolution } from './em';
import { formatImage, type ImageSide } from './imageUrl';

const POSTER_RATIO = 1.4;

/** Resizers want even sides. Small screens ask for twice the size, to stay sharp when zoomed. */
function toResizerSide(side: ImageSide): ImageSide {
  if (typeof side !== 'number') return side;
  const floor = Math.floor(side);
  const even = floor % 2 === 0 ? Math.round(side) : floor + 1;
  return isLowResolution ? even * 2 : even;
}

export function generateImageUrlWithDimension(
  url: string | null | undefined,
  width: ImageSide,
  height: ImageSide,
  format: ImageType = Platform.imageResizerFormat,
): string {
  if (!url) return '';
  return formatImage(url, toResizerSide(width), toResizerSide(height), format) ?? '';
}

export function getSourceUri(url?: string | null): ImageURISource {
  if (!url) return {};
  try {
    return { uri: decodeURI(url) };
  } catch {
    // A stray "%" in an address is no reason to show nothing.
    return { uri: url };
  }
}

/** The picture in the size it is shown in, or as it is when a side is missing. */
export const getSourceImage = (
  url: string | null | undefined,
  width?: ImageSide,
  height?: ImageSide,
  format?: ImageType,
): ImageURISource =>
  getSourceUri(width && height ? generateImageUrlWithDimension(url, width, height, format) : url);

export const getImageHeight = (width: number, isPoster = false) =>
  isPoster ? width * POSTER_RATIO : calculateCardHeight(width);

export const isSVGUrl = (url?: string | null) =>
  Boolean(url?.toLowerCase().split('?')[0]?.endsWith('.svg'));
