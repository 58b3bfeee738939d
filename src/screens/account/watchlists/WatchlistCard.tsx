/*
 * Draws the card of a whole watchlist: its name over a mosaic of four pictures, over a single
 * picture, or under an icon if there is no picture. The number of thumbnails decides which, and
 * the frame shows the focus.
 */
import { StyleSheet, View } from 'react-native';
import type { WatchlistRecord } from '../../../data/user/watchlist/types';
import { Icon } from '../../../icons/Icon';
import { IconName } from '../../../icons/IconName';
import { getSourceImage } from '../../../theme/images';
import { Styles } from '../../../theme/styles';
import { theme } from '../../../theme/theme';
import { getCardDimensions } from '../../../ui/cardSizes';
import { CardFrame } from '../../../ui/components/cards/FocusIndicator';
import { getTitleSize } from '../../../ui/components/cards/TitleStrip';
import { ImageBackground } from '../../../ui/components/ImageBackground';
import { LinearGradient } from '../../../ui/components/LinearGradient';
import { Text } from '../../../ui/components/Text';

/**
 * Taken once when the module loads; the box and the pictures in it both use it, so they fit each
 * other.
 */
const imgSizes = getCardDimensions();

const MOSAIC_COUNT = 4;

type Props = { focused?: boolean; cardContent: Pick<WatchlistRecord, 'name' | 'thumbnails'> };

/** A list by its first pictures: four of them together, else one. */
export function WatchlistCard({ focused, cardContent: { name, thumbnails = [] } }: Props) {
  // Exactly four make a mosaic. With two, three, five or more only the first picture is used.
  const isMosaic = thumbnails.length === MOSAIC_COUNT;
  // A missing `thumbnails` becomes an empty array, so nothing is shown. `filter` also drops a
  // first entry that is empty, and the card falls back to the icon. The four of a mosaic are not
  // filtered.
  const shown = isMosaic ? thumbnails : thumbnails.slice(0, 1).filter(Boolean);
  // Half of each side lets two pictures fill a row and the wrap make a second one: a card of 320
  // by 180 holds four of 160 by 90.
  const size = isMosaic ? { width: imgSizes.width / 2, height: imgSizes.height / 2 } : imgSizes;
  // One element for both layouts. Each puts it in `over`, which covers the box and pushes the name
  // to its lower edge.
  const title = (
    <Text numberOfLines={2} style={styles.title}>
      {name}
    </Text>
  );
  return (
    <CardFrame focused={focused}>
      <View style={styles.box}>
        {shown.map((url, index) => (
          <ImageBackground
            // biome-ignore lint/suspicious/noArrayIndexKey: two videos may have the same picture
            key={`${url}-${index}`}
            source={getSourceImage(url)}
            {...size}
          />
        ))}
        {shown.length > 0 ? (
          <LinearGradient colors={theme.BLACK_GRADIENT} style={styles.over}>
            {title}
          </LinearGradient>
        ) : (
          <>
            <View style={styles.icon}>
              <Icon
                name={IconName.WATCHLIST_ADD}
                width={Styles.ICON_SIZE_XLARGE}
                height={Styles.ICON_SIZE_XLARGE}
              />
            </View>
            <View style={styles.over}>{title}</View>
          </>
        )}
      </View>
    </CardFrame>
  );
}

/**
 * Shows wherever no picture covers the box, so above all behind the icon.
 */
const EMPTY_COLOR = '#1D1D1D';

const styles = StyleSheet.create({
  box: {
    ...imgSizes,
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: EMPTY_COLOR,
  },
  over: {
    ...StyleSheet.absoluteFill,
    justifyContent: 'flex-end',
    padding: 2 * Styles.GUTTER_SMALLER,
  },
  icon: { height: '70%', justifyContent: 'center' },
  title: {
    color: theme.WHITE_COLOR,
    textAlign: 'center',
    ...getTitleSize(Styles.FONT_SIZE_SMALL),
  },
});
