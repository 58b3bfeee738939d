/*
 * Builds the schedule as pages of screen elements: a list of days, each with a row of cards for
 * the videos and live events released on it. A query becomes a Request, releasesByDay picks and
 * groups what falls into its stretch, and the page or row functions cut out the part to show. No
 * position is kept between calls. It travels in the lastSeen cursor, which is the whole Request in
 * encoded form, so its "after" is a day when more days are asked for and a card's index when more
 * cards of one day are.
 */
import { DAY, dayOf, offsetOf } from '../catalogue/days.ts';
import type { Catalogue, Item } from '../catalogue/index.ts';
import type { Audience } from '../catalogue/types.ts';
import * as make from './elements.ts';
import {
  cardPicture,
  filterButton,
  filterPanel,
  isWanted,
  openItem,
  readFacets,
} from './results.ts';

type Element = make.Element;

const DAYS_A_PAGE = 5;
const CARDS_A_PAGE = 6;
/** So much is shown from the last days of a month on. */
const SHORTEST_STRETCH = 7;

/**
 * Both times are in milliseconds; only live events carry an end.
 */
type Release = { item: Item; at: number; end?: number };

/** What was asked: a stretch of days, the chosen filters, and where the last page ended. */
type Request = { from: string; to: string; facets: string[]; after?: string };

/**
 * The day is read as midnight UTC and written back in UTC, so no clock change can shift the
 * result: seven days on from 2024-01-30 is 2024-02-06.
 */
const addDays = (day: string, count: number) =>
  new Date(Date.parse(day) + count * DAY).toISOString().slice(0, 10);

/**
 * The month in the text counts from 1 and Date.UTC counts from 0, so the same number means the
 * following month, and its day 0 is the last day of the month wanted: 2024-02-10 gives 2024-02-29.
 */
const endOfMonth = (day: string) => {
  const [year = 0, month = 0] = day.split('-').map(Number);
  return new Date(Date.UTC(year, month, 0)).toISOString().slice(0, 10);
};

/**
 * The first day asked for. Arrows send local midnight and filters the moment in UTC, both without a
 * zone: whatever isn't midnight is taken for UTC.
 */
function firstDay(from: string | undefined, audience: Audience) {
  // A date without a time counts as midnight. Anything after the seconds is ignored, and a text
  // that doesn't match leaves the date empty, which fails to parse below.
  const [, date = '', time = '00:00:00'] =
    /^(\d{4}-\d\d-\d\d)(?:T([\d:]+))?/.exec(from ?? '') ?? [];
  const moment = Date.parse(`${date}T${time}Z`);
  // Covers a missing date as well as an impossible one such as month 13: both begin with the
  // audience's today.
  if (Number.isNaN(moment)) return dayOf(audience.now, audience);
  // Midnight already names the local day and must not be converted, or viewers west of UTC would
  // land on the day before. Another time, such as 22:00 for a zone two hours ahead, becomes the
  // next day.
  return /^00:00(:00)?$/.test(time) ? date : dayOf(moment, audience);
}

/**
 * Compares as text, which is also the order in time for days written as year, month, day.
 */
const latest = (a: string, b: string) => (a > b ? a : b);

export function readRequest(
  query: { from?: string; facets: string[]; lastSeen?: string },
  audience: Audience,
): Request {
  // The cursor holds the stretch and the filters too, so whatever else the query says is ignored
  // once it can be read.
  if (query.lastSeen) {
    // Next pages bring nothing but the cursor.
    try {
      return JSON.parse(Buffer.from(query.lastSeen, 'base64url').toString()) as Request;
    } catch {
      // A cursor of somebody else's begins anew.
    }
  }
  const from = firstDay(query.from, audience);
  // From 2024-03-10 this reaches the end of March; from 2024-03-28 it reaches 2024-04-04, as only
  // three days of the month are left.
  const to = latest(endOfMonth(from), addDays(from, SHORTEST_STRETCH));
  return { from, to, facets: query.facets };
}

/**
 * Undone by readRequest. JSON drops undefined fields, so an "after" set to undefined is absent
 * from the cursor.
 */
const cursor = (request: Request) => Buffer.from(JSON.stringify(request)).toString('base64url');

function releasesByDay(catalogue: Catalogue, audience: Audience, { from, to, facets }: Request) {
  const chosen = readFacets(facets);
  const days = new Map<string, Release[]>();
  // A video without a release time counts as released in 1970, which keeps it out of any
  // present-day stretch.
  const videos = catalogue
    .allOf('VOD', audience)
    .map((item) => ({ item, at: catalogue.releasedAt(item.id) ?? 0 }));
  // Live items that belong to a channel are left out.
  const events = catalogue
    .allOf('LIVE', audience)
    .filter(({ channelId }) => channelId === undefined)
    .map((item) => ({ item, at: Number(item.startDate), end: Number(item.endDate) }));
  // Sorting before grouping puts each day's releases in order of time. At the same moment events
  // precede videos, since the sort keeps the order of equals.
  for (const release of [...events, ...videos].sort((a, b) => a.at - b.at)) {
    const { item, at } = release;
    const day = dayOf(at, audience);
    const { certificate } = catalogue.credits(item.type, item.id) ?? {};
    // Both ends of the stretch are included.
    const isIn = day >= from && day <= to;
    if (!isIn || !isWanted({ item, certificate, year: 0, releasedAt: at }, chosen)) continue;
    days.set(day, [...(days.get(day) ?? []), release]);
  }
  return [...days].sort(([a], [b]) => a.localeCompare(b));
}

