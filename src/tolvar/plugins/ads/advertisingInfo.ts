import { deviceFlags } from '../../../core/platform/deviceFlags';
import { tizenWebApis } from '../../../device/tizenWebApis';

/** The television's id for advertisers, and whether the viewer limits its use; only Samsung's have one. */
export function getAdvertisingInfoOnWebTvs() {
  if (!deviceFlags.isTizen) return undefined;
  try {
    const { adinfo } = tizenWebApis();
    return { advertisingId: adinfo.getTIFA(), isLATEnabled: adinfo.isLATEnabled() };
  } catch {
    return undefined;
  }
}
