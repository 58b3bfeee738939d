import { useState } from 'react';
import { ContentSelectors } from '../../../data/content/selectors';
import { useStore } from '../../../store/useStore';

/** The one list of videos that a section of the account has, as it is loaded so far. */
export function useAccountVideos(section: string) {
  const [getSection] = useState(ContentSelectors.makeGetSection);
  const [getRows] = useState(ContentSelectors.makeGetSectionBucketsDenormalized);
  const state = useStore((store) => getSection(store, section));
  const [row] = useStore((store) => getRows(store, section));
  return {
    hasError: Boolean(state.error),
    isFetching: Boolean(state.isFetching || row?.isFetching),
    isFetchingNext: Boolean(state.isFetchingNext || row?.isFetchingNext),
    videos: row?.contentList,
    canPaginate: Boolean(row?.paging?.moreDataAvailable),
  };
}