function card({ item, at, end }: Release, audience: Audience): Element {
  // The audience's offset is taken off first and the result is formatted as UTC, so the clock
  // shows the audience's time whatever zone the server runs in.
  const time = new Date(at - offsetOf(audience, at)).toLocaleTimeString(audience.language ?? 'en', {
    timeZone: 'UTC',
    hour: 'numeric',
    minute: '2-digit',
  });
  // Something released at this very moment already counts as released.
  const isAhead = at > audience.now;
  return make.custom('card', {
    type: 'vertical',
    header: cardPicture(item),
    content: [
      make.column(
        make.text(time, { style: { color: '#B8BCC4' } }),
        make.text(String(item.title), { numberOfLines: 2, fontWeight: 700 }),
      ),
      make.block(
        make.tags(
          item.live === true && make.badge({ label: 'live' }, '#C4162C'),
          make.text({ label: `genre_${item.genre}` }),
        ),
      ),
    ],
    groupingData: {
      scheduledAt: new Date(at).toISOString(),
      releaseState: isAhead ? 'READY_FOR_RELEASE' : 'RELEASED',
      computedState: isAhead ? 'PLANNED' : 'RELEASED',
      releaseType: 'GENERAL',
      description: item.description,
      startTime: new Date(at).toISOString(),
      ...(end && { endTime: new Date(end).toISOString() }),
    },
    action: openItem(item),
  });
}

/** The cards of one day, from one of them on. */
function rowOfDay(
  day: string,
  releases: Release[],
  first: number,
  request: Request,
  audience: Audience,
) {
  // With 14 releases the first row holds cards 0 to 5 and its cursor says 6, the next holds 6 to
  // 11 and says 12, and the last holds 12 and 13 and offers no further step.
  const end = first + CARDS_A_PAGE;
  const lastSeen = cursor({ ...request, after: String(end) });
  return {
    cards: releases.slice(first, end).map((release) => card(release, audience)),
    ...(end < releases.length && {
      actions: { next: { type: 'FETCH_ROW_NEXT', data: { groupId: day, lastSeen } } },
    }),
  };
}

const nameOf = (day: string, audience: Audience) =>
  new Date(day).toLocaleDateString(audience.language ?? 'en', {
    timeZone: 'UTC',
    weekday: 'long',
    day: 'numeric',
    month: 'long',
  });

const monthOf = (day: string, audience: Audience) =>
  new Date(day).toLocaleDateString(audience.language ?? 'en', {
    timeZone: 'UTC',
    month: 'long',
    year: 'numeric',
  });

/** What comes and came to the service, day by day. */
export function schedulePage(
  catalogue: Catalogue,
  audience: Audience,
  request: Request,
  url: string,
) {
  const { after } = request;
  // Here "after" is the last day already shown, so the comparison must be strict or that day would
  // appear twice.
  const days = releasesByDay(catalogue, audience, request).filter(([day]) => !after || day > after);
  const shown = days.slice(0, DAYS_A_PAGE);
  // Undefined when no day is found, but then the step to more days isn't offered either.
  const last = shown.at(-1)?.[0];
  const groups = shown.map(([day, releases]) => ({
    ...make.custom('cardList', {
      type: 'horizontal',
      title: make.text(nameOf(day, audience), { fontWeight: 700, style: { size: 1.25 } }),
      ...rowOfDay(day, releases, 0, { ...request, after: undefined }, audience),
    }),
    id: day,
  }));
  const more = { type: 'FETCH_VIEW_NEXT', data: { lastSeen: cursor({ ...request, after: last }) } };
  const step = { type: 'FETCH_VIEW', data: {} };
  const slider = make.custom('dateSlider', {
    back: make.arrow('ARROWLEFT', step),
    text: make.text(monthOf(request.from, audience)),
    forward: make.arrow('ARROWRIGHT', step),
  });
  return [
    ...make.zone('header', make.block(slider, filterButton)),
    ...make.zone(
      'A',
      make.custom('groupList', {
        groups,
        ...(days.length > shown.length && { actions: { next: more } }),
      }),
    ),
    ...make.zone('sidebar', filterPanel(url, readFacets(request.facets), ['contentType', 'genre'])),
  ];
}

/** Further cards of one day. */
export function scheduleRow(
  catalogue: Catalogue,
  audience: Audience,
  day: string,
  request: Request,
) {
  // Narrowing the stretch to one day leaves one group at most, while the filters still apply. The
  // cursor made below keeps the original stretch.
  const found = releasesByDay(catalogue, audience, { ...request, from: day, to: day })[0];
  if (!found) return undefined;
  // Here "after" is the index of the first card to show; if it is missing or no number, the row
  // starts at its beginning.
  const row = rowOfDay(day, found[1], Number(request.after) || 0, request, audience);
  return [{ ...make.custom('cardList', { type: 'horizontal', ...row }), id: day }];
}
