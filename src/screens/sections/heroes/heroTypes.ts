import type { StyleProp, ViewStyle } from 'react-native';
import type { Id } from '../../../data/content/types';
import type { HeroLink } from '../../../navigation/playbackFlow';
import type {
  AnimatedHeroEntityType,
  HeroDisplayMode,
  HorizontalAlignment,
  VerticalAlignment,
} from './heroConstants';

/** Where a button leads. One with a `url` leads out of the app. */
export type CtaLink = HeroLink & { url?: string };

export type HeroCta = { ctaText?: string; link?: CtaLink };

export type HeroBackgroundData = {
  imageUrl?: string | null;
  gradientTop?: boolean;
  gradientBottom?: boolean;
  gradientLeft?: boolean;
  gradientRight?: boolean;
  animatedBackground?: { entityId?: Id; entityType?: AnimatedHeroEntityType } | null;
};

type HeroComponentsDisplay = {
  /** Of both buttons. */
  showPrimaryCta?: HeroDisplayMode;
  showTitle?: HeroDisplayMode;
  showDescription?: HeroDisplayMode;
};

/** A hero as the service sends it. */
export type HeroItem = {
  heroId?: Id;
  enabled?: boolean;
  title?: string | null;
  description?: string | null;
  tagline?: string | null;
  titleImage?: string | null;
  channelLogo?: string | null;
  background?: HeroBackgroundData | null;
  alignmentHorizontal?: HorizontalAlignment;
  alignmentVertical?: VerticalAlignment;
  textAlignment?: HorizontalAlignment;
  primaryButton?: HeroCta | null;
  secondaryButton?: HeroCta | null;
  heroComponentsDisplay?: HeroComponentsDisplay | null;
};

/** Of the video that plays in place of a hero's picture. */
export type VideoBackgroundProps = {
  /** What is previewed. */
  entityId: Id;
  entityType: string;
  width?: number;
  height?: number;
  containerStyle?: StyleProp<ViewStyle>;
  useNativeDriverOnAnimation?: boolean;
  /** A button of the hero leads to what is previewed. */
  isFullScreenAllowed?: boolean;
};
