/*
 * Draws an entry of the context menu, either pressable or plain text, along with the span for its
 * icon. It also sets the props that each option component receives.
 */
import type { ReactNode } from 'react';
import { css } from '../../../../tolvar/layers/css';
import type { Player } from '../../../../tolvar/player/Player';
import { onPressKey } from '../pieces/onPressKey';

/** What each entry of the menu is given; it decides for itself whether it is there. */
export type ContextMenuOptionProps = { player: Player; close(): void };

type Props = {
  onClick?(): void;
  children?: ReactNode;
  /** Only says something. */
  isLabel?: boolean;
  disabled?: boolean;
};

export function ContextMenuItem({ onClick, children, isLabel, disabled }: Props) {
  // Without onClick this is undefined and spreads to nothing, so a label gets no role and no place
  // in the tab order.
  const pressable = onClick && {
    role: 'menuitem',
    tabIndex: 0,
    'aria-disabled': disabled,
    // Keeps the mouse event from the handler.
    onClick: () => onClick(),
    onKeyDown: onPressKey(onClick),
  };
  return (
    <div
      className={css('kq-context-menu__item', {
        'kq-context-menu__label': isLabel,
        'kq-context-menu__item--disabled': disabled,
      })}
      {...pressable}
    >
      {children}
    </div>
  );
}

export const ContextMenuIcon = ({ children }: { children?: ReactNode }) => (
  <span className="kq-context-menu__item-icon">{children}</span>
);
