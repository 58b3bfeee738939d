import { DependencyManager } from '../../../core/DependencyManager';
import { $authentication } from '../../../core/session';
import { TRANSLATION_LABELS } from '../../../i18n/labelKeys';
import type { SearchFilterEntry } from '../searchActions';

/** Labels of results and rows; series go by the key of their shown name. */
export const SearchFilterType = {
  LIVE_NOW: 'LIVE_NOW',
  LIVE_UPCOMING: 'LIVE_UPCOMING',
  VOD: 'VOD',
  PLAYLIST: 'PLAYLIST',
} as const;

/** Record types in the index. */
const SearchBucketType = {
  LIVE: 'LIVE_EVENT',
  VOD: 'VOD_VIDEO',
  PLAYLIST: 'VOD_PLAYLIST',
} as const;

const SearchFilter = {
  LIVE_NOW: () => `type:${SearchBucketType.LIVE} AND live:true`,
  /** Upcoming counts from the moment of the query. */
  LIVE_UPCOMING: () => `type:${SearchBucketType.LIVE} AND startDate > ${Date.now()}`,
  VOD: () => `type:${SearchBucketType.VOD}`,
  PLAYLIST: () => `type:${SearchBucketType.PLAYLIST}`,
  VOD_SERIES: () => 'type:VOD_SERIES',
} as const;

/** What one search asks for; results and rows keep this order. */
export const getSearchFilters = (): SearchFilterEntry[] => [
  { label: SearchFilterType.VOD, content: SearchFilter.VOD() },
  { label: SearchFilterType.LIVE_NOW, content: SearchFilter.LIVE_NOW() },
  { label: SearchFilterType.LIVE_UPCOMING, content: SearchFilter.LIVE_UPCOMING() },
  { label: SearchFilterType.PLAYLIST, content: SearchFilter.PLAYLIST() },
  { label: TRANSLATION_LABELS.SERIES, content: SearchFilter.VOD_SERIES() },
];

/** What a viewer behind parental control may find. */
export async function getRealmFacetFilters(): Promise<string[]> {
  if (!(await $authentication.hasParentalControls())) return [];
  return DependencyManager.instance.realmService.dataRaw.parentalRestrictionFacets ?? [];
}
