import type { RefObject } from 'react';

const ACTIVE = 'kq-menu--active';

/** Leaving the menu by a corner must not close it. */
const CLOSE_DELAY = 500;

/** Opens one menu of the page at a time. That it is open is a class of its element. */
export class MenuCommon {
  private closeTimer?: ReturnType<typeof setTimeout>;

  constructor(private readonly menu: RefObject<HTMLElement | null>) {}

  readonly mouseEnter = () => {
    for (const open of document.querySelectorAll(`.${ACTIVE}`)) open.classList.remove(ACTIVE);
    if (!this.menu.current) return;
    this.menu.current.classList.add(ACTIVE);
    clearTimeout(this.closeTimer);
  };

  readonly mouseLeave = () => {
    clearTimeout(this.closeTimer);
    this.closeTimer = setTimeout(this.closeMenu, CLOSE_DELAY);
  };

  readonly closeMenu = () => this.menu.current?.classList.remove(ACTIVE);
}
