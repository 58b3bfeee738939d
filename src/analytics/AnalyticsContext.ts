import { createContext, useCallback, useContext } from 'react';
import type { AnalyticsPayload, AnalyticsProvider } from './AnalyticsProvider';

export type AnalyticsFacade = AnalyticsProvider;

/** Holds nothing until the start has set it up, nor for tenants that report to nobody. */
export const AnalyticsContext = createContext<{ analytics: AnalyticsFacade | null }>({
  analytics: null,
});

export function useTrack() {
  const { analytics } = useContext(AnalyticsContext);
  return useCallback(
    (name: string, payload?: AnalyticsPayload) => {
      console.log('doing tracking', name);
      analytics?.track(name, payload);
    },
    [analytics],
  );
}
