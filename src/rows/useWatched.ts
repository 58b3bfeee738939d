import { useMemo } from 'react';
import { shallowEqual } from 'react-redux';
import { getContent } from '../data/content/lookup';
import { transformBucketToVideoInfo } from '../data/content/transformers';
import type { ContentItem } from '../data/content/types';
import { useStore } from '../store/useStore';

/**
 * The items with how far each has been watched by now. A page keeps its items as they came, so that
 * no minute watched draws it anew; this draws the cards concerned alone.
 */
export function useWatched(items: ContentItem[]): ContentItem[] {
  const progress = useStore(
    (state) => items.map(({ id, type }) => getContent(state, id, type)?.watchProgress),
    shallowEqual,
  );
  return useMemo(() => {
    const isStale = ({ watchProgress }: ContentItem, index: number) =>
      (progress[index] ?? 0) !== (watchProgress ?? 0) && progress[index] !== undefined;
    if (!items.some(isStale)) return items;
    return items.map((item, index) =>
      isStale(item, index)
        ? transformBucketToVideoInfo({ ...item, watchProgress: progress[index] } as ContentItem)
        : item,
    );
  }, [items, progress]);
}
