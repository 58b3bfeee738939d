/*
 * Picks the way to draw an icon and puts the indicator under it. An address wins over a built-in
 * icon name; with neither, only the empty container is left. Vector addresses on devices go to a
 * component loaded on demand, all others to an ordinary image with a placeholder.
 */
import { memo, useState } from 'react';
import { Image, type StyleProp, View, type ViewStyle } from 'react-native';
import { Platform } from '../../core/platform/Platform';
import { Icon } from '../../icons/Icon';
import { IconName } from '../../icons/IconName';
import { LazyComponent } from '../../icons/LazyComponent';
import { getSourceImage, isSVGUrl } from '../../theme/images';
import { Styles } from '../../theme/styles';
import { theme } from '../../theme/theme';
import { styles } from './styles';

const SIZE = Styles.SIDEBAR_ICON_SIZE;

/** Devices draw no vector pictures by themselves. */
const VectorPicture = LazyComponent<{ uri: string }>(
  async () => (await import('./VectorPicture')).VectorPicture,
);

function Picture({ url }: { url: string }) {
  // The image is mounted from the start, since it must load to report back. Until onLoad comes the
  // plus icon stands in, and it stays if loading never succeeds.
  const [isLoaded, setIsLoaded] = useState(false);
  return (
    <>
      <Image
        source={getSourceImage(url, SIZE, SIZE)}
        resizeMode="contain"
        onLoad={() => setIsLoaded(true)}
        style={[styles.iconBox, !isLoaded && styles.iconLoading]}
      />
      {!isLoaded && (
        <Icon
          name={IconName.PLUS_ICON}
          width={Styles.ICON_SIZE}
          height={Styles.ICON_SIZE}
          fill={theme.WHITE_COLOR}
          style={styles.iconPlaceholder}
        />
      )}
    </>
  );
}

type Props = { iconUrl?: string; iconName?: IconName; indicatorStyle?: StyleProp<ViewStyle> };

function Drawing({ iconUrl, iconName }: Props) {
  if (iconUrl) {
    // In a browser an SVG address goes through Picture like any other image.
    const isVector = isSVGUrl(iconUrl) && !Platform.isWebBased;
    return isVector ? <VectorPicture uri={iconUrl} /> : <Picture url={iconUrl} />;
  }
  return iconName ? (
    <Icon name={iconName} width={SIZE} height={SIZE} fill={theme.WHITE_COLOR} />
  ) : null;
}

/** A tab's icon, underlined while its screen is in front. */
export const TabIcon = memo(function TabIcon({ indicatorStyle, ...icon }: Props) {
  // Without an icon there is nothing to underline, so an active tab then shows no indicator
  // either.
  const hasIcon = Boolean(icon.iconUrl || icon.iconName);
  return (
    <View style={styles.iconContainer}>
      <Drawing {...icon} />
      {hasIcon && indicatorStyle && (
        <View style={[indicatorStyle, { borderColor: theme.PRIMARY_COLOR }]} />
      )}
    </View>
  );
});
