import { $realm } from '../../core/realm';
import type { ContentItem, Id } from '../../data/content/types';
import { isCurrentTimeBetween } from '../../i18n/dates';

/** A programme as the web player's guide knows it. One that is still unknown has no id. */
export type EpgProgramme = {
  id: Id | null;
  title: string;
  description?: string;
  thumbnailUrl?: string;
  duration: number;
  startTime: Date;
  endTime?: Date;
  isLoading: boolean;
  /** For those who choose the ads. */
  daiKeyValues?: Record<string, unknown>;
  /** The guide has nothing for this time. */
  isMissing?: boolean;
};

type Dated = { startDate?: string | number; endDate?: string | number };

const toTime = (date: string | number | undefined) => new Date(date ?? Number.NaN).getTime();

const getProgramme = (item: ContentItem): Dated =>
  (item.programmingInfo?.currentProgramme as Dated | undefined) ?? (item as Dated);

function isContentLiveNow(item: ContentItem): boolean {
  const { startDate, endDate } = getProgramme(item);
  return Boolean(startDate && endDate) && isCurrentTimeBetween(toTime(startDate), toTime(endDate));
}

/** The programme is over and the next one is known. */
const hasLiveContentEnded = (item: ContentItem): boolean =>
  Boolean(item.programmingInfo?.nextProgramme) && Date.now() > toTime(getProgramme(item).endDate);

/** Whether the viewer may choose to see the programme on air from its beginning. */
export const shouldShowInterstitial = (item: ContentItem): boolean =>
  Boolean($realm.dataRaw.hasDvr) &&
  $realm.isEpgPlaybackContentStatusEnabled &&
  Boolean(item.programmingInfo?.currentProgramme) &&
  (isContentLiveNow(item) || hasLiveContentEnded(item));

/** The programme on air with its times as numbers. */
export function getCurrentEPGProgramme({ programmingInfo }: ContentItem) {
  if (!programmingInfo) return null;
  const programme: Partial<NonNullable<typeof programmingInfo.currentProgramme>> =
    programmingInfo.currentProgramme ?? {};
  return {
    ...programme,
    startDate: toTime(programme.startDate),
    endDate: toTime(programme.endDate),
  };
}
