/*
 * Shows the poster image while active and renders nothing otherwise. The empty `alt` marks the
 * image as decoration for screen readers.
 */
import '../base.css';
import { css } from '../../../../tolvar/layers/css';
import './screens.css';

type Props = { isActive?: boolean; isPosterBlurred?: boolean; posterUrl?: string };

export const Poster = ({ isActive, isPosterBlurred, posterUrl }: Props) =>
  isActive ? (
    <div className={css('kq-poster', { 'kq-poster--blurred': isPosterBlurred })}>
      <img src={posterUrl} alt="" />
    </div>
  ) : null;
