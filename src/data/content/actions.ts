/*
 * Names the actions of the content store and ties each one to the shape of its payload. A creator
 * hands its payload to `createAction` unchanged, so nothing is checked or reshaped at run time and
 * the types are the only guard. Loads are split into a request, which says what is wanted, and a
 * success that brings the data; some have a failure of their own. Payloads repeat the section, row
 * or item they belong to, so that a result can be stored without its request at hand. The union at
 * the end is derived from the creators.
 */
import { createAction } from '../core/createAction';
import type { EPGProgrammeAnswer } from '../guide/types';
import type { ContentByIdRequest, SectionRequest } from './api';
import type { LocalisedProgramme } from './contentUtils';
import type { EContentType } from './enums';
import type {
  BucketShortcuts,
  ContentItem,
  ContentState,
  Id,
  Paging,
  ProgrammingInfo,
  SectionState,
  ServerBucket,
} from './types';

/**
 * An action is told apart by the string, not by the key, and the two don't always agree:
 * FETCH_CONTENTS_BY_TAG_REQUEST holds '[Content] FETCH_CONTENTS_BY_REQUEST'. Compare with the
 * constant rather than a retyped string, and keep the strings unique. `as const` keeps them as
 * literal types.
 */
export const ContentActionTypes = {
  EMPTY: '[Content] EMPTY',
  EMPTY_SECTION: '[Content] EMPTY_SECTION',
  EXPIRE: '[Content] EXPIRE',
  RENEW_SECTION_REQUEST: '[Content] RENEW_SECTION_REQUEST',
  RENEW_SECTION_SUCCESS: '[Content] RENEW_SECTION_SUCCESS',
  RENEW_SECTION_FAILURE: '[Content] RENEW_SECTION_FAILURE',
  FETCH_CONTENT_REQUEST: '[Content] FETCH_REQUEST',
  FETCH_CONTENT_SUCCESS: '[Content] FETCH_SUCCESS',
  FETCH_CONTENT_FAILURE: '[Content] FETCH_FAILURE',
  FETCH_CONTENT_NEXT_PAGE_REQUEST: '[Content] FETCH_NEXT_PAGE_REQUEST',
  FETCH_CONTENT_NEXT_FAILURE: '[Content] FETCH_NEXT_CONTENT_FAILURE',
  FETCH_CONTENT_BY_ID_REQUEST: '[Content] FETCH_CONTENT_BY_ID_REQUEST',
  FETCH_CONTENT_BY_ID_SUCCESS: '[Content] FETCH_CONTENT_BY_ID_SUCCESS',
  FETCH_CONTENTS_BY_EVENT_ID_REQUEST: '[Content] FETCH_CONTENTS_BY_EVENT_ID_REQUEST',
  FETCH_CONTENTS_BY_EVENT_ID_SUCCESS: '[Content] FETCH_CONTENTS_BY_EVENT_ID_SUCCESS',
  FETCH_CONTENTS_BY_TAG_REQUEST: '[Content] FETCH_CONTENTS_BY_REQUEST',
  FETCH_CONTENTS_BY_TAG_SUCCESS: '[Content] FETCH_CONTENTS_BY_SUCCESS',
  FETCH_NEXT_CONTENTS_BY_TAG_REQUEST: '[Content] FETCH_NEXT_CONTENTS_BY_TAG_REQUEST',
  FETCH_NEXT_CONTENTS_BY_TAG_SUCCESS: '[Content] FETCH_NEXT_CONTENTS_BY_TAG_SUCCESS',
  FETCH_EPG_NEXT_PROGRAMME_REQUEST: '[Content] FETCH_EPG_NEXT_PROGRAMME_REQUEST',
  FETCH_EPG_NEXT_PROGRAMME_SUCCESS: '[Content] FETCH_EPG_NEXT_PROGRAMME_SUCCESS',
  FETCH_EPG_BY_CHANNEL_ID_REQUEST: '[Content] FETCH_EPG_BY_CHANNEL_ID_REQUEST',
  FETCH_EPG_BY_CHANNEL_ID_SUCCESS: '[Content] FETCH_EPG_BY_CHANNEL_ID_SUCCESS',
  FETCH_EPG_CATEGORY_CHANNEL_REQUEST: '[Content] FETCH_EPG_CATEGORY_CHANNEL_REQUEST',
  FETCH_EPG_CATEGORY_CHANNEL_SUCCESS: '[Content] FETCH_EPG_CATEGORY_CHANNEL_SUCCESS',
  FAVOURITE_CONTENT_SUCCESS: '[Content] FAVOURITE_SUCCESS',
  FAVOURITE_CONTENT_FAILURE: '[Content] FAVOURITE_FAILURE',
  FAVOURITE_CONTENT_REQUEST: '[Content] FAVOURITE_REQUEST',
  FAVOURITE_EPG_CHANNEL_SUCCESS: '[Content] FAVOURITE_EPG_CHANNEL_SUCCESS',
  FAVOURITE_EPG_CHANNEL_FAILURE: '[Content] FAVOURITE_EPG_CHANNEL_FAILURE',
  FAVOURITE_EPG_CHANNEL_REQUEST: '[Content] FAVOURITE_EPG_CHANNEL_REQUEST',
  UPDATE_LOCALIZED_LIVE_PROGRAMME: '[Content] UPDATE_LOCALIZED_LIVE_PROGRAMME',
  UPDATE_LIVE_PROGRAMME: '[Content] UPDATE_LIVE_PROGRAMME',
  FETCH_SHORTCUTS_REQUEST: '[Content] FETCH_BUCKET_SHORTCUTS_REQUEST',
  FETCH_SHORTCUTS_SUCCESS: '[Content] FETCH_BUCKET_SHORTCUTS_SUCCESS',
  FETCH_PAST_PROGRAMMES: '[Content] FETCH_PAST_PROGRAMMES',
  UPDATE_PROGRAMMING_INFO: '[Content] UPDATE_PROGRAMMING_INFO',
} as const;

