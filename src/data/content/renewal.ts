import { call, put, race, select, take } from 'redux-saga/effects';
import { failureFields, isRefusal } from '../../core/http/answers';
import { ContentActions, type SectionAnswer, ContentActionTypes as Types } from './actions';
import type { SectionRequest } from './api';
import { contentInitialState } from './initialState';
import { storeSectionAnswer } from './reducer/section';
import { getSectionPage } from './sectionPage';
import { ContentSelectors } from './selectors';
import type { ContentState } from './types';

/** The next pages without which less would be there than before. */
function findMissingPages(
  request: SectionRequest,
  before: ContentState,
  fresh: ContentState,
): SectionRequest[] {
  const { section, sectionProps, endpoint } = request;
  const old = before.sections[section]?.bucketIds ?? [];
  const { bucketIds = [], paging } = fresh.sections[section] ?? {};
  const rows = bucketIds.flatMap((bucketId) => {
    const row = fresh.buckets[bucketId];
    const count = before.buckets[bucketId]?.contentList.length ?? 0;
    const missing = count - (row?.contentList.length ?? 0);
    if (missing <= 0 || !row?.paging?.moreDataAvailable) return [];
    return { ...request, bucketId, sectionProps: { ...sectionProps, resultPerPage: missing } };
  });
  // Playlists and the history are one row each, and their pages its pages.
  const isShort = !endpoint && bucketIds.length < old.length && paging?.moreDataAvailable;
  return isShort ? [request, ...rows] : rows;
}

const getCursor = ({ section, bucketId }: SectionRequest, state: ContentState) =>
  `${bucketId}/${(bucketId ? state.buckets[bucketId] : state.sections[section])?.paging.lastSeen}`;

function* loadAll(request: SectionRequest) {
  const { section } = request;
  const first: SectionAnswer = yield call(getSectionPage, request, contentInitialState, false);
  let fresh = storeSectionAnswer(contentInitialState, first);
  // A service that gives the same page again has no other.
  const asked = new Set<string>();
  for (;;) {
    // The viewer may have gone further meanwhile.
    const now: ContentState = yield select(ContentSelectors.getState);
    const missing = findMissingPages(request, now, fresh).find(
      (page) => !asked.has(getCursor(page, fresh)),
    );
    if (!missing) break;
    asked.add(getCursor(missing, fresh));
    try {
      const next: SectionAnswer = yield call(getSectionPage, missing, fresh, true);
      fresh = storeSectionAnswer(fresh, next);
    } catch (error) {
      // Only without its first page is a section gone.
      if (!isRefusal(error)) throw error;
    }
  }
  yield put(ContentActions.renewSectionSuccess({ section, fresh, at: Date.now() }));
}

type SectionAction = { type: string; payload?: { section?: string } };

/** Whether a section was emptied, as for another viewer: who needs it then asks for it again. */
export const isEmptied =
  (section: string) =>
  ({ type, payload }: SectionAction) =>
    type === Types.EMPTY || (type === Types.EMPTY_SECTION && payload?.section === section);

const isBegunAnew =
  (section: string) =>
  ({ type, payload }: SectionAction) =>
    type === Types.RENEW_SECTION_REQUEST && payload?.section === section;

export function* renewSection({ payload }: ReturnType<typeof ContentActions.renewSectionRequest>) {
  const { section } = payload;
  try {
    yield race([call(loadAll, payload), take([isEmptied(section), isBegunAnew(section)])]);
  } catch (error) {
    console.warn(`The section ${section} could not be loaded anew`, error);
    yield put(ContentActions.renewSectionFailure({ ...failureFields(error), section }));
  }
}
