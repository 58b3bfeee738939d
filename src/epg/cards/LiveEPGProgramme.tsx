/*
 * Fits the live programme panel from `epgcards` to the app: it supplies translated labels, colours
 * from the settings, the date library, text sizes and the app's own button. Its own decision is
 * which of the two ways to start watching comes first. Label and handler of each way are kept in
 * one object, so that they change places together. What it doesn't need itself goes through to the
 * panel untouched.
 */
import type { ViewStyle } from 'react-native';
import { Platform } from '../../core/platform/Platform';
import { CurrentProgrammePlaybackStatus } from '../../core/realm/enums';
import { useRealmSettings } from '../../core/realm/settingsContext';
import { getLocaleTimeFormat, localised } from '../../i18n/dates';
import { BUTTON_LABELS } from '../../i18n/labelKeys';
import { useLabels } from '../../i18n/useLabels';
import { ANDROID_EM_MULTIPLIER, em } from '../../theme/em';
import { Styles } from '../../theme/styles';
import { BackgroundColor } from '../../ui/components/button/BaseButton';
import { Button } from '../../ui/components/button/Button';
import { type GetButton, LiveEPGProgramme as Panel } from './epgcards/LiveEPGProgramme';
import type { Programme } from './epgcards/liveCardStyles';

/**
 * Lets callers take the type from here, next to the component that asks for it.
 */
export type { Programme };

const { LIVE, EPG_PROGRAMME_START_BEGINNING, EPG_PROGRAMME_START_LIVE } = BUTTON_LABELS;

const DEFAULT_BACKGROUND = '#000000';

/** These bring the panel's small texts to the size of the app's own. */
const FONT_SIZE_MULTIPLIERS = {
  description: 1.5 * ANDROID_EM_MULTIPLIER,
  live: 1.5 * ANDROID_EM_MULTIPLIER,
  timeLabels: 1.75 * ANDROID_EM_MULTIPLIER,
};

/**
 * On web-based platforms the spread gets `false` and adds nothing, so there is no `button` key at
 * all, rather than one that is undefined.
 */
const STYLES = {
  ...(!Platform.isWebBased && { button: { marginHorizontal: em(0.75) } }),
  programmeWrapper: {
    paddingBottom: Styles.GUTTER,
    paddingStart: Styles.GUTTER_LARGER,
    paddingEnd: Styles.GUTTER_LARGER,
  },
  progressLive: { textAlign: 'center' },
  textDesc: { textAlign: 'center' },
  timeTextWrapper: { marginBottom: em(1.2) },
  textTitleView: { width: 'auto' },
} as const;

/**
 * Handed to the panel as a function, which leaves the look of the buttons to the app. The first
 * button asks for focus, the second doesn't. The arrow around `onPress` keeps the press event from
 * the handler and bears a missing one.
 */
const getButton: GetButton = (label, onPress, isSecond, smallMode) => (
  <Button
    text={label}
    accessibilityLabel={label}
    backgroundColor={BackgroundColor.SECONDARY}
    size={smallMode ? 'small' : undefined}
    forceFocus={!isSecond}
    onPress={() => onPress?.()}
  />
);

type Props = {
  programme: Programme;
  name?: string;
  logoUrl?: string;
  cardWidth?: number;
  showImage?: boolean;
  textAlign?: 'left' | 'center' | 'right';
  smallMode?: boolean;
  isHoverMode?: boolean;
  enableAnimations?: boolean;
  isFocused?: boolean;
  cardAnimationScale?: number;
  focusStyles?: ViewStyle;
  fontSizeMultiplier?: number;
  onStartFromStart: () => void;
  onStartFromLive: () => void;
};

/** What is on a live channel, and from where to watch it. */
export function LiveEPGProgramme({
  name = '',
  textAlign = 'center',
  isFocused,
  onStartFromStart,
  onStartFromLive,
  ...panel
}: Props) {
  const { settings, currentProgramPlaybackStatus } = useRealmSettings();
  const labels = useLabels([LIVE, EPG_PROGRAMME_START_BEGINNING, EPG_PROGRAMME_START_LIVE]);
  const fromLive = { label: labels[EPG_PROGRAMME_START_LIVE].value, onPress: onStartFromLive };
  const fromStart = {
    label: labels[EPG_PROGRAMME_START_BEGINNING].value,
    onPress: onStartFromStart,
  };
  // With the status RESTART the start from the beginning comes first and so gets the focus; with
  // another status, or none, the live start does.
  const isStartFirst = currentProgramPlaybackStatus === CurrentProgrammePlaybackStatus.RESTART;
  const [first, second] = isStartFirst ? [fromStart, fromLive] : [fromLive, fromStart];
  // The spread stands first so that the props after it win over the caller's. Focus reaches the
  // panel only along with `enableAnimations`. The background is chosen with `||`, so an empty
  // colour in the settings falls through to the next one.
  return (
    <Panel
      {...panel}
      moment={localised}
      dateFormat={getLocaleTimeFormat()}
      name={name}
      textAlign={textAlign}
      isFocused={panel.enableAnimations && isFocused}
      logoWidth={Styles.LOGO_WIDTH}
      barColor={settings?.PRIMARY_COLOR}
      backgroundColor={
        settings?.BG_COLOR || settings?.SPLASH_BACKGROUND_COLOR || DEFAULT_BACKGROUND
      }
      liveLabel={labels[LIVE].value}
      primaryBtnLabel={first.label}
      onPrimaryBtnClick={first.onPress}
      secondaryBtnLabel={second.label}
      onSecondaryBtnClick={second.onPress}
      getButton={getButton}
      customFontSizeMultipliers={FONT_SIZE_MULTIPLIERS}
      customStyles={STYLES}
    />
  );
}
