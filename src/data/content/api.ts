/*
 * Turns content requests into HTTP calls: it builds the path and the query, sends them through the
 * shared client and passes the answer to `parsedAnswer`. Section, row, playlist, history and
 * favourites requests share one route, where the endpoint decides the path and the props decide
 * the query. Nothing is kept between calls, so paging rests on the caller sending back `lastSeen`.
 * Errors aren't caught here either; a rejected promise reaches the caller.
 */
import { parsedAnswer } from '../../core/http/answers';
import { apiUrl, http } from '../../core/http/api';
import type { EPGProgrammeAnswer } from '../guide/types';
import { getContentEndpoint } from './contentUtils';
import { ContentSection, DisplayMode, type EContentType, Endpoints } from './enums';
import { convertUnixToISO } from './time';
import type { BucketShortcuts, ContentItem, Paging, ServerBucket } from './types';

export interface BucketProps {
  resultPerPage?: number;
  lastSeen?: string | number | null;
  /**
   * Sent as `zo`, and only for the schedule section; `getSectionQuery` ignores it elsewhere.
   */
  zoneOffset?: string;
  displayContentAvailableOnSignIn?: string;
  displayGeoblocked?: string | boolean;
  premiereEventContentDisplay?: string;
  /** Guide rows only; passed through as given. */
  includeLastSeen?: string | boolean;
  pd?: string;
}

/**
 * Leaves out the two parameters that only the guide's rows send, and adds those that concern the
 * section as a whole.
 */
export interface SectionProps extends Omit<BucketProps, 'includeLastSeen' | 'pd'> {
  bucketPerPage?: number;
  bucketShortcutsPerPage?: number;
  displaySectionLinkBuckets?: string;
  displayEpgBuckets?: string;
  displayEmptyBucketShortcuts?: string;
}

export interface SectionRequest {
  section: string;
  endpoint?: string | null;
  /** The playlist's id, for the playlist endpoint. */
  id?: string | number;
  /** Present when one row is paged rather than the whole section. */
  bucketId?: string;
  bucket?: string;
  /**
   * Takes precedence over `bucket` when both are set.
   */
  bucketExid?: string | null;
  sectionProps?: SectionProps;
  bucketProps?: BucketProps;
}

export interface ContentListAnswer {
  contentItems: ContentItem[];
  paging: Paging;
}

/** An item by id, as the by-id request and its handler take it. */
export interface ContentByIdRequest {
  id: string | number;
  type: EContentType;
  includePlaybackDetails?: 'NONE' | 'URL' | 'ALL';
}

/**
 * A list is allowed because the programme calls send several channel ids under one name.
 */
type Query = Record<string, string | string[] | undefined>;

/** Parameters without a value are left out of the query. */
const text = (value: unknown): string | undefined =>
  value === undefined || value === null || value === '' ? undefined : String(value);

// --- Paths ---

function getPathRoot(bucket?: string, bucketExid?: string | null): string {
  // The external id has its own /bucket/ prefix, which keeps it apart from a plain name: 'news'
  // gives /news as a bucket but /bucket/news as an external id. Encoding keeps a slash inside a
  // name from adding a path segment.
  if (bucketExid) return `/bucket/${encodeURIComponent(bucketExid)}`;
  return bucket ? `/${encodeURIComponent(bucket)}` : '';
}

function getEndpointUrl({
  section,
  endpoint,
  id,
  bucketExid,
  bucket,
}: Pick<SectionRequest, 'section' | 'endpoint' | 'id' | 'bucketExid' | 'bucket'>): string {
  // A playlist is addressed by id and the section is ignored. The id must be present, although its
  // type is optional, as it is written into the path as it is.
  if (endpoint === Endpoints.PLAYLIST) return `${endpoint}/${id}`;
  // Each of these is a single list, so neither section nor row goes into the path.
  if (endpoint === Endpoints.HISTORY || endpoint === Endpoints.FAVOURITE) return endpoint;
  // With section 'home' and bucket 'sport' this ends in /home/sport, and without a bucket in
  // /home.
  return `${endpoint}/${encodeURIComponent(section)}${getPathRoot(bucket, bucketExid)}`;
}

// --- Queries ---

