/*
 * The header button that opens the choice of audio, subtitles and caption style. On a press it
 * gathers tracks, setters and caption settings from the player context into one payload, so the
 * overlay can work without reading that context. While mounted, it also applies the caption style
 * of the device to the player, whether or not the overlay is ever opened.
 */
import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { useRealmSettings } from '../../../core/realm/settingsContext';
import { formatToCCDisplaySetting } from '../../../data/captions/captionStyleBuilders';
import { Overlays } from '../../../data/overlay/model';
import { FocusKeys } from '../../../focus/focusKeys';
import { BUTTON_LABELS, TRANSLATION_LABELS } from '../../../i18n/labelKeys';
import { useTranslate } from '../../../i18n/TranslationContext';
import { IconName } from '../../../icons/IconName';
import { useStore } from '../../../store/useStore';
import { Styles } from '../../../theme/styles';
import { usePlayerContext } from '../../../tolvar/container/usePlayerContext';
import type { TextTrack } from '../../../tolvar/player/types';
import { useOverlay } from '../../../ui/overlays/OverlayContext';
import type { LanguagePayload } from '../../captions/types';
import { overlayOverride } from '../styles';
import { VideoControlsButton } from '../VideoControlsButton';

/** Captions look as the device says, where it does. */
function useDeviceCaptionStyle() {
  const { updateHtmlTextTrackDisplaySettings } = usePlayerContext().controls;
  const { appSettings, systemSettings } = useStore((state) => state.subtitlesCustomisation);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the viewer's own changes reach the player by themselves
  useEffect(() => {
    // Without any setting from the device nothing is applied, and the player keeps the style it
    // has.
    if (!Object.keys(systemSettings).length) return;
    // The order of the spread matters: where both set the same option, the device wins, and
    // options that only the app sets stay.
    const style = { ...appSettings, ...systemSettings };
    for (const option of Object.values(style)) {
      // Each option is converted with the whole merged style at hand and sent as a change of its
      // own. Options that yield no change are skipped.
      const change = formatToCCDisplaySetting(option, style);
      if (change) updateHtmlTextTrackDisplaySettings(change);
    }
  }, [systemSettings]);
}

/** Leads to the languages of sound and subtitles. */
export function LanguageSelection() {
  const { player, state, controls } = usePlayerContext();
  const { audioTracks, textTracks, isPaused } = state;
  const { htmlTextTrackDisplaySettings, isTextTrackSelectionRestricted } = state;
  const { audioSubtitleLanguages } = useRealmSettings();
  const navigation = useContext(NavigationContext);
  const { openOverlay } = useOverlay();
  const { translate } = useTranslate();
  useDeviceCaptionStyle();

  // Builds the payload at the press from the values of the latest render. Track lists, isPaused
  // and the display settings are therefore a snapshot, whereas the active tracks are passed as
  // functions that the overlay can call when it needs them.
  const open = () => {
    // Where the tenant has subtitles of its own for each sound, these stand in place of none.
    const label = audioSubtitleLanguages?.audioToSubtitleLanguages
      ? TRANSLATION_LABELS.CLOSED_CAPTION_DEFAULT
      : TRANSLATION_LABELS.SUBTITLES_OFF;
    // An entry made up for the list, not a track of the stream. It stands first among the
    // subtitles, so there is an entry to choose even when the stream has no text tracks.
    const none: TextTrack = { label: translate(label), lang: '', src: '', kind: '' };
    const payload: LanguagePayload = {
      audio: {
        setTrack: controls.setAudioTrack,
        getActiveTrack: controls.getAudioTrack,
        tracks: audioTracks,
      },
      subtitles: {
        // A track without a language, or no track at all, reaches the player as undefined instead
        // of as a track that it would have to look up.
        setTrack: (track) => controls.setTextTrack(track?.lang ? track : undefined),
        getActiveTrack: controls.getTextTrack,
        tracks: [none, ...textTracks],
        isTextTrackSelectionRestricted,
      },
      closedCaption: {
        setDisplaySettings: controls.updateHtmlTextTrackDisplaySettings,
        activeDisplaySettings: htmlTextTrackDisplaySettings,
        resetDisplaySettings: controls.resetHtmlTextTrackDisplaySettings,
      },
      overlayStyles: { backgroundColor: 'transparent' },
      navigation,
      pauseVideo: controls.pause,
      playVideo: controls.play,
      wasVideoPausedByUser: isPaused,
      player,
    };
    openOverlay(Overlays.LanguageOptions, payload, overlayOverride);
  };

  return (
    <VideoControlsButton
      label={BUTTON_LABELS.AUDIO_AND_SUBTITLES}
      iconName={IconName.SUBTITLE}
      focusKey={FocusKeys.PLAYER_LANGUAGE}
      textStyle={styles.lastItem}
      action={open}
    />
  );
}

// The longest words stand nearest to the edge.
const styles = StyleSheet.create({ lastItem: { marginStart: -Styles.GUTTER_XLARGE } });
