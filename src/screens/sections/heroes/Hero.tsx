/*
 * Draws one hero of a page: its background, texts, buttons and, with more than one hero, the
 * thumbnails. The active slide belongs to the parent: a choice made by key goes up through
 * handleSelectSlide and has to come back as activeSlideIndex and activeHero. Focus on the buttons
 * goes from the FocusContainer through useButtonsFocus to the key handling, the page and the
 * video. A press reaches toggleFullScreen first, which may claim it for the video behind the hero
 * before the button's link is followed.
 */
import {
  type ComponentType,
  memo,
  type ReactNode,
  useCallback,
  useEffect,
  useRef,
  useState,
} from 'react';
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { deviceFlags } from '../../../core/platform/deviceFlags';
import { Platform } from '../../../core/platform/Platform';
import { FocusContainer } from '../../../focus/FocusContainer';
import { FocusGuide, useFocusGuideDestinationRef } from '../../../focus/FocusGuide';
import { FocusKeys } from '../../../focus/focusKeys';
import { useIsRTL } from '../../../i18n/RTLContext';
import { Color } from '../../../theme/Color';
import { HERO_SLIDE_ID } from '../../../theme/testIds';
import { theme } from '../../../theme/theme';
import { AnimatedView } from '../../../ui/animation/AnimatedViews';
import { LinearGradient } from '../../../ui/components/LinearGradient';
import { useVisibleContainerWidth } from '../../../ui/useVisibleContainerWidth';
import { HeroActions } from './HeroActions';
import { getPictureHeight, HeroBackground } from './HeroBackground';
import { HeroDetails } from './HeroDetails';
import { HeroSlide } from './HeroSlide';
import { HeroDisplayMode, HorizontalAlignment, IS_ANIMATED_ACTIVE } from './heroConstants';
import { getRenderedButtons, getScreenKeyForRedirect, resolveHeroStyles } from './heroLayout';
import { styles } from './heroStyles';
import type { HeroCta, HeroItem, VideoBackgroundProps } from './heroTypes';
import { ThumbnailNavigationHero } from './ThumbnailNavigationHero';
import { getFocusBoundaries, useHeroKeys } from './useHeroKeys';
import { useInitialScreenKey } from './useInitialScreenKey';
import { useIsHeroButtonFocused } from './useIsHeroButtonFocused';
import {
  checkButtonEqualAnimated,
  getAnimatedBackgroundId,
  useHeroVideoBackground,
} from './video/useHeroVideoBackground';

/** Focus that only passes through the buttons on its way is not told of. */
const ANDROID_FOCUS_REST_IN_MS = 100;

type Props = {
  activeHero: HeroItem;
  /** With more than one, the arrows lead from slide to slide. */
  heroes?: readonly HeroItem[];
  /**
   * Counts from 0 and defaults to 0; a hero on its own can leave it out.
   */
  activeSlideIndex?: number;
  handleSelectSlide?: (index: number) => void;
  section?: string;
  focusKey?: string;
  /** The primary button takes focus on a screen that remembers none. */
  forceFocus?: boolean;
  /**
   * On Android the news that focus has come is late by the rest time above; the news that it has
   * gone is immediate.
   */
  onFocusChange?: (areButtonsFocused: boolean) => void;
  containerStyle?: StyleProp<ViewStyle>;
  /** Both of the dots. */
  heroSliderAnimatedStyles?: StyleProp<ViewStyle>;
  contentAnimatedStyles?: StyleProp<ViewStyle>;
  hasSideNavigation?: boolean;
  shouldAddOffset?: boolean;
  fixedWidthDetails?: boolean;
  isGeoblocked?: boolean;
  /** Leaves out the gradients. */
  hideImage?: boolean;
  overlay?: boolean;
  hasDeepGradient?: boolean;
  backgroundColor?: string;
  /**
   * Replaces the colours worked out from backgroundColor. The stops stay those of SHADE_LOCATIONS,
   * so it has to hold three colours.
   */
  linearGradient?: readonly string[];
  onHeroImageLoadEnd?: () => void;
  /** Plays what a slide promotes, where its heroes show videos. */
  VideoBackground?: ComponentType<VideoBackgroundProps>;
  withAnimation?: boolean;
  descriptionStyles?: StyleProp<TextStyle>;
  /**
   * Enough by itself to have the details and the buttons drawn, even without a title or
   * description.
   */
  rightSideText?: ReactNode;
  isFourKContent?: boolean;
  focusGuideStyles?: StyleProp<ViewStyle>;
  /** False for callers that draw buttons of their own as children. */
  shouldRenderHeroActions?: boolean;
  children?: ReactNode;
};

/** The upper half of the picture stays clear; its foot runs out into the page. */
const SHADE_LOCATIONS = [0.5, 0.8, 1];
/**
 * One opacity for each entry of SHADE_LOCATIONS, so both arrays must keep the same length. On a
 * layer 1000 high the shade is clear down to 500, half opaque at 800 and solid at 1000.
 */
const SHADE_OPACITIES = [0, 0.5, 1];

/**
 * Shared, so that heroes without buttons give the same array at each render.
 */
