import type { SeasonSummary } from '../../../data/content/series/types';
import type { Id } from '../../../data/content/types';
import type { AdapterProps } from '../../../plenar/adapter';
import { ComposedTabs } from './ComposedTabs';

type Attributes = { id?: Id; seasons?: { items?: SeasonSummary[] } };

/** The "series" element: the way from one season to the others. Its first season is the current one. */
export function ComposedSeries({ id, seasons }: AdapterProps<Attributes>) {
  const [season] = seasons?.items ?? [];
  return id && season ? (
    <ComposedTabs key={season.id} seriesId={id} currentSeason={season} />
  ) : null;
}
