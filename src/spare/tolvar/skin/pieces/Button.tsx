/*
 * Draws a button with the shared class in front of the caller's, and `type` stays "button" unless
 * overridden.
 */
import type { ComponentProps } from 'react';
import '../base.css';
import { css } from '../../../../tolvar/layers/css';
import './pieces.css';

export type ButtonProps = ComponentProps<'button'>;

export const Button = ({ className, ...rest }: ButtonProps) => (
  <button type="button" {...rest} className={css('kq-button', className)} />
);
