/** The kinds of the server's menus. Data layer and sidebar both read them; imports nothing. */

export const MenuType = {
  PRIMARY: 'PRIMARY',
  SECONDARY: 'SECONDARY',
} as const;
/**
 * Shares its name with the object above, so one import serves as value and as type; here 'PRIMARY'
 * | 'SECONDARY'.
 */
export type MenuType = (typeof MenuType)[keyof typeof MenuType];

/**
 * Only BOTTOM menus are cut to five tabs and given icons as data URLs.
 */
export const MenuLayoutType = {
  TOP: 'TOP',
  BOTTOM: 'BOTTOM',
  LEFT: 'LEFT',
  SIDEBAR: 'SIDEBAR',
  TOP_LEFT: 'TOP_LEFT',
  TOP_RIGHT: 'TOP_RIGHT',
  TOP_RIGHT_UTILITIES: 'TOP_RIGHT_UTILITIES',
  HAMBURGER: 'HAMBURGER',
  FOLDER: 'FOLDER',
  STANDALONE_PAGE: 'STANDALONE_PAGE',
} as const;
/**
 * A union of the object's values, so a layout added there needs no second entry here.
 */
export type MenuLayoutType = (typeof MenuLayoutType)[keyof typeof MenuLayoutType];

export const MenuItemType = {
  LIST_DATA: 'LIST_DATA',
  OUTBOUND_LINK: 'OUTBOUND_LINK',
  LINK_IN_CONTAINER: 'LINK_IN_CONTAINER',
  SECTION: 'SECTION',
  VIEW: 'VIEW',
  PLUGIN_LINK: 'PLUGIN_LINK',
} as const;
export type MenuItemType = (typeof MenuItemType)[keyof typeof MenuItemType];
