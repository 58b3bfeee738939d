/*
 * Turns programmes from live items, the guide and messages into the one form that the plug-in
 * stores and tells. Messages take an extra step: their texts are first reduced to one language,
 * then they go through the same conversion as the rest.
 */
import {
  type LocalisedProgramme,
  getProgrammeFromMessage as localiseProgramme,
} from '../../../data/content/contentUtils';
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

export type MessageProgramme = Omit<SourceProgramme, keyof LocalisedProgramme> & LocalisedProgramme;

export type ProgrammingInformation = {
  channelId?: number;
  currentProgramme?: SourceProgramme;
  nextProgramme?: SourceProgramme;
};
export type ChannelGuide = { programmes?: SourceProgramme[] };

/**
 * The plug-in asks for one channel at a time and reads only the first of this list.
 */
export type Guide = { channels?: { programmes: SourceProgramme[] }[] };
export type NowPlaying = {
  programmingInfo?: {
    channelId: number;
    currentProgramme?: MessageProgramme;
    nextProgramme?: MessageProgramme;
  }[];
};
export type NowAndNext = { now: EpgPluginProgramme | null; next: EpgPluginProgramme | null };

/**
 * An empty episode gives way to the programme's name, and without both the title is empty. A
 * missing id becomes null, which the plug-in never takes for a programme it already has.
 */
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

/** Each text in the closest language there is. */
export function getProgrammeFromMessage(message: MessageProgramme, locale: string) {
  const programme = localiseProgramme(message, locale);
  // Only this path scales the duration: 1,800,500 becomes 1800, while other sources pass theirs on
  // unchanged.
  return getEPGProgrammeFromLiveInfo({
    ...programme,
    duration: Math.floor(programme.duration / 1000),
  });
}
