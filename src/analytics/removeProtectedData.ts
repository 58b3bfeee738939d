import { $realm } from '../core/realm';
import { DisplayMode } from '../core/realm/enums';
import type { AnalyticsPayload } from './AnalyticsProvider';

const TITLES = ['video_title', 'title', 'videoTitle'];
const MASK = '[Not Available]';

/** A copy that leaves the app: without titles, unless the tenant lets them out. */
export function removeProtectedData(payload: AnalyticsPayload = {}): AnalyticsPayload {
  const copy = { ...payload };
  if ($realm.dataRaw.contentTitles === DisplayMode.SHOW) return copy;
  for (const name of TITLES) if (copy[name]) copy[name] = MASK;
  return copy;
}
