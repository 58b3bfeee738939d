import { createContext } from 'react';
import { em } from '../../theme/em';
import { Styles } from '../../theme/styles';

/** Below the logo, less the line between the two menus. */
const ROOM = Styles.DEVICE_HEIGHT * 0.75 - em(1.5);
/** An icon and the line under it still stand clear of the next one. */
const LEAST = em(2.9);

/** Tabs stand closer together before the last of them would be cut off. */
export const getTabHeight = (count: number) =>
  Math.max(LEAST, Math.min(Styles.SIDEBAR_TAB_HEIGHT, ROOM / count));

export const TabHeightContext = createContext(Styles.SIDEBAR_TAB_HEIGHT);
