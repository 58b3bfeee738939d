/*
 * Draws the page for any one side of the captions' look from its entry in `CAPTION_STYLES`, which
 * supplies the title, the rows, the present choice and the change to send.
 */
import { useState } from 'react';
import { usePlayerContext } from '../../../../../tolvar/container/usePlayerContext';
import { SettingsChoice, SettingsHeading, SettingsSubMenu } from '../blocks';
import type { TextTrackOption } from '../enums';
import { CAPTION_STYLES } from './captionStyles';

type Props = { option: TextTrackOption; goBack(): void };

/** Stays open, so that the viewer can try one after the other. */
export function CaptionStylePage({ option, goBack }: Props) {
  const { title, choices, getChoice, getChange } = CAPTION_STYLES[option];
  const { state, controls } = usePlayerContext();
  const settings = state.htmlTextTrackDisplaySettings;
  // Read from the player once, when the page first appears; from then on only a press here moves
  // the tick.
  const [selection, setSelection] = useState(() => getChoice(settings));
  return (
    <SettingsSubMenu>
      <SettingsHeading onClick={goBack}>{title}</SettingsHeading>
      {choices.map((choice) => (
        <SettingsChoice
          key={choice}
          label={choice}
          isActive={choice === selection}
          onClick={() => {
            // The present settings go along because a colour and its opacity share one field, and
            // the half not chosen must be carried over.
            controls.updateHtmlTextTrackDisplaySettings(getChange(choice, settings));
            setSelection(choice);
          }}
        />
      ))}
    </SettingsSubMenu>
  );
}
