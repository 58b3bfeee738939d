/*
 * Lists the caption tracks below a heading with a way back and, where the look can be changed, a
 * way to the options. A press sets the track and, if the caller wants it, leads back.
 */
import { useRef } from 'react';
import { usePlayerContext } from '../../../../../tolvar/container/usePlayerContext';
import type { TextTrack } from '../../../../../tolvar/player/types';
import { SettingsChoice, SettingsNavHeading, SettingsSubMenu } from '../blocks';
import { isTextTrackEqual } from '../utils';

type Props = { collapseOnSelection: boolean; goBack(): void; openSubMenu(): void };

export function TextTracksList({ collapseOnSelection, goBack, openSubMenu }: Props) {
  const { state, controls } = usePlayerContext();
  const { currentTextTrack, textTracks, useHtmlTextTracks, isCasting } = state;
  // Takes the "Off" row away, so that the viewer can change tracks but not do without one here.
  const { isTextTrackSelectionRestricted } = state;
  // Filled by the heading's back button, which gets the focus when the page is shown.
  const backRef = useRef<HTMLButtonElement>(null);

  // No track means that captions are turned off; "Off" is ticked as long as there is no current
  // track.
  const choose = (track?: TextTrack) => {
    controls.setTextTrack(track);
    if (collapseOnSelection) goBack();
  };

  return (
    <SettingsSubMenu refObject={backRef}>
      <SettingsNavHeading
        label="Subtitles/CC"
        goBack={goBack}
        backRef={backRef}
        // Only captions that the player draws itself can look otherwise.
        more={useHtmlTextTracks && !isCasting && { label: 'Options', open: openSubMenu }}
      />
      {!isTextTrackSelectionRestricted && (
        <SettingsChoice label="Off" isActive={!currentTextTrack} onClick={() => choose()} />
      )}
      {textTracks.map((track, index) => (
        <SettingsChoice
          // biome-ignore lint/suspicious/noArrayIndexKey: two tracks may be alike in all else.
          key={`${track.lang}${track.kind}${track.label}${index}`}
          label={track.label}
          isActive={isTextTrackEqual(track, currentTextTrack)}
          onClick={() => choose(track)}
        />
      ))}
    </SettingsSubMenu>
  );
}
