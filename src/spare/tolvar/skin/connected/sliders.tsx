/*
 * Connects the seek bar, the volume and the time display to the player's context. A value that the
 * viewer picks on a slider is held by useHeldValue and shown in place of the player's own until
 * the player's event or a timeout releases it. Drags and keyboard nudges also act on the overlay,
 * so that the controls stay while they are in use.
 */
import type { Ref } from 'react';
import {
  usePlayerContext,
  usePlayerTimeContext,
} from '../../../../tolvar/container/usePlayerContext';
import { EventTypes } from '../../../../tolvar/player/enums';
import { getStreamTimeFromContentTime } from '../../../../tolvar/player/time';
import { Time, type TimeProps } from '../controls/Time';
import { Volume, type VolumeProps } from '../controls/Volume';
import type { SliderProps } from '../pieces/Slider';
import { SeekBar, type SeekBarProps } from '../seek-bar/SeekBar';
import { useAndShow } from './useAndShow';
import { useHeldValue } from './useHeldValue';

/** Holds the controls as long as the viewer drags. */
function useHoldingDrags(sliderProps?: Partial<SliderProps>): Partial<SliderProps> {
  const { keepOverlayActivated } = usePlayerContext().overlayStates;
  return {
    ...sliderProps,
    // Replaces the handler spread in above, so the caller's own has to be called from here.
    onDragStart: (value) => {
      keepOverlayActivated(true);
      sliderProps?.onDragStart?.(value);
    },
    onDragEnd: (value) => {
      keepOverlayActivated(false, true);
      sliderProps?.onDragEnd?.(value);
    },
  };
}

type Optimistic = { useOptimisticSeeking?: boolean };

export function ConnectedSeekBar(
  props: Partial<SeekBarProps> & Optimistic & { ref?: Ref<SeekBar> },
) {
  // The optimistic flag and the slider props are taken out, so that the rest can be spread onto
  // SeekBar as it is.
  const { useOptimisticSeeking, sliderProps, ...given } = props;
  const { state, controls, overlayStates, options } = usePlayerContext();
  const { breaks, isPlayingBreak } = state;
  const { canDvr, live, seekable, currentTime, optimisticCurrentTime, currentDate } =
    usePlayerTimeContext();
  const [heldTime, holdTime] = useHeldValue(EventTypes.SEEKING, options.optimisticSeekingTimeout);
  const slider = useHoldingDrags(sliderProps);
  // Must stay below the hooks: React needs them to run in the same order on every render.
  if (isPlayingBreak || !canDvr) return null;

  // An explicit false from the caller wins over the player's option; undefined alone falls back to
  // it.
  const isOptimistic = useOptimisticSeeking ?? options.useOptimisticSeeking;
  const shownTime = isOptimistic ? optimisticCurrentTime : currentTime;
  // The date at time 0: with currentTime at -30 and currentDate at 12:00:00 it comes to 12:00:30.
  const endDate =
    live && currentDate ? new Date(currentDate.getTime() - currentTime * 1000) : undefined;
  return (
    <SeekBar
      breaks={breaks}
      collapseBreaks={!live}
      currentTime={heldTime ?? shownTime}
      displayRelativeTime={!live}
      // The bar of a film leaves its ads out; the pictures are found by stream time.
      getPreviewImage={(time) =>
        controls.getBifImage(live ? time : getStreamTimeFromContentTime(time, breaks))
      }
      onNudgeByKeyboard={() => overlayStates.keepOverlayActivated(false, true)}
      seek={(time) => {
        // Held first, so that the listener is in place even if SEEKING comes during seekTo itself.
        holdTime(time);
        controls.seekTo(time);
      }}
      seekable={seekable}
      endDate={endDate}
      {...given}
      sliderProps={slider}
    />
  );
}

export function ConnectedVolume({ sliderProps, ...given }: Partial<VolumeProps>) {
  const { state, controls, overlayStates } = usePlayerContext();
  const { isMuted, isReadonlyVolume, volume } = state;
  // The chosen volume gives way after a second if no VOLUME_CHANGE comes.
  const [heldVolume, holdVolume] = useHeldValue(EventTypes.VOLUME_CHANGE, 1000);
  const slider = useHoldingDrags(sliderProps);
  const toggleMute = useAndShow(controls.toggleMute);
  return (
    <Volume
      keepOverlayActiveClassname={overlayStates.keepOverlayActiveClassname}
      muted={isMuted}
      setVolume={(next) => {
        // As with seeking, the hold comes before the call that may set off its event.
        holdVolume(next);
        controls.setVolume(next);
      }}
      showVolumeSlider={!isReadonlyVolume}
      toggleMute={toggleMute}
      onNudgeByKeyboard={() => overlayStates.keepOverlayActivated(false, true)}
      volume={heldVolume ?? volume}
      {...given}
      sliderProps={slider}
    />
  );
}

export function ConnectedTime({ useOptimisticSeeking, ...given }: Partial<TimeProps> & Optimistic) {
  const { state, options } = usePlayerContext();
  const { contentDuration, live, seekable, contentTime, optimisticContentTime } =
    usePlayerTimeContext();
  if (state.isPlayingBreak || live) return null;
  const isOptimistic = useOptimisticSeeking ?? options.useOptimisticSeeking;
  const time = isOptimistic ? optimisticContentTime : contentTime;
  // Counted from the start of the seekable range: a time of 50 with a start of 20 shows as 30. The
  // caller's props come last and may replace both values.
  return <Time currentTime={time - seekable.start} duration={contentDuration} {...given} />;
}
