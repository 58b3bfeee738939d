/*
 * Lays out the first screen of a guest in one of two ways, depending on `useGuestSchedule`. With
 * events to show, the greeting stands at one side and the schedule at the other; without them, the
 * greeting stands in the middle over the landing picture. Until the hook reports that it is ready,
 * a loader is all there is. Focus is steered by nested guides, of which the one around the
 * greeting leads to the sign-in button.
 */
import { useIsFocused } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRealmData } from '../../core/realm/realmContext';
import { useRealmSettings } from '../../core/realm/settingsContext';
import { FocusContainer } from '../../focus/FocusContainer';
import { FocusGuide, useFocusGuideDestinationRef } from '../../focus/FocusGuide';
import { FocusKeys } from '../../focus/focusKeys';
import { ScreenContainer } from '../../focus/ScreenContainer';
import { BUTTON_LABELS } from '../../i18n/labelKeys';
import { useTranslate } from '../../i18n/TranslationContext';
import { navigateToLogin } from '../../navigation/navigationService';
import { STACK_NAMES } from '../../navigation/routeConstants';
import { Color } from '../../theme/Color';
import { getSourceImage } from '../../theme/images';
import { Styles } from '../../theme/styles';
import { AUTHORIZATION_PAGE_ID } from '../../theme/testIds';
import { theme } from '../../theme/theme';
import { BackgroundColor } from '../../ui/components/button/BaseButton';
import { Button, type ButtonProps } from '../../ui/components/button/Button';
import { ImageBackground } from '../../ui/components/ImageBackground';
import { LinearGradient } from '../../ui/components/LinearGradient';
import { Loader } from '../../ui/components/Loader';
import { Text } from '../../ui/components/Text';
import { LoginHeader } from '../sign-in/frame/LoginHeader';
import { Logo } from '../sign-in/frame/Logo';
import { useLogoWidth } from '../sign-in/frame/useLogoWidth';
import { GuestUpcomingEvents } from './GuestUpcomingEvents';
import { useGuestSchedule } from './useGuestSchedule';

/**
 * Serves twice: around the loader while the screen waits, and without children as the backdrop of
 * a screen without a schedule. The picture comes from the realm's settings, with a dark grey
 * behind it.
 */
function LandingPicture({ children }: { children?: ReactNode }) {
  const { settings } = useRealmSettings();
  return (
    <ImageBackground
      source={getSourceImage(settings.LANDING_BG_WEB)}
      width={Styles.DEVICE_WIDTH}
      height={Styles.DEVICE_HEIGHT}
      containerStyle={[StyleSheet.absoluteFill, styles.landing]}
    >
      {children}
    </ImageBackground>
  );
}

/** The way in, and the way to an account where the tenant lets viewers make one. */
function Buttons({ signInRef }: { signInRef: (view: object | null) => void }) {
  const { translate } = useTranslate();
  // Ties `forceFocus` to the screen being the current one. A screen can stay mounted beneath
  // another in the stack, and its button should not claim focus from there.
  const isFocused = useIsFocused();
  // Signing up needs both settings; with either one off, the separator, the button and the prompt
  // are all left out.
  const { pinLoginEnabled, allowSelfRegistration } = useRealmData().settings;
  // Put in front of both buttons' accessibility labels, so that the greeting is heard with
  // whichever button gets focus.
  const greeting = translate(BUTTON_LABELS.SIGN_UP_SPLASH_HERO);
  // Spread first in both buttons, so a prop written after it wins. The text transform is read from
  // the theme at each render, whereas `styles.caption` is fixed when the module loads.
  const looks: Partial<ButtonProps> = {
    justifyPosition: 'alignStart',
    disableZoom: true,
    textStyle: [styles.caption, { textTransform: theme.TEXT_TRANSFORM }],
  };
  return (
    <FocusContainer preferredChildFocusKey={FocusKeys.WELCOME_SCREEN_LOGIN_BUTTON}>
      <Button
        {...looks}
        label={BUTTON_LABELS.SIGN_IN}
        onPress={() => navigateToLogin(false)}
        backgroundColor={BackgroundColor.PRIMARY}
        forceFocus={isFocused}
        focusableRef={signInRef}
        focusKey={FocusKeys.WELCOME_SCREEN_LOGIN_BUTTON}
        accessibilityLabel={`${greeting} ${translate(BUTTON_LABELS.SIGN_IN)}`}
        testID={AUTHORIZATION_PAGE_ID.SIGN_IN_BUTTON}
      />
      {pinLoginEnabled && allowSelfRegistration && (
        <>
          <View style={styles.separator} />
          <Button
            {...looks}
            label={BUTTON_LABELS.SIGN_UP}
            onPress={() => navigateToLogin(true)}
            backgroundColor={BackgroundColor.SECONDARY}
            focusKey={FocusKeys.WELCOME_SCREEN_SIGNUP_BUTTON}
            accessibilityLabel={`${greeting} ${translate(BUTTON_LABELS.SIGN_UP)}`}
            testID={AUTHORIZATION_PAGE_ID.SIGN_UP_BUTTON}
          />
          <Text style={styles.small}>{translate(BUTTON_LABELS.TV_SUB_PROMPT)}</Text>
        </>
      )}
    </FocusContainer>
  );
}

