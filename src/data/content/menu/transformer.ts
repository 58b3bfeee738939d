import { MenuItemType, MenuLayoutType, MenuType } from './menuTypes';
import {
  type LegacyMenuItem,
  MenuTargetPlatform,
  type NavigationMenu,
  type NavigationMenuItem,
} from './types';

/** Bottom bars show this many tabs. */
const MAX_BOTTOM_TABS = 5;

const PRIMARY_LAYOUTS: Partial<Record<MenuTargetPlatform, MenuLayoutType[]>> = {
  [MenuTargetPlatform.WEB]: [
    MenuLayoutType.TOP,
    MenuLayoutType.TOP_LEFT,
    MenuLayoutType.SIDEBAR,
    MenuLayoutType.HAMBURGER,
  ],
  [MenuTargetPlatform.TV]: [MenuLayoutType.SIDEBAR],
};

const HOME_ITEM: NavigationMenuItem = {
  title: 'Home',
  type: MenuItemType.SECTION,
  data: { section: 'home' },
};

/** The entry to land on: the marked one, else the home section, else a Home entry of our own. */
export function getDefaultMenuItem(
  menus: NavigationMenu[] | null | undefined,
  deviceType: MenuTargetPlatform,
): NavigationMenuItem {
  const layouts = PRIMARY_LAYOUTS[deviceType] ?? [];
  const primary = menus?.find(
    ({ type, layout }) => type === MenuType.PRIMARY && layouts.includes(layout),
  );
  const items = primary?.items ?? [];
  return (
    items.find((item) => item.default) ??
    items.find((item) => item.data?.section?.toLowerCase() === 'home') ??
    HOME_ITEM
  );
}

export const MenuTransformer = {
  /** The older service's entries as one menu. */
  normalizeLegacyData: (entries: LegacyMenuItem[]): NavigationMenu[] => [
    {
      type: MenuType.PRIMARY,
      layout: MenuLayoutType.TOP_LEFT,
      items: entries.map((entry) => ({
        ...(entry as unknown as NavigationMenuItem),
        data: { ...entry.externalDataTable, view: entry.externalDataTable?.title },
        style: { featured: entry.featured },
      })),
    },
  ],
};

/** Shortens bottom menus to the tabs that fit and gives these their icons as data URLs. */
export function transformMenusWithBase64Icons(
  menus: NavigationMenu[],
  icons: Record<string, string>,
): NavigationMenu[] {
  const iconOf = (url?: string) => (url ? icons[url] : undefined);
  return menus.map((menu) =>
    menu.layout === MenuLayoutType.BOTTOM
      ? {
          ...menu,
          items: menu.items.slice(0, MAX_BOTTOM_TABS).map((item) => ({
            ...item,
            style: {
              ...item.style,
              base64ActiveIcon: iconOf(item.style?.activeIconUrl),
              base64Icon: iconOf(item.style?.iconUrl),
            },
          })),
        }
      : menu,
  );
}

/** The icon URLs of the tabs that a bottom menu shows, in drawing order. */
export const bottomTabIconUrls = (menu?: NavigationMenu): string[] =>
  (menu?.items ?? [])
    .slice(0, MAX_BOTTOM_TABS)
    .flatMap(({ style }) => [style?.iconUrl, style?.activeIconUrl])
    .filter((url): url is string => Boolean(url));
