/*
 * Turns the address of a search or grid page into its elements: the head with search field or
 * title, the cards, and a sidebar for filtering and sorting. The address holds the whole state, so
 * resultsPage reads query, facets, sort and cursor from it and writes it back, changed, into the
 * actions. Titles pass through search, describe, isWanted, sorting and paging in that order. The
 * tables of filters and sorts drive both the selection and the panels, so an entry added there
 * shows up in both.
 */
import type { Catalogue, Item } from '../catalogue/index.ts';
import type { Audience, ItemType } from '../catalogue/types.ts';
import { pageOf } from '../routes/lists.ts';
import * as make from './elements.ts';

type Element = make.Element;

const PAGE_SIZE = 24;

// --- What the page can be narrowed by ---

type Option = { value: string; text: string; label?: string };
type Filter = { key: string; label: string; options: Option[]; read: (found: Found) => unknown };

/**
 * A title with the facts that filters and sorts need. A year or releasedAt of 0 means unknown: the
 * card hides such a year.
 */
type Found = { item: Item; certificate?: string; year: number; releasedAt: number };

const typeOption = (value: ItemType, text: string, label: string): Option => ({
  value,
  text,
  label,
});

const filters: Filter[] = [
  {
    key: 'contentType',
    label: 'contentType',
    options: [
      typeOption('VOD', 'Videos', 'searchFilterVoD'),
      typeOption('VOD_SERIES', 'Series', 'searchFilterSeries'),
      typeOption('PLAYLIST', 'Playlists', 'searchFilterPlaylist'),
      typeOption('LIVE', 'Live Events', 'searchFilterLiveEvent'),
    ],
    read: ({ item }) => item.type,
  },
  {
    key: 'genre',
    label: 'genre',
    options: [
      ...['drama', 'comedy', 'crime', 'family', 'nature', 'music', 'food', 'scifi', 'sport'],
      ...['travel', 'history', 'romance'],
    ].map((genre) => ({ value: genre, text: genre, label: `genre_${genre}` })),
    read: ({ item }) => item.genre,
  },
  {
    key: 'certificate',
    label: 'ageRating',
    options: ['0+', '6+', '12+', '16+'].map((age) => ({ value: age, text: age })),
    // Titles without a certificate read as the text "undefined", which is none of the options, so
    // choosing an age leaves them out.
    read: ({ certificate }) => certificate,
  },
];

/**
 * compare has to order ascending, whatever direction says, as resultsPage swaps its arguments for
 * DESC. Without compare the order of the search stays.
 */
type Sort = {
  field: string;
  direction: 'ASC' | 'DESC';
  text: string;
  label: string;
  compare?: (a: Found, b: Found) => number;
};

/**
 * The first entry is the fallback for an unknown sort in the address, so relevance must stay
 * first.
 */
const sorts: Sort[] = [
  { field: 'relevance', direction: 'DESC', text: 'Relevance', label: 'relevance' },
  {
    field: 'title',
    direction: 'ASC',
    text: 'Title',
    label: 'title',
    compare: (a, b) => String(a.item.title).localeCompare(String(b.item.title)),
  },
  {
    field: 'publicationDate',
    direction: 'DESC',
    text: 'Newest',
    label: 'newestFirst',
    compare: (a, b) => a.releasedAt - b.releasedAt,
  },
];

/** "genre:drama,comedy", once for each key. */
export const readFacets = (values: string[]) => {
  const facets = new Map<string, string[]>();
  for (const value of values) {
    // Splits at the first colon and drops empty parts: "genre:drama,,comedy" gives drama and
    // comedy. A value without a colon, or with nothing after it, sets no facet, so it can't narrow
    // the page to nothing. When a key comes twice, the later value replaces the earlier.
    const [, key = '', list = ''] = /^([^:]+):(.*)$/.exec(value) ?? [];
    const chosen = list.split(',').filter(Boolean);
    if (chosen.length > 0) facets.set(key, chosen);
  }
  return facets;
};

type Facets = ReturnType<typeof readFacets>;

/** The panel of filters; a client ticks what the address had in it. */
export function filterPanel(url: string, facets: Facets, keys = filters.map(({ key }) => key)) {
  return make.custom('filterList', {
    title: make.text({ label: 'filter' }, { fontWeight: 700 }),
    filters: filters
      .filter(({ key }) => keys.includes(key))
      .map(({ key, label, options }) =>
        make.custom('filter', {
          title: make.text({ label }),
          filterKey: key,
          options: options.map((option) => ({
            ...option,
            filterKey: key,
            isActive: facets.get(key)?.includes(option.value) ?? false,
          })),
        }),
      ),
    actions: {
      apply: { action: { type: 'APPLY_VIEW_FILTER', data: { url } } },
      reset: { text: 'Clear', label: 'clear', action: { type: 'CLEAR_FILTERS', data: { url } } },
    },
  });
}

/**
 * Within one filter any chosen value will do, but all filters must agree: genre:drama,comedy with
 * contentType:VOD keeps videos of either genre. A filter without a facet lets everything pass, and
 * facets with unknown keys have no effect.
 */
export const isWanted = (found: Found, facets: Facets) =>
  filters.every(({ key, read }) => facets.get(key)?.includes(String(read(found))) ?? true);

export const filterButton = make.button({
  type: 'tertiary',
  content: { label: 'filter' },
  action: { type: 'TOGGLE_FILTER', data: {} },
});
const sortButton = make.button({
  type: 'tertiary',
  content: { label: 'sort' },
  action: { type: 'TOGGLE_SORT', data: {} },
});

// --- Cards ---

