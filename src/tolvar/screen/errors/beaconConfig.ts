import { $http } from '../../../core/http/instances';
import { platformBuildEnv } from '../../../core/platform/buildEnv';
import { BeaconEndpoints } from '../../../playback/native-player/nativePlayerConstants';
import { PLAYBACK_ERRORS } from './playbackErrors';

/** Where each environment's players tell how far a viewer has got. */
const BEACON_ENDPOINTS: Partial<Record<string, string>> = BeaconEndpoints;

type BeaconFailure = { status?: number; message?: string };

/** Heartbeats that fail are nothing for the viewer to know. */
export function handlePlaybackError(error?: BeaconFailure | null): void {
  if (!error) return;
  const { status, message } = error;
  const alert = status ? (PLAYBACK_ERRORS[status] ?? PLAYBACK_ERRORS.default) : { message };
  console.error(error, `Error in beacon: ${alert.message}`);
}

/** An environment of another name has no service that takes heartbeats. */
export const DEFAULT_BEACON_CONFIG = {
  http: $http,
  url: BEACON_ENDPOINTS[platformBuildEnv.ENVIRONMENT],
  onError: handlePlaybackError,
};
