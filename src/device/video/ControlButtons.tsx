/**
 * Which buttons stand here, and in what order, is the television's own matter: a real device draws
 * its own row. The app's part ends at `getPlayerButtons`, which says what each may do.
 */
import { ControlButton } from './ControlButton';
import styles from './controls.module.css';
import type { Playback, PlaybackState } from './Playback';
import type { NativeVideoProps } from './types';

/**
 * The row keeps no state of its own: what is drawn follows from these properties at each render.
 * Its element carries `data-last-row`, by which Controls knows that a press of down from here
 * leads to the shelf.
 */
type ControlButtonsProps = {
  playback: Playback;
  /**
   * `isPaused` picks both icon and words of the first button, and a press asks for the opposite:
   * while paused it shows play and calls `setPaused(false)`.
   */
  state: PlaybackState;
  /**
   * Besides the flags in `buttons`, some entries have conditions of their own: statistics also
   * need `hasStats`, and the button for more videos goes by a list that isn't empty, with no flag
   * at all.
   */
  player: NativeVideoProps;
  /** One step through the stream. */
  onStep: (direction: 1 | -1) => void;
  /**
   * Controls answers this by changing to its layer of languages; nothing is opened here.
   */
  onTracks: () => void;
};

/** The row below the timeline: what this item, and the app around it, let the viewer do. */
export function ControlButtons({ playback, state, player, onStep, onTracks }: ControlButtonsProps) {
  // Without `buttons` the entries that hang on a flag stay away. 'HIDDEN' takes out play, rewind
  // and forward together; 'INACTIVE' draws them disabled, and ControlButton then leaves out their
  // `data-focused`. The other buttons don't depend on this value. Controls falls back on the play
  // button for focus, so its name here and the key there must change together.
  const { buttons = {}, translations = {}, stateMiddleCoreControls: middle = 'ACTIVE' } = player;
  // A single audio language leaves nothing to choose, whereas a single subtitle language is
  // enough. One audio and no subtitles give false; one audio and one subtitle language give true.
  const hasTracks = state.audioLanguages.length > 1 || state.subtitleLanguages.length > 0;
  return (
    <div className={styles.buttons} data-last-row="" data-guide="open">
      {middle !== 'HIDDEN' && (
        <>
          <ControlButton
            name="PLAY"
            icon={state.isPaused ? 'play' : 'pause'}
            label={
              state.isPaused ? translations.player_play_button : translations.player_pause_button
            }
            isDisabled={middle === 'INACTIVE'}
            onPress={() => playback.setPaused(!state.isPaused)}
          />
          <span className={styles.steps}>
            <ControlButton
              name="REWIND"
              icon="rewind"
              label={translations.rewind}
              isDisabled={middle === 'INACTIVE'}
              onPress={() => onStep(-1)}
            />
            <ControlButton
              name="FORWARD"
              icon="forward"
              label={translations.fastForward}
              isDisabled={middle === 'INACTIVE'}
              onPress={() => onStep(1)}
            />
          </span>
        </>
      )}
      {/* From a programme that is over no way leads on to what is live. */}
      {playback.isLive && !player.source.limitedSeekableRange?.end && !state.isAtLiveEdge && (
        <ControlButton
          name="GO_LIVE"
          icon="live"
          label={translations.goLive}
          onPress={() => playback.goLive()}
        />
      )}
      <span className={styles.space} />
      {hasTracks && (
        <ControlButton
          name="TRACKS"
          icon="tracks"
          label={translations.player_audio_and_subtitles_button}
          onPress={onTracks}
        />
      )}
      {buttons.annotations && (
        <ControlButton
          name="ANNOTATIONS"
          icon="annotations"
          label={translations.annotations}
          onPress={player.onAnnotationsButtonClick}
        />
      )}
      {buttons.epg && (
        <ControlButton
          name="EPG"
          icon="epg"
          label={translations.player_epg_button}
          onPress={player.onEpgIconClick}
        />
      )}
      {buttons.stats && player.hasStats && (
        <ControlButton
          name="STATS"
          icon="stats"
          label={translations.player_stats_button}
          onPress={player.onStatsIconClick}
        />
      )}
      {buttons.favourite && (
        <ControlButton
          name="FAVOURITE"
          icon="heart"
          isFilled={player.isFavourite}
          label={translations.favourite}
          onPress={player.onFavouriteButtonClick}
        />
      )}
      {buttons.watchlist && (
        <ControlButton
          name="WATCHLIST"
          icon="watchlist"
          label={translations.watchlist}
          onPress={player.onWatchlistButtonClick}
        />
      )}
      {!!player.relatedVideos?.items.length && (
        <ControlButton
          name="MORE"
          icon="more"
          label={translations.moreVideos}
          onPress={player.onRelatedVideosIconClicked}
        />
      )}
    </div>
  );
}
