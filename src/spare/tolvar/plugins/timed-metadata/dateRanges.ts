/*
 * Builds frames from date ranges that arrive in two forms. Cues bring one attribute at a time, so
 * they are merged by id into a batch that the caller owns; a playlist entry has all its attributes
 * at once and becomes a frame directly. Cue times are relative to the stream and need its start
 * date, whereas playlist entries carry their own. Both ways throw when no start date can be had,
 * and leave it to the caller to go on.
 */
import type { MetadataCue } from './decode';
import { hexStringToUint8Array } from './decode';
import {
  type AttributeValue,
  DateRangeAttributes,
  type TimedMetadataFrame,
  TimedMetadataTypes,
} from './types';

const { ID, START_DATE, END_DATE, DURATION, PLANNED_DURATION, SCTE35_IN, SCTE35_OUT, SCTE35_CMD } =
  DateRangeAttributes;

/**
 * Rounded, because fractions of seconds rarely give whole milliseconds in floating point.
 */
const later = (date: Date, seconds: number) =>
  new Date(Math.round(date.getTime() + seconds * 1000));

/** One attribute of a date range; all cues of the range have its id. */
export type DateRangeCue = Pick<MetadataCue, 'id' | 'startTime' | 'endTime'> & {
  value?: { key?: string; data?: AttributeValue };
};

/** Adds the attribute to its range in the batch. */
export function addDateRangeCue(
  { id, startTime, endTime, value: { key = '', data = '' } = {} }: DateRangeCue,
  batch: TimedMetadataFrame[],
  streamStart: Date | undefined,
) {
  if (!streamStart) throw new Error('Invalid start date');
  // An infinite end and the greatest number both stand for an open range; its duration stays 0, so
  // neither end nor duration is set below.
  const isEndKnown = Number.isFinite(endTime) && endTime !== Number.MAX_VALUE;
  const duration = isEndKnown ? endTime - startTime : 0;
  const startDate = later(streamStart, startTime);
  const isText = typeof data === 'string';

  let frame = batch.find((each) => each.id === id);
  // A frame has room for one binary message, so a second one with the same id opens a frame of its
  // own instead of replacing the first.
  if (!frame || (frame.messageData && !isText)) {
    frame = {
      frameType: TimedMetadataTypes.IN_PLAYLIST,
      id,
      startTime: startDate.getTime() / 1000,
      startDate,
      customAttributes: {},
    };
    batch.push(frame);
  }
  frame.customAttributes[key] = data;
  if (!isText) frame.messageData = data as ArrayBufferLike;
  else if (key === PLANNED_DURATION) frame.plannedDuration = Number.parseFloat(data);
  if (duration > 0) {
    frame.endDate = later(startDate, duration);
    frame.duration = duration;
  }
}

/** A date range as it stands in a playlist. */
export function toFrame(attributes: Record<string, string>): TimedMetadataFrame {
  const startDate = new Date(attributes[START_DATE] ?? '');
  if (Number.isNaN(startDate.getTime())) throw new Error('Invalid start date');
  const number = (name: string) =>
    attributes[name] ? Number.parseFloat(attributes[name]) : undefined;

  let duration = number(DURATION);
  let endDate = attributes[END_DATE] ? new Date(attributes[END_DATE]) : undefined;
  // Whichever of end and duration is missing follows from the other: a start at 10:00:00 with 6.5
  // seconds ends at 10:00:06.5. With neither, both stay out of the frame.
  if (!endDate && duration) endDate = later(startDate, duration);
  else if (endDate && !duration) duration = (endDate.getTime() - startDate.getTime()) / 1000;

  const plannedDuration = number(PLANNED_DURATION);
  const signal = attributes[SCTE35_IN] ?? attributes[SCTE35_OUT] ?? attributes[SCTE35_CMD];
  const messageData = signal ? hexStringToUint8Array(signal) : undefined;
  return {
    frameType: TimedMetadataTypes.IN_PLAYLIST,
    id: attributes[ID] ?? '',
    startTime: startDate.getTime() / 1000,
    startDate,
    ...(endDate && { endDate }),
    ...(duration !== undefined && { duration }),
    ...(plannedDuration !== undefined && { plannedDuration }),
    ...(messageData && { messageData }),
    customAttributes: attributes,
  };
}
