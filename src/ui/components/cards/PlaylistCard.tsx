/*
 * Draws the card of a playlist or series in layers: the picture, a second picture for focus if
 * there is a different one, then badge and texts. PlaylistCard works out size, placeholder and
 * sources, and passes the remaining props whole to Texts. Texts is memoized and is not told of
 * focus, so moving the focus redraws the picture but not the texts, as long as their own props
 * stay the same. The kind of item also decides the test ids, with a default set for anything else.
 */
import { memo, useMemo, useState } from 'react';
import { type LayoutChangeEvent, StyleSheet } from 'react-native';
import { Platform } from '../../../core/platform/Platform';
import { EContentType, PlaylistImageTypes } from '../../../data/content/enums';
import { isContentPlaylist, isContentVodSeries } from '../../../data/content/predicates';
import type { ContentItem } from '../../../data/content/types';
import { useTranslate } from '../../../i18n/TranslationContext';
import { ANDROID_VIDEO_TITLE_HEIGHT_LIMIT, TVOS_VIDEO_TITLE_HEIGHT_LIMIT } from '../../../theme/em';
import { Styles } from '../../../theme/styles';
import { DEFAULT_CARD_ID, PLAYLIST_CARD_ID, SERIES_CARD_ID } from '../../../theme/testIds';
import { theme } from '../../../theme/theme';
import { getPlaylistCardImage } from '../../cardImages';
import { getCardDimensions, getCardPlaceholder } from '../../cardSizes';
import { LinearGradient } from '../LinearGradient';
import { Text } from '../Text';
import { TextBadge } from './badges';
import { getCountText } from './countText';
import { FocusImage } from './FocusImage';
import { FramedPicture } from './FramedPicture';
import { ReleaseBadge, useUpcomingRelease } from './releaseBadge';
import { getTitleSize, TitleStrip } from './TitleStrip';

/**
 * These reach Texts as they are. Adding `focused` here would make the texts redraw at every change
 * of focus.
 */
type TextsProps = {
  data: ContentItem;
  isMetadataHidden?: boolean;
  /** The title stands in a strip along the bottom, as on a video's card. */
  isPlaylistLandscape?: boolean;
};

type Props = TextsProps & {
  focused?: boolean;
  /**
   * Together with `isPlaylistStyle` this chooses both the size and the placeholder.
   */
  isPoster?: boolean;
  /** The tall card of a row of playlists. */
  isPlaylistStyle?: boolean;
  playlistImageType?: PlaylistImageTypes;
};

/**
 * Series are asked about first, so an item that passed both checks would get the ids of a series.
 * Undefined means neither, and the callers then use the default ids.
 */
function getTestIds(item: ContentItem) {
  if (isContentVodSeries(item)) return SERIES_CARD_ID;
  return isContentPlaylist(item) ? PLAYLIST_CARD_ID : undefined;
}

const getTitleTestId = (item: ContentItem): string =>
  getTestIds(item)?.TITLE ?? DEFAULT_CARD_ID.TITLE;

const getDescriptionTestId = (item: ContentItem): string =>
  getTestIds(item)?.DESCRIPTION ?? DEFAULT_CARD_ID.DESCRIPTION;

/**
 * The image type counts only for playlists and series. A series with POSTER gets the series'
 * POSTER_IMAGE, and one with no type gets THUMBNAIL_IMAGE.
 */
function getImageTestId(item: ContentItem, type?: PlaylistImageTypes): string {
  const ids = getTestIds(item);
  if (!ids) return DEFAULT_CARD_ID.IMAGE;
  if (type === PlaylistImageTypes.TITLE) return ids.TITLE_IMAGE;
  return type === PlaylistImageTypes.POSTER ? ids.POSTER_IMAGE : ids.THUMBNAIL_IMAGE;
}

/** The one thing a playlist or series says of itself: what is to come, else how much there is. */
function Badge({ data }: { data: ContentItem }) {
  // Drawn again when the language changes.
  useTranslate();
  // This hook has to run before the first return, as React needs the same hooks in the same order
  // at each draw.
  const release = useUpcomingRelease(data.upcomingReleases);
  if (release) return <ReleaseBadge release={release} />;
  // A count of 0 shows no badge and falls through. With 12 videos and 3 seasons only the 12 are
  // shown, as this check comes first.
  if (data.vodCount) {
    const text = getCountText(data.vodCount, EContentType.PLAYLIST, 'vodCount');
    return <TextBadge text={text} testID={PLAYLIST_CARD_ID.VOD_COUNT_BADGE} />;
  }
  if (data.seasonCount) {
    const text = getCountText(data.seasonCount, EContentType.VOD_SERIES, 'seasonCount');
    return <TextBadge text={text} testID={SERIES_CARD_ID.SEASON_COUNT_BADGE} />;
  }
  return null;
}

/**
 * Shared by the title on the lower half and the one in the strip. With a FONT_SIZE of 20 and no
 * FONT_SCALE it gives a font of 22 and a line height of 26.4.
 */
const titleSize = getTitleSize(Styles.FONT_SIZE);
/** The limit on Android is that of a screen 960 wide. */
const TITLE_HEIGHT_LIMIT = Platform.isTVOS
  ? TVOS_VIDEO_TITLE_HEIGHT_LIMIT
  : (ANDROID_VIDEO_TITLE_HEIGHT_LIMIT * Styles.DEVICE_WIDTH) / 960;

