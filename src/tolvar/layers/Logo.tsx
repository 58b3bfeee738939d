/*
 * Draws the logo as an image and turns its position into a class: a position spelled A_B gives
 * kq-logo--a-b.
 */
import type { Ref } from 'react';
import { LogoPositions } from '../player/enums';
import type { Logo as LogoRecord } from '../player/types';
import { css } from './css';
import './layers.css';

export type LogoProps = LogoRecord & { ref?: Ref<HTMLImageElement> };

export const Logo = (props: LogoProps) => {
  const { url, alt, height, width, maxHeight, maxWidth, className, ref } = props;
  const { position = LogoPositions.TOP_LEFT } = props;
  // Without a url the src attribute is left out, and kq-logo--empty marks the image.
  return (
    <img
      ref={ref}
      src={url || undefined}
      alt={alt ?? ''}
      style={{ height, maxHeight, maxWidth, width }}
      className={css(
        'kq-logo',
        `kq-logo--${position.toLowerCase().replaceAll('_', '-')}`,
        !url && 'kq-logo--empty',
        className,
      )}
    />
  );
};
