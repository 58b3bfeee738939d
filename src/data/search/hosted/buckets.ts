import { BUTTON_LABELS, TRANSLATION_LABELS } from '../../../i18n/labelKeys';
import type { ContentItem } from '../../content/types';
import { SearchFilterType } from './filters';

const SHOWN_NAMES: Record<string, string> = {
  [SearchFilterType.LIVE_NOW]: BUTTON_LABELS.LIVE_NOW,
  [SearchFilterType.LIVE_UPCOMING]: TRANSLATION_LABELS.UPCOMING,
  [SearchFilterType.PLAYLIST]: TRANSLATION_LABELS.PLAYLISTS,
  [TRANSLATION_LABELS.SERIES]: TRANSLATION_LABELS.SERIES,
  [SearchFilterType.VOD]: TRANSLATION_LABELS.VIDEOS,
};

/** The shown name of a search row; a name that is no label stands as it is. */
export function translateSearchBucketLabels(name: string, translate: (key: string) => string) {
  const key = Object.hasOwn(SHOWN_NAMES, name) ? SHOWN_NAMES[name] : undefined;
  return key ? translate(key) : name;
}

/** Playlists without videos and series without seasons lead nowhere; a row of only these is empty. */
export function isEmptySearchBucket({
  name,
  contentList,
}: {
  name?: string;
  contentList: (ContentItem & { seasonsCount?: number })[];
}): boolean {
  if (name === SearchFilterType.PLAYLIST) return !contentList.some(({ vodCount }) => vodCount);
  if (name === TRANSLATION_LABELS.SERIES) {
    return !contentList.some(({ seasonsCount }) => seasonsCount);
  }
  return false;
}

/** The label a search row was built with; its name may have given way to the shown one. */
export const getSearchFilterType = ({ bucketId }: { bucketId: string }): string =>
  bucketId.replace(/^search-/, '').replace(/-bucket$/, '');
