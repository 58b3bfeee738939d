/*
 * Draws the controls of an ad break and keeps focus on the most useful of them. The player state
 * tells whether a break runs and which icon the ad has, and the time context tells how far the ad
 * is. From these one focus key is chosen: skip, then play or pause, then the ad's icon. An effect
 * moves focus there unless a menu or the explanation panel is open. With no key to choose,
 * HoldFocus is drawn instead.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { DisplayMode, SupportedFeatures } from '../../../core/platform/supportedFeatures';
import { $realm } from '../../../core/realm';
import { formatTime } from '../../../device/formatTime';
import { FocusableElement } from '../../../focus/FocusableElement';
import { FocusContainer } from '../../../focus/FocusContainer';
import { FocusKeys } from '../../../focus/focusKeys';
import { HoldFocus } from '../../../focus/HoldFocus';
import { setFocusRef } from '../../../focus/state';
import { VIDEO_PLAYER_LABELS } from '../../../i18n/labelKeys';
import { useTranslate } from '../../../i18n/TranslationContext';
import { Icon } from '../../../icons/Icon';
import { IconName } from '../../../icons/IconName';
import { useStore } from '../../../store/useStore';
import { Styles } from '../../../theme/styles';
import { theme } from '../../../theme/theme';
import type { BreakStatus } from '../../../tolvar/container/playerTime';
import { useEnableAdControls } from '../../../tolvar/container/useEnableAdControls';
import { usePlayerContext, usePlayerTimeContext } from '../../../tolvar/container/usePlayerContext';
import { useVideoContext } from '../../../tolvar/screen/VideoContextWeb';
import { styles as shared } from '../styles';
import { SkipAd } from './SkipAd';
import { WhyThisAd, type WhyThisAdProps } from './WhyThisAd';

const ICON_SIZE = 50;

function PlayButton() {
  const { isPaused } = usePlayerContext().state;
  // A break that can't be moved through gets no button to pause it either.
  const { canSeek } = usePlayerTimeContext();
  const { togglePlayPause } = useVideoContext();
  if (!canSeek) return null;
  return (
    <View style={styles.centre}>
      <FocusableElement
        focusKey={FocusKeys.PLAYER_AD_PLAY_PAUSE}
        disableZoom
        onEnterPress={() => togglePlayPause()}
      >
        {(focused) => (
          <View style={[styles.disc, focused && styles.discFocused]}>
            <Icon
              name={isPaused ? IconName.PLAY : IconName.PAUSE}
              width={ICON_SIZE}
              height={ICON_SIZE}
              fill={focused ? theme.WHITE_COLOR : theme.GREY_COLOR}
            />
          </View>
        )}
      </FocusableElement>
    </View>
  );
}

/** "Ad 1 of 2 : (0:07)" */
function AdBreakStatus({ breakStatus }: { breakStatus?: BreakStatus }) {
  const { translate } = useTranslate();
  // Nothing is written until the player has told where in the break it is.
  if (!breakStatus) return null;
  const { breakClipIndex, breakClipCount, currentBreakClipDuration } = breakStatus;
  // An ad of 15 seconds at second 8 has 7 left. A clock that runs past the stated length gives 0,
  // not a negative time.
  const left = Math.max(0, currentBreakClipDuration - breakStatus.currentBreakClipTime);
  // The index counts from 0, so the first of two ads is written as 1 of 2.
  const words = [
    translate(VIDEO_PLAYER_LABELS.ADS_COUNTDOWN_AD),
    breakClipIndex + 1,
    translate(VIDEO_PLAYER_LABELS.ADS_COUNTDOWN_OF),
    breakClipCount,
  ];
  return (
    <Text style={[shared.time, styles.status]}>{`${words.join(' ')} : (${formatTime(left)})`}</Text>
  );
}

type Props = Pick<WhyThisAdProps, 'iconClickFallbackImage'> & {
  isLive: boolean;
  /** The viewer has called the controls up. */
  showPlayPause: boolean;
};

