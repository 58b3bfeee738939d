/*
 * Draws the playing video and the layers over it: a side menu, the details or loading layer, the
 * teaser for the next item, and a prompt to start a programme from its beginning. Flags in the
 * groups of props decide which layers exist, and the order of the siblings decides which lies on
 * top. Nothing is stored here: the groups come from the parent and the chapters from a context.
 * The drawing is memoised on the members of the groups, so a caller has to pass new values when
 * something is to change on screen.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { shallowEqual } from 'react-redux';
import { FLAGS } from '../../../core/platform/flags';
import { $realm } from '../../../core/realm';
import { VideoPlayer } from '../../../playback/native-player/VideoPlayer';
import { useAnnotationsContext } from '../../../playback/screen/contexts/AnnotationsContext';
import { OVERLAY_TYPE } from '../../../playback/screen/overlayType';
import type { PropertyGroups } from '../../../playback/screen/types';
import { LiveStartPromptPopup } from '../../../player-overlays/LiveStartPromptPopup';
import { AnnotationsOverlayContainer } from '../../../player-overlays/menus/annotations/AnnotationsOverlay';
import { EPGOverlayContainer } from '../../../player-overlays/menus/epg/EPGOverlay';
import { SubEventsOverlayContainer } from '../../../player-overlays/menus/SubEventsOverlay';
import { WatchlistOverlayContainer } from '../../../player-overlays/menus/watchlist/WatchlistOverlay';
import { TeaserOverlay } from '../../../player-overlays/TeaserOverlay';
import { Styles } from '../../../theme/styles';
import { PageLoader } from '../../../ui/components/PageLoader';
import { VideoOverlay } from './VideoOverlay';

/** The menu beside the playing video; one at a time. */
function MenuOverlay(groups: PropertyGroups) {
  const { menuOverlayProps, epgOverlayContainerProps, subEventOverlayContainerProps } = groups;
  const { data } = groups.videoPlayerProps;
  const { hasEPG } = epgOverlayContainerProps;
  // This comes through a hook and not through the groups, so new chapters can redraw the menu even
  // when the memo comparison finds the groups equal.
  const hasAnnotations = useAnnotationsContext().chapters.length > 0;

  // The chosen type is not enough: each menu also checks that it has something to show or is
  // switched on, and otherwise yields null.
  switch (menuOverlayProps.menuOverlayType) {
    case OVERLAY_TYPE.EPG:
      // The menu props are spread last and win over an EPG prop of the same name; the two ids
      // after them win over both.
      return FLAGS.epg && hasEPG ? (
        <EPGOverlayContainer
          {...epgOverlayContainerProps}
          {...menuOverlayProps}
          channelId={data.programmingInfo?.channelId}
          epgId={data.epgId}
        />
      ) : null;
    case OVERLAY_TYPE.ANNOTATIONS:
      return hasAnnotations ? <AnnotationsOverlayContainer {...menuOverlayProps} /> : null;
    case OVERLAY_TYPE.SUBEVENTS:
      // The EPG takes precedence: an item with both sub-events and an EPG gets null here.
      return FLAGS.fighterStats && subEventOverlayContainerProps.hasSubEvents && !hasEPG ? (
        <SubEventsOverlayContainer {...subEventOverlayContainerProps} {...menuOverlayProps} />
      ) : null;
    case OVERLAY_TYPE.WATCHLIST:
      return $realm.dataRaw.watchlistsEnabled ? (
        <WatchlistOverlayContainer
          menuOverlayProps={menuOverlayProps}
          contentId={data.id}
          contentType="VOD"
        />
      ) : null;
    default:
      // The interstitial popup ends up here too, since Layout draws it itself, outside the
      // conditions for menus.
      return null;
  }
}

