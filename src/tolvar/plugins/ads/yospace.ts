import { named } from '../../player/enums';

/** What is known of ads within the stream without loading the plug-in that plays them. */

export const YospaceSsaiEvents = {
  AD_START: 'adstart',
  IS_PLAYING_BREAK_CHANGED: 'isplayingbreakchanged',
  TRACKING: 'tracking',
  ERROR: 'error',
} as const;

export const YospaceTrackingTypes = named(
  'AD_BREAK_START',
  'AD_BREAK_END',
  'LOADED',
  'START',
  'FIRST_QUARTILE',
  'MIDPOINT',
  'THIRD_QUARTILE',
  'COMPLETE',
  'PAUSE',
  'RESUME',
  'SKIP',
  'CLICK_THROUGH',
);
export type YospaceTrackingTypes = keyof typeof YospaceTrackingTypes;

/** An element of an advert's own XML. */
export type AdvertElement = {
  name: string;
  attributes: Partial<Record<string, string>>;
  children: AdvertElement[];
  text: string;
};

/** The mark in a corner of an advert that leads to why it is shown. */
export type IndustryIcon = {
  properties: Partial<Record<string, string>>;
  /** What a player shows that can't open a page. */
  clickFallbackImages: { altText?: string; resource?: string }[];
};

type LinearCreative = {
  getAssetUri(): string | undefined;
  getCreativeIdentifier(): string | undefined;
  getUniversalAdIds(): (string | { value: string })[];
};

export interface Advert {
  getIdentifier(): string;
  getLinearCreative(): LinearCreative | undefined;
  getIndustryIcons(): IndustryIcon[];
  getExtensions(): AdvertElement[];
}

export type YospaceSsaiPluginEvents = {
  adstart: { advert: Advert };
  isplayingbreakchanged: { isPlayingBreak?: boolean };
  /** The ends of a break belong to no advert. */
  tracking: { type: YospaceTrackingTypes; advert?: Advert };
  error: { error: unknown };
  adstatechange: undefined;
};
