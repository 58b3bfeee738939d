import { platformBuildFlags } from '../../core/platform/buildFlags';
import { shouldAnimateScreenTransitions } from '../../theme/animationSwitches';

/** Whether pictures fade on the device's own animation driver. */
export const shouldNativelyFade =
  shouldAnimateScreenTransitions && !platformBuildFlags.isPlatformFiretv;
