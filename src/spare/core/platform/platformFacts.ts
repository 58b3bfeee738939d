import { deviceFlags } from '../../../core/platform/deviceFlags';
import { Platform } from '../../../core/platform/Platform';
import { getVersion } from '../../../core/platform/tizenVersion';
import { getPageAddress } from '../../../device/page';
import { getUserAgent } from '../../../device/userAgent';

/** The televisions of that year name Tizen 6.0. */
export const isTizen2021 =
  deviceFlags.isTizen && Boolean(getVersion(getUserAgent())?.includes('6.0'));

/** Televisions whose text fields lose letters when the app sets their value. */
export const shouldApplyUncontrolledInput =
  deviceFlags.isWebOs || deviceFlags.isTizen || deviceFlags.isPlaystation5;

/** Whether this is the preview of a change under review. */
export const isPRUrl = () => Platform.isWebBased && getPageAddress().includes('/pr/');
