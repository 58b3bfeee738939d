/*
 * Brings the payloads of cues and stream messages into one frame layout, and holds the lookups and
 * decoders needed on the way. Native cues and messages of a known scheme both end in toFrame, so
 * callers needn't care which way a frame came. No state is kept between calls.
 */
import { getId3Frames, type Id3Frame } from '@svta/cml-id3';
import { CueType, SchemeIdUris, type TimedMetadataFrame, TimedMetadataTypes } from './types';

/** A cue of a metadata track. Its type says what stands in its value. */
export type MetadataCue = TextTrackCue & { type?: string; value?: Partial<Id3Frame> };

const CUE_TYPES: Record<string, CueType> = {
  'org.id3': CueType.ID3,
  [SchemeIdUris.ID3]: CueType.EMSG,
  [SchemeIdUris.ID3_APPLE]: CueType.EMSG,
  'com.apple.quicktime.HLS': CueType.DATE_RANGE,
};

export const getCueType = ({ type = '' }: Pick<MetadataCue, 'type'>): CueType | undefined =>
  CUE_TYPES[type];

const SIGNALS: string[] = [
  SchemeIdUris.SCTE35_BIN,
  SchemeIdUris.SCTE35_XML,
  SchemeIdUris.SCTE35_XML_BIN,
];
export const isScte35EventStream = (schemeIdUri: string) => SIGNALS.includes(schemeIdUri);

export function toBytes(data: string | ArrayBufferLike | ArrayBufferView): Uint8Array {
  if (typeof data === 'string') return new TextEncoder().encode(data);
  // A view may cover only a part of its buffer, so offset and length go along. Neither branch
  // copies: a later write to the source shows in the result.
  return ArrayBuffer.isView(data)
    ? new Uint8Array(data.buffer, data.byteOffset, data.byteLength)
    : new Uint8Array(data);
}

export const base64DecodeUint8Array = (text: string) =>
  Uint8Array.from(atob(text.trim()), (character) => character.charCodeAt(0));

/** Of "0xFC30…"; nothing when it is no such number. */
export function hexStringToUint8Array(text: string): Uint8Array | undefined {
  // Digits must come in pairs: "0xFC30" gives 252 and 48, while "0xFC3" and a bare "0x" don't
  // match and give undefined.
  const digits = /^0x((?:[0-9a-f]{2})+)$/i.exec(text)?.[1];
  const pairs = digits?.match(/../g);
  return pairs ? Uint8Array.from(pairs, (pair) => Number.parseInt(pair, 16)) : undefined;
}

const toFrame = (
  startTime: number,
  { key, info, data }: Partial<Id3Frame>,
): TimedMetadataFrame => ({
  frameType: TimedMetadataTypes.ID3,
  id: key ?? '',
  startTime,
  customAttributes: data === undefined ? {} : { [info || key || '']: data },
});

/** The browser, or the engine, has read the frame. */
export const extractNativeId3Frame = ({ startTime, value = {} }: MetadataCue) =>
  toFrame(startTime, value);

export function extractId3FramesBySchemeId(
  messageData: string | ArrayBufferLike | ArrayBufferView,
  startTime: number,
  schemeIdUri: string,
): TimedMetadataFrame[] {
  // This message isn't parsed as ID3. Its whole text becomes one frame: "ad-7" ends as { TXXX:
  // 'ad-7' }.
  if (schemeIdUri === SchemeIdUris.GOOGLE_DAI) {
    const data = new TextDecoder().decode(toBytes(messageData));
    return [toFrame(startTime, { key: 'TXXX', data })];
  }
  // Any other scheme gives an empty list and no error.
  const isId3 = schemeIdUri === SchemeIdUris.ID3 || schemeIdUri === SchemeIdUris.ID3_APPLE;
  return isId3 ? getId3Frames(toBytes(messageData)).map((frame) => toFrame(startTime, frame)) : [];
}
