import type { VideoContext } from '../../../tolvar/screen/VideoContextWeb';

type SkipMarkers = VideoContext['skipMarkers'];

/** What is shorter is over before anyone has pressed a button. */
const LEAST_LENGTH_IN_MS = 5000;

/** The intro or the credits that play at this second. */
export const findSkipMarker = (markers: SkipMarkers | undefined, currentTime: number) =>
  markers?.find(
    ({ startTimeMs, stopTimeMs }) =>
      stopTimeMs - startTimeMs >= LEAST_LENGTH_IN_MS &&
      startTimeMs / 1000 < currentTime &&
      currentTime < stopTimeMs / 1000,
  );
