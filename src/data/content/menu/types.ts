import type { MenuItemType, MenuLayoutType, MenuType } from './menuTypes';

export type NavigationMenuItem = {
  title: string;
  type: MenuItemType;
  /** What the entry opens: a content section, or a screen of the app. */
  data: { section?: string; view?: string; [other: string]: unknown };
  style?: {
    featured?: boolean;
    iconUrl?: string;
    activeIconUrl?: string;
    /** The same icons as data URLs, filled in for bottom tabs. */
    base64Icon?: string;
    base64ActiveIcon?: string;
  };
  /** Whether the app lands on this entry. */
  default?: boolean;
};

export type NavigationMenu = {
  type: MenuType;
  layout: MenuLayoutType;
  items: NavigationMenuItem[];
};

/** An entry of the older menu service. */
export type LegacyMenuItem = {
  externalDataTable?: { title?: string; [other: string]: unknown };
  featured?: boolean;
  [other: string]: unknown;
};

export const MenuTargetPlatform = {
  MOBILE: 'MOBILE',
  MOBILE_WEB: 'MOBILE-WEB',
  TV: 'TV',
  WEB: 'WEB',
  ROKU: 'ROKU',
} as const;
export type MenuTargetPlatform = (typeof MenuTargetPlatform)[keyof typeof MenuTargetPlatform];

export type MenuState = {
  menus: NavigationMenu[] | null;
  isFetching: boolean;
  isBottomMenuLoading: boolean;
  error: boolean;
  /** The entry to land on; null while a request is under way. */
  defaultMenu: NavigationMenuItem | null;
};
