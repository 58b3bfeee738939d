/*
 * Draws a label with its children and, when a player is given, keeps the label within the left and
 * right edges of the player's root element. The class for the position places it first; a layout
 * effect then measures it and corrects its inline style before the browser paints.
 */
import { type ReactNode, useLayoutEffect, useRef } from 'react';
import type { Player } from '../../../../tolvar/player/Player';
import '../base.css';
import { css } from '../../../../tolvar/layers/css';
import { updateStyle } from '../../../../tolvar/layers/page';
import './texts.css';

export const TooltipPosition = {
  TOP: 'TOP',
  RIGHT: 'RIGHT',
  BOTTOM: 'BOTTOM',
  LEFT: 'LEFT',
} as const;
export type TooltipPosition = keyof typeof TooltipPosition;

export type TooltipProps = {
  label: ReactNode;
  position?: TooltipPosition;
  /** What the tooltip is about. */
  children?: ReactNode;
  /** The label stays inside its area. */
  player?: Player;
  isHidden?: boolean;
};

const EDGE = '3px';

export function Tooltip({ label, position = 'TOP', children, player, isHidden }: TooltipProps) {
  const text = useRef<HTMLSpanElement>(null);

  // biome-ignore lint/correctness/useExhaustiveDependencies: another position has another place.
  useLayoutEffect(() => {
    const room = player?.getRootElement().getBoundingClientRect();
    // A hidden tooltip renders nothing, so its ref is empty; without a player there is no room to
    // compare with.
    if (!text.current || !room) return;
    const { left, right } = text.current.getBoundingClientRect();
    // Touching the edge counts as crossing it. In a player from 0 to 800, a label from -12 to 60
    // is pinned 3px from the left.
    if (room.left >= left) updateStyle(text.current, { left: EDGE, transform: 'unset' });
    else if (room.right <= right) {
      updateStyle(text.current, { left: 'unset', right: EDGE, transform: 'unset' });
    }
  }, [player, position, isHidden]);

  // This return has to stay below the hooks, which React needs in the same order at each render.
  if (isHidden) return null;
  const place = position in TooltipPosition ? position : TooltipPosition.TOP;
  return (
    <div className={css('kq-tooltip', `kq-tooltip--${place.toLowerCase()}`)}>
      <span ref={text} className="kq-tooltip__label">
        {label}
      </span>
      <span>{children}</span>
    </div>
  );
}
