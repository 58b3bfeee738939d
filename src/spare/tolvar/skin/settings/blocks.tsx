import { type ReactNode, type RefObject, useRef } from 'react';
import { css } from '../../../../tolvar/layers/css';
import { CheckIcon, ChevronLeft, ChevronRight } from '../icons/WebSkinIcons';
import { moveAlongMenu } from '../pieces/moveAlongMenu';
import { onPressKey } from '../pieces/onPressKey';
import { useFocusOnMenuItem } from '../pieces/useFocusOnMenuItem';

type SubMenuProps = {
  children: ReactNode;
  className?: string;
  focusable?: boolean;
  /** Takes the focus when the page is shown; without it the first row does. */
  refObject?: RefObject<HTMLElement | null>;
};

/** One page of the settings. */
export function SettingsSubMenu({ children, className, focusable, refObject }: SubMenuProps) {
  const list = useRef<HTMLUListElement>(null);
  useFocusOnMenuItem({ ref: refObject ?? list, focusable, onCurrentElement: !!refObject });
  return (
    <ul
      ref={refObject ? undefined : list}
      className={className || 'kq-settings-menu__sub-menu'}
      // biome-ignore lint/a11y/noNoninteractiveElementToInteractiveRole: a menu is a list.
      role="menu"
      onKeyDown={moveAlongMenu}
    >
      {children}
    </ul>
  );
}

type HeadingProps = {
  children: ReactNode;
  classNames?: string;
  onClick?(): void;
  withIcon?: boolean;
};

export function SettingsHeading({ children, classNames, onClick, withIcon = true }: HeadingProps) {
  const pressable = onClick && {
    tabIndex: 0,
    role: 'menuitem',
    onClick: () => onClick(),
    onKeyDown: onPressKey(onClick),
  };
  return (
    <li className={css('kq-settings-menu__heading', classNames)} {...pressable}>
      {withIcon && (
        <div className="icon-wrapper">
          <ChevronLeft />
        </div>
      )}
      {children}
    </li>
  );
}

type ItemProps = {
  children: ReactNode;
  classNames?: string;
  /** For those who can't see a tick or a switch. */
  isActive?: boolean;
  onClick(event?: unknown): void;
};

export const SettingsItem = ({ children, classNames, isActive, onClick }: ItemProps) => (
  <li
    className={css('kq-settings-menu__item', classNames)}
    // biome-ignore lint/a11y/noNoninteractiveElementToInteractiveRole: a menu's entries are a list.
    role="menuitem"
    aria-current={isActive}
    tabIndex={0}
    onClick={onClick}
    onKeyDown={onPressKey(() => onClick())}
  >
    {children}
  </li>
);

export const SettingsActiveItem = ({ isActive }: { isActive?: boolean }) =>
  isActive && (
    <div className="kq-settings-menu__active-item">
      <CheckIcon />
    </div>
  );

type SubHeadingProps = { children: ReactNode; useListItem?: boolean };

export function SettingsSubHeading({ children, useListItem }: SubHeadingProps) {
  const Block = useListItem ? 'li' : 'div';
  return <Block className="kq-settings-menu__sub-heading">{children}</Block>;
}

type ChoiceProps = { label: ReactNode; isActive?: boolean; onClick(): void };

/** A row with a tick, if it is the present choice. */
export const SettingsChoice = ({ label, isActive, onClick }: ChoiceProps) => (
  <SettingsItem isActive={isActive} onClick={() => onClick()}>
    <SettingsActiveItem isActive={isActive} />
    <span>{label}</span>
  </SettingsItem>
);

type NavHeadingProps = {
  label: string;
  goBack(): void;
  backRef: RefObject<HTMLButtonElement | null>;
  /** What the second button leads to. */
  more?: { label: string; open(): void } | false;
};

/** A heading with two ways out: back, and on to what else there is. */
export const SettingsNavHeading = ({ label, goBack, backRef, more }: NavHeadingProps) => (
  <SettingsHeading withIcon={false} classNames="kq-settings-menu__heading-space">
    <button type="button" ref={backRef} className="kq-settings-menu__nav-back" onClick={goBack}>
      <div className="icon-wrapper">
        <ChevronLeft />
      </div>
      <span>{label}</span>
    </button>
    {more && (
      <button type="button" className="kq-settings-menu__open-submenu" onClick={more.open}>
        {more.label}
      </button>
    )}
  </SettingsHeading>
);

/** Says that a row leads on. */
export const LeadsOn = () => (
  <span>
    <ChevronRight />
  </span>
);
