/*
 * Stacks a card out of a framed picture, an optional second picture for focus, and the layers that
 * lie over both. VideoCard splits its props: focus, size, placeholder and image style go to the
 * frame and the focus picture, while the rest goes as it came to the memoised Layers. A change of
 * focus alone therefore leaves the props of Layers equal, as long as the caller keeps the identity
 * of the item, the gradient and the icon. The title of a poster depends on focus, so it is drawn
 * outside Layers. Items of the guide draw nothing.
 */
import { memo, type ReactNode, useMemo } from 'react';
import {
  type ImageStyle,
  type ImageURISource,
  Text as NativeText,
  type StyleProp,
  StyleSheet,
  View,
} from 'react-native';
import { AccessTypes, VideoStates } from '../../../data/content/enums';
import {
  isContentEPG,
  isContentLive,
  isContentSectionLink,
  isContentVod,
  isContentVodSeason,
  isContentVodSeries,
} from '../../../data/content/predicates';
import type { ContentItem } from '../../../data/content/types';
import { TRANSLATION_LABELS } from '../../../i18n/labelKeys';
import { useTranslate } from '../../../i18n/TranslationContext';
import { Icon } from '../../../icons/Icon';
import { IconName } from '../../../icons/IconName';
import { getSourceImage } from '../../../theme/images';
import { Styles } from '../../../theme/styles';
import { DEFAULT_CARD_ID, LIVE_CARD_ID, SEASON_CARD_ID, VOD_CARD_ID } from '../../../theme/testIds';
import { theme } from '../../../theme/theme';
import { getIconActionWrapperStyle } from '../../cardImages';
import { LinearGradient } from '../LinearGradient';
import { ProgressIndicator } from '../ProgressIndicator';
import { WhereToWatch } from '../WhereToWatch';
import { FocusImage } from './FocusImage';
import { FramedPicture } from './FramedPicture';
import { TitleStrip } from './TitleStrip';
import { VideoCardBadges, type VideoCardBadgesProps } from './VideoCardBadges';

/**
 * A blocked event with the broadcasters One, Two and Three names One and Two.
 */
const BROADCASTERS_SHOWN = 2;
/**
 * Two transparent stops, so that a title strip which expects colours gets a gradient that paints
 * nothing.
 */
const NO_SHADE = ['transparent', 'transparent'];

type LayersProps = VideoCardBadgesProps & {
  isPoster?: boolean;
  isMetadataHidden?: boolean;
  /** Behind the title, and behind the icon where there is no title. */
  fullGradient: string[];
  /** In the centre, in place of the padlock. */
  icon?: ReactNode;
};

type Props = LayersProps & {
  focused?: boolean;
  width: number;
  height: number;
  /** Shown until the picture is there. */
  placeholder: ImageURISource;
  imageStyle?: StyleProp<ImageStyle>;
};

/**
 * Live items get the default id here, although getTitleTestId tells them apart.
 */
function getThumbnailTestId(item: ContentItem): string {
  if (isContentVod(item)) return VOD_CARD_ID.THUMBNAIL_IMAGE;
  return isContentVodSeason(item) ? SEASON_CARD_ID.THUMBNAIL : DEFAULT_CARD_ID.IMAGE;
}

function getTitleTestId(item: ContentItem): string {
  if (isContentVod(item)) return VOD_CARD_ID.TITLE;
  if (isContentVodSeason(item)) return SEASON_CARD_ID.TITLE;
  return isContentLive(item) ? LIVE_CARD_ID.TITLE : DEFAULT_CARD_ID.TITLE;
}

/**
 * Falls through with || so that an empty address is passed over like a missing one. A poster card
 * with posterUrl p, thumbnailUrl t and coverUrl c gets p as its main picture and c in focus. With
 * coverUrl alone, c is the main picture and there is none for focus, since the same picture would
 * be laid over itself.
 */
function getPictures(item: ContentItem, isPoster?: boolean) {
  // Section links and seasons get no focus picture, and for them the cover comes after the title
  // picture instead of before it.
  const cover = isContentSectionLink(item) || isContentVodSeason(item) ? undefined : item.coverUrl;
  const ownPicture = (isPoster && item.posterUrl) || item.thumbnailUrl;
  const main = ownPicture || cover || item.titleUrl || item.coverUrl;
  return {
    main: getSourceImage(main),
    inFocus: cover && cover !== main ? getSourceImage(cover) : undefined,
  };
}

/** Says why a video can't be watched here, and who shows it. */
function GeoBlock({ data }: { data: ContentItem }) {
  const { translate } = useTranslate();
  // Broadcasters are read from live items alone, so a blocked video shows the plain notice even
  // when its data carries names.
  const broadcasters = isContentLive(data) ? data.localBroadcasters : undefined;
  // An empty list of broadcasters ends in the notice too, as its length is 0.
  return (
    <View style={styles.geoBlock}>
      {broadcasters?.length ? (
        <WhereToWatch
          localBroadcasters={broadcasters.slice(0, BROADCASTERS_SHOWN)}
          textStyle={styles.caption}
          nameStyle={styles.broadcaster}
          wrapperStyle={styles.broadcasters}
        />
      ) : (
        <NativeText style={styles.notAvailable}>
          {translate(TRANSLATION_LABELS.WTW_NOT_AVAILABLE)}
        </NativeText>
      )}
    </View>
  );
}

