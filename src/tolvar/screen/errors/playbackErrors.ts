import { EBeaconErrors } from '../../../playback/native-player/Beacon';
import {
  BEACON_ERRORS,
  type BeaconAlert,
  type BeaconAlerts,
} from '../../../playback/native-player/nativePlayerConstants';

/** What the viewer is told, by the status of the refusing answer. The web player has its own codes. */
export const PLAYBACK_ERRORS: BeaconAlerts & { default: BeaconAlert } = {
  401: { ...BEACON_ERRORS[401], code: 'DTV-002' },
  403: { ...BEACON_ERRORS[403], code: 'DTV-003' },
  409: { ...BEACON_ERRORS[409], code: 'ADTV-004' },
  default: {
    key: EBeaconErrors.VIDEO_ERROR,
    title: 'errorAccessingVideo',
    message: 'pleaseTryAgainVideoError',
    code: 'DTV-001',
  },
};
