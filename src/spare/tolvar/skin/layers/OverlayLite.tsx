import { type ComponentProps, useRef } from 'react';
import { KeyCode } from '../pieces/keyCodes';
import '../base.css';
import { css } from '../../../../tolvar/layers/css';
import './overlay.css';

export type OverlayLiteProps = ComponentProps<'div'> & {
  loaded?: boolean;
  overlayIsActive?: boolean;
  /** A key is used where the controls may be hidden. */
  onKeyInteraction?(): void;
};

/** Carries the controls and shows or hides them. */
export function OverlayLite(props: OverlayLiteProps) {
  const { loaded, overlayIsActive, onKeyInteraction, className, ...rest } = props;
  const hasFocus = useRef(false);
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: it only notices what its controls are told.
    <div
      {...rest}
      className={css('kq-overlay', className, {
        'kq-overlay--hover': overlayIsActive,
        'kq-loading': !loaded,
      })}
      onKeyDown={(event) => event.key === KeyCode.TAB && onKeyInteraction?.()}
      onFocus={() => {
        if (hasFocus.current) return;
        hasFocus.current = true;
        onKeyInteraction?.();
      }}
      onBlur={({ currentTarget }) => {
        // Only then does the page know who has the focus next.
        setTimeout(() => {
          if (!currentTarget.contains(document.activeElement)) hasFocus.current = false;
        });
      }}
    />
  );
}
