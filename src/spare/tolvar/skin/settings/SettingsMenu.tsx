import { useLayoutEffect, useRef, useState } from 'react';
import { usePlayerContext } from '../../../../tolvar/container/usePlayerContext';
import { css } from '../../../../tolvar/layers/css';
import { useScrollable } from '../pieces/useScrollable';
import type { MenuOption, SubMenuItem } from './enums';
import { MenuItems } from './MenuItems';
import { SubMenu } from './SubMenu';

/** Always in the page; its classes say what of it shows. */
export function SettingsMenu({ isOpen }: { isOpen: boolean }) {
  const { controls } = usePlayerContext();
  const menu = useRef<HTMLDivElement>(null);
  const [activeMenu, setActiveMenu] = useState<MenuOption>();
  const [subMenuItem, selectSubMenuItem] = useState<SubMenuItem>();

  // biome-ignore lint/correctness/useExhaustiveDependencies: each opening starts on the main list.
  useLayoutEffect(() => {
    setActiveMenu(undefined);
    selectSubMenuItem(undefined);
  }, [isOpen]);

  useScrollable(controls.getRootElement, menu, [isOpen, activeMenu, subMenuItem]);

  return (
    <div
      ref={menu}
      className={css('kq-settings-menu', {
        'kq-settings-menu--open': isOpen,
        'kq-settings-menu--item-selected': !!activeMenu,
      })}
    >
      <div className="kq-settings-menu__content">
        {/* Made anew on each return, so that it takes the focus again. */}
        <MenuItems key={activeMenu ?? 'MAIN'} onClick={setActiveMenu} isMenuOpen={isOpen} />
        <SubMenu
          activeMenu={activeMenu}
          goBack={() => setActiveMenu(undefined)}
          selectSubMenuItem={selectSubMenuItem}
        />
      </div>
    </div>
  );
}
