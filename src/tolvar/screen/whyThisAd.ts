import { IndustryIconPrograms, VastProperties } from '../plugins/ads/vastTables';
import type { Advert, AdvertElement } from '../plugins/ads/yospace';

/** Why an ad is shown, for players that can't open its page. */
export type AdImage = { altText?: string; staticResource?: string };

const { GOOGLE_WHY_THIS_AD } = IndustryIconPrograms;

/** Not all ad servers write the quotation marks. */
const isWhyThisAd = (program?: string) =>
  program === GOOGLE_WHY_THIS_AD || `"${program}"` === GOOGLE_WHY_THIS_AD;

const textOf = (elements: AdvertElement[], name: string) =>
  elements.find((element) => element.name === name)?.text;

/** Throws for an advert that has none. */
export function getWhyThisAdImage(advert: Advert): AdImage {
  const icons = advert.getIndustryIcons();
  const icon =
    icons.find(({ properties }) => isWhyThisAd(properties[VastProperties.PROGRAM])) ?? icons[0];
  const image = icon?.clickFallbackImages[0];
  if (image) return { altText: image.altText, staticResource: image.resource };

  const extension = advert
    .getExtensions()
    .find(({ attributes }) => attributes.type === 'IconClickFallbackImages');
  const fields = extension?.children[0]?.children[0]?.children;
  if (!fields) throw new Error('The advert says nothing about why it is shown');
  return {
    altText: textOf(fields, 'AltText') ?? '',
    staticResource: textOf(fields, 'StaticResource'),
  };
}
