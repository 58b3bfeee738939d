/*
 * Draws the one or two buttons of a hero, or an unseen one where there are none, and decides when
 * the primary button asks for focus. Focus changes go up to Hero with the button's index, and the
 * groupwide flag comes back down as heroActionsFocused, which together with the current focus key
 * tells each button's speech wrapper whether it is the focused one. A press is offered to
 * onPressOverride first, and only if that declines is it tracked and its link opened.
 */
import { useIsFocused } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { findNodeHandle, View } from 'react-native';
import { useTrack } from '../../../analytics/AnalyticsContext';
import { SectionEvents } from '../../../analytics/events/browsing';
import { FocusKeys } from '../../../focus/focusKeys';
import { useTrapFocusForwardProps } from '../../../focus/ScreenContainer';
import { currentFocusKeyRef, screenFocusKeys } from '../../../focus/state';
import { heroPressHandler } from '../../../navigation/playbackFlow';
import { HERO_SLIDE_ID } from '../../../theme/testIds';
import { AccessibilityLabels } from '../../../ui/components/accessibilityLabels';
import { BackgroundColor } from '../../../ui/components/button/BaseButton';
import { Button } from '../../../ui/components/button/Button';
import { getPrimaryFocusKey, getScreenKeyForRedirect, getSecondaryFocusKey } from './heroLayout';
import { styles } from './heroStyles';
import type { HeroCta } from './heroTypes';
import { useInitialScreenKey } from './useInitialScreenKey';
import { WithForcedTTS } from './WithForcedTTS';

type Props = {
  /** None, one or two, the primary one first. */
  buttons: readonly HeroCta[];
  /**
   * Without one, presses still open their link but are not tracked.
   */
  section?: string;
  title?: string | null;
  /** Gets the primary button's view. */
  focusGuideRef?: (view: object | null) => void;
  /** The primary button takes focus on a screen that remembers none. */
  forceFocus?: boolean;
  /**
   * Index 0 is the primary button or the placeholder, 1 the secondary; called for focus lost as
   * well as gained.
   */
  handleFocusChange: (index: number, isFocused: boolean) => void;
  activeSlideIndex: number;
  /** How many slides there are; 0 for a banner on its own. */
  heroLength: number;
  /** Tells whether it has dealt with the press. */
  onPressOverride?: (isPrimary: boolean) => boolean;
  heroActionsFocused: boolean;
};

/** Takes focus, unseen, where a hero has no button. */
const PLACEHOLDER: HeroCta = {};

/**
 * Joins the button text, the title and the kind of button: "Watch" on "News" at index 0 gives
 * "Watch - News - " and the label for a primary button. Without button text, as for the
 * placeholder, the title and the hero label are read instead. A missing title becomes an empty
 * string, so "undefined" is never read out.
 */
export function getAccessibilityLabel(
  title: string | null | undefined,
  { ctaText }: HeroCta,
  index: number,
): string {
  if (!ctaText) return `${title ?? ''} - ${AccessibilityLabels.HERO_TITLE}`;
  const kind = index ? AccessibilityLabels.SECONDARY_HERO_BUTTON : AccessibilityLabels.HERO_BUTTON;
  return `${ctaText} - ${title ?? ''} - ${kind}`;
}

/** Whether the slide has changed since the primary button lost focus, the first one included. */
function useSlideChange(activeSlideIndex: number) {
  const [{ slide, isNew }, setState] = useState({ slide: activeSlideIndex, isNew: true });
  // Set while rendering, so React renders again before it goes on to the children, and the new
  // slide's first drawn buttons already ask for focus. The comparison with the stored slide stops
  // it from looping.
  if (slide !== activeSlideIndex) setState({ slide: activeSlideIndex, isNew: true });
  // Returns the same state object when there is nothing to settle, which spares a render each time
  // the primary button loses focus.
  const settle = () => setState((last) => (last.isNew ? { ...last, isNew: false } : last));
  return { isNewSlide: isNew, settle };
}

/**
 * The key of the hidden element that holds focus counts as no memory, since it is not something
 * the viewer chose.
 */
