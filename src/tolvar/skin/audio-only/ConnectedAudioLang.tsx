/*
 * Shows the current sound track as a button that opens a dialog with the others. The parent holds
 * whether the dialog is open; the tracks and their setter come from the player context. Button and
 * dialog share one toggle, which also looks after the focus.
 */
import { useRef } from 'react';
import { usePlayerContext } from '../../container/usePlayerContext';
import { CaretDown } from '../icons/WebSkinIcons';
import { AudioLangModal } from './AudioLangModal';

type Props = { isModalActive: boolean; toggleModal(isActive?: boolean): void };

export function ConnectedAudioLang({ isModalActive, toggleModal }: Props) {
  const { state, controls } = usePlayerContext();
  const { audioTrack, audioTracks } = state;
  const menu = useRef<HTMLDivElement>(null);
  const button = useRef<HTMLButtonElement>(null);
  // With one track there is nothing to choose. The return must stay below the hooks, which React
  // needs in the same order at each render.
  if (audioTracks.length < 2) return null;

  // Focus outside the menu is left where it is.
  const toggle = (isActive?: boolean) => {
    toggleModal(isActive);
    // What closes takes no focus with it.
    if (menu.current?.contains(document.activeElement)) button.current?.focus();
  };
  return (
    <div ref={menu} className="kq-audio-menu">
      <span className="kq-audio-menu__label">Audio:</span>
      <button
        type="button"
        ref={button}
        className="kq-audio-menu__current-track"
        aria-haspopup="dialog"
        aria-expanded={isModalActive}
        onClick={() => toggle()}
      >
        <span className="kq-btn-flex">
          {audioTrack?.label}
          <CaretDown />
        </span>
      </button>
      <AudioLangModal
        tracks={audioTracks}
        currentTrack={audioTrack}
        setAudioTrack={controls.setAudioTrack}
        toggleModal={toggle}
        isModalActive={isModalActive}
      />
    </div>
  );
}
