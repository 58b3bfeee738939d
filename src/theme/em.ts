import { Dimensions, Platform } from 'react-native';

/** The widest window that counts as a low resolution. */
const LOW_RESOLUTION_WIDTH = 1440;

// Fixed when the app loads: a television's window does not change its size.
export const isLowResolution = Dimensions.get('window').width <= LOW_RESOLUTION_WIDTH;

const base = Platform.OS === 'web' ? 23 : 25;

/** The unit of every size on screen. */
export const em = (n: number) => n * base * (isLowResolution ? 0.7 : 1);

/** Anything smaller can't be read from a sofa. */
export const LEAST_FONT_SIZE = em(20 / base);

const screenScale = Dimensions.get('screen').width <= LOW_RESOLUTION_WIDTH ? 0.8 : 1;

export const ANDROID_EM_MULTIPLIER = Platform.OS === 'android' ? 25 / (16 * screenScale) : 1;

/** Laid-out title heights above which a playlist card takes a second line. */
export const ANDROID_VIDEO_TITLE_HEIGHT_LIMIT = 18;
export const TVOS_VIDEO_TITLE_HEIGHT_LIMIT = 35;

export const BASE_ICON_SIZE = em(1.2);
export const FOCUSED_ICON_SIZE = em(2);

export const calculateCardHeight = (width: number) => (width * 9) / 16;
