/*
 * Looks up the section marked as default in the primary sidebar menu, in lower case, and falls
 * back to home when a link in that chain is missing.
 */
import { ContentSection } from '../../data/content/enums';
import { MenuItemType, MenuLayoutType, MenuType } from '../../data/content/menu/menuTypes';
import type { NavigationMenu } from '../../data/content/menu/types';

/** The section that the app lands on. */
export function getDefaultSection(menus: NavigationMenu[] | null): string {
  const sidebar = menus?.find(
    ({ type, layout }) => type === MenuType.PRIMARY && layout === MenuLayoutType.SIDEBAR,
  );
  // Default entries of another type are passed over.
  const entry = sidebar?.items.find((item) => item.default && item.type === MenuItemType.SECTION);
  return entry?.data.section?.toLowerCase() ?? ContentSection.HOME;
}
