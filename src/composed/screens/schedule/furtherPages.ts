/*
 * Merges a later answer into the view on screen by building new objects, so both exported
 * functions can serve as React state updates. They work through the group lists among the view's
 * top-level elements: one extends the list of groups, the other the cards of the group whose id
 * the answer's first element carries.
 */
import type { ViewElement } from '../../../data/content/view/types';
import { ElementType } from '../../../plenar/elements';
import type { ScheduleView } from './ScheduleViewApi';

const isGroupList = ({ $type }: ViewElement) => $type === ElementType.GROUP_LIST;

const listOf = (value: unknown): ViewElement[] => (Array.isArray(value) ? value : []);

const changeGroupLists = (
  view: ScheduleView,
  change: (attributes: ViewElement['attributes']) => ViewElement['attributes'],
): ScheduleView => ({
  ...view,
  elements: view.elements.map((element) =>
    isGroupList(element) ? { ...element, attributes: change(element.attributes) } : element,
  ),
});

/** The view with the next page's groups. A page that names no further one is the last. */
export function appendGroups(view: ScheduleView, answer: ScheduleView): ScheduleView {
  const next = answer.elements.find(isGroupList)?.attributes;
  // Without a group list in the answer, its own fields win, so its elements replace those shown.
  if (!next) return { ...view, ...answer };
  return changeGroupLists(view, ({ groups }) => ({
    groups: [...listOf(groups), ...listOf(next.groups)],
    ...(!!next.actions && { actions: next.actions }),
  }));
}

/** The view with further cards in the group that they belong to. */
export function appendCards(view: ScheduleView, answer: ScheduleView): ScheduleView {
  const [row] = answer.elements;
  if (row?.id === undefined) {
    return { ...view, elements: [...view.elements, ...answer.elements] };
  }
  const addCards = (group: ViewElement): ViewElement => {
    if (group.id !== row.id) return group;
    // The old actions named the page that has now come; they return only if the row brings its
    // own.
    const { actions: _asked, ...attributes } = group.attributes;
    const cards = [...listOf(attributes.cards), ...listOf(row.attributes.cards)];
    // The joined cards come last, or the row's own cards would replace them.
    return { ...group, attributes: { ...attributes, ...row.attributes, cards } };
  };
  return changeGroupLists(view, (attributes) => ({
    ...attributes,
    groups: listOf(attributes.groups).map(addCards),
  }));
}
