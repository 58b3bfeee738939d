/*
 * Draws an error panel with up to two texts and a row of buttons, and reads the texts aloud when
 * it mounts. Presses are reported to `$error`, which in turn decides during render whether the
 * given buttons give way to a single home button. Focus is fenced in twice from the same two
 * flags: as trap props on the panel and as boundary directions on the container round the buttons.
 * An open overlay lifts those directions and keeps the buttons from forcing focus to themselves.
 */
import { useContext, useEffect } from 'react';
import {
  I18nManager,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { $error } from '../../core/log/errorHandlingService';
import { NavbarPositions } from '../../core/realm/enums';
import { RealmContext } from '../../core/realm/realmContext';
import { FocusContainer } from '../../focus/FocusContainer';
import { FocusKeys } from '../../focus/focusKeys';
import { NavigationDirection } from '../../focus/remoteKeys';
import { TextToSpeech } from '../../focus/textToSpeech';
import { BUTTON_LABELS } from '../../i18n/labelKeys';
import { useTranslate } from '../../i18n/TranslationContext';
import { isInApp } from '../../navigation/navigationHelpers';
import { getActiveRoute, getActiveStackName, navigate } from '../../navigation/navigationService';
import { openDefaultSection } from '../../navigation/openDefaultSection';
import { ROUTE_NAMES, STACK_NAMES } from '../../navigation/routeConstants';
import { isOverlayOpen } from '../../store/overlaySelectors';
import { Styles } from '../../theme/styles';
import { GENERIC_ERROR_TEST_ID, SEARCH_RESULTS_ID } from '../../theme/testIds';
import { theme } from '../../theme/theme';
import { BackgroundColor } from './button/BaseButton';
import { Button } from './button/Button';
import { Text } from './Text';

type ErrorButton = {
  /** A label key. */
  text: string;
  /**
   * May be left out: the press is then just logged.
   */
  onPress?: () => void;
  /**
   * Belongs to this button alone; the home button that may replace it has a fixed key of its own.
   */
  focusKey?: string;
  /** Leaves focus alone although the button is the only one. */
  noForceFocus?: boolean;
};

type Props = {
  /** Label keys, or ready texts in their place. */
  title?: string;
  /**
   * Used when `title` is missing or empty, and shown as it stands.
   */
  translatedTitle?: string;
  subtitle?: string;
  translatedSubtitle?: string;
  /**
   * Without a list there is no focus container and no home button either; an empty list still
   * leaves room for the home button.
   */
  buttons?: ErrorButton[];
  testID?: string;
  /** Keeps focus from leaving towards the sidebar. */
  preventSidebarNavigation?: boolean;
  /**
   * Opens up and down together; there is no way to open just one of them.
   */
  allowVerticalNavigation?: boolean;
  style?: StyleProp<ViewStyle>;
  contentContainerStyles?: StyleProp<ViewStyle>;
  /**
   * For the subtitle, applied after its own style and so stronger.
   */
  subheadingStyles?: StyleProp<TextStyle>;
};

/**
 * The sidebar is taken to lie on the side where reading starts: left, or right when `isRTL` is
 * set. The opposite side is trapped in both cases. With neither flag given, a left-to-right app
 * traps up, down and right, and leaves left open.
 */
function getTrapFocusProps(preventSidebarNavigation = false, allowVerticalNavigation = false) {
  const { isRTL } = I18nManager;
  return {
    trapFocusUp: !allowVerticalNavigation,
    trapFocusDown: !allowVerticalNavigation,
    trapFocusRight: isRTL ? preventSidebarNavigation : true,
    trapFocusLeft: isRTL ? true : preventSidebarNavigation,
  };
}

/** Where focus may not leave the buttons; while an overlay is open, nowhere. */
function getBoundaryDirections(
  preventSidebarNavigation = false,
  allowVerticalNavigation = false,
): NavigationDirection[] | undefined {
  // Asked at render time, so the answer is as old as the last render of the view.
  if (isOverlayOpen()) return undefined;
  const traps = getTrapFocusProps(preventSidebarNavigation, allowVerticalNavigation);
  const { RIGHT, LEFT, UP, DOWN } = NavigationDirection;
  // `trapFocusUp` can speak for down as well, because both come from the same flag. With no flags
  // in a left-to-right app the result is RIGHT, UP, DOWN; `preventSidebarNavigation` adds LEFT.
  // The list is never empty, since the side away from the sidebar is always in it.
  return [
    ...(traps.trapFocusRight ? [RIGHT] : []),
    ...(traps.trapFocusLeft ? [LEFT] : []),
    ...(traps.trapFocusUp ? [UP, DOWN] : []),
  ];
}

/** From a page of its own back to the sections; from a section to the default one. */
function goHome() {
  // Stands before the branch so that both ways out start from a reset error state.
  $error.reset();
  if (getActiveStackName() === STACK_NAMES.Main) openDefaultSection();
  else navigate(STACK_NAMES.Main);
}

/** After three presses within ten seconds, trying again is no help any more. */
const HomeButton = ({ forceFocus }: { forceFocus: boolean }) => (
  <Button
    size="small"
    label={BUTTON_LABELS.HOME}
    toUpperCase
    testID={BUTTON_LABELS.HOME}
    focusKey={FocusKeys.ERROR_BUTTON}
    forceFocus={forceFocus}
    onPress={goHome}
  />
);

type ButtonsProps = { buttons: ErrorButton[]; isSilent: boolean };

/**
 * The label is also the React key, so two buttons of one view need different labels. The first is
 * drawn as primary and the rest as secondary. Focus is forced just for a lone button, since with
 * several of them each would claim it.
 */
const Buttons = ({ buttons, isSilent }: ButtonsProps) =>
  buttons.map(({ text, onPress, focusKey, noForceFocus }, index) => (
    <Button
      key={text}
      size="small"
      label={text}
      accessibilityLabel={text}
      toUpperCase
      testID={`${GENERIC_ERROR_TEST_ID.ERROR_BUTTON_PREFIX}${index}`}
      backgroundColor={index ? BackgroundColor.SECONDARY : BackgroundColor.PRIMARY}
      focusKey={focusKey}
      forceFocus={buttons.length === 1 && !noForceFocus && !isOverlayOpen()}
      forceTTS={isSilent}
      onPress={() => {
        // The block is checked before this press is logged, so a press is judged by those before
        // it. A blocked press does nothing but is logged all the same. `onPress` is not awaited:
        // logging follows at once, even when the action goes on in the background.
        if (!$error.shouldBlockButton) onPress?.();
        $error.logError();
      }}
    />
  ));

/** In place of a page's content: what is missing or went wrong, and what the viewer can do. */
export function ErrorView({
  title,
  translatedTitle,
  subtitle,
  translatedSubtitle,
  buttons,
  testID,
  preventSidebarNavigation,
  allowVerticalNavigation,
  style,
  contentContainerStyles,
  subheadingStyles,
}: Props) {
  const { translate } = useTranslate();
  const { theme: tenant } = useContext(RealmContext);
  // An empty `title` counts as none. When both forms are missing the result is undefined, and the
  // line is left out below instead of taking up empty room.
  const heading = title ? translate(title) : translatedTitle;
  const message = subtitle ? translate(subtitle) : translatedSubtitle;
  // Its key becomes part of the focus key, which keeps error views on different routes apart. Its
  // name picks the test ids, as an empty search has its own.
  const route = getActiveRoute();
  const isSearch = route?.name === ROUTE_NAMES.Search;

  // biome-ignore lint/correctness/useExhaustiveDependencies: spoken once, when it is first shown
  useEffect(() => {
    // Cancelling first keeps the message from waiting behind speech that is still running. The
    // fallbacks matter because a missing half would otherwise be spoken as the word "undefined".
    TextToSpeech.cancel();
    TextToSpeech.speak(`${heading ?? ''} ${message ?? ''}`);
  }, []);

  return (
    <View
      {...getTrapFocusProps(preventSidebarNavigation, allowVerticalNavigation)}
      testID={testID}
      style={[
        styles.panel,
        tenant.positions?.navbar === NavbarPositions.LEFT && styles.besideNavbar,
        style,
      ]}
    >
      <View style={[styles.content, contentContainerStyles]}>
        {heading !== undefined && (
          <Text
            heading
            style={styles.heading}
            testID={
              isSearch
                ? SEARCH_RESULTS_ID.NO_RESULTS_ERROR_HEADER
                : GENERIC_ERROR_TEST_ID.ERROR_MESSAGE_HEADER_GENERIC
            }
          >
            {heading}
          </Text>
        )}
        {message !== undefined && (
          <Text
            subheading
            style={[styles.message, subheadingStyles]}
            testID={
              isSearch
                ? SEARCH_RESULTS_ID.NO_RESULTS_ERROR_SUB_HEADER
                : GENERIC_ERROR_TEST_ID.ERROR_SUB_HEADER_GENERIC
            }
          >
            {message}
          </Text>
        )}
        {buttons && (
          <FocusContainer
            focusKey={`${FocusKeys.ERROR_ALERT}-${route?.key}`}
            isFocusBoundary
            focusBoundaryDirections={getBoundaryDirections(
              preventSidebarNavigation,
              allowVerticalNavigation,
            )}
          >
            <View style={styles.buttons} testID={GENERIC_ERROR_TEST_ID.ERROR_BUTTON}>
              {$error.shouldShowDefaultButton && isInApp() ? (
                // It takes the place, and so the focus, of what was pressed too often.
                <HomeButton
                  forceFocus={!buttons.some(({ noForceFocus }) => noForceFocus) && !isOverlayOpen()}
                />
              ) : (
                <Buttons buttons={buttons} isSilent={!heading && !message} />
              )}
            </View>
          </FocusContainer>
        )}
      </View>
    </View>
  );
}

/**
 * The panel is absolute, so it lies over its siblings and takes no room among them. `paddingStart`
 * follows the reading direction, which puts the extra space on the navbar's side in both.
 */
const styles = StyleSheet.create({
  panel: {
    position: 'absolute',
    width: '100%',
    zIndex: 1,
    paddingVertical: Styles.GUTTER_LARGER,
    backgroundColor: theme.BACKGROUND_COLOR,
  },
  besideNavbar: { paddingStart: Styles.GUTTER_LARGER },
  content: { paddingStart: Styles.GUTTER_LARGE },
  heading: { marginTop: Styles.GUTTER_BIG, color: theme.WHITE_COLOR },
  message: { marginTop: Styles.GUTTER_SMALL, color: theme.WHITE_COLOR },
  buttons: { flexDirection: 'row', marginTop: Styles.GUTTER_BIG, gap: Styles.GUTTER_BIG },
});
