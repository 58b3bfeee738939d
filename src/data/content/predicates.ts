/*
 * Answers yes or no questions about content items, rows and links from their fields alone. The
 * tests for kinds of content are built with ofType, first for a bare type and then for an item
 * that has one. Row tests that accept a MaybeRow take null and undefined too, so a lookup's result
 * can be passed as it is; isBucketPoster and isBucketEPG need a real row.
 */
import {
  BucketType,
  DisplayMode,
  EContentType,
  type LinkTypes,
  PlaylistImageTypes,
  RowTypes,
} from './enums';
import type { ContentBucket, ContentItem } from './types';

/** What a row predicate reads; rows come with keys or with items. */
type Row = Pick<ContentBucket, 'type' | 'rowTypeData'>;
type MaybeRow = Row | null | undefined;
type Item = Pick<ContentItem, 'type'>;

/**
 * Builds a test for a fixed set of types. The match is exact, and undefined matches none, so an
 * item without a type fails each test.
 */
const ofType =
  (...types: string[]) =>
  (type?: string) =>
    type !== undefined && types.includes(type);

// --- Kinds of content ---

export const isContentTypeLive = ofType(EContentType.LIVE, EContentType.LIVE_EVENT);
export const isContentTypeVod = ofType(
  EContentType.VOD,
  EContentType.VOD_VIDEO,
  EContentType.SEASON_VOD,
);
export const isContentTypePlaylist = ofType(EContentType.PLAYLIST, EContentType.VOD_PLAYLIST);
const isContentTypeVodSeason = ofType(EContentType.VOD_SEASON);
const isContentTypeVodSeries = ofType(EContentType.VOD_SERIES);
export const isContentTypeSeries = ofType(EContentType.SERIES);
const isContentTypeSectionLink = ofType(EContentType.SECTION_LINK);
const isContentTypeEPG = ofType(EContentType.EPG);

export const isContentLive = (item: Item) => isContentTypeLive(item.type);
export const isContentVod = (item: Item) => isContentTypeVod(item.type);
export const isContentPlaylist = (item: Item) => isContentTypePlaylist(item.type);
export const isContentVodSeason = (item: Item) => isContentTypeVodSeason(item.type);
export const isContentVodSeries = (item: Item) => isContentTypeVodSeries(item.type);
export const isContentSectionLink = (item: Item) => isContentTypeSectionLink(item.type);
export const isContentEPG = (item: Item) => isContentTypeEPG(item.type);

/** Whether a live item is a channel of the guide. */
export const isContentEPGLive = (item: ContentItem) =>
  isContentLive(item) && Boolean(item.programmingInfo?.channelId);

const ULTRA_HD_HEIGHT = 2160;
/**
 * A missing maxHeight becomes NaN, which fails the comparison: 2160 passes, 1080 and undefined do
 * not.
 */
export const isContentUltraHd = ({ maxHeight }: Pick<ContentItem, 'maxHeight'>) =>
  Number(maxHeight) >= ULTRA_HD_HEIGHT;

// --- Kinds of rows ---

export const isBucketPoster = ({ rowTypeData }: Row) =>
  rowTypeData?.playlistImageType === PlaylistImageTypes.POSTER ||
  rowTypeData?.displayPosters === true;
export const isPlaylistImageTypeTitle = (row: MaybeRow) =>
  row?.rowTypeData?.playlistImageType === PlaylistImageTypes.TITLE;
/**
 * Missing settings count as NONE, so a row that is null or undefined passes here, although it
 * fails isPlaylistImageTypeTitle.
 */
export const isPlaylistImageTypeNone = (row: MaybeRow) =>
  (row?.rowTypeData?.playlistImageType ?? PlaylistImageTypes.NONE) === PlaylistImageTypes.NONE;
const isPlaylist = (row: MaybeRow) => row?.type === BucketType.VOD_PLAYLIST;
export const isBucketRowTypeFeatured = (row: MaybeRow) =>
  row?.rowTypeData?.rowType === RowTypes.FEATURED;
/**
 * Looks at rowType alone; isBucketInline also asks for a VOD_PLAYLIST row.
 */
export const isBucketRowTypeInline = (row: MaybeRow) =>
  row?.rowTypeData?.rowType === RowTypes.INLINE;
export const isBucketMetadataHidden = (row: MaybeRow) => row?.rowTypeData?.hideMetadata === true;
export const hasBucketImage = (row: MaybeRow) => Boolean(row?.rowTypeData?.background?.imageUrl);
export const isBucketDurationEnabled = (row: MaybeRow) =>
  row?.rowTypeData?.videoDurationDisplayMode === DisplayMode.SHOW;
const isBucketInline = (row: MaybeRow) => isPlaylist(row) && isBucketRowTypeInline(row);
/**
 * Needs three things at once: a VOD_PLAYLIST row, the row type INLINE and a background image. The
 * row type FEATURED plays no part.
 */
export const showAsFeaturedBucket = (row: MaybeRow) => isBucketInline(row) && hasBucketImage(row);
export const isBucketEPG = ({ type }: Pick<Row, 'type'>) =>
  type === BucketType.EPG || type === BucketType.EPG_NOW_NEXT;

// --- Links of heroes and composed pages ---

export const isInternalLink = (link: object): link is { event: { type: LinkTypes } } =>
  'event' in link;
