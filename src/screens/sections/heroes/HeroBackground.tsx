import { useIsFocused } from '@react-navigation/native';
import { type ComponentType, memo, useState } from 'react';
import { type ImageURISource, View } from 'react-native';
import { deviceFlags } from '../../../core/platform/deviceFlags';
import { ImageType } from '../../../core/platform/imageType';
import { Platform } from '../../../core/platform/Platform';
import { useIsRTL } from '../../../i18n/RTLContext';
import { HeroGradient } from '../../../rows/HeroGradient';
import { Color } from '../../../theme/Color';
import { getSourceImage } from '../../../theme/images';
import { Styles } from '../../../theme/styles';
import { HERO_SLIDE_ID } from '../../../theme/testIds';
import { theme } from '../../../theme/theme';
import { ImageBackground } from '../../../ui/components/ImageBackground';
import { LinearGradient } from '../../../ui/components/LinearGradient';
import { useVisibleContainerWidth } from '../../../ui/useVisibleContainerWidth';
import { HorizontalAlignment, IS_ANIMATED_ACTIVE } from './heroConstants';
import { styles } from './heroStyles';
import type { HeroBackgroundData, HeroItem, VideoBackgroundProps } from './heroTypes';
import { useHeroVideoBackground } from './video/useHeroVideoBackground';

type Size = { width: number; height: number };

/** Each picture fades in over the one before it, so that no slide begins in the dark. */
function FadingPicture({
  source,
  onLoadEnd,
  ...size
}: Size & { source: ImageURISource; onLoadEnd?: () => void }) {
  const [pictures, setPictures] = useState([{ id: 0, source }]);
  const newest = pictures.at(-1);
  if (newest && newest.source.uri !== source.uri) {
    setPictures([newest, { id: newest.id + 1, source }]);
  }
  return pictures.map((picture) => {
    const isNewest = picture === newest;
    return (
      <ImageBackground
        key={picture.id}
        source={picture.source}
        {...size}
        containerStyle={styles.layer}
        onLoadEnd={isNewest ? onLoadEnd : undefined}
        testID={isNewest ? HERO_SLIDE_ID.IMAGE : undefined}
      />
    );
  });
}

type Props = {
  activeHeroBackground?: HeroBackgroundData | null;
  /** Without one the picture fills the screen. */
  section?: string;
  alignmentHorizontal?: HeroItem['alignmentHorizontal'];
  overlay?: boolean;
  hasDeepGradient?: boolean;
  /** Leaves out the gradients. */
  hideImage?: boolean;
  backgroundColor?: string;
  onHeroImageLoadEnd?: () => void;
  /** Plays what the hero promotes. */
  VideoBackground?: ComponentType<VideoBackgroundProps>;
  /** A button of the hero leads to the video behind it. */
  isFullScreenAllowed?: boolean;
};

const canShowVideo =
  Platform.isWebBased &&
  !deviceFlags.isLowPoweredDevice &&
  !deviceFlags.isPlaystation4 &&
  !deviceFlags.isPlaystation5 &&
  !deviceFlags.isOldTizen;

/** Below its foot the colour it ended in gives way to the picture behind the rows. */
const RUN_OUT = [1, 1, 0, 0];

/** On a page the whole picture is in sight, and its foot lies behind the first row. */
export const getPictureHeight = (visibleWidth: number, section?: string) =>
  section ? Math.ceil((visibleWidth * 9) / 16) : Styles.DEVICE_HEIGHT;

/** The picture behind a hero, running out into the page at its edges. */
export const HeroBackground = memo(function HeroBackground({
  activeHeroBackground,
  section,
  alignmentHorizontal,
  overlay,
  hasDeepGradient,
  hideImage,
  backgroundColor,
  onHeroImageLoadEnd,
  VideoBackground,
  isFullScreenAllowed,
}: Props) {
  const isRTL = useIsRTL();
  const { hideVideo, isImageOnly, isVideoBackground } = useHeroVideoBackground();
  // On a page that is drawn ahead the video waits for the viewer to come.
  const isInFront = useIsFocused();
  const [wasSeen, setWasSeen] = useState(isInFront);
  if (isInFront && !wasSeen) setWasSeen(true);
  const hasVideo = IS_ANIMATED_ACTIVE && canShowVideo && isVideoBackground && wasSeen;
  const { visibleWidth } = useVisibleContainerWidth();
  const { imageUrl, gradientTop, gradientBottom, gradientLeft, gradientRight } =
    activeHeroBackground ?? {};
  const format = Platform.isTVOS ? ImageType.JPEG : undefined;
  const isBesideSidebar = section && visibleWidth !== Styles.DEVICE_WIDTH;
  const source = isBesideSidebar
    ? getSourceImage(imageUrl, visibleWidth, 'AUTO', format)
    : getSourceImage(imageUrl, Styles.DEVICE_WIDTH, Styles.DEVICE_HEIGHT, format);
  const height = getPictureHeight(visibleWidth, section);
  // The texts change sides where the app reads from right to left, and the shade lies under them.
  const isStartShaded = gradientLeft || alignmentHorizontal === HorizontalAlignment.LEFT;
  const isEndShaded = gradientRight || alignmentHorizontal === HorizontalAlignment.RIGHT;
  const { entityId, entityType } = activeHeroBackground?.animatedBackground ?? {};
  return (
    <View style={[styles.spacer, { flexDirection: 'row' }]}>
      {VideoBackground && hasVideo && !hideVideo && !isImageOnly && entityId && entityType && (
        <VideoBackground
          key={entityId}
          entityId={entityId}
          entityType={entityType}
          width={visibleWidth}
          height={height}
          isFullScreenAllowed={isFullScreenAllowed}
        />
      )}
      <FadingPicture
        source={source}
        width={visibleWidth}
        height={height}
        onLoadEnd={onHeroImageLoadEnd}
      />
      {section && (
        <LinearGradient
          colors={Color.shadeFrom(backgroundColor || theme.BACKGROUND_COLOR, RUN_OUT)}
          style={[styles.layer, { top: height, width: visibleWidth, height: height / 2 }]}
        />
      )}
      {!hideImage && (
        <HeroGradient
          overlay={overlay}
          top={gradientTop}
          bottom={gradientBottom}
          left={isRTL ? isEndShaded : isStartShaded}
          right={isRTL ? isStartShaded : isEndShaded}
          hasDeepGradient={hasDeepGradient}
          color={backgroundColor}
          layerStyle={{ width: visibleWidth, height: height + 1 }}
        />
      )}
    </View>
  );
});
