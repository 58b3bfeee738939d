import type { Locale } from 'date-fns';
import { PRIMARY_LOADERS, SECONDARY_LOADERS } from './dateLocaleLoaders';
import { getPrimaryDateLocale, getSecondaryDateLocale } from './locale';

/** The date libraries' locale data last loaded. */
export let primaryDateLocaleData: unknown;
export let secondaryDateLocaleData: Locale | undefined;

/** Makes the data of an app locale available in both date libraries. */
export async function loadLocale(locale: string): Promise<void> {
  const loadPrimary = PRIMARY_LOADERS[getPrimaryDateLocale(locale)];
  if (loadPrimary) primaryDateLocaleData = (await loadPrimary()).default;
  const loadSecondary = SECONDARY_LOADERS[getSecondaryDateLocale(locale)];
  if (loadSecondary) {
    // Each module exports its locale under a name of its own, beside nothing or a default.
    const [data] = Object.values(await loadSecondary());
    secondaryDateLocaleData = data as Locale;
  }
}
