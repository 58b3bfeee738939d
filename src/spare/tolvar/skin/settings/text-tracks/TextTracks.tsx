/*
 * Decides which of three levels of the caption menu is drawn, and tells the parent through
 * `selectSubMenuItem` at each move between them. No item means the list of tracks.
 */
import { useState } from 'react';
import { type SubMenuItem, SubMenuOption, type TextTrackOption } from '../enums';
import { CaptionStylePage } from './CaptionStylePage';
import { TextTrackOptions } from './TextTrackOptions';
import { TextTracksList } from './TextTracksList';

type Props = {
  collapseOnSelection: boolean;
  goBack(): void;
  selectSubMenuItem(item?: SubMenuItem): void;
};

/** The tracks; behind them how captions look; behind that a page for each side of it. */
export function TextTracks({ collapseOnSelection, goBack, selectSubMenuItem }: Props) {
  // Stays true while a single option's page is open, so that clearing `activeOption` falls back to
  // the list of options and not to the tracks.
  const [showsOptions, setShowsOptions] = useState(false);
  const [activeOption, setActiveOption] = useState<TextTrackOption>();

  // Without an option this is the way back from a page to the list of options.
  const setActiveTextTrackOption = (option?: TextTrackOption) => {
    selectSubMenuItem(option ?? SubMenuOption.SHOW_TEXT_TRACK_OPTIONS);
    setActiveOption(option);
  };

  if (activeOption) {
    return <CaptionStylePage option={activeOption} goBack={() => setActiveTextTrackOption()} />;
  }
  if (showsOptions) {
    return (
      <TextTrackOptions
        setActiveTextTrackOption={setActiveTextTrackOption}
        goBack={() => {
          selectSubMenuItem();
          setShowsOptions(false);
        }}
      />
    );
  }
  return (
    <TextTracksList
      collapseOnSelection={collapseOnSelection}
      openSubMenu={() => {
        selectSubMenuItem(SubMenuOption.SHOW_TEXT_TRACK_OPTIONS);
        setShowsOptions(true);
      }}
      goBack={() => {
        // Clears the parent's item before leaving, so that none outlasts the menu.
        selectSubMenuItem();
        goBack();
      }}
    />
  );
}
