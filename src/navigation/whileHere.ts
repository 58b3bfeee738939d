import type { Id } from '../data/content/types';
import { getActiveRoute } from './navigationService';
import { getRouteSection } from './routeSection';

/** What has the remote in place of the page in front: the menu, or what lies over the page. */
export const remote: { getArea: () => string | undefined } = { getArea: () => undefined };

/** What was pressed last and waits for an answer. */
let pressedId: Id | undefined;

/** Who presses Back no longer waits, also where that leads to a question, or to no other page. */
export function forgetPress(): void {
  pressedId = undefined;
}

/** Sections without a screen of their own share a route. */
function getPage(): string {
  const route = getActiveRoute();
  return `${route?.key} ${getRouteSection(route).section}`;
}

/**
 * The answer that a press waits for before it leads on. Who has gone elsewhere meanwhile, or pressed
 * something else, hears no more of it: for him it never comes, and never fails.
 */
export function whileHere<Answer>(id: Id, answer: Promise<Answer>): Promise<Answer> {
  pressedId = id;
  const page = getPage();
  const area = remote.getArea();
  const isHere = () =>
    pressedId === id && getPage() === page && [undefined, area].includes(remote.getArea());
  return new Promise((resolve, reject) => {
    answer.then(
      (value) => isHere() && resolve(value),
      (error) => isHere() && reject(error),
    );
  });
}
