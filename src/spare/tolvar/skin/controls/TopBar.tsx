/*
 * Draws its children over a gradient, with a class while active, and draws nothing when there are
 * no children.
 */
import type { ReactNode } from 'react';
import '../base.css';
import { css } from '../../../../tolvar/layers/css';
import './texts.css';

export const TopBar = ({ children, isActive }: { children?: ReactNode; isActive?: boolean }) =>
  children ? (
    <div className={css('kq-top-bar', { 'kq-top-bar--active': isActive })}>
      <div className="kq-top-bar__gradient" />
      {children}
    </div>
  ) : null;
