import type { AdIndustryIcon } from '../../container/playerState';
import type { AdBreak } from '../../player/types';
import { VastProperties } from './vastTables';
import type { Advert, IndustryIcon } from './yospace';

/** An advert as the service describes it. Times are seconds. */
type AdvertRecord = {
  id: string;
  duration: number;
  /** Without it, the advert can't be skipped. */
  skipAfter?: number;
  clickThroughUrl?: string;
  /** Leads to why the advert is shown. */
  icon?: { program?: string; altText?: string; image?: string; reason?: string };
};

/** An advert in its place; times are stream time. */
export type PlannedAdvert = AdvertRecord & {
  start: number;
  end: number;
  advert: Advert;
  industryIcon?: AdIndustryIcon;
};
export type PlannedBreak = AdBreak & { adverts: PlannedAdvert[] };

const ICON_SIZE = 40;

function getIndustryIcons({ icon }: AdvertRecord): IndustryIcon[] {
  if (!icon) return [];
  const { PROGRAM, ALT_TEXT } = VastProperties;
  const properties = { [PROGRAM]: icon.program, [ALT_TEXT]: icon.altText };
  return [{ properties, clickFallbackImages: [{ altText: icon.reason }] }];
}

const toAdvert = (record: AdvertRecord): Advert => ({
  getIdentifier: () => record.id,
  getLinearCreative: () => ({
    getAssetUri: () => undefined,
    getCreativeIdentifier: () => record.id,
    getUniversalAdIds: () => [],
  }),
  getIndustryIcons: () => getIndustryIcons(record),
  getExtensions: () => [],
});

const toIcon = ({ icon }: AdvertRecord): AdIndustryIcon | undefined =>
  icon && {
    staticResource: icon.image,
    [VastProperties.WIDTH]: ICON_SIZE,
    [VastProperties.HEIGHT]: ICON_SIZE,
    [VastProperties.HOVER_TEXT]: icon.altText,
  };

/** The breaks that a stream's `ads` describe, in their order; throws for what can't be read. */
export function planBreaks(ads: unknown): PlannedBreak[] {
  const { breaks = [] } = (ads ?? {}) as {
    breaks?: { start: number; adverts: AdvertRecord[] }[];
  };
  return breaks
    .map(({ start, adverts }) => {
      let end = start;
      const planned = adverts.map((record): PlannedAdvert => {
        const from = end;
        end += record.duration;
        const place = { start: from, end, advert: toAdvert(record), industryIcon: toIcon(record) };
        return { ...record, ...place };
      });
      if (!Number.isFinite(end)) throw new Error('An ad break has no length');
      return { startTime: start, duration: end - start, isWatched: false, adverts: planned };
    })
    .sort((one, other) => one.startTime - other.startTime);
}
