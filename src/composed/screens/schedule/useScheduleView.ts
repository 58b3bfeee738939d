import { useEffect, useRef, useState } from 'react';
import type { FilterState } from '../../../plenar/context/ComponentsContext';
import { ActionType } from '../../../plenar/elements';
import { appendCards, appendGroups } from './furtherPages';
import type { ScheduleParams, ScheduleView, ScheduleViewApi } from './ScheduleViewApi';

type Api = Pick<ScheduleViewApi, 'timezone' | 'fetchSchedule' | 'fetchScheduleRow'>;

const EMPTY_VIEW: ScheduleView = { elements: [] };
const IDLE = { isFetching: false, isUpdating: false };

const toUTCText = (date: Date) => date.toISOString().slice(0, 'YYYY-MM-DDTHH:MM:SS'.length);

/** The day that a step leads to; one that can't be read leads nowhere. */
function readDate(from: string | undefined, current: Date): Date {
  const date = from ? new Date(from) : current;
  return Number.isNaN(date.valueOf()) ? current : date;
}

/**
 * The schedule on the screen, and what its elements do to it. The newest request alone decides what
 * is shown; `date` runs ahead of it, and goes back to what is shown when the request fails.
 */
export function useScheduleView(api: Api, params: ScheduleParams = {}) {
  const [date, setDate] = useState(() => new Date());
  const [view, setView] = useState(EMPTY_VIEW);
  const [progress, setProgress] = useState(IDLE);
  const [hasFailed, setHasFailed] = useState(false);
  const [isFetchingNext, setIsFetchingNext] = useState(false);

  const latest = useRef({ api, params });
  latest.current = { api, params };

  const [actions] = useState(() => {
    let wantedDate = date;
    let shownDate = date;
    /** The further pages asked for. Each request for another view starts anew: what comes in later is dropped. */
    let askedPages = new Set<string>();

    const fetchSchedule = (others?: ScheduleParams) => {
      const { api, params } = latest.current;
      return api.fetchSchedule({ ...params, timezone: api.timezone, ...others });
    };
    const fetchRow = (groupId: string, others?: ScheduleParams) => {
      const { api, params } = latest.current;
      return api.fetchScheduleRow(groupId, { ...params, timezone: api.timezone, ...others });
    };

    const goTo = (next: Date) => {
      wantedDate = next;
      setDate(next);
    };
    const startAnew = () => {
      const own = new Set<string>();
      askedPages = own;
      setIsFetchingNext(false);
      return () => askedPages === own;
    };

    async function replaceView(isUpdating: boolean, others?: ScheduleParams) {
      const isLatest = startAnew();
      setProgress({ isFetching: !isUpdating, isUpdating });
      setHasFailed(false);
      try {
        const answer = await fetchSchedule(others);
        if (!isLatest()) return;
        shownDate = wantedDate;
        setView(answer);
      } catch (error) {
        console.warn('Failed to fetch Schedule view', error);
        if (!isLatest()) return;
        setHasFailed(true);
        goTo(shownDate);
      }
      setProgress(IDLE);
    }

    /** Focus comes near an end many times; its next page is asked for once, and again if that failed. */
    async function addPage(
      page: string,
      fetchPage: () => Promise<ScheduleView>,
      append: (view: ScheduleView, answer: ScheduleView) => ScheduleView,
    ) {
      const asked = askedPages;
      if (asked.has(page)) return;
      asked.add(page);
      try {
        const answer = await fetchPage();
        if (asked === askedPages) setView((current) => append(current, answer));
      } catch (error) {
        asked.delete(page);
        throw error;
      }
    }

    return {
      async FETCH_VIEW(data?: ScheduleParams) {
        if (data?.from) goTo(readDate(data.from, wantedDate));
        await replaceView(!!data?.from, data);
      },

      async FETCH_VIEW_NEXT({ lastSeen }: { lastSeen: string }) {
        const asked = askedPages;
        if (asked.has(lastSeen)) return;
        setIsFetchingNext(true);
        try {
          await addPage(lastSeen, () => fetchSchedule({ lastSeen }), appendGroups);
        } catch (error) {
          console.warn('Failed to fetch next page for Schedule view', error);
        }
        if (asked === askedPages) setIsFetchingNext(false);
      },

      async FETCH_ROW({ groupId }: { groupId: string }) {
        const isLatest = startAnew();
        const answer = await fetchRow(groupId).catch(() => undefined);
        if (!isLatest()) return;
        if (answer) {
          shownDate = wantedDate;
          setView(answer);
        } else goTo(shownDate);
        // A request that this one took the place of no longer ends its own progress.
        setProgress(IDLE);
      },

      async FETCH_ROW_NEXT({ groupId, lastSeen }: { groupId: string; lastSeen: string }) {
        const page = `${groupId} ${lastSeen}`;
        // The row stays as it is, and asks again.
        await addPage(page, () => fetchRow(groupId, { lastSeen }), appendCards).catch(() => {});
      },

      async [ActionType.APPLY_FILTER]({ facets }: { facets: FilterState }) {
        await replaceView(true, { facet: facets, from: toUTCText(wantedDate) });
      },

      async [ActionType.CLEAR_FILTERS]() {
        await replaceView(true, { from: toUTCText(wantedDate) });
      },

      async RESET() {
        startAnew();
        setProgress(IDLE);
        setView(EMPTY_VIEW);
        goTo(new Date());
        shownDate = wantedDate;
      },
    };
  });

  useEffect(() => {
    actions.FETCH_VIEW();
  }, [actions]);

  return {
    actions,
    date,
    state: { ...progress, isFetchingNext },
    view,
    /** There is nothing to show, and the last request for it failed. */
    isMissing: hasFailed && view === EMPTY_VIEW,
  };
}
