/*
 * Shows an item's details on Android TV and starts its playback from buttons, countdowns or a live
 * prompt. `VideoOverlay` draws a loader until the item has data; then `Details` picks between the
 * prompt, a composed page and the picture with texts and buttons. These lead to `loadVideo`, which
 * creates a session unless the video has ended, and then asks for the player. The details fade in
 * once the picture has loaded or a short wait is over, and fade out from the callback of the load.
 */
import { memo, useCallback, useEffect, useRef, useState } from 'react';
import { Animated, StyleSheet, TVEventHandler, View } from 'react-native';
import { ComposedVideoPage } from '../../../composed/screens/ComposedVideoPage';
import { $realm } from '../../../core/realm';
import { isNonEmptyObj } from '../../../core/values';
import { getIsUpcomingEvent } from '../../../data/content/contentUtils';
import { EContentType } from '../../../data/content/enums';
import { isContentLive, isContentVod } from '../../../data/content/predicates';
import type { SubEvent } from '../../../data/fighterProfile/types';
import type { SessionVideo } from '../../../data/playback/video/types';
import type { Programme } from '../../../epg/cards/LiveEPGProgramme';
import { FocusContainer } from '../../../focus/FocusContainer';
import { FocusGuide } from '../../../focus/FocusGuide';
import { FocusKeys } from '../../../focus/focusKeys';
import { NavigationDirection, TVEventKeys } from '../../../focus/remoteKeys';
import { BUTTON_LABELS } from '../../../i18n/labelKeys';
import { IconName } from '../../../icons/IconName';
import { EmptyPage } from '../../../navigation/emptyPage';
import { isGeoBlocked } from '../../../playback/helpers/geoBlock';
import type { VideoOverlayProps } from '../../../playback/screen/types';
import {
  getCurrentEPGProgramme,
  shouldShowInterstitial,
} from '../../../playback/session/liveProgramme';
import {
  getNativeResumePosition,
  getStart,
  type Start,
} from '../../../playback/session/resumePosition';
import { VideoTexts } from '../../../player-overlays/androidtv/VideoTexts';
import { ButtonWithCountdown } from '../../../player-overlays/ButtonWithCountdown';
import { LiveStartPrompt } from '../../../player-overlays/LiveStartPrompt';
import { EventList } from '../../../sports/fightCard/EventList';
import { Styles } from '../../../theme/styles';
import { VIDEO_PLAYER_ID } from '../../../theme/testIds';
import { theme } from '../../../theme/theme';
import { AccessibilityLabels } from '../../../ui/components/accessibilityLabels';
import { BackgroundColor } from '../../../ui/components/button/BaseButton';
import { Button } from '../../../ui/components/button/Button';
import { PageLoader } from '../../../ui/components/PageLoader';
import { ItemPicture } from '../ItemPicture';

/** How long the details of an event stay over the picture that begins by itself. */
const LATE_FADE_IN_MS = 3000;

/** Texts and buttons wait so long for the picture behind them. */
const PICTURE_PATIENCE_IN_MS = 200;

/** Of their fade, until enough of them is in sight for the page before to go. */
const HALF_FADE_IN_MS = 250;

/**
 * `VideoOverlay` checks that there is data before it casts its props to this type.
 */
type Props = VideoOverlayProps & { data: SessionVideo };

const hasFavourites = ({ type }: SessionVideo) =>
  (type === EContentType.VOD || type === EContentType.VOD_VIDEO) &&
  !$realm.dataRaw.watchlistsEnabled;

/** Counts down to its start. Without one there is nothing to count to. */
const isAwaited = (data: SessionVideo) =>
  isContentLive(data) &&
  Boolean(data.startDate) &&
  !isGeoBlocked(data.accessLevel) &&
  getIsUpcomingEvent(data.type, data.live, Number(data.startDate));