const Types = ContentActionTypes;

/** What a failure carries of its error; the failed request is named beside it. */
type FailureFields = { status?: number; messages?: string[] };
/**
 * Every field is optional, so a reader has to test which of section, row, event or tag is present
 * before using it.
 */
export type ContentFailure = FailureFields & {
  section?: string;
  bucketId?: string;
  eventId?: Id;
  /** A tag. */
  id?: Id;
};

/** The answer to a section request: rows, or the one list of a playlist, history or favourites. */
export type SectionAnswer = Partial<Pick<SectionState, 'background' | 'heroes' | 'seo'>> & {
  /**
   * The one required field. It says where the answer belongs, whichever of the forms below it
   * takes.
   */
  section: string;
  buckets?: ServerBucket[];
  bucketShortcuts?: BucketShortcuts;
  paging?: Paging;
  /** Set when one row was asked for, and not the section. */
  paginatedBucketId?: string;
  playlist?: PlaylistAnswer;
  /** The history's videos. */
  vods?: ContentItem[];
  /** The favourites' videos. */
  content?: ContentItem[];
};

/**
 * Any field of an item may come along, but only the id and title can be counted on. The videos
 * have their own paging, separate from that of the section answer around it.
 */
export type PlaylistAnswer = Partial<ContentItem> & {
  id: Id;
  title: string;
  vods?: ContentItem[];
  paging?: Paging;
  metaFields?: Record<string, unknown>;
  socialSharingDetail?: Record<string, unknown>;
  tags?: unknown[];
};

/**
 * The list is called `contentList` here but `contentItems` in the answer from ContentApi, so it
 * has to be renamed on the way from one to the other.
 */
type ListPage = { contentList: ContentItem[]; paging: Paging };

/**
 * The server's answer with the row's id added, since the answer itself doesn't say which row
 * asked.
 */
type EPGProgrammesPage = {
  bucketId: string;
  channels?: Record<string, EPGProgrammeAnswer[]>;
  maxProgrammeWindow?: number;
  maxProgrammeWindowSecs?: number;
};

/**
 * Request and success share this shape, so the success names the item and its mark by itself.
 */
export type Favourite = { id: Id; type: EContentType; favourite: boolean };
/**
 * One flag covers the whole list, so marking some channels and unmarking others takes two actions.
 */
export type FavouriteChannels = { channelIds: number[]; shouldFavourite: boolean };

/**
 * `live` is text, not a boolean: a plain truth test would pass for any non-empty string, even
 * 'false'.
 */
type ProgrammeMessage = LocalisedProgramme & { id?: number; live?: string };

/** What is on now and next on some channels, in every language. */
export type NowPlayingUpdate = {
  /**
   * One entry for each live event, so a single update can cover several channels. Either programme
   * may be missing from an entry.
   */
  programmingInfo: {
    liveEventId: Id;
    channelId?: number;
    defaultLocale?: { language: string; region: string };
    currentProgramme?: ProgrammeMessage;
    nextProgramme?: ProgrammeMessage;
  }[];
  /**
   * One for the whole update, where the default locale is set per entry. It is a single string
   * while the default comes as language and region, so the two can't be compared directly.
   */
  preferredLocale?: string | null;
};

