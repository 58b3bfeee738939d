/*
 * Reads the ad's identifiers from IMA or Yospace objects and turns them into the service's field
 * names. Both readers run inside readOrNothing, so a missing ad or one that throws gives an empty
 * object and a debug line, and the event itself can still be told.
 */
import { errorToString, removeUndefinedProps } from '../../player/helpers';
import type { Logger } from '../../player/types';
import type { ImaAd } from '../ads/googleIma';
import type { Advert } from '../ads/yospace';
import type { MuxData } from './types';

type Read = { id?: string; assetUrl?: string | null; universalId?: string; creativeId?: string };

/**
 * Empty values are left out rather than sent: id 7 with a null assetUrl gives just ad_id 7.
 */
const toMetadata = ({ id, assetUrl, universalId, creativeId }: Read): MuxData =>
  removeUndefinedProps({
    ad_id: id || undefined,
    ad_asset_url: assetUrl || undefined,
    ad_universal_id: universalId || undefined,
    ad_creative_id: creativeId || undefined,
  });

/** An ad that can't be read is told without its data. */
function readOrNothing(logger: Logger, source: string, read: () => Read | undefined): MuxData {
  const failure = 'Failed to get ad metadata!';
  try {
    const data = read();
    if (data) return toMetadata(data);
    logger.debug(`${failure} No ad data can be found in ${source}.`);
  } catch (error) {
    logger.debug(
      `${failure} Run into an error while extracting ad data from ${source}. ${errorToString(error)}`,
    );
  }
  return {};
}

export const getAdMetadata = (
  logger: Logger,
  eventName: string,
  event: { getAd(): ImaAd | null },
): MuxData =>
  readOrNothing(logger, `'${eventName}' event`, () => {
    // A null ad becomes undefined, which readOrNothing takes as no data. Of several universal ids
    // the first is used; an empty list leaves the field out.
    const ad = event.getAd();
    return (
      (ad && {
        id: ad.getAdId(),
        assetUrl: ad.getMediaUrl(),
        universalId: ad.getUniversalAdIds()[0]?.getAdIdValue(),
        creativeId: ad.getCreativeId(),
      }) ||
      undefined
    );
  });

export const getAdMetadataYospace = (logger: Logger, advert?: Advert): MuxData =>
  readOrNothing(logger, `'${advert}'`, () => {
    const creative = advert?.getLinearCreative();
    if (!advert || !creative) return undefined;
    // The first id may be an object or a plain value: an object with value A1 and the string A1
    // both give A1.
    const [universalId] = creative.getUniversalAdIds();
    return {
      id: advert.getIdentifier(),
      assetUrl: creative.getAssetUri(),
      universalId: typeof universalId === 'object' ? universalId.value : universalId,
      creativeId: creative.getCreativeIdentifier(),
    };
  });
