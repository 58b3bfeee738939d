import throttle from 'lodash.throttle';
import { isLowResolution } from '../theme/em';

const WINDOW_IN_MS = isLowResolution ? 500 : 2000;

/**
 * Next pages of all rows pass here, so that a viewer who rushes along the ends of many rows asks
 * for few: the first at once, of those that follow the last one when the window ends.
 */
export const requestRowPage = throttle((request: () => void) => request(), WINDOW_IN_MS);
