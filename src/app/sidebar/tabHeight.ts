import { createContext } from 'react';
import { em } from '../../theme/em';
import { Styles } from '../../theme/styles';

/** Below the logo, less the line between the two menus. */
const ROOM = Styles.DEVICE_HEIGHT * 0.75 - em(1.5);
/** An icon and the line under it still stand clear of the next one. */
const LEAST = em(2.4);

/**
 * Tabs stand closer together before the last of them would be cut off. Where even so not all fit, the
 * list ends in the middle of one, which tells that it goes on.
 */
export function getTabHeight(count: number, room = ROOM): number {
  const fitting = Math.min(Styles.SIDEBAR_TAB_HEIGHT, room / count);
  return fitting >= LEAST ? fitting : room / (Math.floor(room / LEAST - 0.5) + 0.5);
}

export const TabHeightContext = createContext(Styles.SIDEBAR_TAB_HEIGHT);
