import { Environment, environmentDefault } from '../../core/http/apiEnvironment';
import { HEARTBEAT_URL } from '../../core/http/deployment';
import { $http } from '../../core/http/instances';
import { EBeaconErrors } from './Beacon';

export const BeaconEndpoints: Record<Environment, string> = {
  [Environment.DEV]: `${HEARTBEAT_URL}/dev`,
  [Environment.QA]: `${HEARTBEAT_URL}/qa`,
  [Environment.STG]: `${HEARTBEAT_URL}/stag`,
  [Environment.PROD]: `${HEARTBEAT_URL}/prod`,
};

export const BEACON_CONFIG = { $http, url: BeaconEndpoints[environmentDefault] };

/** Title and message are label keys. */
export type BeaconAlert = { key: EBeaconErrors; title: string; message: string; code: string };
export type BeaconAlerts = Record<401 | 403 | 409, BeaconAlert> &
  Partial<Record<number, BeaconAlert>>;

/** What the viewer is told when a heartbeat is refused, by the answer's status. */
export const BEACON_ERRORS: BeaconAlerts = {
  401: {
    key: EBeaconErrors.VIDEO_FORBIDDEN,
    title: 'errorAccessingVideo',
    message: 'youreNotAllowedVideoForbidden',
    code: 'ATV-002',
  },
  403: {
    key: EBeaconErrors.VIDEO_FORBIDDEN,
    title: 'eventNotAvailableInTerritory',
    message: 'youreNotAllowedVideoForbidden',
    code: 'ATV-003',
  },
  409: {
    key: EBeaconErrors.CONFLICT,
    title: 'watchingVideoOnAnotherDevice',
    message: 'toWatchHereCloseOtherSessions',
    code: 'ATV-004',
  },
};

/** The player's clock writes the half of the day in small letters. */
export const timeFormatsUS = { original: 'h:mm A', formatted: 'h:mm a' } as const;

export const LIVE_WATERMARK_DIMENSION = 'width';
export const LIVE_WATERMARK_SIZE_RATIO = 0.1;

/** Streams into which the ad service itself puts the ads start so. */
export const IMA_STREAM_BASE = 'https://dai.google.com';
