/*
 * Lets the viewer pick an audio track: a press hands the track to the player's controls, and the
 * tick follows once the player's state names that track.
 */
import { usePlayerContext } from '../../../../../tolvar/container/usePlayerContext';
import { SettingsChoice, SettingsHeading, SettingsSubMenu } from '../blocks';

type Props = { collapseOnSelection: boolean; goBack(): void };

export function AudioTracks({ collapseOnSelection, goBack }: Props) {
  const { state, controls } = usePlayerContext();
  const { audioTracks, audioTrack } = state;
  // One track leaves nothing to choose, so not even the heading is drawn.
  if (audioTracks.length <= 1) return null;
  return (
    <SettingsSubMenu>
      <SettingsHeading onClick={goBack}>Audio</SettingsHeading>
      {audioTracks.map((track) => (
        <SettingsChoice
          key={track.id}
          label={track.label}
          isActive={track.id === audioTrack?.id}
          onClick={() => {
            controls.setAudioTrack(track);
            if (collapseOnSelection) goBack();
          }}
        />
      ))}
    </SettingsSubMenu>
  );
}
