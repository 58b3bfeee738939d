/*
 * Lays the header, the controls and a row of related content over the picture, and decides when
 * keys may move focus among them. The video context says whether the overlay shows, and the store
 * whether a menu route is open; both together drive the fade, the shades and the pausing of focus.
 * The focus of the row travels back up from RelatedContent: it slides the lower block and slows
 * the keys. A row can also hand up an item, which opens the live start prompt until it is closed
 * or overlay and prompt are both gone.
 */
import { memo, type ReactNode, useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { EContentType } from '../../data/content/enums';
import { isContentUltraHd } from '../../data/content/predicates';
import type { ContentItem, Id } from '../../data/content/types';
import { glide } from '../../device/motion';
import { FocusContainer } from '../../focus/FocusContainer';
import { useFocus } from '../../focus/FocusContext';
import { FocusKeys, VIDEO_SPATIAL_FOCUS_THROTTLE_MS } from '../../focus/focusKeys';
import { NavigationDirection } from '../../focus/remoteKeys';
import { setFocusRef } from '../../focus/state';
import { Icon } from '../../icons/Icon';
import { IconName } from '../../icons/IconName';
import type { PastProgramme } from '../../playback/native-player/types';
import { HeroGradient } from '../../rows/HeroGradient';
import { useStore } from '../../store/useStore';
import { em } from '../../theme/em';
import { Styles } from '../../theme/styles';
import { VIDEO_PLAYER_ID } from '../../theme/testIds';
import { VIDEO_PLAYER_OPACITY_GRADIENT } from '../../theme/theme';
import { useVideoContext } from '../../tolvar/screen/VideoContextWeb';
import { AnimateFadeIn } from '../../ui/animation/Animation';
import { LiveStartPromptPopup } from '../LiveStartPromptPopup';
import { useIsPlayerInFront } from '../useIsPlayerInFront';
import { TimelineControlsWrapper, VideoControls } from './controls/VideoControls';
import { VideoHeader } from './header/VideoHeader';
import { getChannelThumbnail, getTimeRange, getTitle } from './programmeTexts';
import { RelatedContent } from './related/RelatedContent';
import { styles as shared } from './styles';
import { useShouldHideTimelineControls } from './useShouldHideTimelineControls';

const FADE_IN_MS = 400;
const SLIDE_IN_MS = 300;
/** The key that showed the controls moves no focus in them. */
const FOCUS_DELAY = 200;
const FOUR_K_SIZE = 70;
/**
 * Up and down are left out, so the overlay sets no boundary there.
 */
const SIDES = [NavigationDirection.LEFT, NavigationDirection.RIGHT];

/**
 * How far the lower block travels between controls and row: a card's height and a tenth, for some
 * space.
 */
const ROW_STEP = Styles.CARD_HEIGHT * 1.1;
/** What happened in a match stands on taller cards. */
const TALL_ROW_EXCESS = em(3.5);
/**
 * The height of the row's heading, one line of text and the space beneath it.
 */
const HEADING_STEP = Styles.FONT_SIZE_BIGGER + Styles.PADDING_MEDIUM;

type Props = {
  /** Of the playlist or season that the video is played from. */
  multiVideoId?: Id;
  contentType?: EContentType;
  playlistTitle?: string;
  /** A programme of a channel that is over and played again. */
  pastProgramme?: PastProgramme;
  isLive: boolean;
  matchId?: Id;
  /**
   * Passed on to the row alone. Whether this overlay itself is seen comes from the video context.
   */
  isShowingControls: boolean;
  isLoading: boolean;
};

/** Focus begins where the viewer can move through the stream. */
function SetFocus() {
  // Draws nothing; it is there for its effect, which runs when it mounts and again whenever the
  // timeline comes or goes. Without a timeline the focus goes to the overlay as a whole.
  const isTimelineHidden = useShouldHideTimelineControls();
  useEffect(() => {
    setFocusRef?.(isTimelineHidden ? FocusKeys.PLAYER_OVERLAY : FocusKeys.PLAYER_TIMELINE);
  }, [isTimelineHidden]);
  return null;
}

/**
 * Without a row the block stands still at the bottom, and the other flags have no effect.
 */
type LowerBlockProps = {
  hasRow: boolean;
  hasHeading: boolean;
  isRowFocused: boolean;
  isRowTall: boolean;
  children: ReactNode;
};

/** Slides up for the row below the controls, and back down. */
function LowerBlock(props: LowerBlockProps) {
  const { hasRow, hasHeading, isRowFocused, isRowTall, children } = props;
  const isTimelineHidden = useShouldHideTimelineControls();
  // Larger values lie lower. Take a step of 110 and a heading of 40: with a timeline the block
  // rests at 70 and rises to -40 when the row has focus. Without one it rests at 220 and rises to
  // 110, as there is less above the row to make way for.
  const top = isTimelineHidden ? ROW_STEP : -(hasHeading ? HEADING_STEP : 0);
  // The extra height of tall cards counts only while the row has focus, so the resting place is
  // the same for both kinds.
  const translateY = isRowFocused ? top - (isRowTall ? TALL_ROW_EXCESS : 0) : top + ROW_STEP;
  return (
    <View
      style={
        hasRow
          ? [
              styles.lower,
              isTimelineHidden && styles.raised,
              slide,
              { transform: [{ translateY }] },
            ]
          : styles.lowest
      }
    >
      {children}
    </View>
  );
}

/**
 * Keys move focus only where there is something to see: the controls, or what lies over them or took
 * their place. That may come unasked, such as news of a lost network.
 */
function useFocusWhile(isVisible: boolean, isRouteOpen: boolean) {
  const { pause, resume, setThrottle } = useFocus();
  const isInFront = useIsPlayerInFront();
  // Three cases. With a menu open or another page in front, focus must work at once, as the keys
  // belong to those. With nothing to see over the picture it is paused. With the controls in sight
  // it comes back after a short wait.
  useEffect(() => {
    if (isRouteOpen || !isInFront) resume();
    else if (!isVisible) pause();
    else {
      const timer = setTimeout(resume, FOCUS_DELAY);
      // Controls that vanish within the wait must cancel it, or the late resume would undo the
      // pause that follows.
      return () => clearTimeout(timer);
    }
    return undefined;
  }, [isVisible, isRouteOpen, isInFront, pause, resume]);
  // The pause and the throttle belong to the focus system that other pages use too, so neither may
  // outlast the player.
  useEffect(
    () => () => {
      resume();
      setThrottle({ throttleKeypresses: false });
    },
    [resume, setThrottle],
  );
}

/** The controls over the picture of the web player. */
export const VideoPlayerOverlay = memo(function VideoPlayerOverlay(props: Props) {
  const { pastProgramme, playlistTitle, isLive, matchId, isShowingControls, isLoading } = props;
  const {
    video,
    followingVods,
    isPlaylist,
    epgState,
    playNewVideo,
    showOverlay,
    showPopupUi,
    setShowPopupUi,
  } = useVideoContext();
  const isRouteOpen = useStore(({ overlay }) => Boolean(overlay.route));
  // An open route hides the header and controls but not the layer, which stays for the upper
  // shade. That is why the fade below asks for both flags.
  const isVisible = showOverlay && !isRouteOpen;
  const { setThrottle } = useFocus();
  const [isRowFocused, setIsRowFocused] = useState(false);
  const [popupContent, setPopupContent] = useState<ContentItem>();

  useFocusWhile(isVisible, isRouteOpen);
  // The item is let go once neither the overlay nor the prompt shows. While either does, it stays.
  useEffect(() => {
    if (!isVisible && !showPopupUi) setPopupContent(undefined);
  }, [isVisible, showPopupUi]);

  // Keeps the item and the flag in the video context in step: an item opens the prompt, none
  // closes it.
  const setPopupUi = useCallback(
    (item?: ContentItem) => {
      setPopupContent(item);
      setShowPopupUi(Boolean(item));
    },
    [setShowPopupUi],
  );
  // Calls without an argument on purpose: whatever the popup passes when it closes can't be taken
  // for an item.
  const closePopup = useCallback(() => setPopupUi(), [setPopupUi]);

  const handleRowFocus = useCallback(
    (hasFocus: boolean) => {
      setIsRowFocused(hasFocus);
      // False when focus leaves, and spreading false adds nothing. So gaining focus sends the
      // interval with the switch set to true, and losing it sends just the switch set to false.
      const throttle = hasFocus && { throttle: VIDEO_SPATIAL_FOCUS_THROTTLE_MS };
      setThrottle({ ...throttle, throttleKeypresses: hasFocus });
    },
    [setThrottle],
  );

  // One object for both title and time, so the two are worked out from the same programme.
  const sources = { video, now: epgState?.now, pastProgramme };
  const hasFollowing = followingVods.length > 0;
  // Videos that follow don't make a row by themselves; they must belong to a playlist.
  const hasEpisodes = isPlaylist && hasFollowing;
  // A live channel has a row, but not while one of its past programmes plays, unless that belongs
  // to a match. A match has one in any case.
  const hasRow = hasEpisodes || (isLive && !pastProgramme) || Boolean(matchId);
  // Live video gets no mark, even if it is ultra HD.
  const is4K = video && video.type !== EContentType.LIVE && isContentUltraHd(video);

  // The body is hidden by style and not removed when a route opens, so the header, controls and
  // row stay mounted and keep their state.
  return (
    <FocusContainer focusKey={FocusKeys.PLAYER_OVERLAY} focusBoundaryDirections={SIDES}>
      <AnimateFadeIn duration={FADE_IN_MS} hidden={!isVisible && !isRouteOpen} style={shared.layer}>
        <SetFocus />
        <HeroGradient top {...shade} layerStyle={styles.upperShade} />
        {/* Menus open at the top and at the side: subtitles stay readable. */}
        {!isRouteOpen && <HeroGradient bottom {...shade} layerStyle={styles.lowerShade} />}
        <View style={[styles.body, isRouteOpen && styles.hidden]}>
          <View style={styles.details}>
            <VideoHeader
              title={getTitle(sources)}
              subTitle={playlistTitle}
              contentType={video?.type}
              timeString={getTimeRange(sources)}
            />
            {is4K && <Icon name={IconName.FOUR_K} width={FOUR_K_SIZE} height={FOUR_K_SIZE} />}
          </View>
          <LowerBlock
            hasRow={hasRow}
            hasHeading={hasFollowing}
            isRowFocused={isRowFocused}
            isRowTall={Boolean(matchId)}
          >
            <TimelineControlsWrapper>
              <VideoControls
                isPlaylist={hasRow}
                isOver={!!pastProgramme}
                thumbnailUrl={getChannelThumbnail(video)}
              />
            </TimelineControlsWrapper>
            {hasRow && (
              <RelatedContent
                isPlaylist={hasEpisodes}
                isLive={isLive}
                matchId={matchId}
                isVisible={isShowingControls}
                isLoading={isLoading}
                onFocusChange={handleRowFocus}
                setPopupUi={setPopupUi}
              />
            )}
          </LowerBlock>
        </View>
        {popupContent && (
          <View style={styles.popup} testID={VIDEO_PLAYER_ID.LIVE_START_PROMPT}>
            <LiveStartPromptPopup
              content={popupContent}
              playVideo={playNewVideo}
              closeOverlay={closePopup}
            />
          </View>
        )}
      </AnimateFadeIn>
    </FocusContainer>
  );
});

/**
 * Stands below the component but is read when that renders, after the whole module has run. The
 * same goes for the slide and the styles.
 */
const shade = { color: 'black', opacity: VIDEO_PLAYER_OPACITY_GRADIENT };
const slide = glide('transform', SLIDE_IN_MS);

const styles = StyleSheet.create({
  // In between, the picture stays as it is.
  upperShade: { height: Styles.DEVICE_HEIGHT * 0.45 },
  lowerShade: { top: 'auto', bottom: 0, height: Styles.DEVICE_HEIGHT * 0.7 },
  body: { height: Styles.DEVICE_HEIGHT },
  hidden: { display: 'none' },
  details: {
    flex: 1,
    // Televisions cut off their edges.
    paddingTop: Styles.DEVICE_HEIGHT * 0.05,
    paddingHorizontal: Styles.SCREEN_INSET,
  },
  lower: { height: em(18) },
  // The row alone is not as high as what its way down allows for.
  raised: { marginBottom: em(2.5) },
  lowest: { marginBottom: Styles.GUTTER_BIGGER },
  popup: {
    position: 'absolute',
    top: 0,
    start: 0,
    width: Styles.DEVICE_WIDTH,
    alignItems: 'center',
  },
});
