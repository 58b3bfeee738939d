/*
 * Dresses PlayCountdown as the button for the next item; the caller's class is added to its own,
 * while other props may replace the icon and the label.
 */
import type { ComponentProps } from 'react';
import { css } from '../../../../tolvar/layers/css';
import { PlayNextIcon } from '../icons/WebSkinIcons';
import { PlayCountdown } from '../pieces/PlayCountdown';
import './annotations.css';

export type AutoplayNextCountdownProps = ComponentProps<typeof PlayCountdown>;

export const AutoplayNextCountdown = ({ className, ...rest }: AutoplayNextCountdownProps) => (
  <PlayCountdown
    icon={<PlayNextIcon />}
    className={css('kq-autoplay-next-countdown', className)}
    aria-label="Play next"
    {...rest}
  />
);
