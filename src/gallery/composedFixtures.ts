/*
 * Builds pages of view elements in code, so that composed pages can be drawn without asking a
 * service. Small helpers wrap attributes into elements, the constants combine these into lists,
 * and the exported record maps a page name to its list. Everything is built once, when the module
 * loads, including the target dates of the countdowns. The hero and the panels come from
 * neighbouring modules and are only moved into the zone used here.
 */
import type { ViewElement } from '../plenar/adapter';
import { ActionType } from '../plenar/elements';
import { HERO } from './PlenarHero';
import { PANELS } from './PlenarPanels';

type Attributes = ViewElement['attributes'];

/**
 * Puts every element into zone A. Leaving out `style` still sets the key, with undefined as its
 * value.
 */
const element = (
  $type: string,
  attributes: Attributes,
  style?: ViewElement['style'],
): ViewElement => ({ $type, $zone: 'A', attributes, style });

const text = (words: string, style?: ViewElement['style']) =>
  element('textBlock', { text: words }, style);
/**
 * `more` is spread last, so it can replace the default route action or the words as well as add
 * attributes. The Filter button in `panels` swaps its action this way.
 */
const button = (words: string, more?: Attributes) =>
  element('button', { text: words, action: { type: 'route', data: { title: words } }, ...more });
const icon = (name: string) => element('icon', { icon: name });

const MINUTE_IN_MS = 60_000;

/**
 * Covers variants side by side: a progress bar at half (1800 of 3600) and one at zero, a countdown
 * of 26 hours and one of 5 seconds. Both countdowns run from module load, so a page drawn more
 * than 5 seconds later finds the short one already past its target. The line limit and the size of
 * the long paragraph are strings, whereas `layout` gives its sizes as numbers.
 */
const texts: ViewElement[] = [
  element('header', { text: 'Harbour Lights' }),
  element('tagList', {
    tags: [
      element('tag', { type: 'badge', text: text('4K') }, { color: '#b60e0e' }),
      text('2024'),
      element('unheard of', {}),
      text('EN'),
    ],
  }),
  element(
    'textBlock',
    {
      text: 'The last crew of a northern harbour guides ships through the ice, night after night, while the town on the shore makes up its mind whether it still needs them. A film about patience, cold coffee and the people who stay awake so that others may sleep.',
      numberOfLines: '2',
    },
    { size: '1.2' },
  ),
  element('progressBar', { progress: 1800, duration: 3600 }),
  element('progressBar', { progress: 0, duration: 3600 }),
  element('liveIndicator', { duration: '12:30' }),
  element('countdown', {
    targetDate: Date.now() + 26 * 60 * MINUTE_IN_MS,
    action: { type: 'play', data: { progress: 0 } },
    elements: [text('On now')],
  }),
  element('countdown', {
    targetDate: Date.now() + 5000,
    action: { type: 'play', data: { progress: 0 } },
    elements: [text('On now')],
  }),
  element('buttonList', {
    buttons: [
      button('Play'),
      button('Trailer', { type: 'secondary' }),
      button('More', { type: 'tertiary' }),
      button('Not yet', { disabled: true }),
      button('Small', { isSmall: true }),
      button('', { type: 'icon-secondary', icon: icon('PLAY') }),
      button('', { type: 'icon-primary', icon: icon('PLAY') }),
    ],
  }),
];

/**
 * Gives ids 300 to 323 with the titles "Season 1" to "Season 24"; the id counts from zero and the
 * title from one.
 */
const seasons = Array.from({ length: 24 }, (_, index) => ({
  id: 300 + index,
  title: `Season ${index + 1}`,
}));

/**
 * The vertical grid holds an element of type "null" between two texts, so its list has three
 * entries but only two with words.
 */
const layout: ViewElement[] = [
  element('search', {
    value: '',
    placeholder: 'Titles, people, places',
    action: { type: 'search', data: { url: '/search', page: 2 } },
    buttonList: element('buttonList', { buttons: [button('Filter', { type: 'tertiary' })] }),
  }),
  element('sectionHeader', {
    title: text('Episodes', { size: 1.5 }),
    buttonList: element('buttonList', { buttons: [button('See all', { type: 'tertiary' })] }),
  }),
  element('series', { seasons: { items: seasons } }),
  element('dateSlider', {
    back: button('', { type: 'icon-secondary', icon: icon('ARROWLEFT') }),
    text: text('June'),
    forward: button('', { type: 'icon-secondary', icon: icon('ARROWRIGHT') }),
  }),
  element('gridBlock', {
    elements: ['One', 'Two', 'Three', 'Four'].map((words) => button(words, { type: 'secondary' })),
  }),
  element(
    'gridBlock',
    { type: 'vertical', elements: [text('Stacked,'), element('null', {}), text('from the start')] },
    { align: 'flex-start' },
  ),
];

/**
 * Twelve headers, "Group 1" to "Group 12", followed by a next-page action whose `lastSeen` is
 * "g12". Here `buttonList` is a single button, not a `buttonList` element as in `layout`.
 */
const groups: ViewElement[] = [
  element('groupList', {
    groups: Array.from({ length: 12 }, (_, index) =>
      element('sectionHeader', {
        title: text(`Group ${index + 1}`, { size: 2 }),
        buttonList: button('Open', { type: 'tertiary' }),
      }),
    ),
    actions: { next: { type: 'FETCH_VIEW_NEXT', data: { lastSeen: 'g12' } } },
  }),
];

/**
 * Copies the outer element and sets its zone, leaving the imported constant unchanged. The copy is
 * shallow: nested elements are shared and keep their own zones.
 */
const onPage = (part: ViewElement): ViewElement => ({ ...part, $zone: 'A' });

/**
 * The two toggle buttons stand on the same page as the panels, with their actions replacing the
 * default route.
 */
const panels: ViewElement[] = [
  element('buttonList', {
    buttons: [
      button('Filter', { action: { type: ActionType.TOGGLE_FILTER } }),
      button('Sort', { action: { type: ActionType.TOGGLE_SORT } }),
    ],
  }),
  ...PANELS.map(onPage),
];

/** Pages as the service would compose them, by the name that the address gives. */
export const composedFixtures: Record<string, ViewElement[]> = {
  hero: [onPage(HERO)],
  texts,
  layout,
  groups,
  panels,
};
