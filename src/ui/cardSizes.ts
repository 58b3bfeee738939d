/*
 * Answers from flags alone how large a card is and what fills it while its picture is missing, and
 * finds its release badge. Where several flags are set, the order of the checks decides, so moving
 * one changes sizes.
 */
import { getContentUpcomingReleaseTag } from '../data/content/contentUtils';
import type { ComputedRelease } from '../data/content/types';
import { assets } from '../theme/assets/assets';
import { calculateCardHeight } from '../theme/em';
import { getImageHeight } from '../theme/images';
import { Styles } from '../theme/styles';

type PictureShape = { isSection?: boolean; isPoster?: boolean; isPlaylist?: boolean };
type CardShape = PictureShape & { isVODPlaylist?: boolean; isEPG?: boolean };

const { CARD_WIDTH, SECTION_CARD_WIDTH } = Styles;

function getShapeSize({ isPoster, isPlaylist, isVODPlaylist, isEPG }: CardShape) {
  // A poster ignores the other flags of this function.
  if (isPoster) {
    return { width: SECTION_CARD_WIDTH, height: getImageHeight(SECTION_CARD_WIDTH, true) };
  }
  const width = isEPG ? Styles.CARD_WIDTH_WIDE : CARD_WIDTH;
  // Has to come before the playlist check: with a CARD_WIDTH of 260, both flags give a height of
  // 220, not 286. Heights follow CARD_WIDTH even where isEPG makes the card wider.
  if (isVODPlaylist) return { width, height: (CARD_WIDTH * 11) / 13 };
  return { width, height: isPlaylist ? (CARD_WIDTH * 11) / 10 : calculateCardHeight(CARD_WIDTH) };
}

/** How large a card is, known before any of its pictures has loaded. */
export function getCardDimensions(shape: CardShape = {}): { width: number; height: number } {
  // Sections are square and are settled before the other shapes.
  if (shape.isSection) return { width: SECTION_CARD_WIDTH, height: SECTION_CARD_WIDTH };
  const { width, height } = getShapeSize(shape);
  // Rounded down, so the card takes up whole units.
  return { width: Math.floor(width), height: Math.floor(height) };
}

/** What a card shows while its own picture is missing. */
export function getCardPlaceholder({ isPoster, isPlaylist, isSection }: PictureShape = {}) {
  if (isPoster) return assets.posterPlaceholder;
  if (isPlaylist) return assets.playlistPlaceholder;
  return isSection ? assets.sectionPlaceholder : assets.videoPlaceholder;
}

type Released = { computedReleases?: readonly ComputedRelease[] | null };

/** The release badge of an item, or of the first in a list of releases. */
export function getUpcomingReleaseTag(data?: Released | readonly Released[] | null) {
  // The empty object covers missing data as well as an empty list, whose first entry is undefined.
  const { computedReleases } = (Array.isArray(data) ? data[0] : (data as Released)) ?? {};
  return computedReleases?.length ? (getContentUpcomingReleaseTag(computedReleases) ?? null) : null;
}
