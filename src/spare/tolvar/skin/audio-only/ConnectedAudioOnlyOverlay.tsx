/*
 * Draws the player's face for sound without pictures: thumbnail, live label and title above, seek
 * bar below. Readiness from the player context decides what stands between them: before it the
 * countdown, if a start is given, and after it the volume and the language menu. The open state of
 * that menu lives here, because the dimming layer and the menu both follow it. Two effects tie the
 * player's overlay to this component, holding it active while the stream is ready and letting go
 * when the component leaves.
 */
import { useCallback, useEffect, useState } from 'react';
import { usePlayerContext } from '../../../../tolvar/container/usePlayerContext';
import '../base.css';
import { css } from '../../../../tolvar/layers/css';
import { ConnectedLive } from '../connected/playback';
import { ConnectedVolume } from '../connected/sliders';
import './audio-only.css';
import { ConnectedAudioLang } from './ConnectedAudioLang';
import { ConnectedAudioSeekBar } from './ConnectedAudioSeekBar';
import { ConnectedThumbnail } from './ConnectedThumbnail';
import { CountDown } from './CountDown';
import { Marquee } from './Marquee';

type Props = {
  title: string;
  /** When it starts, in milliseconds. */
  dateTime?: number;
  imgSrc?: string;
};

/** The face of a stream without pictures. */
export function ConnectedAudioOnlyOverlay({ title, dateTime, imgSrc }: Props) {
  const { state, overlayStates } = usePlayerContext();
  const { isReady, isReadonlyVolume, isOverlayActive } = state;
  const { keepOverlayActivated } = overlayStates;
  const [isModalActive, setIsModalActive] = useState(false);

  // There is no picture that the controls could be in the way of.
  useEffect(() => {
    // Acts only when the two differ, so it settles after one call. Should the overlay go inactive
    // while the stream is ready, the effect runs again and brings it back.
    if (isReady !== isOverlayActive) keepOverlayActivated(isReady);
  }, [isReady, isOverlayActive, keepOverlayActivated]);
  // Over the film that comes next they hide again.
  useEffect(() => () => keepOverlayActivated(false), [keepOverlayActivated]);

  // A given value wins, even false, since ?? passes over only null and undefined; without one the
  // state flips. Working from the state before keeps the function the same through every drawing.
  const toggleModal = useCallback(
    (isActive?: boolean) => setIsModalActive((before) => isActive ?? !before),
    [],
  );

  return (
    <div className="kq-audio-only__wrapper">
      <div className={css('kq-audio-overlay', { 'kq-audio-overlay--in': isModalActive })} />
      <div className="kq-audio-controls">
        <ConnectedThumbnail imgSrc={imgSrc} imgAlt={`${title} thumbnail`} dateTime={dateTime} />
        <div className="kq-audio-sub-controls">
          <div className={css('kq-audio-labels', { 'kq-audio-labels--ready': isReady })}>
            <ConnectedLive disableSeek />
            <Marquee text={title} />
          </div>
          {isReady && (
            <div
              className={css('kq-audio-volume-lang', {
                'kq-audio-volume-lang--readonly': isReadonlyVolume,
              })}
            >
              <ConnectedVolume sliderProps={{ orientation: 'horizontal' }} alwaysActive />
              <ConnectedAudioLang isModalActive={isModalActive} toggleModal={toggleModal} />
            </div>
          )}
          {!isReady && dateTime && <CountDown dateTime={dateTime} />}
        </div>
      </div>
      <ConnectedAudioSeekBar />
    </div>
  );
}
