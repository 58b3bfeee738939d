import type { EpgPluginProgramme } from '../../../../tolvar/plugins/epg/programmes';

type When = string | number | Date;

type LiveEvent = {
  id: number;
  title: string;
  description?: string;
  thumbnailUrl?: string;
  startDate: When;
  endDate: When;
};

export const getEventDurationInMs = (end: When, start: When) =>
  new Date(end).getTime() - new Date(start).getTime();

/** An event without a guide, as its only programme. */
export const getEPGProgrammeFromLiveEvent = (event: LiveEvent): EpgPluginProgramme => ({
  id: event.id,
  title: event.title,
  description: event.description,
  thumbnailUrl: event.thumbnailUrl,
  duration: getEventDurationInMs(event.endDate, event.startDate),
  startTime: new Date(event.startDate),
  endTime: new Date(event.endDate),
  isLoading: false,
});
