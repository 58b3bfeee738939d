/*
 * Offers the audio tracks as a `Menu` and reports the chosen one through `setAudioTrack`. The mark
 * goes by id, so a copied track object still counts as the current one.
 */
import type { ReactNode } from 'react';
import type { AudioTrack } from '../../../../tolvar/player/types';
import { HeadphonesIcon } from '../icons/WebSkinIcons';
import { Menu } from './Menu';

type Props = {
  audioTracks: AudioTrack[];
  audioTrack?: AudioTrack;
  setAudioTrack(track: AudioTrack): void;
  icon?: ReactNode;
};

export function AudioMenu({ audioTracks, audioTrack, setAudioTrack, icon }: Props) {
  // A lone track leaves nothing to choose, so not even the icon appears.
  if (audioTracks.length < 2) return null;
  return (
    <Menu
      name="Audio"
      className="kq-menu--audio kq-menu--with-check"
      icon={icon ?? <HeadphonesIcon />}
      items={audioTracks.map((track) => ({
        label: track.label,
        onClick: () => setAudioTrack(track),
        isActive: track.id === audioTrack?.id,
      }))}
    />
  );
}