/** Offers to see the programme of another channel from its beginning. */
function StartPopup({ videoPlayerProps, menuOverlayProps }: PropertyGroups) {
  const { popupContent, animateMenuOverlay } = menuOverlayProps;
  // The type may already be set to the popup while it has no content yet; then nothing covers the
  // player.
  if (!popupContent) return null;
  return (
    <View style={styles.popup}>
      <LiveStartPromptPopup
        content={popupContent}
        closeOverlay={animateMenuOverlay}
        playVideo={videoPlayerProps.playNewVideo}
      />
    </View>
  );
}

/** The player and, in their order above it, everything that can lie over it. */
function Layout(groups: PropertyGroups) {
  const { videoPlayerProps, videoOverlayProps, nextOverlayProps, menuOverlayProps } = groups;
  const { hasVideoBackground, isDisplayingEPG, showInfo, showNextOverlay } = videoPlayerProps;
  const { showVideoOverlay, videoIsLoading, videoLoaded, videoPaused } = videoOverlayProps;
  const { showMenuOverlay, isMenuOverlayAnimating, menuOverlayType } = menuOverlayProps;
  const hasAnnotations = useAnnotationsContext().chapters.length > 0;
  // A closing menu has showMenuOverlay false but isMenuOverlayAnimating true, and stays mounted
  // until the animation is over. Without the second flag it would vanish at once.
  const hasMenu =
    !hasVideoBackground && !showVideoOverlay && (showMenuOverlay || isMenuOverlayAnimating);

  // Under the details the player is shrunk and made transparent but stays mounted, so it keeps its
  // state; a paused one remains visible. The layer above it likewise stays and only changes its
  // style.
  return (
    <>
      <View style={showVideoOverlay && !videoPaused ? styles.hiddenPlayer : styles.player}>
        <VideoPlayer {...videoPlayerProps} hasAnnotations={hasAnnotations} />
      </View>
      {hasMenu && <MenuOverlay {...groups} />}
      {!hasVideoBackground && (
        <View style={showVideoOverlay || showInfo || videoIsLoading ? styles.layer : styles.hidden}>
          {showVideoOverlay && !showNextOverlay && <VideoOverlay {...videoOverlayProps} />}
          {/* The player has buttons of its own once it has loaded. */}
          {videoIsLoading && <PageLoader holdsFocus={!videoLoaded} />}
        </View>
      )}
      {!isDisplayingEPG && !videoIsLoading && showNextOverlay && (
        <View style={styles.layer}>
          <TeaserOverlay {...nextOverlayProps} />
        </View>
      )}
      {showMenuOverlay && menuOverlayType === OVERLAY_TYPE.INTERSTITIAL_POPUP && (
        <StartPopup {...groups} />
      )}
    </>
  );
}

/**
 * The groups are built anew at each drawing of the screen, but what is in them keeps its identity.
 * A reloaded session may bring equal streams that are to start afresh, so nothing deeper is compared.
 */
const hasSameGroups = (before: PropertyGroups, after: PropertyGroups) =>
  (Object.keys(after) as (keyof PropertyGroups)[]).every(
    (name) => name === 'videoBackgroundProps' || shallowEqual(before[name], after[name]),
  );

/**
 * One level is compared within each group: a new function or object in a group causes a redraw, a
 * rebuilt group with the same members does not. The background props are left out because nothing
 * drawn here reads them.
 */
export const VideoPlayerWrapper = memo(Layout, hasSameGroups);

/**
 * Read once when the module loads, so the popup keeps this size from then on.
 */
const { DEVICE_HEIGHT: height, DEVICE_WIDTH: width } = Styles;

/**
 * The layer covers the whole screen, but with box-none it takes no touches itself; they reach its
 * children or what lies beneath.
 */
const styles = StyleSheet.create({
  player: { opacity: 1, height: '100%' },
  hiddenPlayer: { opacity: 0, height: 0 },
  layer: {
    ...StyleSheet.absoluteFill,
    opacity: 1,
    width: '100%',
    height: '100%',
    pointerEvents: 'box-none',
  },
  hidden: { position: 'absolute', opacity: 0, width: 0, height: 0 },
  popup: { position: 'absolute', height, width, alignItems: 'center', justifyContent: 'center' },
});
