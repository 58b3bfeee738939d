/*
 * Registers one change to resolved sources, which swaps the address for the one that
 * transformSourceUrl makes from it, the source's ads and the configured ad units. The plug-in
 * keeps no state, and its destroy is simply the function that takes the change away.
 */
import {
  type AdUnit,
  type StreamAds,
  transformSourceUrl,
} from '../../../playback/native-player/sourceHelpers';
import { addConfig, plugin } from '../../player/config';
import { InterceptorTypes } from '../../player/enums';
import type { Player } from '../../player/Player';
import type { Plugin, ResolvedSource } from '../../player/types';

/** Asks for a manifest that has the item's ads in it. */
class DirectManifestSsaiPlugin implements Plugin {
  destroy: () => void;

  constructor(player: Player) {
    const { interceptor } = player.getServices();
    this.destroy = interceptor.add(InterceptorTypes.RESOLVED_SOURCE, addAdUnits);
  }
}

function addAdUnits(source: ResolvedSource): ResolvedSource {
  const { adUnits } = (source.adsConfiguration ?? {}) as { adUnits?: AdUnit[] };
  // A copy, so the source that was handed in stays as it was.
  return { ...source, url: transformSourceUrl(source.url, source.ads as StreamAds, adUnits) };
}

export const addDirectManifestSsaiPlugin = (name: string) =>
  addConfig({ plugins: [plugin({ name, Plugin: DirectManifestSsaiPlugin })] });
