import { classOf } from './styleClass';

/** What stays at the top of a scrolling box, in browsers that know no `position: sticky`. */
const PINNED = classOf({ position: 'sticky' });

function followScroll({ target }: Event) {
  if (!(target instanceof HTMLElement)) return;
  for (const box of target.getElementsByClassName(PINNED) as HTMLCollectionOf<HTMLElement>) {
    box.style.transform = `translateY(${Math.max(0, target.scrollTop - box.offsetTop)}px)`;
  }
}

if (!CSS.supports('position', 'sticky')) {
  document.addEventListener('scroll', followScroll, { capture: true, passive: true });
}
