/*
 * Builds the settings for a nonce request once, when the module loads, so a screen that changes
 * later is not followed.
 */
import { GooglePalTypes } from '../../player/enums';

/**
 * Read through globalThis so that a missing screen gives undefined sizes and no error. A height of
 * 1080 at ratio 2 gives 2160.
 */
const { devicePixelRatio = 1, screen } = globalThis;

export const GOOGLE_PAL_DEFAULT_CONFIG = {
  type: GooglePalTypes.GOOGLE_PAL_WEB,
  nonceRequestConfig: {
    adWillAutoPlay: true,
    adWillPlayMuted: false,
    continuousPlayback: false,
    iconsSupported: true,
    /** Separated by commas; 2 is VPAID 2. */
    supportedApiFrameworks: '2',
    descriptionUrl: '',
    omidPartnerName: '',
    omidPartnerVersion: '',
    omidVersion: '',
    playerType: '',
    playerVersion: '',
    ppid: '',
    url: '',
    videoHeight: screen && devicePixelRatio * screen.height,
    videoWidth: screen && devicePixelRatio * screen.width,
  },
};
export type NonceRequestConfig = typeof GOOGLE_PAL_DEFAULT_CONFIG.nonceRequestConfig;
