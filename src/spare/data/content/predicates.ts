/*
 * Answers yes-or-no questions about content and links by comparing types or looking for a field.
 */
import { BucketType, EContentType, LinkTypes } from '../../../data/content/enums';
import { isContentVod } from '../../../data/content/predicates';
import type { ContentItem } from '../../../data/content/types';

type Item = Pick<ContentItem, 'type'>;

export const isContentTypeDataFeed = (type?: string) => type === EContentType.DATA_FEED;
export const isContentDataFeed = (item: Item) => isContentTypeDataFeed(item.type);
/**
 * One video among the items is enough; an empty list gives false.
 */
export const isContentListVods = (items: readonly Item[]) => items.some(isContentVod);
export const isContentHighlightVodRow = (item: Item, rowType: BucketType) =>
  rowType === BucketType.CONTENT_HIGHLIGHT && isContentVod(item);

// --- Links of heroes and composed pages ---

export const isExternalLink = (link: object): link is { url: string } => 'url' in link;
/**
 * Like the test for external links, this asks whether the field exists, not what it holds: { view:
 * undefined } passes, and a link with both fields passes both tests.
 */
export const isRouteLink = (link: object): link is { view: unknown } => 'view' in link;
/**
 * Goes by the type alone; the event's other fields play no part.
 */
export const isInternalLinkEventPlaylist = (event: { type?: string }) =>
  event.type === LinkTypes.PLAYLIST;
export const isInternalLinkEventCustomSection = (event: { type?: string }) =>
  event.type === LinkTypes.SECTION_LINK;
