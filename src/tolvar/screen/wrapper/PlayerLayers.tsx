/*
 * Draws the layers above the picture and decides which of them may be seen together. During a
 * break the ad layer takes the place of both the controls and the teaser; outside a break the
 * teaser, when asked for, takes the place of the controls. The logo and the captions stay mounted
 * in all these cases. Everything sits inside PlayerContainer, where Captions reads the current
 * text track from the player context, while the wrapper passes down the rest as plain props. A
 * player is required, so the caller draws these layers once it has one.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { EContentType } from '../../../data/content/enums';
import { checkLangDirection, getIsoLang, getLocale } from '../../../i18n/locale';
import { TEXT_TRACK_ID } from '../../../playback/helpers/playerConstants';
import { TeaserOverlay } from '../../../player-overlays/TeaserOverlay';
import { AudioOnlyBackground } from '../../../player-overlays/web/AudioOnlyBackground';
import { AdOverlay } from '../../../player-overlays/web/ads/AdOverlay';
import { VideoPlayerOverlay } from '../../../player-overlays/web/VideoPlayerOverlay';
import { isOverlayWithSubtitlesOffsetRoute } from '../../../store/overlaySelectors';
import { useStore } from '../../../store/useStore';
import { PlayerContainer } from '../../container/PlayerContainer';
import { usePlayerContext } from '../../container/usePlayerContext';
import { ConnectedContentOverlay } from '../../layers/ConnectedContentOverlay';
import { ConnectedResizingLogo } from '../../layers/ConnectedResizingLogo';
import { ConnectedTextTrack } from '../../layers/ConnectedTextTrack';
import type { Player } from '../../player/Player';
import { transformLogoUrl } from './transformLogoUrl';
import type { HeldState, WrapperProps } from './types';

/** Clear of the controls, and in the direction of their own writing. */
function Captions({ hasOpenControls }: { hasOpenControls: boolean }) {
  const { currentTextTrack } = usePlayerContext().state;
  // The hook stands first in the condition so that it runs at each render. Behind hasOpenControls
  // it would be skipped at times, which breaks React's order of hooks.
  const isLifted = useStore(isOverlayWithSubtitlesOffsetRoute) && hasOpenControls;
  // With no current track the direction follows the app's own locale. A right-to-left track gives
  // "subtitle-direction--rtl" even when the app itself is in a left-to-right language.
  const isRTL = checkLangDirection(getIsoLang(currentTextTrack?.lang ?? getLocale()));
  const direction = `subtitle-direction--${isRTL ? 'rtl' : 'ltr'}`;
  return (
    <div className={isLifted ? `videoControlsPlaylistOpen ${direction}` : direction}>
      <ConnectedTextTrack id={TEXT_TRACK_ID} resetFontSize={false} />
    </div>
  );
}

/**
 * Picks single fields and not the whole held state. The playing time changes all the while and is
 * not among them, so memo can skip these layers on a mere time update. A field that changes often
 * would undo that.
 */
type Props = Pick<
  WrapperProps,
  | 'video'
  | 'isLive'
  | 'isPlaylist'
  | 'followingVods'
  | 'loadNextVideo'
  | 'playlistId'
  | 'seasonId'
  | 'playlistTitle'
  | 'pastProgramme'
  | 'showControlsOverlay'
  | 'showTeaseOverlay'
> &
  Pick<HeldState, 'isPlayingBreak' | 'iconClickFallbackImage' | 'isLoading' | 'matchId'> & {
    player: Player;
    areControlsShown: boolean;
  };

/** What lies over the picture. */
export const PlayerLayers = memo(function PlayerLayers(props: Props) {
  const { video, isLive, followingVods, areControlsShown, showTeaseOverlay } = props;
  // The default counts for undefined alone: an explicit false hides the controls.
  const { isPlayingBreak, showControlsOverlay = true } = props;
  // An empty list of following items counts as no episodes. With episodes, Captions is told that
  // the controls are closed, so the captions are not lifted even while the controls are shown.
  const hasEpisodes = props.isPlaylist && followingVods.length > 0;
  return (
    <PlayerContainer player={props.player}>
      {video.audioOnly && (
        <AudioOnlyBackground
          backgroundImage={video.thumbnailUrl}
          isControlsOpen={areControlsShown}
        />
      )}
      {isPlayingBreak && (
        <AdOverlay
          isLive={isLive}
          iconClickFallbackImage={props.iconClickFallbackImage}
          showPlayPause={areControlsShown}
        />
      )}
      {!isPlayingBreak && showControlsOverlay && !showTeaseOverlay && (
        <VideoPlayerOverlay
          playlistTitle={props.playlistTitle}
          multiVideoId={props.playlistId ?? props.seasonId}
          pastProgramme={props.pastProgramme}
          contentType={props.seasonId ? EContentType.VOD_SEASON : EContentType.PLAYLIST}
          isLive={isLive}
          isShowingControls={areControlsShown}
          isLoading={props.isLoading}
          matchId={props.matchId}
        />
      )}
      {!isPlayingBreak && showTeaseOverlay && (
        <View style={styles.teaser}>
          <TeaserOverlay data={followingVods[0] ?? null} onPress={() => props.loadNextVideo()} />
        </View>
      )}
      <ConnectedContentOverlay dynamicFontSize>
        {/* It would show through below the buttons. */}
        <div style={{ visibility: areControlsShown ? 'hidden' : 'visible' }}>
          <ConnectedResizingLogo transformUrl={transformLogoUrl} />
        </div>
        <Captions hasOpenControls={areControlsShown && !hasEpisodes} />
      </ConnectedContentOverlay>
    </PlayerContainer>
  );
});

const styles = StyleSheet.create({ teaser: { ...StyleSheet.absoluteFill } });
