/*
 * Turns voice requests that arrive as store properties into seeks or track changes. A request
 * counts when it was null or false in the previous properties and is set now, so repeated updates
 * don't carry it out twice. Clearing it in the store lets a later one be noticed.
 */
import { VideoPlayerStatusActions } from '../../../data/playback/videoPlayerStatus';
import { getStore } from '../../../store';
import type { MediaSearch } from './MediaSearch';
import type { StoreProps, Wrapper } from './types';

type Clearing =
  | 'clearVideoPlayerPlayPosition'
  | 'clearVideoPlayerSkipOffset'
  | 'clearVideoPlayerPlayNextTrack'
  | 'clearVideoPlayerPlayPreviousTrack';

const clear = (name: Clearing) => getStore()?.dispatch(VideoPlayerStatusActions[name](null));

/** Does what a voice command has just asked for through the store, and takes it out of there. */
export function answerVoiceRequests(wrapper: Wrapper, search: MediaSearch, previous: StoreProps) {
  const { held, props } = wrapper;
  const { player } = held;
  if (!player) return;
  const isLive = player.getIsLive();

  const goTo = (time: number, clearing: Clearing) => {
    search.debouncedSetPlaybackTime(time);
    clear(clearing);
    wrapper.showVideoControls();
  };
  const { voicePlayPosition, voiceSkipOffset } = props;
  // An absolute position is taken for recordings only; a skip also works on a live stream that can
  // be rewound.
  if (!isLive && voicePlayPosition !== null && previous.voicePlayPosition === null) {
    goTo(voicePlayPosition, 'clearVideoPlayerPlayPosition');
  }
  const isSeekable = !isLive || player.getCanDvr();
  if (isSeekable && voiceSkipOffset !== null && previous.voiceSkipOffset === null) {
    // Relative to the content time in whole seconds: at 125.7 an offset of -30 leads to 95.
    goTo(Math.floor(held.contentTime) + voiceSkipOffset, 'clearVideoPlayerSkipOffset');
  }

  if (!props.isPlaylist) return;
  if (props.voicePlayNextTrackFlag && !previous.voicePlayNextTrackFlag) {
    props.loadNextVideo();
    clear('clearVideoPlayerPlayNextTrack');
  } else if (props.voicePlayPreviousTrackFlag && !previous.voicePlayPreviousTrackFlag) {
    props.loadPreviousVideo();
    clear('clearVideoPlayerPlayPreviousTrack');
  }
}