/**
 * Only the items and paging of the shortcuts are carried; the section says which list they belong
 * to.
 */
type ShortcutsPage = {
  section: string;
  paging?: Paging;
  bucketShortcuts: Pick<BucketShortcuts, 'items' | 'paging'>;
};

/**
 * Both ids are needed: ContentApi.getEPGProgrammes asks by channel, while `updateProgrammingInfo`
 * takes the content's id.
 */
type PastProgrammesRequest = { contentId: Id; channelId: number; from: number; to: number };

/** One list of programmes for a live event, or one for each of several. */
export type ProgrammeLists =
  | { contentId: Id; programmes: EPGProgrammeAnswer[] }
  | { contentId: Id[]; programmes: EPGProgrammeAnswer[][] };

export const ContentActions = {
  empty: () => createAction(Types.EMPTY),
  emptySection: (payload: { section: string }) => createAction(Types.EMPTY_SECTION, payload),
  /** All that is stored stays, and is asked for again when it is looked at. */
  expire: () => createAction(Types.EXPIRE),
  /** Loads a section anew as far as it was loaded; its rows stay until all of that is there. */
  renewSectionRequest: (payload: SectionRequest) =>
    createAction(Types.RENEW_SECTION_REQUEST, payload),
  // `fresh` is a whole content state rather than one answer, because a renewed section may be put
  // together from several loads and is swapped in at once.
  renewSectionSuccess: (payload: { section: string; fresh: ContentState; at: number }) =>
    createAction(Types.RENEW_SECTION_SUCCESS, payload),
  // The section is optional in a general failure but required here, so the failed renewal can
  // always be matched to its section.
  renewSectionFailure: (payload: ContentFailure & { section: string }) =>
    createAction(Types.RENEW_SECTION_FAILURE, payload),
  fetchContentRequest: (payload: SectionRequest) =>
    createAction(Types.FETCH_CONTENT_REQUEST, payload),
  // Takes the same request as a first load. What makes it a later page is `lastSeen` in the
  // section's or row's props, and `bucketId` tells a row from the section.
  fetchContentNextPageRequest: (payload: SectionRequest) =>
    createAction(Types.FETCH_CONTENT_NEXT_PAGE_REQUEST, payload),
  /** A mark that was shown at once is taken back by `onFailure`. */
  favouriteContentRequest: (payload: Favourite & { onFailure?: () => void }) =>
    createAction(Types.FAVOURITE_CONTENT_REQUEST, payload),
  // Serves whole sections and single rows alike; `paginatedBucketId` tells which of them the
  // answer is for.
  fetchContentSuccess: (payload: SectionAnswer) =>
    createAction(Types.FETCH_CONTENT_SUCCESS, payload),
  // `force` is meant for whoever handles the action: ContentApi.getById doesn't read it, so it
  // never reaches the server.
  fetchContentByIdRequest: (payload: ContentByIdRequest & { force?: boolean }) =>
    createAction(Types.FETCH_CONTENT_BY_ID_REQUEST, payload),
  fetchContentByIdSuccess: (payload: ContentItem) =>
    createAction(Types.FETCH_CONTENT_BY_ID_SUCCESS, payload),
  // Has no room for a page size or a last seen item. A call to the api made from this alone asks
  // for the first five.
  fetchContentsByEventId: (payload: { eventId: Id }) =>
    createAction(Types.FETCH_CONTENTS_BY_EVENT_ID_REQUEST, payload),
  fetchContentsByEventIdSuccess: (payload: ListPage & { eventId: Id }) =>
    createAction(Types.FETCH_CONTENTS_BY_EVENT_ID_SUCCESS, payload),
  fetchContentsByTag: (payload: { id: Id; rpp?: number }) =>
    createAction(Types.FETCH_CONTENTS_BY_TAG_REQUEST, payload),
  fetchContentsByTagSuccess: (payload: ListPage & { id: Id }) =>
    createAction(Types.FETCH_CONTENTS_BY_TAG_SUCCESS, payload),
  // `lastSeen` must be given, though it may be null. The api leaves null out of the query, which
  // asks for the first page again.
  fetchNextContentsByTag: (payload: { id: Id; lastSeen: Id | null; rpp?: number }) =>
    createAction(Types.FETCH_NEXT_CONTENTS_BY_TAG_REQUEST, payload),
  fetchNextContentsByTagSuccess: (payload: ListPage & { id: Id }) =>
    createAction(Types.FETCH_NEXT_CONTENTS_BY_TAG_SUCCESS, payload),
  favouriteContentSuccess: (payload: Favourite) =>
    createAction(Types.FAVOURITE_CONTENT_SUCCESS, payload),
  fetchContentFailure: (payload: ContentFailure) =>
    createAction(Types.FETCH_CONTENT_FAILURE, payload),
  // Carries no section or row, so a reader can't tell from it which list failed to grow.
  fetchContentNextFailure: (payload: FailureFields) =>
    createAction(Types.FETCH_CONTENT_NEXT_FAILURE, payload),
  // The id is required so that the mark of this one item can be dealt with.
  favouriteContentFailure: (payload: FailureFields & { id: Id }) =>
    createAction(Types.FAVOURITE_CONTENT_FAILURE, payload),
  // Names the row only. ContentApi.getEPGNextProgrammes wants channels, so they have to be
  // gathered from that row first.
  fetchEPGNextProgrammesRequest: (payload: { bucketId: string; from: number; to: number }) =>
    createAction(Types.FETCH_EPG_NEXT_PROGRAMME_REQUEST, payload),
  fetchEPGNextProgrammesSuccess: (payload: EPGProgrammesPage) =>
    createAction(Types.FETCH_EPG_NEXT_PROGRAMME_SUCCESS, payload),
  // Narrows the section request: the row's id, optional there, must be given here.
  fetchEPGByChannelIdRequest: (payload: SectionRequest & { bucketId: string }) =>
    createAction(Types.FETCH_EPG_BY_CHANNEL_ID_REQUEST, payload),
  fetchEPGByChannelIdSuccess: (payload: ServerBucket) =>
    createAction(Types.FETCH_EPG_BY_CHANNEL_ID_SUCCESS, payload),
  // The server is asked by category alone; the row's id is there for the handling on this side.
  fetchEPGCategoryChannelRequest: (payload: { bucketId: string; categoryId: Id }) =>
    createAction(Types.FETCH_EPG_CATEGORY_CHANNEL_REQUEST, payload),
  // Typed as a bare object, so a reader must narrow or cast the payload before it can use a field.
  fetchEPGCategoryChannelSuccess: (payload: object) =>
    createAction(Types.FETCH_EPG_CATEGORY_CHANNEL_SUCCESS, payload),
  favouriteEPGChannelRequest: (payload: FavouriteChannels) =>
    createAction(Types.FAVOURITE_EPG_CHANNEL_REQUEST, payload),
  favouriteEPGChannelSuccess: (payload: FavouriteChannels) =>
    createAction(Types.FAVOURITE_EPG_CHANNEL_SUCCESS, payload),
  // Unlike the failure for a single item, this doesn't say which channels were meant.
  favouriteEPGChannelFailure: (payload: FailureFields) =>
    createAction(Types.FAVOURITE_EPG_CHANNEL_FAILURE, payload),
  fetchContentBucketShortcutsRequest: (payload: SectionRequest) =>
    createAction(Types.FETCH_SHORTCUTS_REQUEST, payload),
  fetchContentBucketShortcutsSuccess: (payload: ShortcutsPage) =>
    createAction(Types.FETCH_SHORTCUTS_SUCCESS, payload),
  fetchPastProgrammes: (payload: PastProgrammesRequest) =>
    createAction(Types.FETCH_PAST_PROGRAMMES, payload),
  // With several ids the lists go by position: programmes[1] belongs to contentId[1]. Both arrays
  // must therefore have the same length and order.
  updateProgrammingInfo: (payload: ProgrammeLists) =>
    createAction(Types.UPDATE_PROGRAMMING_INFO, payload),
  updateLocalisedLiveProgramme: (payload: NowPlayingUpdate) =>
    createAction(Types.UPDATE_LOCALIZED_LIVE_PROGRAMME, payload),
  // Sets the programme of one item, whereas the localised update above can carry many events and
  // languages.
  updateLiveProgramme: (payload: { id: Id; programme: ProgrammingInfo }) =>
    createAction(Types.UPDATE_LIVE_PROGRAMME, payload),
};

/**
 * A creator added above joins this union without a change here.
 */
export type ContentAction = ReturnType<(typeof ContentActions)[keyof typeof ContentActions]>;