function bucketQuery(props: BucketProps): Query {
  // The zone offset isn't here, because `getSectionQuery` adds it where it applies.
  return {
    rpp: text(props.resultPerPage),
    displayContentAvailableOnSignIn: text(props.displayContentAvailableOnSignIn),
    displayGeoblocked: text(props.displayGeoblocked),
    lastSeen: text(props.lastSeen),
    premiereEventContentDisplay: text(props.premiereEventContentDisplay),
  };
}

/**
 * The three settings with a default are sent even when the caller gives none. `??` replaces only
 * null and undefined, so any other value the caller sets is kept.
 */
function sectionQuery(props: SectionProps): Query {
  return {
    bpp: text(props.bucketPerPage),
    rpp: text(props.resultPerPage),
    displaySectionLinkBuckets: props.displaySectionLinkBuckets ?? DisplayMode.HIDE,
    displayEpgBuckets: props.displayEpgBuckets ?? DisplayMode.HIDE,
    displayEmptyBucketShortcuts: props.displayEmptyBucketShortcuts ?? DisplayMode.SHOW,
    displayContentAvailableOnSignIn: text(props.displayContentAvailableOnSignIn),
    lastSeen: text(props.lastSeen),
    // A row sends false in words, a section leaves it out.
    displayGeoblocked: text(props.displayGeoblocked || undefined),
    bspp: text(props.bucketShortcutsPerPage),
    premiereEventContentDisplay: text(props.premiereEventContentDisplay),
  };
}

function getSectionQuery(request: SectionRequest): Query | undefined {
  const { section, bucketId, bucketProps, sectionProps } = request;
  // A row needs both its id and its props. With the id alone, the section's props are used
  // instead.
  const isRow = Boolean(bucketId && bucketProps);
  // Testing `bucketProps` again is for the type checker, which can't infer it from `isRow`.
  // Without props of either kind the query is undefined.
  const query =
    isRow && bucketProps ? bucketQuery(bucketProps) : sectionProps && sectionQuery(sectionProps);
  const zoneOffset = isRow ? bucketProps?.zoneOffset : sectionProps?.zoneOffset;
  // The offset comes from the same props as the rest of the query. Without a query nothing is
  // added, not even for the schedule.
  return query && section === ContentSection.SCHEDULE ? { ...query, zo: text(zoneOffset) } : query;
}

// --- Requests ---

const getSectionUrl = (request: SectionRequest) =>
  apiUrl('v4', getEndpointUrl({ ...request, endpoint: request.endpoint ?? Endpoints.CONTENT }));

/** A page of a section, a row, a playlist, the history or the favourites. */
function getSection(request: SectionRequest): Promise<object> {
  // An undefined query is passed on as no options at all, rather than as an empty set of
  // parameters.
  const queryParams = getSectionQuery(request);
  return parsedAnswer(http().get(getSectionUrl(request), queryParams && { queryParams }));
}

/**
 * Uses the section's path rules, so the caller must name the guide's endpoint; without one the
 * path falls back to the general content endpoint. Only the row's props are read, never the
 * section's.
 */
function getEPGChannelsByChannelId(request: SectionRequest): Promise<ServerBucket> {
  const props = request.bucketProps;
  const queryParams: Query = props
    ? {
        rpp: text(props.resultPerPage),
        pd: text(props.pd),
        lastSeen: text(props.lastSeen),
        includeLastSeen: text(props.includeLastSeen),
        premiereEventContentDisplay: text(props.premiereEventContentDisplay),
      }
    : {};
  return parsedAnswer(http().get(getSectionUrl(request), { queryParams }));
}

export interface EPGProgrammesAnswer {
  channels?: Record<string, EPGProgrammeAnswer[]>;
  maxProgrammeWindow?: number;
  maxProgrammeWindowSecs?: number;
}

/** The server wants the channels under both names. Times in epoch milliseconds. */
async function getProgrammes(
  channels: (string | number)[],
  from: number,
  to: number,
): Promise<EPGProgrammesAnswer> {
  // Converted once and used for both names, so the two lists can't differ.
  const ids = channels.map(String);
  return parsedAnswer(
    http().get(apiUrl('v4', Endpoints.EPG_PROGRAMMES), {
      queryParams: {
        categorisedChannelId: ids,
        channelId: ids,
        from: convertUnixToISO(from),
        to: convertUnixToISO(to),
      },
    }),
  );
}

/**
 * Missing channels become an empty list, and the request is still sent.
 */