function Greeting({ isBesideSchedule }: { isBesideSchedule: boolean }) {
  const { translate } = useTranslate();
  const logoWidth = useLogoWidth();
  // The two belong together: `ref` travels through `Buttons` to the sign-in button, which thereby
  // becomes the destination of the guide around the sidebar. If the ref were not attached, the
  // guide would have nowhere to send focus.
  const { destinations, ref } = useFocusGuideDestinationRef();
  // Beside the schedule the logo gets a square box. Otherwise it takes the width from the hook,
  // where 0 becomes undefined so that the logo isn't drawn with no width: 300 stays 300, 0 leaves
  // the width unset.
  const width = isBesideSchedule ? LOGO_HEIGHT : logoWidth || undefined;
  return (
    <View style={styles.sidebar}>
      <FocusGuide destinations={destinations} isEnabledForAndroid style={styles.guide}>
        <View style={styles.texts}>
          <Logo style={{ width, height: LOGO_HEIGHT }} />
          <Text style={styles.title}>{translate(BUTTON_LABELS.SIGN_UP_SPLASH_HERO)}</Text>
          <Text style={styles.small}>{translate(BUTTON_LABELS.SIGN_UP_SPLASH_SUB)}</Text>
        </View>
        <Buttons signInRef={ref} />
      </FocusGuide>
    </View>
  );
}

/** Greets who is not signed in, and shows what is to come where the tenant allows it. */
export function WelcomeScreen() {
  const { settings } = useRealmData();
  // `Boolean` makes an unset setting count as off, in which case the hook is ready at once and the
  // loader is skipped.
  const { events, isReady, isShown } = useGuestSchedule(Boolean(settings.allowGuestSchedule));
  // Ready doesn't mean that there are events: an empty answer or the end of the wait opens the
  // screen as well. Events that come in after that still turn `isShown` true, so the layout below
  // has to be able to change while it is open.
  if (!isReady) {
    return (
      <LandingPicture>
        <Loader />
      </LandingPicture>
    );
  }
  // The landing picture comes first, and so lies behind the gradient and the rest. With a
  // schedule, the gradient runs from the right edge to the left, as `start` is at x 1 and `end` at
  // x 0. Without one, `isShown && ...` is false, and spreading false adds no props, so the
  // gradient keeps its default direction; its two equal values make that direction irrelevant.
  return (
    <ScreenContainer screenName={STACK_NAMES.Guest}>
      {!isShown && <LandingPicture />}
      <LinearGradient
        colors={Color.gradientFrom(theme.BACKGROUND_COLOR, isShown ? [0, 1] : [0.5, 0.5])}
        {...(isShown && { start: { x: 1, y: 0 }, end: { x: 0, y: 0 } })}
        style={StyleSheet.absoluteFill}
      />
      <LoginHeader
        focusKeySuffix={FocusKeys.WELCOME_SCREEN_SUFFIX}
        showLanguageToggle
        showLogo={false}
      />
      <FocusGuide autoFocus isEnabledForAndroid style={styles.fitting}>
        <View style={[styles.row, isShown && styles.atBothEnds]}>
          <Greeting isBesideSchedule={isShown} />
          {isShown && (
            <View style={styles.schedule}>
              <GuestUpcomingEvents events={events} />
            </View>
          )}
        </View>
      </FocusGuide>
    </ScreenContainer>
  );
}

/**
 * The components above use this and `styles`, which works because they read them when they render,
 * after the module has loaded. With a logo width of 200 the height is 100.
 */
const LOGO_HEIGHT = Styles.LOGO_WIDTH / 2;

/**
 * `atBothEnds` must follow `row` in the style array, as it replaces the centring with
 * `space-between`. The schedule is as wide as a `GuestEventCard`, since both take the same
 * constant; changing one alone would clip the cards or leave a gap.
 */
const styles = StyleSheet.create({
  landing: { backgroundColor: theme.DARK_GREY_COLOR },
  fitting: { flex: 1 },
  row: { flex: 1, flexDirection: 'row', justifyContent: 'center' },
  atBothEnds: { justifyContent: 'space-between', paddingHorizontal: Styles.GUTTER_LARGE },
  sidebar: { width: Styles.GUEST_SCHEDULE_SIDEBAR_WIDTH, justifyContent: 'center' },
  guide: { width: '100%' },
  texts: { alignItems: 'center', marginBottom: Styles.GUTTER_BIG },
  title: {
    color: theme.WHITE_COLOR,
    fontSize: Styles.FONT_SIZE_TITLE,
    fontWeight: 'bold',
    textAlign: 'center',
    marginVertical: Styles.GUTTER,
  },
  small: { fontSize: Styles.FONT_SIZE, textAlign: 'center' },
  caption: { width: '100%', textAlign: 'center', fontFamily: theme.SECONDARY_FONT },
  separator: {
    height: Styles.BORDER_SMALLER,
    marginBottom: Styles.GUTTER,
    backgroundColor: theme.GREY_COLOR,
  },
  schedule: { width: Styles.GUEST_SCHEDULE_CARD_WIDTH, paddingTop: Styles.GUTTER },
});
