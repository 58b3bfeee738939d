import { type ComponentType, useCallback, useEffect, useRef, useState } from 'react';
import type { Player } from '../../../../tolvar/player/Player';
import '../base.css';
import { css } from '../../../../tolvar/layers/css';
import { moveAlongMenu } from '../pieces/moveAlongMenu';
import { useClosing } from '../pieces/useClosing';
import { useFocusOnMenuItem } from '../pieces/useFocusOnMenuItem';
import { MARGIN, useScrollable } from '../pieces/useScrollable';
import { ContextMenuItem, type ContextMenuOptionProps } from './ContextMenuItem';
import './context-menu.css';
import { DEFAULT_OPTIONS } from './options';

type Props = {
  player?: Player;
  /** What opens the menu, if not the player's own element. */
  targetElementQuerySelector?: string;
  options?: ComponentType<ContextMenuOptionProps>[];
};

/** Puts the menu at the pointer, and back inside the target where it would stand out. */
function place(menu: HTMLElement, target: Element, { clientX, clientY }: MouseEvent) {
  const room = target.getBoundingClientRect();
  const left = clientX - room.left;
  const top = clientY - room.top;
  // It may still have the height that it had room for elsewhere.
  menu.style.maxHeight = '';
  const getOverhang = (start: number, size: number, limit: number) =>
    Math.max(0, Math.min(start, start + size + MARGIN - limit));
  const outX = getOverhang(left, menu.offsetWidth, room.width);
  const outY = getOverhang(top, menu.offsetHeight, room.height);
  menu.style.left = `${left}px`;
  menu.style.top = `${top}px`;
  menu.style.transform = `translate(${-outX}px, ${-outY}px)`;
}

function OpenMenu({ player, targetElementQuerySelector, options }: Props & { player: Player }) {
  const [isOpen, setIsOpen] = useState(false);
  const menu = useRef<HTMLDivElement>(null);
  const close = useCallback(() => setIsOpen(false), []);

  useEffect(() => {
    const element = menu.current;
    const target = targetElementQuerySelector
      ? document.querySelector(targetElementQuerySelector)
      : player.getRootElement();
    if (!element || !target) return;
    const onContextMenu = (event: Event) => {
      // The second time it is the browser's own menu that is wanted.
      if (isOpen) return close();
      place(element, target, event as MouseEvent);
      setIsOpen(true);
      event.preventDefault();
    };
    target.addEventListener('contextmenu', onContextMenu);
    return () => target.removeEventListener('contextmenu', onContextMenu);
  }, [isOpen, player, targetElementQuerySelector, close]);

  useScrollable(player.getRootElement, menu, [isOpen]);
  useClosing({ ref: menu, isOpen, close });
  useFocusOnMenuItem({ ref: menu, focusable: isOpen });

  return (
    <div
      ref={menu}
      role="menu"
      className={css('kq-context-menu', { 'kq-context-menu--in': isOpen })}
      onKeyDown={moveAlongMenu}
    >
      {options?.map((Option, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: an entry is its place.
        <Option key={index} player={player} close={close} />
      ))}
      <ContextMenuItem isLabel>{`Powered by Tolvar v${player.getVersion()}`}</ContextMenuItem>
    </div>
  );
}

/** Stands in for the browser's own menu over the player. */
export const ContextMenu = ({ player, options = DEFAULT_OPTIONS, ...rest }: Props) =>
  player && <OpenMenu {...rest} player={player} options={options} />;
