import { lazy, Suspense } from 'react';
import type { SvgProps, UriProps } from 'react-native-svg';
import { unstable_createElement } from 'react-native-web';

/**
 * Drawings in a browser: it knows every shape itself. Only a drawing that is fetched has to be read
 * by the library that does it on a device.
 */
export const Svg = (props: SvgProps) => unstable_createElement('svg', props);

export const Circle = 'circle';
export const ClipPath = 'clipPath';
export const Defs = 'defs';
export const G = 'g';
export const Path = 'path';
export const Rect = 'rect';

const FetchedSvg = lazy(async () => {
  const { SvgUri } = await import('react-native-svg/lib/module/index.js');
  return { default: SvgUri };
});

export const SvgUri = (props: UriProps & SvgProps) => (
  <Suspense fallback={null}>
    <FetchedSvg {...props} />
  </Suspense>
);