const getEPGNextProgrammes = (request: {
  channels?: (string | number)[];
  from: number;
  to: number;
}) => getProgrammes(request.channels ?? [], request.from, request.to);

/**
 * Wraps the one channel in a list, so the answer has the same shape as for many.
 */
const getEPGProgrammes = (request: { channelId: string | number; from: number; to: number }) =>
  getProgrammes([request.channelId], request.from, request.to);

const getEPGChannelsByCategoryId = (request: { categoryId: string | number }) =>
  parsedAnswer<EPGProgrammesAnswer>(
    http().get(apiUrl('v4', `${Endpoints.EPG_CATEGORY}/${request.categoryId}/channels`), {
      queryParams: {},
    }),
  );

/**
 * Without a page size none is sent, so the server's own applies, unlike the tag and event lists
 * with their default of five.
 */
const getBucketShortcuts = (request: {
  sectionName: string;
  lastSeen?: string | number | null;
  resultPerPage?: number;
}) =>
  parsedAnswer<BucketShortcuts>(
    http().get(apiUrl('v4', `${Endpoints.CONTENT}/${request.sectionName}/bucket-shortcuts`), {
      queryParams: { rpp: text(request.resultPerPage), lastSeen: text(request.lastSeen) },
    }),
  );

/** The path goes without a base: the client knows playback requests, which carry ad headers, by it. */
function getById({ id, type, includePlaybackDetails }: ContentByIdRequest): Promise<ContentItem> {
  // The type picks the endpoint, so an id with the wrong type is asked for at the wrong path.
  const url = `${getContentEndpoint(type, 'getData')}/${id}`;
  // Without `includePlaybackDetails` no query is sent. 'NONE' is a non-empty string and does go
  // out.
  return parsedAnswer(
    http().get(url, includePlaybackDetails && { queryParams: { includePlaybackDetails } }),
  );
}

interface ListPageRequest {
  lastSeen?: string | number | null;
  rpp?: number;
}

/**
 * Only a missing size becomes 5; a size of 0 is sent as '0', since `text` drops empty values but
 * not zero.
 */
const listQuery = ({ rpp, lastSeen }: ListPageRequest): Query => ({
  rpp: text(rpp) ?? '5',
  lastSeen: text(lastSeen),
});

/**
 * The tag travels in the query and over v3, while the list by event puts its id in the path and
 * uses v4.
 */
const getContentsByTag = (request: ListPageRequest & { id: string | number }) =>
  parsedAnswer<ContentListAnswer>(
    http().get(apiUrl('v3', Endpoints.CONTENT_BY_TAG), {
      queryParams: { tag: String(request.id), ...listQuery(request) },
    }),
  );

const getContentsByEventId = (request: ListPageRequest & { eventId: string | number }) =>
  parsedAnswer<ContentListAnswer>(
    http().get(apiUrl('v4', `${Endpoints.CONTENT_BY_EVENT_ID}/${request.eventId}`), {
      queryParams: listQuery(request),
    }),
  );

// The answer to a change may be an empty record, so its fields mean nothing here.
const createVodFavourite = (id: string | number) =>
  parsedAnswer<object>(http().put(`${Endpoints.FAVOURITE}/${id}`, {}));

const deleteVodFavourite = (id: string | number) =>
  parsedAnswer<object>(http().delete(`${Endpoints.FAVOURITE}/${id}`, {}));

/**
 * One call covers the whole list. Marking and unmarking differ only in the endpoint, as the body
 * is the same.
 */
const favouriteEPGChannels = (channels: (string | number)[]) =>
  parsedAnswer<object>(http().post(Endpoints.EPG_FAVOURITE_CHANNEL, { channels }));

const unfavouriteEPGChannels = (channels: (string | number)[]) =>
  parsedAnswer<object>(http().post(Endpoints.EPG_UNFAVOURITE_CHANNEL, { channels }));

/**
 * `getProgrammes` is left out on purpose of the list: callers reach it through the two methods
 * that shape its channels.
 */
export const ContentApi = {
  createVodFavourite,
  deleteVodFavourite,
  favouriteEPGChannels,
  getBucketShortcuts,
  getById,
  getContentsByEventId,
  getContentsByTag,
  getEPGChannelsByCategoryId,
  getEPGChannelsByChannelId,
  getEPGProgrammes,
  getEPGNextProgrammes,
  getSection,
  unfavouriteEPGChannels,
};
