import { Platform } from '../../../core/platform/Platform';
import type { SeasonSummary } from '../../../data/content/series/types';
import type { Id } from '../../../data/content/types';
import { useIsRTL } from '../../../i18n/RTLContext';
import type { AdapterProps } from '../../../plenar/adapter';
import { ComposedTabs } from './ComposedTabs';
import { WebRTLComposedTabs } from './rtl/WebRTLComposedTabs';

/** From the tenth season on, the row begins far from the current one. */
const SHORT_SERIES = 9;

type Attributes = { id?: Id; seasons?: { items?: SeasonSummary[] } };

/** The "series" element: the way from one season to the others. Its first season is the current one. */
export function ComposedSeries({ id, seasons }: AdapterProps<Attributes>) {
  const isRTL = useIsRTL();
  const [season] = seasons?.items ?? [];
  if (!id || !season) return null;
  const isLongFromRight = Platform.isWebBased && isRTL && (season.seasonNumber ?? 0) > SHORT_SERIES;
  const Tabs = isLongFromRight ? WebRTLComposedTabs : ComposedTabs;
  return <Tabs key={season.id} seriesId={id} currentSeason={season} />;
}
