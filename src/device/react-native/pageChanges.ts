type Listener = (changes: MutationRecord[]) => void;

let observer: MutationObserver | undefined;
let tell: Listener = () => {};

/** Tells of everything in the page that may change where its elements are. */
export function observePage(listener: Listener) {
  tell = listener;
  observer = new MutationObserver(listener);
  observer.observe(document.documentElement, {
    childList: true,
    subtree: true,
    characterData: true,
    attributeFilter: ['style', 'class', 'data-focused', 'data-guide', 'hidden'],
    attributeOldValue: true,
  });
}

/** Tells at once of the changes that nobody has been told of yet. */
export function takeNews() {
  const changes = observer?.takeRecords() ?? [];
  if (changes.length) tell(changes);
}

/** Changes the page in a way that nobody needs to hear of. */
export function changeQuietly(change: () => void) {
  takeNews();
  change();
  observer?.takeRecords();
}
