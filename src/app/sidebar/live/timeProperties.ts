import { convertISOToUnix } from '../../../data/content/time';
import type { ContentItem } from '../../../data/content/types';
import { getLocalisedTime } from '../../../i18n/dates';

const getProgramme = ({ programmingInfo }: ContentItem) => programmingInfo?.currentProgramme;

const toTime = (date?: string | number) => (date ? getLocalisedTime(date) : '');

/** The time of day, or an empty text. */
const getStartTime = (item: ContentItem) => toTime(getProgramme(item)?.startDate);
const getEndTime = (item: ContentItem) => toTime(getProgramme(item)?.endDate);

const getProgrammeDuration = (item: ContentItem): number =>
  getProgramme(item)?.duration ?? (item.endDate ?? 0) - (item.startDate ?? 0);

const getProgrammeStartDate = (item: ContentItem): number =>
  convertISOToUnix(getProgramme(item)?.startDate ?? item.startDate ?? 0);

/** When the event's programme began and ends, and how long it is in milliseconds. */
export const getItemTimeProperties = (item: ContentItem) => ({
  startTime: getStartTime(item),
  endTime: getEndTime(item),
  programmeDuration: getProgrammeDuration(item),
  programmeStartDate: getProgrammeStartDate(item),
});
