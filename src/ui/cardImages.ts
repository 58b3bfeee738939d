/*
 * Picks the pictures of a playlist card and gathers the look that video cards share. For a
 * playlist, the image type decides which address comes first, others fill in when it is missing,
 * and the winners become image sources. Sizes and placeholders come from cardSizes, and the
 * helpers for addresses are passed on from the theme.
 */
import type { ImageURISource } from 'react-native';
import { Platform } from '../core/platform/Platform';
import { PlaylistImageTypes } from '../data/content/enums';
import type { ContentItem } from '../data/content/types';
import { getSourceUri } from '../theme/images';
import { Styles } from '../theme/styles';
import { theme, VIDEO_CARD_FULL_GRADIENT } from '../theme/theme';
import { getCardDimensions, getCardPlaceholder } from './cardSizes';

export {
  getSourceImage,
  getSourceUri,
  isSVGUrl,
} from '../theme/images';

type PlaylistPictures = Partial<
  Record<
    'titleUrl' | 'smallCoverUrl' | 'thumbnailUrl' | 'coverUrl' | 'posterUrl',
    string | null | undefined
  >
>;

function getPlaylistCardUrls(item: PlaylistPictures, type?: PlaylistImageTypes) {
  const { titleUrl, smallCoverUrl, thumbnailUrl, coverUrl, posterUrl } = item;
  // Only this type can change its picture in focus. With a title and a cover the card goes from
  // one to the other; without a cover it keeps the primary.
  if (type === PlaylistImageTypes.TITLE) {
    const primary = titleUrl ?? smallCoverUrl ?? thumbnailUrl;
    return { primary, focused: coverUrl ?? primary };
  }
  // Without a type the thumbnail comes first, as for the types other than TITLE and POSTER.
  const first = type === PlaylistImageTypes.POSTER ? posterUrl : thumbnailUrl;
  const primary = first ?? smallCoverUrl ?? titleUrl;
  return { primary, focused: primary };
}

type PlaylistCardImages = {
  primaryImageSource: ImageURISource | null;
  focusedImageSource: ImageURISource | null;
};

/** The pictures of a playlist's card, at rest and in focus. */
export function getPlaylistCardImage(
  item: ContentItem | null | undefined,
  type?: PlaylistImageTypes,
): PlaylistCardImages {
  // Null stands for a missing item. An item without pictures still gives source objects, whose uri
  // is undefined, so a null check doesn't find it.
  if (!item) return { primaryImageSource: null, focusedImageSource: null };
  const { primary, focused } = getPlaylistCardUrls(item, type);
  return { primaryImageSource: getSourceUri(primary), focusedImageSource: getSourceUri(focused) };
}

/**
 * One flag sets gradient, placeholder and size together, so that they fit the same shape.
 */
export const getBaseVideoCardProps = (isPoster = false) => ({
  locale: Platform.lang,
  fullGradient: isPoster ? VIDEO_CARD_FULL_GRADIENT : theme.BLACK_GRADIENT,
  placeholder: getCardPlaceholder({ isPoster }),
  ...getCardDimensions({ isPoster }),
});

/**
 * An icon size of 20 would give a disc 50 wide with a radius of 25, which is what makes it round.
 */
const ICON_ACTION_SIZE = Styles.ICON_SIZE * 2.5;

/** The dark disc behind the icon of what a press does. A triangle looks centred only when inset. */
export const getIconActionWrapperStyle = (isInset = false) =>
  ({
    paddingLeft: isInset ? 3 : 0,
    backgroundColor: theme.BLACK_TRANSLUCENT,
    alignItems: 'center',
    justifyContent: 'center',
    width: ICON_ACTION_SIZE,
    height: ICON_ACTION_SIZE,
    borderRadius: ICON_ACTION_SIZE / 2,
  }) as const;