/** True from the first press of any key on. */
function useHasPressedKey() {
  const [hasPressed, setHasPressed] = useState(false);
  useEffect(() => {
    const listener = TVEventHandler.addListener(({ eventType }) => {
      // The handler also reports changes of focus, which are not presses. Counting them would stop
      // the resume countdown as soon as a button took the focus.
      if (eventType !== TVEventKeys.focus && eventType !== TVEventKeys.blur) setHasPressed(true);
    });
    return () => listener?.remove();
  }, []);
  return hasPressed;
}

type ButtonsProps = Pick<Props, 'data' | 'favourite' | 'videoEnded' | 'setAsFavourite'> & {
  /**
   * Called by a press and also when the countdown of the play button runs out.
   */
  onPlay: () => void;
  onResume: () => void;
};

const look = {
  backgroundColor: BackgroundColor.TRANSPARENT,
  justifyPosition: 'alignStart',
  iconFocusedColor: theme.BLACK_COLOR,
} as const;

/**
 * Either resume or play gets the forced focus and the countdown, never both: resume if there is a
 * saved position and the video has not ended, play otherwise. With a saved position the second
 * button reads "play from beginning", without one "play", and after the end "restart", when no
 * countdown runs.
 */
function Buttons({ data, favourite, videoEnded, setAsFavourite, onPlay, onResume }: ButtonsProps) {
  const hasPressedKey = useHasPressedKey();
  // A saved position counts for VOD only; none, or a position of 0, means unwatched.
  const isWatched = isContentVod(data) && Boolean(getNativeResumePosition(data));
  const canResume = isWatched && !videoEnded;
  const playLabel = isWatched ? BUTTON_LABELS.PLAY_FROM_BEGINNING : BUTTON_LABELS.PLAY;
  const textStyle = { textTransform: theme.TEXT_TRANSFORM };
  return (
    <FocusContainer
      isFocusBoundary
      focusBoundaryDirections={[NavigationDirection.UP, NavigationDirection.DOWN]}
    >
      <FocusGuide autoFocus isEnabledForAndroid>
        {canResume && (
          <ButtonWithCountdown
            {...look}
            forceFocus
            focusKey={FocusKeys.RESUME}
            label={BUTTON_LABELS.RESUME}
            icon={IconName.RETRY}
            textStyle={textStyle}
            countdownEnabled={!hasPressedKey}
            onPress={onResume}
            onCountdownComplete={onResume}
            accessibilityLabel={AccessibilityLabels.RESUME}
            testID={VIDEO_PLAYER_ID.VIDEO_OVERLAY_PLAY_RESUME_BUTTON}
          />
        )}
        <ButtonWithCountdown
          {...look}
          forceFocus={!canResume}
          focusKey={FocusKeys.RESUME_BUTTON}
          label={videoEnded ? BUTTON_LABELS.RESTART : playLabel}
          icon={videoEnded ? IconName.RETRY : IconName.PLAY}
          textStyle={textStyle}
          countdownEnabled={!videoEnded && !canResume}
          onPress={onPlay}
          onCountdownComplete={onPlay}
          accessibilityLabel={
            isWatched
              ? AccessibilityLabels.VIDEO_PLAY_FROM_BEGINNING
              : AccessibilityLabels.VIDEO_PLAY_BUTTON
          }
          testID={VIDEO_PLAYER_ID.VIDEO_OVERLAY_PLAY_RESUME_BUTTON}
        />
        {hasFavourites(data) && (
          <Button
            {...look}
            focusKey={FocusKeys.FAVOURITE_BUTTON}
            label={
              favourite ? BUTTON_LABELS.REMOVE_FROM_FAVOURITES : BUTTON_LABELS.ADD_TO_FAVOURITES
            }
            icon={favourite ? IconName.STAR : IconName.STAR_LINE}
            textStyle={textStyle}
            onPress={setAsFavourite}
            accessibilityLabel={
              favourite
                ? AccessibilityLabels.ADDED_TO_FAVOURITES
                : AccessibilityLabels.ADD_TO_FAVOURITES
            }
          />
        )}
      </FocusGuide>
    </FocusContainer>
  );
}