const hasNoMemory = (routeKey: string) => {
  const remembered = screenFocusKeys.get(routeKey);
  return !remembered || remembered === FocusKeys.HIDDEN_FORCE_FOCUS;
};

/** The buttons of a hero. */
export function HeroActions({
  buttons,
  section = '',
  title,
  focusGuideRef,
  forceFocus = false,
  handleFocusChange,
  activeSlideIndex,
  heroLength,
  onPressOverride,
  heroActionsFocused,
}: Props) {
  const routeKey = useInitialScreenKey();
  const [screenKey] = useState(() => getScreenKeyForRedirect(routeKey));
  const isScreenFocused = useIsFocused();
  const track = useTrack();
  const forwardTrap = useTrapFocusForwardProps();
  const { isNewSlide, settle } = useSlideChange(activeSlideIndex);
  const [secondButton, setSecondButton] = useState<number | null>(null);
  // Kept stable, because React would otherwise call a new ref with null and then the view after
  // each render. Null is ignored, so the last handle stays until another view arrives.
  const secondButtonRef = useCallback((view: View | null) => {
    if (view) setSecondButton(findNodeHandle(view));
  }, []);

  // There is at least one entry, so focus has somewhere to land on a hero without buttons. The
  // placeholder is later recognised by identity, so it must not be copied.
  const entries = buttons.length ? buttons : [PLACEHOLDER];
  const isCarousel = heroLength > 1;
  const hasTwoButtons = entries.length > 1;
  // One button asks, so that it is the primary one that gets focus.
  const asksForFocus =
    !isCarousel || isNewSlide || (forceFocus && isScreenFocused && hasNoMemory(routeKey));

  // Without a link nothing is tracked or opened. The override runs even then, so a button can work
  // the video with no link of its own.
  const handlePress = ({ link }: HeroCta, isPrimary: boolean) => {
    if (onPressOverride?.(isPrimary) || !link) return;
    if (section) {
      track(isPrimary ? SectionEvents.CTA_PRIMARY : SectionEvents.CTA_SECONDARY, { section });
    }
    heroPressHandler({ link });
  };

  // In a carousel with two buttons, pressing up on either one leads to the second button, as soon
  // as its handle is known.
  return (
    <View {...forwardTrap} trapFocusUp style={styles.heroActionsContainer}>
      {entries.map((button, index) => {
        const isPrimary = index === 0;
        // The keys depend on the screen and not on the slide, and also serve as React keys, so the
        // button views are reused from slide to slide. Being mounted therefore can't signal a new
        // slide; useSlideChange does that.
        const focusKey = isPrimary
          ? getPrimaryFocusKey(screenKey)
          : getSecondaryFocusKey(screenKey);
        const label = getAccessibilityLabel(title, button, index);
        return (
          <WithForcedTTS
            key={focusKey}
            accessibilityLabel={label}
            heroActionsFocused={heroActionsFocused && currentFocusKeyRef.current === focusKey}
          >
            <Button
              focusKey={focusKey}
              testID={`${HERO_SLIDE_ID.CTA_BUTTON}-${index}`}
              accessibilityLabel={label}
              text={button.ctaText}
              size="small"
              backgroundColor={isPrimary ? BackgroundColor.PRIMARY : BackgroundColor.SECONDARY}
              disableZoom
              forceFocus={isPrimary && asksForFocus}
              focusableRef={isPrimary ? focusGuideRef : secondButtonRef}
              nextFocusUp={(isCarousel && hasTwoButtons && secondButton) || undefined}
              onFocusChange={(isFocused) => {
                // Only the primary button settles the slide. On slide 1 it asks for focus until it
                // first loses it; after that a carousel asks again only on a new slide, or when
                // forceFocus is set, the screen is in front and remembers no focus.
                if (isPrimary && !isFocused) settle();
                handleFocusChange(index, isFocused);
              }}
              onPress={() => handlePress(button, isPrimary)}
              style={[
                styles.heroButtonBase,
                !isPrimary && styles.heroButton,
                button === PLACEHOLDER && styles.hiddenButton,
              ]}
              textStyle={styles.heroButtonText}
            />
          </WithForcedTTS>
        );
      })}
    </View>
  );
}
