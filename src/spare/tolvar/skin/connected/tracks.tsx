/*
 * Connects the audio, quality level and text track menus to the player's context. The hooks pass
 * on the current choice, the list to choose from and the setter, unchanged, so a choice goes
 * straight to the player's controls.
 */
import { usePlayerContext } from '../../../../tolvar/container/usePlayerContext';
import { connect } from '../../../../tolvar/layers/connect';
import { AudioMenu } from '../menus/AudioMenu';
import { LevelsMenu } from '../menus/LevelsMenu';
import { TextTrackMenu } from '../menus/TextTrackMenu';

export const ConnectedAudioMenu = connect(AudioMenu, () => {
  const { state, controls } = usePlayerContext();
  const { audioTrack, audioTracks } = state;
  return { audioTrack, audioTracks, setAudioTrack: controls.setAudioTrack };
});

export const ConnectedLevelsMenu = connect(LevelsMenu, () => {
  const { state, controls } = usePlayerContext();
  const { level, levels, levelVariant, levelVariants } = state;
  // Levels and level variants share one setter.
  return { level, levels, levelVariant, levelVariants, setLevel: controls.setLevel };
});

export const ConnectedTextTrackMenu = connect(TextTrackMenu, () => {
  const { state, controls } = usePlayerContext();
  const { currentTextTrack, textTracks } = state;
  return { currentTextTrack, textTracks, setTextTrack: controls.setTextTrack };
});
