import type { FlatList } from 'react-native';
import { deviceFlags } from '../core/platform/deviceFlags';
import { Platform } from '../core/platform/Platform';
import { EContentType } from '../data/content/enums';
import type { ContentItem } from '../data/content/types';
import { shouldAnimateScroll } from '../theme/animationSwitches';

/** How often lists hear of their scrolling, in milliseconds. */
export const FLATLIST_THROTTLE = 500;

const RETRY_IN_MS = 100;

/** What is spoken of an item: a link's section, a season with its series, else its title. */
export function getDefaultAccessibilityLabel({
  item,
  parentListTitle = '',
}: {
  item: ContentItem & {
    watchlistExternalId?: string;
    sectionName?: string;
    seriesInformation?: { title?: string };
  };
  parentListTitle?: string;
}): string {
  if (item.type === EContentType.SECTION_LINK) return item.sectionName ?? '';
  if (item.type === EContentType.VOD_SEASON) {
    return `${item.seriesInformation?.title ?? ''} ${item.title}`;
  }
  if (item.watchlistExternalId) return item.name ?? '';
  return `${parentListTitle}: ${item.title}`;
}

type Options = {
  animated?: boolean;
  /** Items of one line. */
  breakpoint?: number;
  dataLength: number;
  getOffset?: (offset: number) => number;
  ref: { current: Pick<FlatList, 'scrollToIndex' | 'scrollToOffset'> | null };
  timeoutIds: { current: ReturnType<typeof setTimeout>[] };
  viewPosition?: number;
};

/** Goes roughly to an index that is not laid out yet, and there exactly a moment later. */
export const handleScrollToIndexFailed =
  ({
    animated = shouldAnimateScroll,
    breakpoint = 1,
    dataLength,
    getOffset = (offset) => offset,
    ref,
    timeoutIds,
    viewPosition,
  }: Options) =>
  ({ index, averageItemLength }: { index: number; averageItemLength: number }) => {
    if (!Platform.isWebBased && !(Platform.isAndroidTV && !deviceFlags.isFireTV)) return;
    ref.current?.scrollToOffset({ offset: getOffset(index * averageItemLength), animated });
    const retry = () => {
      if (index < 0 || index >= dataLength) return;
      ref.current?.scrollToIndex({
        index: Math.floor(index / breakpoint),
        animated,
        viewPosition,
      });
    };
    timeoutIds.current.push(setTimeout(retry, RETRY_IN_MS));
  };
