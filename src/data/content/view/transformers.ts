import type { PlaylistAnswer } from '../actions';
import type { Season } from '../season/types';
import type { Series } from '../series/types';
import type { ContentItem, Paging } from '../types';
import type { RelatedAnswer } from './api';
import type { ComposedView, ElementPage, ViewElement, ViewFlags, ViewState } from './types';
import { getViewId } from './viewData';

export const CLEAR_FLAGS: ViewFlags = {
  isFetching: false,
  isFetchingNext: false,
  isUpdating: false,
  error: false,
};

type Page = Omit<ElementPage, 'newElements'>;

/** The elements that are there, each with attributes, of which the service may leave out the last. */
export const completeElements = (elements?: (ViewElement | null)[]): ViewElement[] =>
  (elements ?? []).flatMap((element) =>
    element ? { ...element, attributes: element.attributes ?? {} } : [],
  );

/** Files an answer under its view. */
function normalize(
  view: ComposedView,
  { data }: ViewState,
  key = getViewId(view.viewTemplate, view.id),
): ViewState {
  const stored = { ...CLEAR_FLAGS, ...view, elements: completeElements(view.elements) };
  return { data: { ...data, [key]: stored } };
}

/** The attribute that holds an element's list. */
const LISTS: Record<string, string> = { bucket: 'items', cardList: 'cards' };

/** The element with the entries of its next page, and with that page's way to further ones. */
function extend(element: ViewElement, next: ViewElement): ViewElement {
  const { attributes } = element;
  if (element.$type === 'series') {
    const seasons = attributes.seasons as { items?: unknown[] } | undefined;
    const more = next.attributes.seasons as { items: unknown[] };
    const items = [...(seasons?.items ?? []), ...more.items];
    return { ...element, attributes: { ...attributes, seasons: { ...seasons, ...more, items } } };
  }
  const list = LISTS[element.$type] ?? 'items';
  const entries = [attributes[list], next.attributes[list]].flatMap(
    (part) => (part as unknown[] | undefined) ?? [],
  );
  const { actions } = next.attributes;
  return {
    ...element,
    attributes: { ...attributes, ...next.attributes, actions, [list]: entries },
  };
}

/** An element without an id of its own is the only one of its kind. */
const isSame = (element: ViewElement, next: ViewElement) =>
  element.$type === next.$type &&
  (next.attributes.id === undefined ||
    String(element.attributes.id) === String(next.attributes.id)) &&
  (next.$type !== 'bucket' || element.attributes.type === next.attributes.type);

function normalizeNext(page: ElementPage, state: ViewState): ViewState {
  const { data } = state;
  const key = getViewId(page.viewTemplate, page.id);
  const view = data?.[key];
  if (!view) return state;
  const elements = view.elements?.map((element) => {
    const next = page.newElements.find((candidate) => isSame(element, candidate));
    return next ? extend(element, next) : element;
  });
  return { data: { ...data, [key]: { ...view, elements, isFetchingNext: false, error: false } } };
}

const bucketOf = (
  { attributes: { id, type } }: Page,
  items: ContentItem[] = [],
  paging?: Paging,
): ViewElement[] => [{ $type: 'bucket', attributes: { id, type, items, paging } }];

export const ViewTransformers = {
  normalize,
  normalizeNext,
  normalizeRelatedContent: ({ contentItems, paging }: RelatedAnswer, page: Page) =>
    bucketOf(page, contentItems, paging),
  normalizeSeason: ({ episodes, paging }: Season, page: Page) => bucketOf(page, episodes, paging),
  normalizePlaylist: ({ vods, paging }: PlaylistAnswer, page: Page) => bucketOf(page, vods, paging),
  normalizeSeries: (
    { seasons = [], paging }: Series,
    { attributes: { id } }: Page,
  ): ViewElement[] => [
    { $type: 'series', attributes: { id, seasons: { items: seasons, paging } } },
  ],
  /** Search and grid pages answer with the whole page again; its lists are what is new. */
  normalizeSearch: ({ elements }: ComposedView): ViewElement[] =>
    completeElements(elements).filter(({ $type }) => $type === 'cardList'),
};
