/*
 * Connects the buttons and modals for fullscreen, Picture-in-Picture, AirPlay and Chromecast to
 * the player's context. The buttons' operations pass through useAndShow, which activates the timed
 * overlay right after the call and doesn't wait for any result. The modals take their active flag
 * from the same state that the operations are meant to change.
 */
import { usePlayerContext } from '../../../../tolvar/container/usePlayerContext';
import { connect } from '../../../../tolvar/layers/connect';
import {
  AirPlayButton,
  ChromecastButton,
  Fullscreen,
  PictureInPictureButton,
} from '../controls/buttons';
import { ChromecastModal, PictureInPictureModal } from '../layers/Modal';
import { useAndShow } from './useAndShow';

/*
 * Where the picture is shown: the whole screen, a small window, another device.
 */

export const ConnectedFullscreen = connect(Fullscreen, () => {
  const { state, controls } = usePlayerContext();
  return {
    isFullscreen: state.isFullscreenActive,
    onClick: useAndShow(controls.toggleFullscreen),
  };
});

export const ConnectedPictureInPictureButton = connect(PictureInPictureButton, () => {
  const { state, controls } = usePlayerContext();
  const { isPipActive, isPipSupported } = state;
  // The operation is chosen at each render: exitPip while the small window is active, requestPip
  // otherwise. The button therefore depends on a new render after isPipActive changes.
  return {
    isPipSupported,
    onClick: useAndShow(isPipActive ? controls.exitPip : controls.requestPip),
  };
});

export const ConnectedPictureInPictureModal = connect(PictureInPictureModal, () => {
  const { state, controls } = usePlayerContext();
  // Closing from the modal calls exitPip directly, without bringing up the controls as the button
  // does.
  return {
    isActive: state.isPipActive,
    title: 'Picture-in-Picture',
    description: 'This video is playing in Picture-in-Picture mode. Click below to close.',
    button: { title: 'Close', onClick: controls.exitPip },
  };
});

export const ConnectedAirPlayButton = connect(AirPlayButton, () => {
  const { state, controls } = usePlayerContext();
  return {
    show: state.showAirPlay,
    isAirPlaying: state.isAirPlaying,
    showAirPlayTargetPicker: useAndShow(controls.showAirPlayTargetPicker),
  };
});

export const ConnectedChromecastButton = connect(ChromecastButton, () => {
  const { state, controls } = usePlayerContext();
  return {
    show: state.showCast,
    castState: state.castState,
    startCasting: useAndShow(controls.startCasting),
  };
});

export const ConnectedChromecastModal = connect(ChromecastModal, () => {
  const { isCasting, castDeviceName } = usePlayerContext().state;
  // The title is markup rather than a string here, so that the device name can stand out by its
  // weight.
  return {
    isActive: isCasting,
    title: (
      <div className="kq-modal__title">
        <h2 style={{ fontWeight: 400 }}>
          Casting on <span style={{ fontWeight: 600 }}>{castDeviceName}</span>
        </h2>
      </div>
    ),
  };
});
