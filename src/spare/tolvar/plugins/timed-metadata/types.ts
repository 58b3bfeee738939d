export const TimedMetadataEvents = {
  TIMED_METADATA: 'timedmetadata',
  RAW_TIMED_METADATA: 'rawtimedmetadata',
} as const;

export const TimedMetadataTypes = { IN_PLAYLIST: 'IN_PLAYLIST', ID3: 'ID3' } as const;
export type TimedMetadataTypes = (typeof TimedMetadataTypes)[keyof typeof TimedMetadataTypes];

/** What a cue of a metadata track carries. */
export const CueType = { ID3: 'ID3', EMSG: 'EMSG', DATE_RANGE: 'DATE_RANGE' } as const;
export type CueType = (typeof CueType)[keyof typeof CueType];

/** Kinds of messages in DASH streams. */
export const SchemeIdUris = {
  ID3: 'https://aomedia.org/emsg/ID3',
  ID3_APPLE: 'https://developer.apple.com/streaming/emsg-id3',
  SCTE35_BIN: 'urn:scte:scte35:2013:bin',
  SCTE35_XML: 'urn:scte:scte35:2013:xml',
  SCTE35_XML_BIN: 'urn:scte:scte35:2014:xml+bin',
  GOOGLE_DAI: 'urn:google:dai:2018',
} as const;

/** Attributes of a date range in an HLS playlist. */
export const DateRangeAttributes = {
  ID: 'ID',
  START_DATE: 'START-DATE',
  END_DATE: 'END-DATE',
  DURATION: 'DURATION',
  PLANNED_DURATION: 'PLANNED-DURATION',
  SCTE35_CMD: 'SCTE35-CMD',
  SCTE35_OUT: 'SCTE35-OUT',
  SCTE35_IN: 'SCTE35-IN',
} as const;

export type AttributeValue = string | number | ArrayBufferLike;

export type TimedMetadataFrame = {
  frameType: TimedMetadataTypes;
  id: string;
  /** Seconds: since 1970 in a playlist, else of the stream. */
  startTime: number;
  startDate?: Date;
  endDate?: Date;
  duration?: number;
  plannedDuration?: number;
  messageData?: ArrayBufferLike | Uint8Array;
  schemeIdUri?: string;
  customAttributes: Record<string, AttributeValue>;
};

export type TimedMetadataPluginEvents = {
  timedmetadata: { data: TimedMetadataFrame[] };
  rawtimedmetadata: { data: unknown };
};

export type TimedMetadataConfig = {
  /** Also tells each item as it came. */
  emitRawTimedMetadataEvent?: boolean;
  /** With the bare video element: reads the playlist's date ranges itself. */
  loadAndParseHlsMetadata?: boolean;
};
