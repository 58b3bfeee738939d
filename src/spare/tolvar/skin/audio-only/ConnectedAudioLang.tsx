/*
 * Connects the audio dialog to the player: it shows the current track on a button that opens the
 * choice, and hands the tracks and their setter from the player context to the dialog. Whether the
 * dialog is open is kept by the parent.
 */
import { usePlayerContext } from '../../../../tolvar/container/usePlayerContext';
import { CaretDown } from '../icons/WebSkinIcons';
import { AudioLangModal } from './AudioLangModal';

type Props = { isModalActive: boolean; toggleModal(isActive?: boolean): void };

export function ConnectedAudioLang({ isModalActive, toggleModal }: Props) {
  const { state, controls } = usePlayerContext();
  const { audioTrack, audioTracks } = state;
  // With fewer than two tracks there is nothing to choose, so button and dialog are both left out.
  if (audioTracks.length < 2) return null;
  return (
    <div className="kq-audio-menu">
      <span className="kq-audio-menu__label">Audio:</span>
      <button
        type="button"
        className="kq-audio-menu__current-track"
        aria-haspopup="dialog"
        aria-expanded={isModalActive}
        onClick={() => toggleModal()}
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
        toggleModal={toggleModal}
        isModalActive={isModalActive}
      />
    </div>
  );
}
