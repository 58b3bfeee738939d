import { deviceFlags } from '../core/platform/deviceFlags';
import { HALF_HOUR } from '../i18n/dates';
import { em } from '../theme/em';
import { Styles } from '../theme/styles';

/** Sizes and intervals of the guide, fixed when the app loads. */

const TOTAL_TIME_SLOTS = 4;
/** What the guide shows at once, and how far one press on its arrows moves it. */
export const TIME_RANGE_TO_PAGINATE = TOTAL_TIME_SLOTS * HALF_HOUR;
export const LIVE_INDICATOR_INTERVAL = 60_000;

export const EPG_CHANNEL_HEIGHT = em(7);
export const EPG_CHANNEL_LOGO_WIDTH = em(7);
export const EPG_BOUNDARY_ARROW_WIDTH = em(2);
export const EPG_BOUNDARY_ARROW_HEIGHT = EPG_CHANNEL_HEIGHT - (deviceFlags.isPanasonic ? 3 : 0);
export const EPG_TIMEBAR_HEIGHT = em(1.6);
export const EPG_MARGIN_LEFT =
  2 * Styles.GUTTER_BIG + EPG_CHANNEL_LOGO_WIDTH + EPG_BOUNDARY_ARROW_WIDTH;
export const EPG_CONTAINER_WIDTH =
  Styles.DEVICE_WIDTH -
  Styles.SIDEBAR_COLLAPSED -
  EPG_CHANNEL_LOGO_WIDTH -
  2 * Styles.GUTTER_BIG -
  2 * EPG_BOUNDARY_ARROW_WIDTH -
  Styles.GUTTER_SMALL;
/** Of half an hour. */
export const EPG_TIMESLOT_WIDTH = EPG_CONTAINER_WIDTH / TOTAL_TIME_SLOTS;
export const EPG_WIDTH = EPG_TIMESLOT_WIDTH * TOTAL_TIME_SLOTS;
