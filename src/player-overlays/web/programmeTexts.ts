import { EContentType } from '../../data/content/enums';
import { isContentEPGLive } from '../../data/content/predicates';
import type { ContentItem } from '../../data/content/types';
import { getLocalisedTime } from '../../i18n/dates';
import type { PastProgramme } from '../../playback/native-player/types';
import type { EpgProgramme } from '../../playback/session/liveProgramme';

type Sources = {
  video: ContentItem | null;
  /** What the guide knows to be on air at the playing position. */
  now?: EpgProgramme | null;
  /** A programme of a channel that is over and played again. */
  pastProgramme?: PastProgramme;
};

export function getTitle({ video, now, pastProgramme }: Sources): string | undefined {
  if (pastProgramme) return pastProgramme.episode || pastProgramme.programme;
  if (video?.epgItem) return video.epgItem.title;
  return now?.title || video?.programmingInfo?.currentProgramme?.episode || video?.title;
}

const toRange = (start: Date | string | number, end: Date | string | number) =>
  `${getLocalisedTime(start)} - ${getLocalisedTime(end)}`;

/** "6:05 PM - 7:00 PM"; empty where there are no such times. */
export function getTimeRange({ video, now, pastProgramme }: Sources): string {
  if (pastProgramme) return toRange(pastProgramme.startDate, pastProgramme.endDate);
  if (video?.type !== EContentType.LIVE) return '';
  const { epgItem, programmingInfo } = video;
  const programme = programmingInfo?.currentProgramme;
  const epgItemEnd = (epgItem?.startTime ?? 0) + (epgItem?.duration ?? 0) * 1000;
  const start = now?.startTime || epgItem?.startTime || programme?.startDate;
  const end = now?.endTime || epgItemEnd || programme?.endDate;
  return start && end ? toRange(start, end) : '';
}

/** The logo beside the buttons of a channel. */
export const getChannelThumbnail = (video: ContentItem | null): string | undefined =>
  video && isContentEPGLive(video)
    ? video.programmingInfo?.secondaryChannelLogoUrl || video.thumbnailUrl
    : undefined;
