/*
 * Lays out the sections of the service as rows of references to items. Rows that depend on the
 * viewer or the clock, those of home and schedule, are built on each call; the others are built
 * once, when the module loads. findSection picks the rows by name and passes them through one
 * helper, which drops an empty resume row and adds shortcuts and a background. The fixed rows are
 * the same objects in every answer, so a caller that changes one changes it for later viewers too.
 */
import { channels } from './channels.ts';
import { dayOf } from './days.ts';
import type { Items } from './items.ts';
import { allSeasons, allSeries } from './series.ts';
import type { Audience, ItemRef, ItemType } from './types.ts';
import { singleVideos } from './videos.ts';

/**
 * Rows carry only references; titles and pictures of the items themselves have to be looked up by
 * type and id.
 */
export type Row = {
  /**
   * Shortcuts name rows by this id, so it has to be unique within a section. Different sections
   * may reuse one.
   */
  exid: string;
  /** English; an empty title leaves the name to be shown, which may be a date. */
  title: string;
  /**
   * Set by schedule, whose rows leave the title empty and give the day here.
   */
  name?: string;
  /** The row's kind as the service names it: "VOD_VIDEO", "PLAYLISTS", "EPG_NOW_NEXT". */
  type: string;
  /**
   * Shown in this order. One row may mix types, as the card states do.
   */
  items: ItemRef[];
  /**
   * Extra display settings, present only on rows that differ from the plain look.
   */
  look?: Record<string, unknown>;
  /** Whose picture lies behind the row. */
  background?: string;
};

export type Section = {
  rows: Row[];
  /** The rows to show first, by id. */
  shortcuts: string[];
  /**
   * The image is an id from backgrounds at the end of these rows, or undefined for a plain colour.
   */
  background: { colour: string; image?: string };
};

const refs = (type: ItemRef['type'], ids: number[]): ItemRef[] => ids.map((id) => ({ type, id }));
/**
 * Takes the ids as separate arguments, so a list has to be spread into it.
 */
const vods = (...ids: number[]) => refs('VOD', ids);
/**
 * Both ends are included: range(1061, 1076) gives 16 ids. This differs from the helper for
 * playlists, which takes a count.
 */
const range = (first: number, last: number) =>
  Array.from({ length: last - first + 1 }, (_, index) => first + index);
/**
 * Searches singleVideos only, so rows that want episodes add them by id. The videos keep their
 * catalogue order, whichever order the genres are named in.
 */
const ofGenre = (...genres: string[]) =>
  vods(...singleVideos.filter(({ genre }) => genres.includes(genre)).map(({ id }) => id));
/**
 * Strips full items down to type and id, so that a row does not carry data made for one viewer.
 */
const toRefs = (items: { id: number; type: ItemType }[]): ItemRef[] =>
  items.map(({ id, type }) => ({ id, type }));
/**
 * Shared by the guide, which shows all channels, and by onAir, which filters it into a new list
 * and leaves this one as it is.
 */
const everyChannel = refs(
  'EPG',
  channels.map(({ id }) => id),
);

/** Televisions take the first programme they hear of for the current one. */
const onAir = (items: Items, audience: Audience) =>
  everyChannel.filter(
    ({ id }) => items.programmes(id, audience.now, audience.now + 1, audience).length > 0,
  );

/**
 * Built anew on each call, because the live, upcoming, now-and-next and resume rows depend on the
 * audience. The resume row keeps only videos whose progress is below their duration; one without
 * either number drops out too, as a comparison with NaN is false.
 */