const NO_BUTTONS: HeroCta[] = [];

/**
 * The setting for the primary button decides for both: unless it is enabled, the secondary one is
 * dropped too. A hero without display settings gets no buttons.
 */
function getDrawnButtons({ primaryButton, secondaryButton, heroComponentsDisplay }: HeroItem) {
  const isShown = heroComponentsDisplay?.showPrimaryCta === HeroDisplayMode.ENABLED;
  return isShown ? getRenderedButtons([primaryButton, secondaryButton]) : NO_BUTTONS;
}

/** Tells whether the buttons hold focus: everyone here, and the page around. */
function useButtonsFocus(onChange: (areFocused: boolean) => void) {
  const [heroActionsFocused, setHeroActionsFocused] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // handleFocusChange is made once and its timer can fire renders later, so the callback is read
  // through this ref; captured directly, it would stay the one from the first render.
  const latest = useRef(onChange);
  latest.current = onChange;
  // Stops a waiting timer at unmount, so that it can't call into a page that has gone.
  useEffect(() => () => clearTimeout(timer.current), []);

  const handleFocusChange = useCallback((areFocused: boolean) => {
    const tell = () => {
      setHeroActionsFocused(areFocused);
      latest.current(areFocused);
    };
    // Each change cancels the one still waiting. If focus comes on Android at 0 ms and leaves at
    // 60, the timer is dropped and only the loss is told; without this, the late "focused" would
    // arrive after it and stay.
    clearTimeout(timer.current);
    if (Platform.isAndroid && areFocused)
      timer.current = setTimeout(tell, ANDROID_FOCUS_REST_IN_MS);
    else tell();
  }, []);
  return { heroActionsFocused, handleFocusChange };
}

