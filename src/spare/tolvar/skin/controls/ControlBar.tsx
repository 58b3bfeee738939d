/*
 * Lays out the control bar, its sections and the group of controls in the centre. These are plain
 * containers that place their children and choose class names.
 */
import type { ReactNode } from 'react';
import '../base.css';
import { css } from '../../../../tolvar/layers/css';
import './control-bar.css';

export type ControlBarProps = { children?: ReactNode; className?: string; ready?: boolean };

/** The controls come when the player is ready; what lies behind them is there before. */
export const ControlBar = ({ children, className, ready }: ControlBarProps) => (
  <div className={css('kq-control-bar', className)}>
    <div className="kq-control-bar__gradient" />
    {ready && children}
  </div>
);

/**
 * Has to stay a numeric, non-const enum: the section reads the member's name back from its number.
 */
export enum ControlBarSectionPosition {
  MAIN,
  LEFT,
  RIGHT,
}

const SECTION = 'kq-control-bar__section';

type SectionProps = { position: ControlBarSectionPosition; children?: ReactNode };

export function ControlBarSection({ position, children }: SectionProps) {
  // LEFT is 1, which maps back to 'LEFT' and gives kq-control-bar__section--left. An unknown
  // number gives no modifier.
  const name = ControlBarSectionPosition[position]?.toLowerCase();
  return <div className={css(SECTION, name && `${SECTION}--${name}`)}>{children}</div>;
}

export const CenterControls = (props: { children?: ReactNode; classNames?: string }) => (
  <div className={css('kq-center-controls kq-center-controls--gap-4', props.classNames)}>
    {props.children}
  </div>
);