/** What the viewer can do while ads play. */
export function AdOverlay({ isLive, iconClickFallbackImage, showPlayPause }: Props) {
  const { player, state } = usePlayerContext();
  const { isPlayingBreak, adIndustryIcon } = state;
  const { breakStatus } = usePlayerTimeContext();
  const { enableAdCountDown, enableIndustryIcon } = useEnableAdControls();
  const isRouteOpen = useStore(({ overlay }) => Boolean(overlay.route));
  // Set by the panel that explains the ad. While it is open the effect below leaves focus alone.
  const [isExplaining, setIsExplaining] = useState(false);

  // The setting hides the countdown in live streams alone; other videos show it regardless.
  const isStatusHidden = isLive && SupportedFeatures.config.enableHideAdUiElements;
  // Only an explicit HIDE removes the icon. Without that configuration it stays.
  const isIconHidden = $realm.data.settings.palSdkConfiguration?.whyThisAdIcon === DisplayMode.HIDE;
  // Leaving this undefined does two things: the icon isn't drawn, and it is no longer a target for
  // focus.
  const icon = enableIndustryIcon && !isIconHidden ? adIndustryIcon : undefined;

  // The order is the rule. Skipping wins only at exactly 0; with 5 seconds to go, the choice falls
  // to play or pause if the controls are up, and otherwise to the icon.
  const getButton = () => {
    if (breakStatus?.whenSkippable === 0) return FocusKeys.PLAYER_SKIP_AD;
    if (showPlayPause) return FocusKeys.PLAYER_AD_PLAY_PAUSE;
    return icon ? FocusKeys.PLAYER_WHY_THIS_AD : undefined;
  };
  // A plain key, so the effect below can compare it. While the countdown goes from 5 to 4 the key
  // stays the same and focus isn't moved; it changes when the countdown reaches 0.
  const button = getButton();

  // biome-ignore lint/correctness/useExhaustiveDependencies: the play button may take the focus along when it goes
  useEffect(() => {
    // Whoever has a menu open stays in it.
    if (isRouteOpen || isExplaining) return undefined;
    // The key that calls up a button doesn't press it yet.
    const timer = setTimeout(() => button && setFocusRef?.(button));
    // Drops a move that hasn't happened yet, so an earlier target can't take focus after a newer
    // one.
    return () => clearTimeout(timer);
  }, [button, showPlayPause, isRouteOpen, isExplaining]);
  // With no dependencies this cleanup waits until the overlay is unmounted, and then gives focus
  // back to the timeline of the video.
  useEffect(() => () => setFocusRef?.(FocusKeys.PLAYER_TIMELINE), []);

  // Comes after the hooks, which React must meet in the same order whether or not a break runs.
  if (!isPlayingBreak) return null;
  return (
    <FocusContainer focusKey={FocusKeys.PLAYER_AD_CONTROLS} isFocusBoundary>
      <View style={shared.layer}>
        {showPlayPause && <PlayButton />}
        {/* An ad without a mark takes the panel of the last one with it. */}
        {icon && (
          <WhyThisAd
            player={player}
            adIndustryIcon={icon}
            iconClickFallbackImage={iconClickFallbackImage}
            onPanelChange={setIsExplaining}
          />
        )}
        {enableAdCountDown && !isStatusHidden && <AdBreakStatus breakStatus={breakStatus} />}
        <SkipAd />
        {!button && <HoldFocus />}
      </View>
    </FocusContainer>
  );
}

/**
 * The ring is there without focus too, but transparent, so gaining focus changes a colour and not
 * the size of the disc.
 */
const styles = StyleSheet.create({
  centre: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  disc: {
    width: Styles.GUTTER_LARGER,
    height: Styles.GUTTER_LARGER,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: Styles.BORDER,
    borderColor: 'transparent',
    borderRadius: Styles.GUTTER_LARGER,
    backgroundColor: theme.BLACK_TRANSLUCENT,
  },
  discFocused: { borderColor: theme.WHITE_COLOR },
  status: {
    position: 'absolute',
    top: '90%',
    left: '5%',
    padding: Styles.GUTTER_SMALL,
    borderRadius: 4,
    backgroundColor: theme.OVERLAY_BACKGROUND_COLOR_LIGHT,
  },
});
