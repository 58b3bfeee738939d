import { createContext } from 'react';
import {
  CONTENT_IMAGE_RESIZER_ORIGIN,
  DEV_STATIC_IMAGE_ORIGIN,
  LEGACY_VOD_IMAGE_ORIGIN,
  STATIC_IMAGE_ORIGIN,
  VOD_IMAGE_RESIZER_ORIGIN,
} from '../core/http/deployment';
import type { ImageType } from '../core/platform/imageType';

/** Image stores, each with the resizer that serves its pictures in any size and format. */
const RESIZERS = [
  [DEV_STATIC_IMAGE_ORIGIN, CONTENT_IMAGE_RESIZER_ORIGIN],
  [STATIC_IMAGE_ORIGIN, CONTENT_IMAGE_RESIZER_ORIGIN],
  [LEGACY_VOD_IMAGE_ORIGIN, VOD_IMAGE_RESIZER_ORIGIN],
] as const;

export const DEFAULT_IMAGE_DIMENSIONS = {
  LOGO: { width: 1024, height: 'AUTO' },
  LANDING_PAGE_BG: { width: 1280, height: 'AUTO' },
} as const;

/** The format in which pictures are asked for. */
export const ImageTypeContext = createContext<{ imageType: ImageType | null }>({ imageType: null });

/** A side in pixels, or "AUTO" to leave it to the resizer. */
export type ImageSide = number | 'AUTO';

/** Asks for a picture in the size, and from the platform's own stores in the format, it is shown in. */
export function formatImage(
  url: string | null | undefined = '',
  width: ImageSide,
  height: ImageSide,
  format?: ImageType,
): string | undefined {
  if (url === null) return undefined;
  const resizer = format && RESIZERS.find(([origin]) => url.startsWith(origin));
  if (!resizer) return url.replace('/original/', `/${width}x${height}/`);
  const [origin, resizerOrigin] = resizer;
  const moved = resizerOrigin + url.slice(origin.length);
  return moved.replace('/original/', `/${width}x${height}-${format}/`);
}
