/*
 * Draws a message over the player from optional parts: icon, title, description, button and
 * footer, in that order. `Modal` does the drawing, and the other two components preset its icon
 * and narrow the props a caller may pass. It keeps no state, so whoever renders it decides when it
 * goes away.
 */
import type { ReactNode } from 'react';
import { ChromecastIcon, PictureInPictureIcon } from '../icons/WebSkinIcons';
import '../base.css';
import { css } from '../../../../tolvar/layers/css';
import './screens.css';

export type ModalProps = {
  className?: string;
  icon?: ReactNode;
  /** Shown unless told otherwise. */
  isActive?: boolean;
  /** A text becomes a heading; an element stays as it is. */
  title?: ReactNode;
  description?: ReactNode;
  footer?: ReactNode;
  /**
   * `onClick` is called on this object and without the click event.
   */
  button?: { title: string; onClick(): void };
};

export function Modal(props: ModalProps) {
  const { className, icon, isActive = true, title, description, footer, button } = props;
  // The default applies to undefined as well, so the wrappers below can pass on an `isActive` they
  // weren't given and the modal still shows.
  if (!isActive) return null;
  return (
    <div className={css('kq-modal', className)}>
      <div className="kq-modal__content">
        {icon && <div className="kq-modal__icon">{icon}</div>}
        {title && typeof title === 'string' ? (
          <div className="kq-modal__title">
            <h2>{title}</h2>
          </div>
        ) : (
          title
        )}
        {description && <div className="kq-modal__description">{description}</div>}
        {button && (
          <button type="button" className="kq-modal__button" onClick={() => button.onClick()}>
            {button.title}
          </button>
        )}
        {footer && <div className="kq-modal__footer">{footer}</div>}
      </div>
    </div>
  );
}

/**
 * The icon gets no cast state and therefore shows as disconnected.
 */
export const ChromecastModal = ({ title, isActive }: Pick<ModalProps, 'title' | 'isActive'>) => (
  <Modal title={title} isActive={isActive} icon={<ChromecastIcon />} />
);

export const PictureInPictureModal = (
  props: Pick<ModalProps, 'title' | 'button' | 'description' | 'isActive'>,
) => {
  const { title, button, description, isActive } = props;
  return (
    <Modal
      title={title}
      description={description}
      button={button}
      isActive={isActive}
      icon={<PictureInPictureIcon />}
    />
  );
};