const home = (items: Items, audience: Audience): Row[] => [
  { exid: 'A', title: 'New on Parvel', type: 'VOD_VIDEO', items: vods(...range(1001, 1045)) },
  {
    exid: 'C',
    title: 'Collections',
    type: 'PLAYLISTS',
    items: refs('PLAYLIST', [300, 42, 304, 309, 305, 301, 306, 303, 311, 307]),
  },
  {
    exid: 'B',
    title: "Tonight's picks",
    type: 'VOD_VIDEO',
    items: vods(1046, 1033, 1050, 1078, 1020, 1045, 1060, 1029, 1043, 1084, 1088, 1082, 1013, 1059),
  },
  {
    exid: 'D',
    title: 'Series to get lost in',
    type: 'SERIES',
    items: refs('VOD_SERIES', [7, 10, 13, 8, 12, 11, 14, 9]),
    look: { displayPosters: true },
  },
  { exid: 'E', title: 'On now', type: 'LIVE', items: toRefs(items.liveNow(audience)) },
  {
    exid: 'F',
    title: 'While the kettle boils',
    type: 'VOD_VIDEO',
    items: vods(...range(1061, 1076)),
    look: { videoDurationDisplayMode: 'HIDE' },
  },
  { exid: 'NOWN', title: 'Now and next', type: 'EPG_NOW_NEXT', items: onAir(items, audience) },
  {
    exid: 'G',
    title: 'A weekend by the sea',
    type: 'PLAYLISTS',
    items: refs('PLAYLIST', [42, 300, 307, 309]),
    look: {
      rowType: 'FEATURED',
      description: 'Salt, gulls and somebody who knows more about the missing boat.',
    },
    background: 'sea',
  },
  {
    exid: 'H',
    title: 'Explore',
    type: 'SECTION_LINK',
    items: refs('SECTION_LINK', [901, 902, 903, 904, 906]),
  },
  {
    exid: 'J',
    title: 'Fresh seasons',
    type: 'SEASONS',
    items: refs('VOD_SEASON', [74, 162, 850, 222, 171, 181, 191]),
  },
  {
    exid: 'K',
    title: 'Supper club',
    type: 'PLAYLISTS',
    items: refs('PLAYLIST', [304, 306, 308, 310]),
    look: {
      rowType: 'INLINE',
      description: 'Something to cook, something to watch, somebody to do the washing up.',
      playlistImageType: 'POSTER',
      hideMetadata: true,
    },
    background: 'supper',
  },
  {
    exid: 'L',
    title: 'Coming up live',
    type: 'UPCOMING',
    items: toRefs(items.upcoming(audience)).slice(0, 12),
  },
  {
    exid: 'M',
    title: 'Posters worth framing',
    type: 'VOD_VIDEO',
    items: vods(1047, 1026, 1053, 1030, 1086, 1016, 1037, 1040, 1081, 1058, 1090),
    look: { displayPosters: true, hideMetadata: true },
  },
  {
    exid: 'N',
    title: 'Carry on watching',
    type: 'VOD_RESUME',
    items: toRefs(
      items
        .history(audience)
        .filter(({ watchProgress, duration }) => Number(watchProgress) < Number(duration)),
    ),
  },
];

/**
 * Evaluated once at load, so the helpers it calls have to be declared above it. A new film appears
 * here by its genre alone, without an edit to these rows.
 */
const browse: Row[] = [
  { exid: 'drama', title: 'Drama', type: 'VOD_VIDEO', items: ofGenre('drama', 'history') },
  {
    exid: 'crime',
    title: 'Crime and mystery',
    type: 'VOD_VIDEO',
    items: ofGenre('crime', 'mystery', 'thriller'),
  },
  { exid: 'comedy', title: 'Comedy', type: 'VOD_VIDEO', items: ofGenre('comedy') },
  { exid: 'romance', title: 'Romance', type: 'VOD_VIDEO', items: ofGenre('romance') },
  {
    exid: 'series',
    title: 'All series',
    type: 'SERIES',
    items: refs(
      'VOD_SERIES',
      allSeries.map(({ id }) => id),
    ),
  },
  {
    exid: 'scifi',
    title: 'Strange new worlds',
    type: 'VOD_VIDEO',
    items: ofGenre('scifi', 'adventure'),
  },
  { exid: 'music', title: 'Music', type: 'VOD_VIDEO', items: ofGenre('music') },
  { exid: 'sport', title: 'Sport', type: 'VOD_VIDEO', items: ofGenre('sport') },
  {
    exid: 'lists',
    title: 'Collections',
    type: 'PLAYLISTS',
    items: refs('PLAYLIST', [303, 305, 308, 310, 311, 302]),
    look: { playlistImageType: 'POSTER', hideMetadata: true },
  },
  {
    exid: 'links',
    title: 'Explore',
    type: 'SECTION_LINK',
    items: refs('SECTION_LINK', [906, 901, 902]),
  },
];

/**
 * The kitchen and Skerrow rows name episodes by number: 1431 to 1438 are the eight of Copper Pan,
 * 1441 to 1446 the six of Wild Skerrow. If either series grows, its range here has to grow as
 * well.
 */
const docs: Row[] = [
  { exid: 'nature', title: 'Wild places', type: 'VOD_VIDEO', items: ofGenre('nature') },
  {
    exid: 'streets',
    title: 'A Street a Year',
    type: 'SEASONS',
    items: refs(
      'VOD_SEASON',
      allSeasons.filter(({ series }) => series.id === 8).map(({ id }) => id),
    ),
  },
  {
    exid: 'food',
    title: 'Good kitchens',
    type: 'VOD_VIDEO',
    items: [...ofGenre('food'), ...vods(...range(1431, 1438))],
  },
  { exid: 'science', title: 'How things work', type: 'VOD_VIDEO', items: ofGenre('science') },
  { exid: 'travel', title: 'Slow journeys', type: 'VOD_VIDEO', items: ofGenre('travel') },
  { exid: 'skerrow', title: 'Wild Skerrow', type: 'VOD_VIDEO', items: vods(...range(1441, 1446)) },
];

