/*
 * Joins the search and popular parts of the store into one object for the screen. The query in the
 * store decides which part supplies the rows, while the loading flags of both are merged. Rows and
 * result are memoized, so they keep their identity until something they are built from changes.
 */
import { useMemo } from 'react';
import { useSelector } from 'react-redux';
import { ContentSection } from '../../data/content/enums';
import { isEmptySearchBucket, translateSearchBucketLabels } from '../../data/search/hosted/buckets';
import { PopularSelectors } from '../../data/search/popularSelectors';
import { SearchSelectors } from '../../data/search/searchSelectors';
import { TRANSLATION_LABELS } from '../../i18n/labelKeys';
import { useTranslate } from '../../i18n/TranslationContext';
import type { Row } from './shownResults';

const SERIES_BUCKET = `search-${TRANSLATION_LABELS.SERIES}-bucket`;

/**
 * A state that satisfies both groups of selectors, derived from their own parameters.
 */
type State = Parameters<typeof SearchSelectors.getState>[0] &
  Parameters<typeof PopularSelectors.getState>[0];

/** What was found, a row for each kind; what is popular while nothing is searched. */
export function useSearchRows() {
  const { translate } = useTranslate();
  const search = useSelector((state) => SearchSelectors.getState(state as State));
  const results = useSelector((state) => SearchSelectors.getBuckets(state as State));
  const events = useSelector((state) => PopularSelectors.getEventsState(state as State));
  const vods = useSelector((state) => PopularSelectors.getVodsState(state as State));

  const rows = useMemo((): Row[] => {
    // Events come before videos, and rows without content are not dropped here, unlike search
    // results below.
    if (!search.query) {
      return [events, vods].map((row) => ({
        ...row,
        name: row.bucketId,
        section: ContentSection.SEARCH,
        rowTypeData: { title: translate(row.rowTypeData.title) },
      }));
    }
    // The series row hides its metadata whatever its own setting says; the other rows keep theirs.
    return results
      .filter((row) => !isEmptySearchBucket(row))
      .map((row) => ({
        ...row,
        name: translateSearchBucketLabels(row.name, translate),
        rowTypeData: {
          ...row.rowTypeData,
          hideMetadata: row.bucketId === SERIES_BUCKET || row.rowTypeData.hideMetadata,
        },
      }));
  }, [search.query, results, events, vods, translate]);

  const { query, error: hasFailed } = search;
  // One pending request is enough: found results still count as loading while popular videos are
  // being fetched.
  const isFetching = search.isFetching || events.isFetching || vods.isFetching;
  // Kept apart from `hasFailed`, so that `getShownResults` can stay silent about it when nothing
  // is searched.
  const hasPopularFailed = events.error || vods.error;
  return useMemo(
    () => ({ rows, query, isFetching, hasFailed, hasPopularFailed }),
    [rows, query, isFetching, hasFailed, hasPopularFailed],
  );
}
