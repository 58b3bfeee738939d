import type { Id } from '../../data/content/types';
import type { StoredView, ViewElement } from '../../data/content/view/types';

/** Pages that tell about one item, whose hero names it. */
const DETAIL_TEMPLATES: readonly (string | undefined)[] = ['vod', 'series', 'season', 'playlist'];

type View = Pick<StoredView, 'elements' | 'viewTemplate'>;

const findElement = (elements: unknown, type: string): ViewElement | undefined =>
  Array.isArray(elements) ? elements.find((element) => element?.$type === type) : undefined;

const getLength = (value: unknown): number | undefined =>
  Array.isArray(value) ? value.length : undefined;

/** The heading of a detail page, empty when its hero has none. */
export function getHeaderText(view?: View): string | undefined {
  if (!DETAIL_TEMPLATES.includes(view?.viewTemplate)) return undefined;
  const header = findElement(view?.elements, 'hero')?.attributes?.header;
  const text = (header as ViewElement | undefined)?.attributes?.text;
  return typeof text === 'string' ? text : '';
}

/** What the elements of a page need to know of one another. */
export function getViewFacts(view?: View) {
  const hero = findElement(view?.elements, 'hero')?.attributes;
  return {
    seriesId: findElement(view?.elements, 'series')?.attributes?.id as Id | undefined,
    headerTitle: getHeaderText(view),
    composedButtonLength: getLength(findElement(hero?.content, 'buttonList')?.attributes?.buttons),
    composedActionButtonLength: getLength(hero?.actions),
  };
}