/** Once: a picture that comes while the details are going must not bring them back. */
function useAppearance(fadeIn: () => void, hasPicture: boolean) {
  // Goes from false to true and never back, which keeps later calls of `appear` without effect.
  const [isAppearing, setIsAppearing] = useState(false);
  const [isInSight, setIsInSight] = useState(false);
  const appear = useCallback(() => setIsAppearing(true), []);
  // With a picture, whichever comes first starts the fade: the end of its loading, through
  // `appear`, or 200 ms. Without one the delay is 0.
  useEffect(() => {
    const timer = setTimeout(appear, hasPicture ? PICTURE_PATIENCE_IN_MS : 0);
    return () => clearTimeout(timer);
  }, [hasPicture, appear]);
  // `fadeIn` has to keep its identity between renders. A new function would run this effect again
  // and start a second fade.
  useEffect(() => {
    if (!isAppearing) return;
    fadeIn();
    // `Details` keeps `EmptyPage` mounted until this turns true, 250 ms after the fade began.
    const timer = setTimeout(() => setIsInSight(true), HALF_FADE_IN_MS);
    return () => clearTimeout(timer);
  }, [isAppearing, fadeIn]);
  return { appear, isInSight };
}

/** An item's details, before it plays, while it is paused and after its end. */
function Details(props: Props) {
  const { data, animatedValues, animatedOverlayIn, animatedOverlayOut, videoEnded } = props;
  const { showMenuOverlay, showVideoOverlay, videoLoaded, videoPaused } = props;
  // Computed once, on mounting; a later change of the access level has no effect while these
  // details stay mounted.
  const [isBlocked] = useState(() => isGeoBlocked(data.accessLevel));
  const [showCountdown, setShowCountdown] = useState(() => isAwaited(data));
  // With the menu overlay open at mounting this starts as false. The effect below then spends its
  // first run on setting it, and compares the countdown only after the next render.
  const [isMounted, setIsMounted] = useState(!showMenuOverlay);
  // The waiting fade-out, kept so that another load or unmounting can cancel it.
  const fadeOut = useRef<ReturnType<typeof setTimeout>>(undefined);

  // The common way into playback. After the end no session is created; `reloadVideo` asks for a
  // restart instead. `start` falls back to what `getStart` gives for live or other content.
  // `delay` keeps the details in sight after the callback: 0 for a press, 3000 ms for an event
  // that begins by itself.
  const loadVideo = (start: Start = getStart(isContentLive(data)), delay = 0) => {
    if (!videoEnded) props.createVideoSession();
    props.loadVideoPlayer({
      start,
      reloadVideo: videoEnded,
      // Clears the earlier timer first, so that two loads in a row leave one fade-out, that of the
      // later callback.
      callback: () => {
        clearTimeout(fadeOut.current);
        fadeOut.current = setTimeout(() => animatedOverlayOut(), delay);
      },
    });
  };

  useEffect(() => () => clearTimeout(fadeOut.current), []);

  const { appear, isInSight } = useAppearance(animatedOverlayIn, Boolean(data.thumbnailUrl));

  // An event that has begun meanwhile is played at once.
  useEffect(() => {
    if (!isMounted) return setIsMounted(true);
    // The effect has no dependency list, so this comparison follows every render. It passes only
    // if the countdown shown no longer fits the data. An event that has begun gives false against
    // true and is played; one moved to a later time gives true against false and only gets its
    // countdown back.
    if (!isContentLive(data) || isAwaited(data) === showCountdown) return;
    setShowCountdown(!showCountdown);
    // `showCountdown` still holds the value of this render, so true means that the countdown has
    // just been dropped.
    if (showCountdown) loadVideo('live', LATE_FADE_IN_MS);
  });

  // Puts the buttons in place of the countdown. Their opacity is set to 0 first, otherwise buttons
  // already opaque would appear at once instead of fading in. Playback does not start from here:
  // with `showCountdown` false, the effect above finds no difference once `isAwaited` is false
  // too.
  const handleCountdownEnd = () => {
    setShowCountdown(false);
    animatedValues.buttons.setValue(0);
    animatedOverlayIn([animatedValues.buttons]);
  };

  // This return and the next one must stay below the hooks, because React needs the same hooks in
  // the same order on each render.
  if (shouldShowInterstitial(data)) {
    return (
      <LiveStartPrompt
        programme={getCurrentEPGProgramme(data) as Programme}
        channelLogo={data.programmingInfo?.secondaryChannelLogoUrl}
        handleStartFromStart={() => loadVideo('beginning')}
        handleStartFromLive={() => loadVideo('live')}
      />
    );
  }

  // Goes by the `live` flag and not by the start date, so an event without a countdown is upcoming
  // too until its flag turns.
  const isUpcoming = isContentLive(data) && !data.live;
  if ($realm.hasEnhancedVodDetails && !isContentLive(data)) {
    return (
      <ComposedVideoPage
        id={data.id}
        handleVideoRestart={() => loadVideo()}
        handleVideoResume={() => loadVideo('resume')}
      />
    );
  }

  const hasSubEvents = Boolean(data.subEvents?.length);
  // The texts take the middle of the screen, over the shade, only if no list of sub-events has to
  // stand beside them.
  const isCentred = (isUpcoming || isBlocked) && !hasSubEvents;
  // The countdown and the buttons exclude each other; a blocked item, a pause or a hidden overlay
  // removes the buttons as well. An upcoming event with sub-events passes this test but shows only
  // its list, through the second check further down.
  const hasButtons = !showCountdown && !isBlocked && !videoPaused && showVideoOverlay;
  return (
    <View style={styles.screen}>
      {!isInSight && <EmptyPage />}
      <ItemPicture
        imageUrl={data.thumbnailUrl}
        hideImage={videoPaused}
        overlay={isUpcoming}
        onHeroImageLoadEnd={appear}
      />
      {isCentred && <View style={styles.shade} />}
      <View style={styles.row}>
        <VideoTexts
          data={data}
          opacity={animatedValues.texts}
          isCentred={isCentred}
          isUpcoming={isUpcoming}
          isPaused={videoPaused}
          isBlocked={isBlocked}
          hasCountdown={showCountdown}
          onCountdownEnd={handleCountdownEnd}
        >
          {hasButtons && !(isUpcoming && hasSubEvents) && (
            <Animated.View style={[styles.buttons, { opacity: animatedValues.buttons }]}>
              <Buttons
                data={data}
                favourite={props.favourite}
                videoEnded={videoEnded}
                setAsFavourite={props.setAsFavourite}
                onPlay={() => loadVideo()}
                onResume={() => loadVideo('resume')}
              />
            </Animated.View>
          )}
        </VideoTexts>
        {hasSubEvents && (hasButtons || showCountdown) && !videoLoaded && (
          <Animated.View style={{ opacity: animatedValues.texts }}>
            <EventList
              data={(data.subEvents ?? []) as SubEvent[]}
              shouldStealFocus={isContentLive(data) && getIsUpcomingEvent(data.type, data.live)}
            />
          </Animated.View>
        )}
      </View>
    </View>
  );
}

/** Stands before the picture; the item may still be on its way. */
export const VideoOverlay = memo(function VideoOverlay(props: VideoOverlayProps) {
  // `Details` must not mount without data, since it works out its blocked state and its countdown
  // from the item in its first render.
  return isNonEmptyObj(props.data) ? <Details {...(props as Props)} /> : <PageLoader />;
});

/**
 * `shade` and `row` both fill the screen, so their order in the tree decides what covers what:
 * picture, shade, then texts.
 */
const styles = StyleSheet.create({
  screen: { width: Styles.DEVICE_WIDTH, height: Styles.DEVICE_HEIGHT },
  /** The gradients leave the middle of the picture as bright as it is. */
  shade: { ...StyleSheet.absoluteFill, backgroundColor: theme.BLACK_TRANSLUCENT },
  row: { ...StyleSheet.absoluteFill, flexDirection: 'row', alignItems: 'center' },
  buttons: { marginTop: Styles.GUTTER_BIG, alignItems: 'flex-start' },
});
