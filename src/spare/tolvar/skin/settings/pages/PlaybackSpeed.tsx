/*
 * Offers the speeds given by the caller and ticks the one equal to the player's present rate; a
 * rate that isn't among them leaves every row without a tick.
 */
import { usePlayerContext } from '../../../../../tolvar/container/usePlayerContext';
import { SettingsChoice, SettingsHeading, SettingsSubMenu } from '../blocks';
import type { PlaybackSpeedEntry } from '../SettingsContext';

type Props = {
  collapseOnSelection: boolean;
  goBack(): void;
  playbackSpeeds: PlaybackSpeedEntry[];
};

export function PlaybackSpeed({ collapseOnSelection, goBack, playbackSpeeds }: Props) {
  const { state, controls } = usePlayerContext();
  const { playbackRate } = state;
  return (
    <SettingsSubMenu>
      <SettingsHeading onClick={goBack}>Playback speed</SettingsHeading>
      {playbackSpeeds.map((entry) => {
        // A bare number is its own label: 0.5 becomes label 0.5 and value 0.5. The value is also
        // the row's key, so no two entries may share one.
        const { label, value } = typeof entry === 'number' ? { label: entry, value: entry } : entry;
        return (
          <SettingsChoice
            key={value}
            label={label}
            isActive={playbackRate === value}
            onClick={() => {
              controls.setPlaybackRate(value);
              if (collapseOnSelection) goBack();
            }}
          />
        );
      })}
    </SettingsSubMenu>
  );
}
