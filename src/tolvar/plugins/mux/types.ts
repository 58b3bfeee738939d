/** The service's own names for what it is told. */
export const MuxEventNames = {
  PROGRAM_CHANGE: 'programchange',
  HEARTBEAT: 'hb',
  ERROR: 'error',
  PLAYING: 'playing',
  AD_REQUEST: 'adrequest',
  AD_RESPONSE: 'adresponse',
  AD_ERROR: 'aderror',
  AD_BREAK_START: 'adbreakstart',
  AD_BREAK_END: 'adbreakend',
  AD_PLAY: 'adplay',
  AD_PLAYING: 'adplaying',
  AD_PAUSE: 'adpause',
  AD_FIRST_QUARTILE: 'adfirstquartile',
  AD_MIDPOINT: 'admidpoint',
  AD_THIRD_QUARTILE: 'adthirdquartile',
  AD_ENDED: 'adended',
} as const;
export type MuxEventNames = (typeof MuxEventNames)[keyof typeof MuxEventNames];

/** Fields of the analytics service. */
export type MuxData = Record<string, unknown>;

export type MuxMonitorOptions = {
  debug: boolean;
  data: MuxData;
  /** Milliseconds. */
  minimumRebufferDuration?: number;
  sustainedRebufferThreshold?: number;
  // What plays the stream, for the service's script to listen to
  dashjs?: unknown;
  hlsjs?: unknown;
  Hls?: unknown;
  playbackListener?: unknown;
};

/** What the service's script offers in the page. */
export type MuxGlobal = { monitor(element: HTMLElement, options: MuxMonitorOptions): void };

/** What it leaves on the element or engine that it watches. */
export type AttachedMux = {
  emit(event: string, data?: MuxData): void;
  destroy(): void;
  removeDashJS?(): void;
  removeHLSJS?(): void;
};

export type MuxPluginConfig = {
  environmentKey?: string;
  playerName?: string;
  playerVersion?: string;
  playerSoftwareName?: string;
  playerSoftwareVersion?: string;
  debug?: boolean;
  /** The script is loaded with the first item, not with the player. */
  lazyLoadLibrary?: boolean;
  muxSdkUrl?: string;
  shakaMuxSdkUrl?: string;
  /** In place of the script. */
  muxSdk?: MuxGlobal;
  /** Watches the object element in which Samsung's televisions play. */
  monitor?(element: HTMLElement, options: MuxMonitorOptions): void;
  /** The field that tells the language of the sound. */
  audioLanguageTrackingField?: string;
  deviceCategory?: string;
  deviceManufacturer?: string;
  deviceModel?: string;
  deviceName?: string;
  subPropertyId?: string;
  userId?: string;
  muxPluginName?: string;
  muxPluginVersion?: string;
  operatingSystem?: string;
  operatingSystemVersion?: string;
  minimumRebufferDuration?: number;
  sustainedRebufferThreshold?: number;
};

/** The settings after their defaults. */
export type MuxSettings = MuxPluginConfig &
  Required<Pick<MuxPluginConfig, 'debug' | 'lazyLoadLibrary' | 'muxSdkUrl' | 'shakaMuxSdkUrl'>>;
