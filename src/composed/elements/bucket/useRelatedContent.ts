import { useRef, useState } from 'react';
import { ViewType } from '../../../data/content/enums';
import type { ContentItem, Id, Paging } from '../../../data/content/types';
import { ViewApi } from '../../../data/content/view/api';
import { uniqBy } from '../../../data/core/dataUtils';

/** What a row of a composed page shows, and how it gets more. */
export type ContentStrategy = {
  fetchContent: () => void;
  fetchNextPage: () => void;
  isFetching: boolean;
  items: ContentItem[];
  lastSeen?: Id | null;
  moreDataAvailable?: boolean;
};

type Options = {
  viewItems?: ContentItem[];
  viewPagingDetails?: Partial<Paging>;
  /** The content type of the item that the page is about. */
  viewType?: string;
  viewId?: Id;
};

/** The kind of view whose related content can be asked for; there is none for live events. */
function mapEContentTypeToViewType(type = ''): ViewType | undefined {
  const name = type.toLowerCase();
  if (name === ViewType.VOD) return ViewType.VOD;
  return [ViewType.SEASON, ViewType.PLAYLIST].find((viewType) => name.endsWith(viewType));
}

/** What goes with the item of the page: it begins with what the page brought along. */
export default function useRelatedContent({
  viewItems = [],
  viewPagingDetails = {},
  viewType,
  viewId,
}: Options): ContentStrategy {
  const [items, setItems] = useState(viewItems);
  const [paging, setPaging] = useState(viewPagingDetails);
  const [isFetching, setIsFetching] = useState(false);
  /** A row asks with every card near its end; each page is fetched once. */
  const isBusy = useRef(false);

  const fetchPage = async (after: Partial<Paging>) => {
    const type = mapEContentTypeToViewType(viewType);
    if (!type || isBusy.current) return;
    isBusy.current = true;
    setIsFetching(true);
    try {
      const answer = await ViewApi.getRelated(type, `${viewId}`, { lastSeen: after.lastSeen });
      setItems((before) => uniqBy([...before, ...answer.contentItems], 'id'));
      setPaging(answer.paging);
    } catch (error) {
      console.warn('Related content could not be fetched', error);
    }
    isBusy.current = false;
    setIsFetching(false);
  };

  return {
    fetchContent: () => fetchPage({}),
    fetchNextPage: () => fetchPage(paging),
    isFetching,
    items,
    lastSeen: paging.lastSeen,
    moreDataAvailable: paging.moreDataAvailable,
  };
}