/**
 * The first row covers both seasons of Pip, six episodes each, 1461 to 1472.
 */
const family: Row[] = [
  { exid: 'pip', title: 'Pip the Tugboat', type: 'VOD_VIDEO', items: vods(...range(1461, 1472)) },
  { exid: 'together', title: 'For the whole sofa', type: 'VOD_VIDEO', items: ofGenre('family') },
  {
    exid: 'short',
    title: 'One more before bed',
    type: 'VOD_VIDEO',
    items: vods(1064, 1070, 1072, 1068, 1074, 1065),
  },
  { exid: 'animals', title: 'Animals', type: 'VOD_VIDEO', items: ofGenre('nature') },
];

/** Live events by the day on which they start, as the viewer's clock sees it. */
const schedule = (items: Items, audience: Audience): Row[] => {
  // A Map gives its keys back in the order they were first set. As the events are sorted by start
  // before they are grouped, the days come out in order without a second sort.
  const days = new Map<string, ItemRef[]>();
  // What is on since before midnight comes first, with the day on which it began.
  const events = [...items.liveNow(audience), ...items.upcoming(audience)]
    .filter(({ channelId }) => channelId === undefined)
    .sort((one, other) => Number(one.startDate) - Number(other.startDate));
  for (const { id, type, startDate } of events) {
    const day = dayOf(Number(startDate), audience);
    // Appends to the day's list, or starts one for the day's first event, so events keep their
    // order of start within the day.
    days.set(day, [...(days.get(day) ?? []), { id, type }]);
  }
  // The id is the day without its hyphens, which keeps it unique per row. With no events there are
  // no rows at all.
  return [...days].map(([day, list]) => ({
    exid: `day${day.replaceAll('-', '')}`,
    title: '',
    name: day,
    type: 'UPCOMING',
    items: list,
  }));
};

/**
 * Lists channels even when nothing is on, unlike the now-and-next row on the home page.
 */
const guide: Row[] = [{ exid: 'GALL', title: 'All channels', type: 'EPG', items: everyChannel }];

/** One card for each state that a card can be in; reached by name only. */
const cardStates: Row[] = [
  {
    exid: 'states',
    title: 'Card states',
    type: 'VOD_VIDEO',
    items: [
      ...vods(1077, 1006, 1007, 1078, 1079),
      ...refs('LIVE', [2026, 2027, 2021, 2023]),
      ...refs('VOD_SEASON', [801, 850]),
      ...refs('VOD_SERIES', [9]),
      ...refs('PLAYLIST', [300]),
      ...refs('EPG', [201]),
    ],
  },
];

/**
 * The name has to match exactly, including capitals and the ampersand in 'Kids & Family'; the menu
 * and the section links use the same spelling. An unknown name gives undefined, which the caller
 * has to handle.
 */
export const findSection = (
  name: string,
  items: Items,
  audience: Audience,
): Section | undefined => {
  // Only a resume row is dropped for being empty. Other rows stay with an empty list, such as 'On
  // now' at a quiet hour. The filter makes a new array but keeps the row objects.
  const section = (rows: Row[], colour: string, image?: string, shortcuts: string[] = []) => ({
    // A viewer who has begun nothing has nothing to carry on with.
    rows: rows.filter(({ type, items: list }) => type !== 'VOD_RESUME' || list.length > 0),
    shortcuts,
    background: { colour, image },
  });
  switch (name) {
    case 'home':
      // Row B is named before A here although A stands first in the list: shortcuts have an order
      // of their own.
      return section(home(items, audience), '#0B1420', undefined, ['B', 'A']);
    case 'browse':
      return section(browse, '#10131C');
    case 'docs':
      return section(docs, '#0C1712', 'forest');
    case 'Kids & Family':
      return section(family, '#101C2E', 'kites');
    case 'schedule':
      return section(schedule(items, audience), '#0B1420');
    case 'epg':
      return section(guide, '#0B1420');
    case 'card-states':
      return section(cardStates, '#0B1420');
    default:
      return undefined;
  }
};

/**
 * The ids are those used above: 'sea' and 'supper' behind single rows of the home page, 'forest'
 * and 'kites' behind whole sections. A new background name needs an entry here.
 */
export const backgrounds = [
  { id: 'sea', title: 'A weekend by the sea', genre: 'sea', mood: 'sea dusk' },
  { id: 'supper', title: 'Supper club', genre: 'food', mood: 'room night' },
  { id: 'forest', title: 'Docs', genre: 'nature', mood: 'forest dawn' },
  { id: 'kites', title: 'Kids & Family', genre: 'kids', mood: 'sky day' },
];
