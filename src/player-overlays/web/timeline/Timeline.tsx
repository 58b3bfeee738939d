/*
 * Turns the state of player and screen into what the bar draws: a filled width, a colour, the
 * markers of breaks and two flags. Stream times become content times on the way in, and a press on
 * the bar goes the opposite way before it reaches the player. The handlers and markers keep their
 * identity between renders, since the bar compares its props to decide whether to draw again.
 */
import { memo, useMemo, useRef, useState } from 'react';
import { getPointedShare } from '../../../device/page';
import { theme } from '../../../theme/theme';
import { usePlayerContext, usePlayerTimeContext } from '../../../tolvar/container/usePlayerContext';
import { useVideoContext } from '../../../tolvar/screen/VideoContextWeb';
import { getMarkers, getPressedTime, getProgressWidth } from './positions';
import { TimelineBar } from './TimelineBar';
import { useIsTimeShown } from './useShownWhileSeeking';
import { toContentTime, toStreamTime, useTimelineScale } from './useTimes';

const BEHIND_LIVE_COLOR = '#C9C9C9';

type Props = { setIsTimelineFocused: (isFocused: boolean) => void };

/** Where playback is, or where the viewer is about to go. The screen moves the target, this shows it. */
export const Timeline = memo(function Timeline({ setIsTimelineFocused }: Props) {
  const { player, state } = usePlayerContext();
  const { isPlayingBreak } = state;
  const { live, atLiveEdge, canSeek } = usePlayerTimeContext();
  const { targetTime, searchSpeed, isLongPressSeeking, showOverlay, setTimelineSelection } =
    useVideoContext();
  const scale = useTimelineScale();
  const isTimeShown = useIsTimeShown();

  // The empty functions are replaced in the same render, before anything can call them.
  const latest = useRef({ follow: (_isFocused: boolean) => {}, seek: (_event?: unknown) => {} });
  latest.current = {
    follow(isFocused) {
      setIsTimelineFocused(isFocused);
      setTimelineSelection(isFocused);
    },
    seek(event) {
      const share = getPointedShare(event);
      // A share of 0 is the start of the bar and counts as a press, hence the comparison with
      // undefined. During a break a press does nothing.
      if (!canSeek || isPlayingBreak || share === undefined) return;
      // On a 120 s film without breaks, a share of 0.25 gives 30 s; in a live window of 7200 s it
      // gives -5400.
      player?.seekTo(toStreamTime(player, getPressedTime(share, scale)));
    },
  };
  // Created once and passed on to the latest functions. The bar may hold on to old props while it
  // is hidden, and its handlers still act on the current state.
  const [handlers] = useState(() => ({
    onFocusChange: (isFocused: boolean) => latest.current.follow(isFocused),
    onSeekbarClicked: (event?: unknown) => latest.current.seek(event),
  }));

  // The markers are memoised because a new array on each render would defeat the bar's comparison
  // of props.
  return (
    <TimelineBar
      {...handlers}
      showOverlay={showOverlay}
      width={getProgressWidth(toContentTime(player, targetTime ?? 0), scale)}
      color={live && !atLiveEdge ? BEHIND_LIVE_COLOR : theme.PRIMARY_COLOR}
      markers={useMemo(() => getMarkers(scale), [scale])}
      isTimeShown={isTimeShown}
      isSearching={searchSpeed > 0 && !isLongPressSeeking}
    />
  );
});