/** Title and description on the lower half: a title on two lines leaves two for the description. */
function LowerHalf({ data }: { data: ContentItem }) {
  // On web-based platforms the title counts as tall from the start, so nothing is measured there
  // and the description gets two lines. Elsewhere it starts with four lines until the title has
  // been laid out.
  const [isTitleTall, setIsTitleTall] = useState(Platform.isWebBased);
  // The state goes from false to true only, and the handler is dropped after that, so layout and
  // state cannot chase each other. A height equal to the limit still counts as one line. Away from
  // tvOS the limit grows with the screen: at a width of 1920 it is twice the constant.
  const measure = ({ nativeEvent }: LayoutChangeEvent) => {
    if (nativeEvent.layout.height > TITLE_HEIGHT_LIMIT) setIsTitleTall(true);
  };
  return (
    <LinearGradient colors={theme.BLACK_GRADIENT} style={styles.lowerHalf}>
      <Text
        style={styles.title}
        numberOfLines={2}
        onLayout={isTitleTall ? undefined : measure}
        testID={getTitleTestId(data)}
      >
        {data.title}
      </Text>
      <Text
        style={styles.description}
        numberOfLines={isTitleTall ? 2 : 4}
        testID={getDescriptionTestId(data)}
      >
        {data.description}
      </Text>
    </LinearGradient>
  );
}

/**
 * Hiding the metadata takes away title and description, but the badge stays.
 */
const Texts = memo(function Texts({ data, isMetadataHidden, isPlaylistLandscape }: TextsProps) {
  if (isMetadataHidden) return <Badge data={data} />;
  return (
    <>
      <Badge data={data} />
      {isPlaylistLandscape ? (
        <TitleStrip
          title={data.title}
          style={styles.stripTitle}
          numberOfLines={2}
          testID={getTitleTestId(data)}
        />
      ) : (
        <LowerHalf data={data} />
      )}
    </>
  );
});

/** Of a card, between its badge and its texts. */
const TITLE_ART = { top: 0.26, height: 0.42 };

/** A title drawn as a picture is of any shape: it is shown whole, clear of badge and texts. */
const getTitleArtStyle = ({ width, height }: { width: number; height: number }) =>
  ({
    top: height * TITLE_ART.top,
    left: Styles.GUTTER,
    width: width - 2 * Styles.GUTTER,
    height: height * TITLE_ART.height,
    resizeMode: 'contain',
  }) as const;

/** The card of a playlist or a series. */
export const PlaylistCard = memo(function PlaylistCard({
  focused,
  isPoster,
  isPlaylistStyle = true,
  playlistImageType,
  ...texts
}: Props) {
  // Read from `texts` rather than taken out above, so that `texts` still holds it for Texts.
  const { data } = texts;
  // One shape serves both size and placeholder, which keeps the two in step.
  const shape = { isPoster, isPlaylist: isPlaylistStyle };
  const size = getCardDimensions(shape);
  // Memoized so that a change of focus does not build the sources again.
  const { primaryImageSource, focusedImageSource } = useMemo(
    () => getPlaylistCardImage(data, playlistImageType),
    [data, playlistImageType],
  );
  // The type alone is not enough: without a `titleUrl` the picture keeps its usual style and its
  // placeholder. On a card 200 high, title art starts at 52 and is 84 high, which ends it at 136.
  const isTitleArt = playlistImageType === PlaylistImageTypes.TITLE && Boolean(data.titleUrl);
  // The focus picture is left out when it has the same address as the one at rest, since it would
  // only load and cover itself. It comes before Texts, so that badge and title stay on top of it.
  return (
    <FramedPicture
      focused={focused}
      source={primaryImageSource}
      {...size}
      style={styles.picture}
      imageStyle={isTitleArt ? getTitleArtStyle(size) : undefined}
      placeholder={getCardPlaceholder(shape)}
      showPlaceholder={!isTitleArt}
      testID={getImageTestId(data, playlistImageType)}
    >
      {focusedImageSource && focusedImageSource.uri !== primaryImageSource?.uri && (
        <FocusImage source={focusedImageSource} focused={focused} {...size} />
      )}
      <Texts {...texts} />
    </FramedPicture>
  );
});

const styles = StyleSheet.create({
  picture: { backgroundColor: theme.TERTIARY_COLOR },
  lowerHalf: {
    position: 'absolute',
    top: '50%',
    right: 0,
    bottom: 0,
    left: 0,
    padding: Styles.GUTTER_SMALL,
    backgroundColor: theme.BLACK_TRANSLUCENT_DARK,
  },
  title: {
    color: theme.WHITE_COLOR,
    ...titleSize,
    fontWeight: 'bold',
    textTransform: 'uppercase',
  },
  description: {
    marginTop: Styles.GUTTER_SMALL,
    fontFamily: theme.SECONDARY_FONT,
    fontSize: Styles.FONT_SIZE_SMALLER * (theme.FONT_SCALE || 1),
    lineHeight: Styles.FONT_SIZE * 1.1,
  },
  stripTitle: titleSize,
});
