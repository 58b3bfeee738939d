import type { Ref } from 'react';
import { css } from './css';
import './layers.css';

export const TEXT_CONTAINER_CLASSNAME = 'kq-text-track';
export const TEXT_WRAPPER_CLASSNAME = 'kq-text-track__wrapper';
export const TEXT_WRAPPER_CLASSNAME_DEFAULT = 'kq-text-track__wrapper--default';

export type TextTrackProps = {
  id?: string;
  /** The styles that a caption file brings along apply. */
  useWebVttStyles?: boolean;
  resetFontSize?: boolean;
  /** That of the inner element, which the player fills with captions. */
  ref?: Ref<HTMLDivElement>;
};

export const TextTrack = (props: TextTrackProps) => {
  const { id, useWebVttStyles = true, resetFontSize = true, ref } = props;
  return (
    <div
      className={TEXT_CONTAINER_CLASSNAME}
      style={resetFontSize ? undefined : { fontSize: 'unset' }}
    >
      <div
        ref={ref}
        id={id}
        className={css(
          !useWebVttStyles && TEXT_WRAPPER_CLASSNAME,
          !useWebVttStyles && TEXT_WRAPPER_CLASSNAME_DEFAULT,
        )}
      />
    </div>
  );
};
