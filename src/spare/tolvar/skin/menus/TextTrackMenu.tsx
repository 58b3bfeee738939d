/*
 * Offers subtitles and captions, grouped by kind. One kind becomes a plain `Menu` with the kind as
 * its header, several become a `MultiMenu` with a section for each. `getItems` builds the entries
 * of one kind, and the choice goes out through `setTextTrack`.
 */
import { memo, type ReactNode } from 'react';
import type { TextTrack } from '../../../../tolvar/player/types';
import { TextTracksIcon } from '../icons/WebSkinIcons';
import { getTextTrackTypes } from '../pieces/tracks';
import { isTextTrackEqual } from '../settings/utils';
import { Menu, MultiMenu, type SkinMenuItem } from './Menu';

type Props = {
  textTracks?: TextTrack[];
  currentTextTrack?: TextTrack;
  setTextTrack(track?: TextTrack): void;
  isTextTrackSelectionRestricted?: boolean;
  icon?: ReactNode;
};

function getItems(props: Props, kind: string, withOff: boolean): SkinMenuItem[] {
  const { textTracks = [], currentTextTrack, setTextTrack } = props;
  // Tracks without a label are left out, as their entry would have nothing to show.
  const items = textTracks
    .filter((track) => track.kind === kind && track.label)
    .map((track) => ({
      label: track.label,
      onClick: () => setTextTrack(track),
      isActive: isTextTrackEqual(track, currentTextTrack),
    }));
  // Without this check a kind with no usable track would consist of "Off" alone.
  if (!withOff || !items.length) return items;
  // Calling `setTextTrack` without a track is how captions are turned off; "Off" is marked as long
  // as there is no current track.
  return [...items, { label: 'Off', onClick: () => setTextTrack(), isActive: !currentTextTrack }];
}

export const TextTrackMenu = memo((props: Props) => {
  const { textTracks, isTextTrackSelectionRestricted, icon = <TextTracksIcon /> } = props;
  const kinds = getTextTrackTypes(textTracks);
  // "Off" applies to all kinds, so it is added once, to the last: with subtitles and captions it
  // follows the captions. A restricted selection goes without it.
  const sections = kinds.map((kind, index) =>
    getItems(props, kind, !isTextTrackSelectionRestricted && index === kinds.length - 1),
  );
  // With no kinds there is no first section, and nothing is drawn.
  const [items] = sections;
  if (!items) return null;
  if (sections.length === 1) {
    return (
      <Menu
        name="Subtitles/CC"
        className="kq-menu--levels kq-menu--with-check"
        header={kinds[0]}
        icon={icon}
        items={items}
      />
    );
  }
  return (
    <MultiMenu
      name="Subtitles/CC"
      className="kq-menu--levels kq-menu--multi-levels kq-menu--with-check"
      headings={kinds}
      icon={icon}
      sections={sections}
    />
  );
});
