/*
 * Draws the skin's menus: an icon button with a list of entries that behave like radio buttons.
 * `Menu` and `MultiMenu` put one list or several into `MenuFrame`, which joins pointer, focus and
 * keys to a `MenuCommon`. Whether a menu is open is a class set directly on the element, not React
 * state, so opening and closing causes no render. Choosing an entry runs its `onClick` and doesn't
 * itself close the menu.
 */
import { type KeyboardEvent, memo, type ReactNode, useRef, useState } from 'react';
import { CheckIcon } from '../icons/WebSkinIcons';
import { KeyCode } from '../pieces/keyCodes';
import '../base.css';
import { css } from '../../../../tolvar/layers/css';
import { onPressKey } from '../pieces/onPressKey';
import { browser } from '../pieces/page';
import { MenuCommon } from './MenuCommon';
import './menus.css';

export type SkinMenuItem = { label: ReactNode; onClick(event?: unknown): void; isActive?: boolean };

type FrameProps = {
  className?: string;
  icon: ReactNode;
  /** What a screen reader calls the menu. */
  name?: string;
};

/** The list opens above its icon, so the arrows lead from one to the other. */
function handleKey(event: KeyboardEvent<HTMLElement>, menu: MenuCommon) {
  const { key, currentTarget } = event;
  // In document order: the entries first, the icon button last.
  const stops = [...currentTarget.querySelectorAll<HTMLElement>('[role="menuitemradio"], button')];
  if (key === KeyCode.ESCAPE) {
    // The focus goes back to the icon button before the menu closes. Focusing it fires `onFocus`,
    // which opens the menu, so the other order would leave it open.
    stops.at(-1)?.focus();
    menu.closeMenu();
  } else if (key === KeyCode.ARROW_UP || key === KeyCode.ARROW_DOWN) {
    // Keeps the arrow keys from scrolling the page.
    event.preventDefault();
    // After Escape the button still has the focus, so no focus event would open the menu again. It
    // must be open before an entry is focused, since a hidden element can't take the focus.
    menu.mouseEnter();
    const place = stops.indexOf(document.activeElement as HTMLElement);
    // With two entries the stops are 0, 1 and the button at 2. Up from the button goes to 1, then
    // 0; a further step finds no stop and leaves the focus where it is.
    stops[place + (key === KeyCode.ARROW_UP ? -1 : 1)]?.focus();
  }
}

function MenuFrame(props: FrameProps & { contentClass?: string | false; children: ReactNode }) {
  const { className, icon, name, contentClass, children } = props;
  const root = useRef<HTMLDivElement>(null);
  // Made once and kept for the life of the component, because it holds the timer of a pending
  // close. A new one for each render couldn't cancel it.
  const [common] = useState(() => new MenuCommon(root));
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: its button and entries take the presses.
    <div
      ref={root}
      className={css('kq-menu', className)}
      onMouseEnter={common.mouseEnter}
      onMouseLeave={common.mouseLeave}
      onFocus={common.mouseEnter}
      onBlur={common.mouseLeave}
      onKeyDown={(event) => handleKey(event, common)}
    >
      <div className={css('kq-menu__content', contentClass)} role="menu" aria-label={name}>
        {children}
      </div>
      <button type="button" className="kq-menu__icon" aria-haspopup="menu" aria-label={name}>
        {' '}
        {icon}{' '}
      </button>
    </div>
  );
}

/**
 * `isActive` defaults to false so that `aria-checked` is written on unmarked entries too. The
 * entries are plain divs, so they need a `tabIndex` and a key handler to work without a pointer.
 */
function MenuItems({ items, Label }: { items: SkinMenuItem[]; Label: 'span' | 'div' }) {
  return items.map(({ label, onClick, isActive = false }, index) => (
    <div
      // biome-ignore lint/suspicious/noArrayIndexKey: two entries may be alike in all that shows.
      key={index}
      className="kq-menu__item"
      role="menuitemradio"
      aria-checked={isActive}
      tabIndex={0}
      onClick={onClick}
      onKeyDown={onPressKey(onClick)}
    >
      <div className={css('kq-menu__item-active', { 'kq-menu__item-is-active': isActive })}>
        <CheckIcon />
      </div>
      <Label className="kq-menu__item-label">{label}</Label>
    </div>
  ));
}

type MenuProps = FrameProps & { header?: ReactNode; items: SkinMenuItem[] };

export const Menu = memo(({ header, items, ...frame }: MenuProps) => (
  <MenuFrame {...frame}>
    {header && <div className="kq-menu__heading">{header}</div>}
    <MenuItems items={items} Label="span" />
  </MenuFrame>
));

type MultiMenuProps = FrameProps & { sections: SkinMenuItem[][]; headings?: string[] };

/**
 * A section without a heading of its own gets an empty one, which keeps the structure of the
 * sections alike.
 */
export const MultiMenu = memo(({ sections, headings = [], ...frame }: MultiMenuProps) => (
  <MenuFrame {...frame} contentClass={browser.isInternetExplorer && 'kq-menu__content--compat'}>
    {sections.map((items, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: a section is its place.
      <div className="kq-menu__section" key={index}>
        <div className="kq-menu__heading">{headings[index] ?? ''}</div>
        <MenuItems items={items} Label="div" />
      </div>
    ))}
  </MenuFrame>
));