const cardTypes: Record<string, [prefix: string, type: string]> = {
  VOD: ['vod', 'VOD'],
  LIVE: ['live_event', 'live_event'],
  PLAYLIST: ['playlist', 'playlist'],
  VOD_SEASON: ['season', 'season'],
  VOD_SERIES: ['series', 'series'],
};

/** What a press on the card opens. */
export const openItem = ({ id, type, title, accessLevel }: Item): make.Action => {
  // A live event with id 7 becomes live_event#7. A type outside the table keeps its own name but
  // gets the vod prefix.
  const [prefix, kind] = cardTypes[type] ?? ['vod', type];
  const data = { id: `${prefix}#${id}`, type: kind, title, accessLevel: accessLevel ?? 'GRANTED' };
  return { type: 'route', data };
};

export const cardPicture = ({ thumbnailUrl, accessLevel }: Item) => [
  make.image(thumbnailUrl),
  ...(accessLevel === 'GRANTED_ON_SIGN_IN' ? [make.custom('imageOverlay', { accessLevel })] : []),
];

const card = ({ item, year }: Found): Element =>
  make.custom('card', {
    type: 'vertical',
    header: cardPicture(item),
    content: [
      make.text(String(item.title), { numberOfLines: 1 }),
      make.block(
        make.tags(
          item.type !== 'VOD' && make.text({ label: typeLabels[item.type] ?? 'video' }),
          make.text({ label: `genre_${item.genre}` }),
          year > 0 && make.text(String(year)),
        ),
      ),
    ],
    action: openItem(item),
  });

/**
 * Defined below card, which is fine as long as no card is made while the module loads.
 */
const typeLabels: Record<string, string> = {
  LIVE: 'live',
  PLAYLIST: 'playlist',
  VOD_SERIES: 'series',
};

// --- The page ---

const describe = (catalogue: Catalogue, item: Item): Found => {
  const credits = catalogue.credits(item.type, item.id);
  return {
    item:
      item.type === 'PLAYLIST'
        ? { ...item, genre: catalogue.playlist(item.id)?.genre ?? '' }
        : item,
    certificate: credits?.certificate,
    year: credits?.year ?? 0,
    releasedAt: catalogue.releasedAt(item.id) ?? 0,
  };
};

/** Found titles in a grid, with filters and sorting that follow the page's own address. */
export function resultsPage(
  catalogue: Catalogue,
  audience: Audience,
  address: string,
  kind: 'search' | 'grid',
): Element[] {
  const url = new URL(address);
  // Must be read before the loop below removes it from the address.
  const lastSeen = url.searchParams.get('lastSeen') ?? '';
  const query = url.searchParams.get('query') ?? '';
  // What the viewer changes next begins with the first page again.
  for (const name of ['lastSeen', 'timezone']) url.searchParams.delete(name);

  const facets = readFacets(url.searchParams.getAll('facet'));
  const field = url.searchParams.get('sort') ?? 'relevance';
  const sort = sorts.find((entry) => entry.field === field) ?? sorts[0];
  const direction = url.searchParams.get('sortDirection') ?? sort?.direction;

  const found = catalogue
    .search(query, ['VOD', 'VOD_SERIES', 'PLAYLIST', 'LIVE'], audience)
    .map((item) => describe(catalogue, item))
    .filter((entry) => isWanted(entry, facets));
  const { compare } = sort ?? {};
  // Swapping the arguments, rather than reversing the result, keeps equal titles in the order of
  // the search in both directions. Any direction other than DESC sorts ascending. The sort works
  // in place, on the new array that filter has made.
  if (compare) found.sort((a, b) => (direction === 'DESC' ? compare(b, a) : compare(a, b)));

  // Paging comes last, because a cursor only fits the same filtered and sorted list. The next
  // address therefore keeps query, facets and sort.
  const { list, paging } = pageOf(found, PAGE_SIZE, lastSeen);
  // A copy, because self is taken from url further down and must stay without a cursor.
  const next = new URL(url);
  next.searchParams.set('lastSeen', paging.lastSeen);
  const more = {
    next: {
      text: 'Load More',
      label: 'loadMore',
      action: { type: 'CARDLIST_PAGE_NEXT', data: { url: next.href } },
    },
  };
  const cards = make.custom('cardList', {
    type: 'grid',
    cards: list.map(card),
    ...(paging.moreDataAvailable && { actions: more }),
  });

  const self = url.href;
  // Before the first letter the keyboard has the screen to itself.
  const isBlank = kind === 'search' && !query && facets.size === 0;
  const buttons = make.buttonList(filterButton, sortButton);
  const search = make.custom('search', {
    value: query,
    placeholderLabel: 'searchPlaceholder',
    action: { type: 'search', data: { url: self } },
    buttonList: buttons,
  });
  // zone drops the undefined of a blank search, leaving content empty. compare is taken out of the
  // sort options, as a function is no data for a client.
  return [
    ...make.zone('A', kind === 'search' ? search : make.custom('sectionHeader', gridHead(buttons))),
    ...make.zone('content', isBlank ? undefined : cards),
    ...make.zone(
      'sidebar',
      filterPanel(self, facets),
      make.custom('sortList', {
        title: make.text({ label: 'sortBy' }, { fontWeight: 700 }),
        options: sorts.map(({ compare: _compare, ...option }) => ({
          ...option,
          isActive: option.field === sort?.field,
        })),
        action: { type: 'APPLY_SORT', data: { url: self } },
      }),
    ),
  ];
}

const gridHead = (buttons: Element) => ({
  title: make.text({ label: 'allTitles' }, { fontWeight: 700, style: { size: 1.5 } }),
  buttonList: buttons,
});
