/*
 * Builds and sends the request for a page of a section or of one row, then shapes the answer for
 * the store. `completeSectionRequest` fills in defaults and cursors from the given state and tells
 * whether a stored row is being paged. `getSectionPage` uses that to choose between an answer that
 * extends a row and one that describes the section. The state is only read here.
 */
import { getTimezoneOffset } from '../../i18n/dates';
import type { PlaylistAnswer, SectionAnswer } from './actions';
import { type BucketProps, ContentApi, type SectionProps, type SectionRequest } from './api';
import { isBucketResponse } from './contentUtils';
import { ContentSection, DisplayMode } from './enums';
import type { ContentState, ServerBucket } from './types';

const DEFAULT_BUCKET_PER_PAGE = 5;
const DEFAULT_BUCKET_SHORTCUTS_PER_PAGE = 20;
const DEFAULT_RESULT_PER_PAGE = 5;

/** Only the schedule depends on where the viewer is. */
const addZoneOffset = <Props extends { zoneOffset?: string }>(section: string, props: Props) =>
  section === ContentSection.SCHEDULE ? { ...props, zoneOffset: getTimezoneOffset() } : props;
/**
 * Both names are the same function at run time; only the props type is fixed.
 */
const addZoneOffsetPropToSection = addZoneOffset<SectionProps>;
const addZoneOffsetPropToBucket = addZoneOffset<BucketProps>;

/** The request with every display option filled in. A default also takes the place of 0 and "". */
function completeSectionRequest(
  request: SectionRequest,
  state: ContentState,
  isNextPage: boolean,
): { request: SectionRequest; paginatedBucketId?: string } {
  const { section, bucketId } = request;
  const props = request.sectionProps ?? {};
  // Used for sections and rows alike. The sign-in and geo-block options have no default here and
  // stay undefined when not given.
  const shared = {
    resultPerPage: props.resultPerPage || DEFAULT_RESULT_PER_PAGE,
    displayContentAvailableOnSignIn: props.displayContentAvailableOnSignIn,
    displayGeoblocked: props.displayGeoblocked,
    premiereEventContentDisplay: props.premiereEventContentDisplay || DisplayMode.SHOW,
  };

  // Without a row id the section itself is paged. Its cursor is sent for a next page only, and one
  // from the caller goes before the stored one.
  if (!bucketId) {
    const sectionProps: SectionProps = {
      ...shared,
      bucketPerPage: props.bucketPerPage || DEFAULT_BUCKET_PER_PAGE,
      bucketShortcutsPerPage: props.bucketShortcutsPerPage || DEFAULT_BUCKET_SHORTCUTS_PER_PAGE,
      displayEmptyBucketShortcuts: props.displayEmptyBucketShortcuts || DisplayMode.SHOW,
      displayEpgBuckets: props.displayEpgBuckets || DisplayMode.HIDE,
      displaySectionLinkBuckets: props.displaySectionLinkBuckets || DisplayMode.SHOW,
      ...(isNextPage && {
        lastSeen: props.lastSeen || state.sections[section]?.paging.lastSeen,
      }),
    };
    return {
      request: { ...request, sectionProps: addZoneOffsetPropToSection(section, sectionProps) },
    };
  }

  const bucket = state.buckets[bucketId];
  // A row that is not stored has no name or cursor to send, so the request goes out as it came and
  // the answer is not tied to a row.
  if (!bucket) return { request };
  // Unlike a section, a row takes its cursor from the store alone; a `lastSeen` in the caller's
  // props is not copied.
  const bucketProps: BucketProps = {
    ...shared,
    ...(isNextPage && { lastSeen: bucket.paging?.lastSeen }),
  };
  // The server is given the row's name and exid, while the store's own id travels back separately
  // to say which row to extend.
  return {
    request: {
      ...request,
      bucket: bucket.name,
      bucketExid: bucket.exid || undefined,
      bucketProps: addZoneOffsetPropToBucket(section, bucketProps),
    },
    paginatedBucketId: bucketId,
  };
}

/** Asks for a page of a section or of one of its rows, to follow what the given state holds. */
export async function getSectionPage(
  payload: SectionRequest,
  state: ContentState,
  isNextPage: boolean,
): Promise<SectionAnswer> {
  const { section } = payload;
  const { request, paginatedBucketId } = completeSectionRequest(payload, state, isNextPage);
  const answer = await ContentApi.getSection(request);
  // Both conditions are needed: a row was paged and the answer is a row. Otherwise the answer's
  // fields are spread as a section's, and a playlist is also kept whole under `playlist`.
  return paginatedBucketId && isBucketResponse(answer)
    ? {
        // With the section's own cursor the new items join the row and the section stays.
        buckets: [answer as ServerBucket],
        paginatedBucketId,
        paging: state.sections[section]?.paging,
        section,
      }
    : {
        ...answer,
        ...(section === ContentSection.PLAYLIST && { playlist: answer as PlaylistAnswer }),
        paginatedBucketId,
        section,
      };
}
