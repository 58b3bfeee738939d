import { imageUrlToBase64 } from '../../core/dataUtils';
import { MenuLayoutType } from './menuTypes';
import { bottomTabIconUrls, transformMenusWithBase64Icons } from './transformer';
import type { NavigationMenu } from './types';

/** Icon URL to data URL, of the icons a stored menu already holds. */
function extractBase64Icons(menu?: NavigationMenu): Record<string, string> {
  const icons: Record<string, string> = {};
  for (const { style } of menu?.items ?? []) {
    if (style?.iconUrl && style.base64Icon) icons[style.iconUrl] = style.base64Icon;
    if (style?.activeIconUrl && style.base64ActiveIcon) {
      icons[style.activeIconUrl] = style.base64ActiveIcon;
    }
  }
  return icons;
}

/** The new menus, their bottom tabs drawn without a request; icons already held are kept. */
export async function getMenusWithBottomTabIcons(
  storedBottomMenus: NavigationMenu[],
  menus: NavigationMenu[],
): Promise<NavigationMenu[]> {
  const icons = extractBase64Icons(storedBottomMenus[0]);
  const bottomMenu = menus.find(({ layout }) => layout === MenuLayoutType.BOTTOM);
  const wanted = bottomTabIconUrls(bottomMenu).filter((url) => !(url in icons));
  const fetched = await Promise.all(wanted.map(async (url) => [url, await imageUrlToBase64(url)]));
  return transformMenusWithBase64Icons(menus, { ...icons, ...Object.fromEntries(fetched) });
}
