/** What the viewer sees while they go from one page to the next. */
type PageChange = {
  /** The page that has the keys. */
  front: string;
  /** The page they come from, for as long as anything of it is in sight. */
  left?: string;
  /** The front page has something to show and comes in over the other. */
  isEntering: boolean;
};

type Event =
  | { type: 'moved'; to: string }
  /** The front page has something to show, or the viewer has waited long enough for it. */
  | { type: 'filled'; isAnimated: boolean }
  | { type: 'entered' };

export function changePage(state: PageChange, event: Event): PageChange {
  const { front, left, isEntering } = state;
  switch (event.type) {
    case 'moved': {
      // Who hurries past an empty page has not seen it.
      const seen = left && !isEntering ? left : front;
      return { front: event.to, left: seen === event.to ? undefined : seen, isEntering: false };
    }
    case 'filled':
      if (!left || isEntering) return state;
      return event.isAnimated ? { ...state, isEntering: true } : { front, isEntering: false };
    case 'entered':
      return isEntering ? { front, isEntering: false } : state;
  }
}
