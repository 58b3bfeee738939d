import { Platform as NativePlatform } from 'react-native';
import { platformBuildFlags } from '../core/platform/buildFlags';

const { isPlatformAndroid, isPlatformTizen } = platformBuildFlags;
const isWeb = NativePlatform.OS === 'web';

/** Whether views move to their end state, or are drawn in it at once. */
export const shouldAnimate = !isPlatformAndroid && !isWeb;
export const shouldAnimateScreenTransitions = !isWeb;
export const shouldAnimateScroll = shouldAnimate && !isPlatformTizen;
