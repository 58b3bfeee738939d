/*
 * Requests one nonce as soon as the plug-in is made and reports the start and end of playback to
 * adNonces. The request runs beside the player and is never waited for here; getNonce hands out
 * its promise. The first PLAYING event marks the start, and destroy reports an end only if there
 * was a start.
 */
import { adNonces } from '../../../device/adNonces';
import { addConfig, plugin } from '../../player/config';
import { EventTypes, type GooglePalTypes } from '../../player/enums';
import type { Player } from '../../player/Player';
import type { Plugin } from '../../player/types';
import { isConsentStorageEnabled } from './consentGates';
import { GOOGLE_PAL_DEFAULT_CONFIG, type NonceRequestConfig } from './googlePalDefaultConfig';

export type GooglePalConfiguration = {
  type?: GooglePalTypes;
  isDntEnabled?: boolean;
  tcfString?: string;
  uspString?: string;
  nonceRequestConfig?: Partial<NonceRequestConfig>;
};

/** Gets the ad service's word for a playback, by which it tells viewers from machines. */
class GooglePalPlugin implements Plugin {
  private nonce: Promise<string | undefined>;
  private hasStarted = false;

  constructor(
    private player: Player,
    private config: GooglePalConfiguration = {},
  ) {
    // As request is async, even an error thrown before its first await lands in this catch, and
    // those who wait for the nonce get undefined.
    this.nonce = this.request().catch((error) => {
      // Without one, ads still play.
      player.getServices().log.createLogger('GooglePalPlugin').warn('No nonce for ads', error);
      return undefined;
    });
    player.once(EventTypes.PLAYING, this.start);
  }

  getNonce = () => this.nonce;

  destroy() {
    this.player.off(EventTypes.PLAYING, this.start);
    // The flag pairs each end with a start, and clearing it below keeps a second destroy from
    // reporting the end again.
    if (this.hasStarted) adNonces.onPlaybackEnd();
    this.hasStarted = false;
  }

  private start = () => {
    this.hasStarted = true;
    adNonces.onPlaybackStart();
  };

  private async request() {
    const { isDntEnabled, tcfString, uspString, nonceRequestConfig } = this.config;
    // Configured values win over the defaults, one member at a time.
    const wanted = { ...GOOGLE_PAL_DEFAULT_CONFIG.nonceRequestConfig, ...nonceRequestConfig };
    // Consent is settled before the nonce is asked for; if this fails, no nonce is requested.
    await adNonces.initialize(isConsentStorageEnabled(isDntEnabled, tcfString, uspString));
    return adNonces.generateNonceForAdRequest({
      descriptionUrl: wanted.descriptionUrl,
      playerType: wanted.playerType,
      playerVersion: wanted.playerVersion,
      ppid: wanted.ppid,
      sessionId: crypto.randomUUID(),
      continuousPlayback: wanted.continuousPlayback,
      iconsSupported: wanted.iconsSupported,
      supportedApiFrameworks: wanted.supportedApiFrameworks.split(',').map(Number),
      willAdAutoPlay: wanted.adWillAutoPlay,
      willAdPlayMuted: wanted.adWillPlayMuted,
      videoPlayerWidth: wanted.videoWidth,
      videoPlayerHeight: wanted.videoHeight,
    });
  }
}

export const addGooglePalPlugin = (name: string, config: GooglePalConfiguration) =>
  addConfig({ plugins: [plugin({ name, Plugin: GooglePalPlugin, config })] });
