/*
 * Builds the analytics facade from the tenant's provider entries, one service for each entry that
 * fits. Entries are handled separately, so a failing one costs only itself. Repeated calls hand
 * over the same module-level record, so what it gathered earlier carries over, apart from the
 * error reasons.
 */
import { DeviceTypes, MarketingProviderTypes } from '../core/realm/enums';
import type { MarketingProvider } from '../core/realm/types';
import { configureTagManager, getDataLayer } from '../device/tagManager';
import { AnalyticsProvider } from './AnalyticsProvider';
import type { DigitalData } from './DigitalDataConstructor';
import { GoogleAnalyticsProvider } from './GoogleAnalyticsProvider';

/** One record for the life of the process. */
const digitalData: DigitalData = {};

function createService({ provider, deviceType, settings }: MarketingProvider) {
  // An empty array lets flatMap drop the entry without a later filter.
  if (deviceType !== DeviceTypes.WEB || provider !== MarketingProviderTypes.GOOGLE) return [];
  try {
    const { gtmId } = settings as { gtmId?: string };
    if (gtmId) configureTagManager(gtmId);
    // The true asks for flat events, with payload fields beside the name.
    return [new GoogleAnalyticsProvider(getDataLayer(), true)];
  } catch (error) {
    console.warn(`Failed to initialize ${provider}`, error);
    return [];
  }
}

/** The facade over the services that the tenant reports to. */
export async function initAnalytics(providers: MarketingProvider[]): Promise<AnalyticsProvider> {
  const analytics = new AnalyticsProvider({
    services: providers.flatMap(createService),
    digitalData,
  });
  analytics.resetErrorReason();
  return analytics;
}
