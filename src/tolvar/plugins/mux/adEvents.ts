/*
 * Translates the ad events of Google IMA and Yospace into those of the analytics service. Two
 * tables say which service events follow from each source event and whether they carry the ad's
 * data. The tell functions subscribe to the ad plug-in, look each event up and pass the result to
 * a callback, which decides whether to send it now or later.
 */
import type { Logger } from '../../player/types';
import {
  AdErrorEventTypes,
  AdEventTypes,
  GoogleImaClientSideEvents,
  type GoogleImaClientSidePlugin,
} from '../ads/googleIma';
import { YospaceSsaiEvents, type YospaceTrackingTypes } from '../ads/yospace';
import type { YospaceSsaiPlugin } from '../guards';
import { getAdMetadata, getAdMetadataYospace } from './adMetadata';
import { type MuxData, MuxEventNames } from './types';

type Tell = (event: MuxEventNames, data?: MuxData) => void;

/** What is told of each event: with the ad's data, or without. */
type Told = { withAd?: MuxEventNames[]; without?: MuxEventNames[] };

const { AD_BREAK_START, AD_BREAK_END, AD_PLAY, AD_PLAYING, AD_PAUSE, AD_ENDED } = MuxEventNames;

/** The service doesn't see by itself that the programme plays again. */
const BREAK_END: Told = { without: [AD_BREAK_END, MuxEventNames.PLAYING] };

/**
 * Being a full record, the table makes the type check fail when an AdEventTypes member has no
 * entry.
 */
const IMA: Record<AdEventTypes, Told> = {
  AD_METADATA: { without: [MuxEventNames.AD_RESPONSE] },
  LOADED: { without: [MuxEventNames.AD_RESPONSE] },
  CONTENT_PAUSE_REQUESTED: { without: [AD_BREAK_START] },
  CONTENT_RESUME_REQUESTED: BREAK_END,
  STARTED: { withAd: [AD_PLAY, AD_PLAYING] },
  FIRST_QUARTILE: { withAd: [MuxEventNames.AD_FIRST_QUARTILE] },
  MIDPOINT: { withAd: [MuxEventNames.AD_MIDPOINT] },
  THIRD_QUARTILE: { withAd: [MuxEventNames.AD_THIRD_QUARTILE] },
  COMPLETE: { withAd: [AD_ENDED] },
  PAUSED: { withAd: [AD_PAUSE] },
  RESUMED: { withAd: [AD_PLAYING] },
};

/**
 * Partial, so a tracking type without an entry is told as nothing. Here loading gives AD_PLAY and
 * the start gives AD_PLAYING, while IMA's STARTED gives both.
 */
const YOSPACE: Partial<Record<YospaceTrackingTypes, Told>> = {
  AD_BREAK_START: { without: [AD_BREAK_START] },
  AD_BREAK_END: BREAK_END,
  LOADED: { withAd: [AD_PLAY] },
  START: { withAd: [AD_PLAYING] },
  RESUME: { withAd: [AD_PLAYING] },
  FIRST_QUARTILE: { withAd: [MuxEventNames.AD_FIRST_QUARTILE] },
  MIDPOINT: { withAd: [MuxEventNames.AD_MIDPOINT] },
  THIRD_QUARTILE: { withAd: [MuxEventNames.AD_THIRD_QUARTILE] },
  COMPLETE: { withAd: [AD_ENDED] },
  PAUSE: { withAd: [AD_PAUSE] },
};

export function tellImaAds(plugin: GoogleImaClientSidePlugin, tell: Tell, logger: Logger) {
  plugin.on(GoogleImaClientSideEvents.ADS_REQUEST, (_, { adTagUrl }) =>
    tell(MuxEventNames.AD_REQUEST, { ad_tag_url: adTagUrl }),
  );
  plugin.on(GoogleImaClientSideEvents.ERROR, () => tell(MuxEventNames.AD_ERROR));
  const events = plugin.getImaSdkEventProxy().createSubscriptionContext();
  // STARTED, for example, reads the ad once and then tells AD_PLAY and AD_PLAYING, in that order,
  // with the same data.
  for (const type of Object.values(AdEventTypes)) {
    const { withAd = [], without = [] } = IMA[type];
    events.on(type, (name, event) => {
      for (const told of without) tell(told);
      // Break events end here, so the ad isn't read, and no failed read is logged, where no data
      // is wanted.
      if (!withAd.length) return;
      const data = getAdMetadata(logger, name, event);
      for (const told of withAd) tell(told, data);
    });
  }
  events.on(AdErrorEventTypes.AD_ERROR, () => tell(MuxEventNames.AD_ERROR));
}

export function tellYospaceAds(plugin: YospaceSsaiPlugin, tell: Tell, logger: Logger) {
  plugin
    .createSubscriptionContext()
    .on(YospaceSsaiEvents.ERROR, () => tell(MuxEventNames.AD_ERROR))
    .on(YospaceSsaiEvents.TRACKING, (_, { type, advert }) => {
      // The empty fallback lets an unlisted type pass through both loops without telling anything.
      const { withAd = [], without = [] } = YOSPACE[type] ?? {};
      for (const told of without) tell(told);
      if (!withAd.length) return;
      const data = getAdMetadataYospace(logger, advert);
      for (const told of withAd) tell(told, data);
    });
}