/** The banner at the top of a page: one hero, and the way to the next. */
export const Hero = memo(function Hero(props: Props) {
  const { activeHero, heroes = [], activeSlideIndex = 0, section } = props;
  const { fixedWidthDetails = true, shouldRenderHeroActions = true, hideImage } = props;
  const { title, background, alignmentHorizontal, alignmentVertical, textAlignment } = activeHero;
  const { rightSideText } = props;
  // Kept while another screen is in front: under a new key the buttons would forget who had focus.
  const routeKey = useInitialScreenKey();
  // Worked out once per mount. It goes into the focus key of the button wrapper, and HeroActions
  // derives its button keys from the same two calls.
  const [screenKey] = useState(() => getScreenKeyForRedirect(routeKey));
  const isRTL = useIsRTL();
  const { visibleWidth } = useVisibleContainerWidth();
  const video = useHeroVideoBackground(background?.animatedBackground);
  // The ref goes to the primary button and the destinations to the focus guides, so a guide leads
  // to whichever view the ref was last given.
  const { destinations, ref: focusGuideRef } = useFocusGuideDestinationRef();

  const buttons = getDrawnButtons(activeHero);
  // Used for the key handling and again for the focus boundaries, so that both judge by the same
  // slide and reading direction.
  const slides = { activeSlideIndex, slideCount: heroes.length, isRTL };
  // A single hero in the list counts as a banner on its own: no thumbnails, and no focus boundary
  // around the buttons.
  const isCarousel = heroes.length > 1;
  const buttonFocus = useIsHeroButtonFocused(buttons.length, activeSlideIndex);
  const keys = useHeroKeys({
    ...slides,
    buttonCount: buttons.length,
    buttonFocus,
    // The page is told of the new slide before the video is.
    onSelectSlide(index) {
      props.handleSelectSlide?.(index);
      video.onSlideChange();
    },
  });
  const { heroActionsFocused, handleFocusChange } = useButtonsFocus((areFocused) => {
    keys.setButtonsFocused(areFocused);
    props.onFocusChange?.(areFocused);
    // On Android the video gets no word of focus from here.
    if (!Platform.isAndroid) video.onFocusChange(areFocused);
  });

  // A background without a picture URL hides the whole hero, texts and buttons included, while a
  // hero with no background at all is still drawn. This has to stay below the hooks, as React
  // needs the same hooks to run at each render.
  if (background && !background.imageUrl) return null;

  // Returns true when the press belongs to the video, which makes HeroActions skip both its
  // tracking and the link. That takes all four conditions: animation is active, the video is not
  // replaced by an image, the background has an id, and the pressed button leads to that same id.
  const toggleFullScreen = (isPrimary: boolean) => {
    const animatedId = getAnimatedBackgroundId(background ?? undefined);
    const button = isPrimary ? activeHero.primaryButton : activeHero.secondaryButton;
    const isForVideo =
      IS_ANIMATED_ACTIVE &&
      !video.isImageOnly &&
      Boolean(animatedId) &&
      checkButtonEqualAnimated(button, animatedId);
    if (isForVideo) video.toggleFullScreen(buttonFocus.setIsHeroButtonFocused);
    return isForVideo;
  };

  // Guards the buttons as well as the texts: a hero with none of these four draws no buttons, even
  // if it has some.
  const hasDetails = Boolean(
    title || rightSideText || activeHero.description || activeHero.titleImage,
  );
  // Stays undefined without a text alignment, so the title image and the button row then get no
  // alignment style from here.
  const blockAlignment = textAlignment && resolveHeroStyles({ alignmentHorizontal: textAlignment });
  // The side on which a line of text starts. Focus is trapped there on each slide but the first,
  // so only slide 0 lets focus out on that side.
  const startTrap = isRTL ? 'trapFocusRight' : 'trapFocusLeft';
  return (
    <View
      {...{ [startTrap]: activeSlideIndex !== 0 }}
      style={[props.containerStyle, styles.containerFullHeight]}
      testID={`${HERO_SLIDE_ID.SLIDE}-${activeSlideIndex}`}
    >
      <HeroBackground
        activeHeroBackground={background}
        section={section}
        overlay={props.overlay}
        hasDeepGradient={props.hasDeepGradient}
        hideImage={hideImage}
        alignmentHorizontal={alignmentHorizontal}
        backgroundColor={props.backgroundColor}
        onHeroImageLoadEnd={props.onHeroImageLoadEnd}
        VideoBackground={props.VideoBackground}
        isFullScreenAllowed={[activeHero.primaryButton, activeHero.secondaryButton].some((button) =>
          checkButtonEqualAnimated(button, getAnimatedBackgroundId(background ?? undefined)),
        )}
      />
      <HeroSlide
        title={title}
        focusGuideStyles={props.focusGuideStyles}
        shouldRenderHeroActions={shouldRenderHeroActions}
        isGeoblocked={props.isGeoblocked}
        focusKey={props.focusKey}
        actionDestinations={destinations}
        overlaySettings={{
          alignmentVertical,
          alignmentHorizontal,
          hasSideNavigation: props.hasSideNavigation,
          shouldAddOffset: props.shouldAddOffset,
          fixedWidthDetails,
          areHeroActionsVisible: buttons.length > 0,
          isThumbnailCarousel: isCarousel,
          isPlaystation4: deviceFlags.isPlaystation4,
          heroActionsFocused,
          activeSlideIndex,
        }}
        heroDetails={
          hasDetails && (
            <HeroDetails
              title={title}
              titleImage={activeHero.titleImage}
              channelLogo={activeHero.channelLogo}
              description={activeHero.description}
              tagline={activeHero.tagline}
              heroComponentsDisplay={activeHero.heroComponentsDisplay}
              heroTextAlignment={resolveHeroStyles({ textAlignment })}
              heroTitleImageAlignment={blockAlignment}
              withAnimation={props.withAnimation}
              descriptionStyles={props.descriptionStyles}
              rightSideText={rightSideText}
              isFourKContent={props.isFourKContent}
            />
          )
        }
        heroActions={
          hasDetails && (
            <FocusContainer
              focusKey={`${FocusKeys.HERO_ACTION_WRAPPER}-${screenKey}`}
              isFocusBoundary={isCarousel}
              focusBoundaryDirections={getFocusBoundaries(slides)}
              skipTTSOnBoundary
              onFocusChange={handleFocusChange}
            >
              <View style={blockAlignment}>
                <HeroActions
                  buttons={buttons}
                  section={section}
                  title={title}
                  focusGuideRef={focusGuideRef}
                  forceFocus={props.forceFocus}
                  handleFocusChange={(index, isFocused) => {
                    // Losing focus is ignored, so the index of the button that last had focus is
                    // kept when focus moves off the buttons.
                    if (!isFocused) return;
                    buttonFocus.setIsHeroButtonFocused(index);
                    keys.rest();
                  }}
                  activeSlideIndex={activeSlideIndex}
                  heroLength={heroes.length}
                  onPressOverride={toggleFullScreen}
                  heroActionsFocused={heroActionsFocused}
                />
              </View>
            </FocusContainer>
          )
        }
        heroLinearGradient={
          !hideImage && (
            <LinearGradient
              colors={
                props.linearGradient ??
                Color.gradientFrom(props.backgroundColor || theme.BACKGROUND_COLOR, SHADE_OPACITIES)
              }
              locations={SHADE_LOCATIONS}
              style={[
                styles.layer,
                { width: visibleWidth, height: getPictureHeight(visibleWidth, section) + 1 },
              ]}
            />
          )
        }
        heroCarouselThumbnails={
          isCarousel && (
            <AnimatedView
              style={[
                styles.sliderNavContainer,
                Platform.isAndroid && styles.thumbnailsContainerMarginTop,
                props.heroSliderAnimatedStyles,
                props.contentAnimatedStyles,
                { width: visibleWidth },
              ]}
            >
              <ThumbnailNavigationHero activeSlideIndex={activeSlideIndex} heroes={heroes} />
            </AnimatedView>
          )
        }
        carouselFocusGuide={
          isCarousel &&
          alignmentHorizontal === HorizontalAlignment.RIGHT && (
            <FocusGuide
              isEnabledForAndroid
              destinations={destinations}
              style={styles.thumbnailsSecondaryFocusGuide}
            />
          )
        }
      >
        {props.children}
      </HeroSlide>
    </View>
  );
});
