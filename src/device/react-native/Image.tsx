import type { ReactEventHandler, ReactNode, Ref } from 'react';
import type { ImageResizeMode, ImageSourcePropType, ImageStyle, StyleProp } from 'react-native';
import { StyleSheet, unstable_createElement, View as WebView } from 'react-native-web';
import { I18nManager } from './I18nManager';
import type { ViewProps } from './View';

type ImageProps = {
  ref?: Ref<HTMLElement>;
  source?: ImageSourcePropType | string | null;
  /** Stands in until the picture has come. */
  defaultSource?: ImageSourcePropType | string | null;
  resizeMode?: ImageResizeMode;
  blurRadius?: number;
  style?: StyleProp<ImageStyle>;
  testID?: string;
  accessibilityLabel?: string;
  onLoad?: ReactEventHandler;
  onLoadEnd?: ReactEventHandler;
  onError?: ReactEventHandler;
};

const FITS: Partial<Record<ImageResizeMode, string>> = {
  contain: 'contain',
  center: 'scale-down',
  stretch: 'fill',
};

function getAddress(source: ImageProps['source']): string | undefined {
  if (typeof source === 'string') return source;
  const [first] = [source].flat();
  return (first as { uri?: string } | null | undefined)?.uri || undefined;
}

const NO_PICTURE = 'data:image/gif;base64,R0lGODlhAQABAAAAACH5BAEKAAEALAAAAAABAAEAAAICTAEAOw==';

/** A network that has just come back may fail for so long, and what failed before is told late. */
const UNSTEADY_IN_MS = 10_000;
const PAUSE_IN_MS = 1000;

let backAt = Number.NEGATIVE_INFINITY;
// Tests of single modules run without a page.
if (globalThis.document) {
  window.addEventListener('online', () => {
    backAt = performance.now();
  });
}

/** A browser would draw a torn picture. What was missed without a network comes with it. */
function showNothing(picture: HTMLImageElement) {
  const { src } = picture;
  picture.src = NO_PICTURE;
  const retry = () => {
    if (picture.isConnected) picture.src = src;
  };
  if (!navigator.onLine) window.addEventListener('online', retry, { once: true });
  else if (performance.now() - backAt < UNSTEADY_IN_MS) setTimeout(retry, PAUSE_IN_MS);
}

/** One element of the page, so that a card costs as little as it can. */
export function Image({
  source,
  defaultSource,
  resizeMode,
  blurRadius,
  style,
  onLoad,
  onLoadEnd,
  onError,
  ...image
}: ImageProps) {
  const uri = getAddress(source);
  const standIn = getAddress(defaultSource);
  const flat = StyleSheet.flatten(style) ?? {};
  const fit = resizeMode ?? (flat as { resizeMode?: ImageResizeMode }).resizeMode ?? 'cover';
  const isStretched = flat.position === 'absolute' && flat.width === undefined;
  const attributes = {
    ...image,
    // Another picture never shows the one before it while it loads.
    key: uri,
    alt: '',
    src: uri ?? standIn,
    draggable: false,
    style: [
      styles.image,
      isStretched && styles.stretched,
      style,
      { objectFit: FITS[fit] ?? 'cover' },
      blurRadius && { filter: `blur(${blurRadius}px)` },
      standIn && { backgroundImage: `url("${standIn}")`, backgroundSize: 'cover' },
    ],
    onLoad(event: Parameters<ReactEventHandler>[0]) {
      const picture = event.currentTarget as HTMLImageElement;
      if (picture.src === NO_PICTURE) return;
      // A picture may have holes to look through.
      picture.style.backgroundImage = 'none';
      onLoad?.(event);
      onLoadEnd?.(event);
    },
    onError(event: Parameters<ReactEventHandler>[0]) {
      showNothing(event.currentTarget as HTMLImageElement);
      onError?.(event);
      onLoadEnd?.(event);
    },
  };
  // Tells the styles which side the start is on.
  const writingDirection = I18nManager.isRTL ? 'rtl' : 'ltr';
  return unstable_createElement('img', attributes, { writingDirection });
}

type OnSize = (width: number, height: number) => void;

Image.getSize = (uri: string, onSize: OnSize, onError?: (error: unknown) => void) => {
  const image = new globalThis.Image();
  image.onload = () => onSize(image.naturalWidth, image.naturalHeight);
  image.onerror = onError ?? null;
  image.src = uri;
};

const View = WebView as unknown as (props: ViewProps) => ReactNode;

type BackgroundProps = ImageProps & {
  imageStyle?: StyleProp<ImageStyle>;
  children?: ReactNode;
};

/** A picture with something on it. */
export const ImageBackground = ({ children, imageStyle, style, ...image }: BackgroundProps) => (
  <View style={style as ViewProps['style']}>
    <Image {...image} style={[styles.behind, imageStyle]} />
    {children}
  </View>
);

const styles = StyleSheet.create({
  // As every view is, which an element of the page alone is not.
  image: { boxSizing: 'border-box', flexShrink: 0, minWidth: 0, minHeight: 0, zIndex: 0 },
  stretched: { width: '100%', height: '100%' },
  behind: { position: 'absolute', top: 0, left: 0, width: '100%', height: '100%' },
} as Record<string, ImageStyle>);
