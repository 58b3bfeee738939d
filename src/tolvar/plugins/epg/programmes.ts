import type { EpgProgramme } from '../../../playback/session/liveProgramme';

export type EpgPluginProgramme = EpgProgramme;
/** By the start in milliseconds; markers of gaps by their ISO date. */
export type ProgrammeStore = Record<string, EpgPluginProgramme>;

/** A programme as live items, the guide and messages carry it. */
export type SourceProgramme = {
  id?: number;
  programme?: string | null;
  episode?: string | null;
  description?: string | null;
  thumbnailUrl?: string;
  duration?: number;
  startDate: string | number;
  endDate: string | number;
  daiKeyValues?: Record<string, unknown>;
};

type Localised = { localisedValues: Record<string, string> };
type LocalisedField = 'description' | 'episode' | 'genre' | 'programme';
export type MessageProgramme = Omit<SourceProgramme, LocalisedField> &
  Record<LocalisedField, Localised>;

export type ProgrammingInformation = {
  channelId?: number;
  currentProgramme?: SourceProgramme;
  nextProgramme?: SourceProgramme;
};
export type ChannelGuide = { programmes?: SourceProgramme[] };

export type Guide = { channels?: { programmes: SourceProgramme[] }[] };
export type NowPlaying = {
  programmingInfo?: {
    channelId: number;
    currentProgramme: MessageProgramme;
    nextProgramme: MessageProgramme;
  }[];
};
export type NowAndNext = { now: EpgPluginProgramme | null; next: EpgPluginProgramme | null };

type LiveEvent = {
  id: number;
  title: string;
  description?: string;
  thumbnailUrl?: string;
  startDate: string | number;
  endDate: string | number;
};

export const getEPGProgrammeFromLiveInfo = (source: SourceProgramme): EpgPluginProgramme => ({
  id: source.id ?? null,
  title: source.episode || source.programme || '',
  description: source.description ?? undefined,
  thumbnailUrl: source.thumbnailUrl,
  duration: source.duration ?? 0,
  startTime: new Date(source.startDate),
  endTime: new Date(source.endDate),
  isLoading: false,
  daiKeyValues: source.daiKeyValues,
});

export const getEventDurationInMs = (end: string | number | Date, start: string | number | Date) =>
  new Date(end).getTime() - new Date(start).getTime();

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

/** The text of the locale, else of its language, else of whatever language comes first. */
export function getLocalisedValue({ localisedValues }: Localised, locale: string): string | null {
  const locales = Object.keys(localisedValues);
  const related = locales.find((name) => name.startsWith(locale.slice(0, 2)));
  const texts = [locale, related, locales[0]].map((name) => name && localisedValues[name]);
  return texts.find((text) => text) ?? null;
}

export function getProgrammeFromMessage(message: MessageProgramme, locale: string) {
  const seconds = getEventDurationInMs(message.endDate, message.startDate) / 1000;
  return getEPGProgrammeFromLiveInfo({
    ...message,
    description: getLocalisedValue(message.description, locale),
    episode: getLocalisedValue(message.episode, locale),
    programme: getLocalisedValue(message.programme, locale),
    duration: Math.floor(seconds),
  });
}
