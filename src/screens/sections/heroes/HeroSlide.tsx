/*
 * Lays out one slide from parts that the caller has already built: gradient, details, buttons,
 * thumbnails. Around them it sets a hidden focus target and three focus guides that lead to the
 * views in `actionDestinations`. Which guides are active depends on whether a button already has
 * focus and on which slide is shown.
 */
import { memo, type ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Platform } from '../../../core/platform/Platform';
import { FocusableElement } from '../../../focus/FocusableElement';
import { FocusContainer } from '../../../focus/FocusContainer';
import { FocusGuide } from '../../../focus/FocusGuide';
import { FocusKeys } from '../../../focus/focusKeys';
import { resolveHeroStyles } from './heroLayout';
import { styles } from './heroStyles';
import type { HeroItem } from './heroTypes';

type OverlaySettings = Pick<HeroItem, 'alignmentVertical' | 'alignmentHorizontal'> & {
  hasSideNavigation?: boolean;
  shouldAddOffset?: boolean;
  fixedWidthDetails?: boolean;
  areHeroActionsVisible: boolean;
  isThumbnailCarousel: boolean;
  isPlaystation4: boolean;
  /**
   * Turns guides off, so that they don't catch focus which is just leaving the buttons.
   */
  heroActionsFocused: boolean;
  activeSlideIndex: number;
};

type Props = {
  heroDetails?: ReactNode;
  heroActions?: ReactNode;
  heroLinearGradient?: ReactNode;
  heroCarouselThumbnails?: ReactNode;
  carouselFocusGuide?: ReactNode;
  /** The primary button's view, once it is drawn. */
  actionDestinations: object[];
  overlaySettings: OverlaySettings;
  /**
   * Left undefined, it hides the buttons; the width of the details depends on
   * `areHeroActionsVisible` instead.
   */
  shouldRenderHeroActions?: boolean;
  title?: string | null;
  /**
   * Lands on the view around the details, not on the guides.
   */
  focusGuideStyles?: StyleProp<ViewStyle>;
  /**
   * Centres the content over the device's width, overriding the horizontal alignment.
   */
  isGeoblocked?: boolean;
  focusKey?: string;
  children?: ReactNode;
};

/**
 * One shared array, so the guides get the same reference on each render.
 */
const NOWHERE: object[] = [];

/**
 * Order matters, as later styles win: `verticalOffset` replaces the top margin of `infoContainer`,
 * and `screenWideHeroBody` lifts the quarter-screen limit of `smallHeroDetails` when there are no
 * buttons.
 */
const getDetailsStyle = ({
  alignmentVertical,
  hasSideNavigation,
  shouldAddOffset,
  fixedWidthDetails,
  areHeroActionsVisible,
  isThumbnailCarousel,
  isPlaystation4,
}: OverlaySettings) => [
  styles.infoContainer,
  hasSideNavigation && styles.smallHeroDetails,
  shouldAddOffset && styles.verticalOffset,
  fixedWidthDetails && styles.fixedWidthDetails,
  resolveHeroStyles({ alignmentVertical }),
  !areHeroActionsVisible && styles.screenWideHeroBody,
  isThumbnailCarousel && !isPlaystation4 && styles.fixedBodyHeight,
];

/** Places what a hero shows, and leads focus that comes from anywhere to its first button. */
export const HeroSlide = memo(function HeroSlide({
  heroDetails,
  heroActions,
  heroLinearGradient,
  heroCarouselThumbnails,
  carouselFocusGuide,
  actionDestinations,
  overlaySettings,
  shouldRenderHeroActions,
  title,
  focusGuideStyles,
  isGeoblocked,
  focusKey,
  children,
}: Props) {
  // `alignmentVertical` is applied both to the whole slide and to the details. Each time it
  // follows a centred default, so a missing or unknown value leaves the content in the middle.
  const { alignmentHorizontal, alignmentVertical, heroActionsFocused } = overlaySettings;
  // Undefined until a button has been drawn; the hidden target stays disabled for that long.
  const [firstButton] = actionDestinations as { requestTVFocus?: () => void }[];
  const guided = heroActionsFocused ? NOWHERE : actionDestinations;
  // From the first slide, the buttons' way to the sidebar is free.
  const isWayOut = heroActionsFocused && overlaySettings.activeSlideIndex === 0;
  // With a button in focus on slide 0 all three guides are empty. On slide 1 the first guide still
  // leads to the buttons while the other two are empty. With focus elsewhere all three lead to the
  // buttons.
  return (
    <>
      {heroLinearGradient}
      <FocusableElement
        focusKey={`${FocusKeys.HIDDEN_FORCE_FOCUS}${FocusKeys.HEROES}`}
        disabled={!firstButton || Platform.isWebBased}
        onFocusChange={(isFocused) => isFocused && firstButton?.requestTVFocus?.()}
        style={styles.hiddenFocus}
      />
      <FocusContainer focusKey={focusKey}>
        <View
          style={[
            styles.verticalAlignMiddle,
            resolveHeroStyles({ alignmentVertical }),
            resolveHeroStyles({ alignmentHorizontal }),
            styles.containerFullHeight,
            isGeoblocked && styles.heroContentCenterAlign,
          ]}
        >
          {carouselFocusGuide}
          <FocusGuide
            isEnabledForAndroid
            destinations={isWayOut ? NOWHERE : actionDestinations}
            style={styles.focusGuideVertical}
          />
          <View style={focusGuideStyles}>
            <View accessibilityLabel={title ?? undefined} style={getDetailsStyle(overlaySettings)}>
              {heroDetails}
              {shouldRenderHeroActions && heroActions}
            </View>
          </View>
          <FocusGuide destinations={guided} style={styles.leftAlignedHeroFocusGuide} />
          <FocusGuide destinations={guided} style={styles.focusGuideVertical} />
          {children}
          <View style={styles.center}>{heroCarouselThumbnails}</View>
        </View>
      </FocusContainer>
    </>
  );
});
