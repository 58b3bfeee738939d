import { AvailabilityState } from '../core/realm/enums';

/** Renames an event, or keeps it from being reported. */
export type EventOverride = { name: string; status: string; overrideName?: string };

export class AnalyticsProviderCommon {
  readonly globalEvents?: Map<string, EventOverride>;

  constructor(globalEvents?: EventOverride[]) {
    this.globalEvents = globalEvents && new Map(globalEvents.map((entry) => [entry.name, entry]));
  }

  /** The name to report; nothing when the tenant's list leaves the event out. */
  getEventOverrideName(name: string): string | undefined {
    if (!this.globalEvents?.size) return name;
    const entry = this.globalEvents.get(name);
    return entry?.status === AvailabilityState.ENABLED
      ? entry.overrideName || entry.name
      : undefined;
  }
}
