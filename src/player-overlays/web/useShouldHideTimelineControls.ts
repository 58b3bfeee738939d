import { useRealmSettings } from '../../core/realm/settingsContext';
import { usePlayerTimeContext } from '../../tolvar/container/usePlayerContext';

/** Whether the viewer can't move through the stream: it allows none, or the tenant does not. */
export function useShouldHideTimelineControls(): boolean {
  const { hasDvr } = useRealmSettings();
  const { live, canSeek } = usePlayerTimeContext();
  return (live && !hasDvr) || !canSeek;
}