/**
 * The disc appears for one of three reasons: the caller gave an icon, the item is locked, or
 * signing in would open it. A given icon wins over both padlocks, and a locked item gets LOCK
 * rather than USER_LOCK.
 */
function CentreIcon({ data, icon, isMetadataHidden, fullGradient }: LayersProps) {
  // A section link never counts as locked, whatever its data says.
  const isLocked = data.state === VideoStates.LOCKED && !isContentSectionLink(data);
  if (!icon && !isLocked && data.accessLevel !== AccessTypes.GRANTED_ON_SIGN_IN) return null;
  const disc = (
    <View
      style={getIconActionWrapperStyle(data.state === VideoStates.VOD_STARTED)}
      testID={VOD_CARD_ID.PADLOCK}
    >
      {icon ?? (
        <Icon
          name={isLocked ? IconName.LOCK : IconName.USER_LOCK}
          width={Styles.ICON_SIZE}
          height={Styles.ICON_SIZE}
        />
      )}
    </View>
  );
  // With the metadata hidden there is no title strip to bring a shade, so the gradient is laid
  // behind the disc instead.
  return isMetadataHidden ? (
    <LinearGradient colors={fullGradient} style={styles.centre}>
      {disc}
    </LinearGradient>
  ) : (
    <View style={styles.centre}>{disc}</View>
  );
}

/** All that lies over the picture whether or not the card has focus, so that focus never redraws it. */
const Layers = memo(function Layers(props: LayersProps) {
  const { data, isPoster, isMetadataHidden, fullGradient } = props;
  const isBlocked = data.accessLevel === AccessTypes.GEOBLOCKED;
  // A poster gets its title from VideoCard once it has focus, so drawing it here as well would
  // double it.
  const hasTitle = data.title && !isMetadataHidden && !isPoster && !isContentVodSeries(data);
  // Later children lie over earlier ones. The progress bar needs both numbers to be other than 0,
  // and the ternary turns a 0 into null, because React would render a bare 0 as text.
  return (
    <>
      <VideoCardBadges {...props} />
      {isBlocked && <GeoBlock data={data} />}
      {hasTitle && (
        <TitleStrip
          title={data.title}
          // All of a blocked picture is dark already, and what lies on it must be read.
          colors={isBlocked ? NO_SHADE : fullGradient}
          numberOfLines={isBlocked ? 1 : 2}
          testID={getTitleTestId(data)}
        />
      )}
      <CentreIcon {...props} />
      {isContentVod(data) && data.duration && data.watchProgress ? (
        <View style={styles.progress}>
          <ProgressIndicator duration={data.duration} watchProgress={data.watchProgress} />
        </View>
      ) : null}
    </>
  );
});

/** The card of everything that plays: a video, a live event, a season. */
export const VideoCard = memo(function VideoCard({
  focused,
  width,
  height,
  placeholder,
  imageStyle,
  ...layers
}: Props) {
  const { data, isPoster } = layers;
  // Compares the item by identity, so a field changed inside the same object does not bring a new
  // picture.
  const pictures = useMemo(() => getPictures(data, isPoster), [data, isPoster]);
  // Stands after useMemo because hooks must run in the same order on every render.
  if (isContentEPG(data)) return null;
  return (
    <FramedPicture
      focused={focused}
      source={pictures.main}
      width={width}
      height={height}
      imageStyle={imageStyle}
      placeholder={placeholder}
      showPlaceholder
      testID={getThumbnailTestId(data)}
    >
      {pictures.inFocus && (
        <FocusImage
          source={pictures.inFocus}
          focused={focused}
          width={width}
          height={height}
          imageStyle={imageStyle}
        />
      )}
      <Layers {...layers} />
      {isPoster && focused && data.title ? (
        <TitleStrip title={data.title} testID={getTitleTestId(data)} />
      ) : null}
    </FramedPicture>
  );
});

const styles = StyleSheet.create({
  geoBlock: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: Styles.GUTTER_SMALL,
    // Between the badges and the title.
    paddingVertical: Styles.GUTTER_BIGGER,
    backgroundColor: theme.BLACK_TRANSLUCENT_DARK,
  },
  broadcasters: { flexDirection: 'row', flexWrap: 'wrap', columnGap: Styles.GUTTER_SMALL },
  caption: { width: '100%', fontSize: Styles.FONT_SIZE_SMALL, textAlign: 'center' },
  broadcaster: { margin: 0, fontSize: Styles.FONT_SIZE_SMALL },
  notAvailable: {
    color: theme.WHITE_COLOR,
    fontFamily: theme.PRIMARY_FONT,
    fontSize: Styles.FONT_SIZE_SMALL,
    textAlign: 'center',
  },
  centre: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  progress: { position: 'absolute', right: 0, bottom: 0, left: 0 },
});
