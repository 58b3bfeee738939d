import { useEffect, useRef, useState } from 'react';
import { usePlayerContext } from '../../../tolvar/container/usePlayerContext';
import { useVideoContext } from '../../../tolvar/screen/VideoContextWeb';
import { usePrevious } from '../../../ui/usePrevious';

/** What helps the viewer to find a place stays this long once it is found. */
const STAY_IN_MS = 1000;

function useStayingFlag(isShownAtFirst: boolean) {
  const [isShown, setIsShown] = useState(isShownAtFirst);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  const [change] = useState(() => ({
    show() {
      clearTimeout(timer.current);
      setIsShown(true);
    },
    hide: () => setIsShown(false),
    hideSoon() {
      clearTimeout(timer.current);
      timer.current = setTimeout(() => setIsShown(false), STAY_IN_MS);
    },
  }));
  return [isShown, change] as const;
}

/** Whether the time shows although the timeline has no focus. */
export function useIsTimeShown(): boolean {
  const { showOverlay, intendsToSeek } = useVideoContext();
  const { seekingTo, isRebuffering } = usePlayerContext().state;
  const isSeeking = seekingTo !== undefined;
  const [isShown, change] = useStayingFlag(isSeeking);
  // biome-ignore lint/correctness/useExhaustiveDependencies: an intention that ends starts the wait anew
  useEffect(() => {
    if (isSeeking) change.show();
    else if (!showOverlay) change.hide();
    else if (!isRebuffering) change.hideSoon();
  }, [isSeeking, showOverlay, isRebuffering, intendsToSeek, change]);
  return isShown;
}

/** Whether the preview picture shows; the way to where the viewer left off is none of theirs. */
export function useIsPreviewShown(): boolean {
  const { intendsToSeek, video } = useVideoContext();
  const { seekingTo, isRebuffering } = usePlayerContext().state;
  const intended = usePrevious(intendsToSeek);
  const [isShown, change] = useStayingFlag(false);
  const resumePoint = video?.watchProgress;
  useEffect(() => {
    const isSeeking = seekingTo !== undefined;
    if (isSeeking && Math.floor(seekingTo) === resumePoint) return;
    if (isSeeking || intendsToSeek) change.show();
    else if (intended) change.hide();
    else if (!isRebuffering) change.hideSoon();
  }, [seekingTo, intendsToSeek, intended, isRebuffering, resumePoint, change]);
  return isShown;
}
