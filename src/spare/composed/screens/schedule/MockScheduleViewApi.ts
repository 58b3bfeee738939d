/*
 * Builds schedule pages from small helpers that each make one kind of element, and hands them out
 * from two async methods. A page has a header, with its date between two arrows, and a list of
 * groups by day. An arrow carries the date it leads to in from, which fetchSchedule looks up in
 * PAGES. The pages are built once, when the module loads, and the same objects are returned on
 * each call.
 */
import type {
  ScheduleParams,
  ScheduleView,
} from '../../../../composed/screens/schedule/ScheduleViewApi';
import type { ViewElement } from '../../../../data/content/view/types';
import { ActionType, ButtonType, CardListType, ElementType } from '../../../../plenar/elements';

const element = ($type: string, attributes: Record<string, unknown>): ViewElement => ({
  $type,
  attributes,
});

const text = (value: string) => element(ElementType.TEXT_BLOCK, { text: value });

/**
 * At the outer ends of the three pages from is left undefined; the arrow is made all the same.
 */
const arrow = (icon: string, from?: string) =>
  element(ElementType.BUTTON, {
    type: ButtonType.ICON_SECONDARY,
    icon: element(ElementType.ICON, { icon }),
    action: { type: 'FETCH_VIEW', data: { from } },
  });

/**
 * Each name becomes a placeholder in a card's groupingData: startTime gives "{{startTime}}".
 */
const GROUPING_FIELDS = [
  'scheduledAt',
  'releaseState',
  'computedState',
  'releaseType',
  'description',
  'startTime',
  'endTime',
];

const placeholder = (name: string) => `{{${name}}}`;

/**
 * The number shows in the picture, time and title: card 3 reads "11:00" and "Release 3". Hours are
 * neither padded nor limited, so numbers up to 15 keep the time within a day.
 */
const card = (number: number) =>
  element(ElementType.CARD, {
    type: CardListType.VERTICAL,
    header: [
      element(ElementType.IMAGE, {
        source: `https://images.parvel.test/original/${number}.jpg`,
        width: 350,
        height: 197,
      }),
    ],
    content: [
      text(`${number + 8}:00`),
      text(`Release ${number}`),
      element(ElementType.TAG_LIST, { tags: [text('New')] }),
      text(`What release ${number} is about`),
    ],
    groupingData: Object.fromEntries(GROUPING_FIELDS.map((name) => [name, placeholder(name)])),
    action: {
      type: ActionType.ROUTE,
      data: { type: placeholder('type'), title: placeholder('title'), id: placeholder('id') },
    },
  });

const PATH = '/view/schedule';

/**
 * Gives two entries, the title and then its cards, which page lays flat into one list of groups.
 * Card numbers start again at 1 for each day, and the id stands beside the attributes, not among
 * them.
 */
const day = (name: string, cards: number) => [
  text(name),
  {
    ...element(ElementType.CARD_LIST, {
      type: CardListType.HORIZONTAL,
      cards: Array.from({ length: cards }, (_, index) => card(index + 1)),
      actions: {
        next: { type: 'GROUP_CARDLIST_PAGE_NEXT', data: { url: `${PATH}/${name}?lastSeen=1` } },
      },
    }),
    id: name,
  },
];

/**
 * Each day is a pair of its name and its number of cards.
 */
type Page = { date: string; back?: string; forward?: string; days: [string, number][] };

const page = ({ date, back, forward, days }: Page): ScheduleView => ({
  elements: [
    {
      ...element(ElementType.GRID_BLOCK, {
        elements: [arrow('ARROWLEFT', back), text(date), arrow('ARROWRIGHT', forward)],
      }),
      $zone: 'header',
    },
    {
      ...element(ElementType.GROUP_LIST, {
        groups: days.flatMap(([name, cards]) => day(name, cards)),
        actions: { next: { type: 'GROUP_PAGE_NEXT', data: { url: `${PATH}?lastSeen=1` } } },
      }),
      $zone: 'A',
    },
  ],
});

/**
 * Serves as the middle page and as the fallback. Its own date is no key of PAGES, so the arrows of
 * both neighbours come back to it through that fallback.
 */
export const MOCK_PAGE = page({
  date: '2024-07-31',
  back: '2024-07-23',
  forward: '2024-08-08',
  days: [
    ['2024-07-31', 3],
    ['2024-08-01', 4],
  ],
});

/**
 * The undefined in the type makes a look-up reckon with a date that has no page.
 */
const PAGES: Record<string, ScheduleView | undefined> = {
  '2024-08-08': page({
    date: '2024-08-08',
    back: '2024-07-31',
    days: [
      ['2024-08-08', 10],
      ['2024-08-09', 4],
    ],
  }),
  '2024-07-23': page({
    date: '2024-07-23',
    forward: '2024-07-31',
    days: [
      ['2024-07-23', 1],
      ['2024-07-24', 2],
    ],
  }),
};

/** Three pages that lead to each other, for work on the schedule without a service. */
export class MockScheduleViewApi {
  timezone = 'Z';

  async fetchSchedule({ from = '' }: ScheduleParams): Promise<ScheduleView> {
    return PAGES[from] ?? MOCK_PAGE;
  }

  /**
   * Ignores both arguments: whichever group asks, the whole default page comes back.
   */
  async fetchScheduleRow(_groupId: string, _params: ScheduleParams): Promise<ScheduleView> {
    return MOCK_PAGE;
  }
}
