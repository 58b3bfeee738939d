/*
 * Lays a gradient over the whole of the parent box and centres a padlock on a round, translucent
 * chip in it.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '../../icons/Icon';
import { IconName } from '../../icons/IconName';
import { Styles } from '../../theme/styles';
import { theme } from '../../theme/theme';
import { LinearGradient } from '../../ui/components/LinearGradient';

/**
 * The same number serves as width and height, and half of it as corner radius, which makes the
 * chip a circle: an icon of 20 gives a chip of 50 with a radius of 25.
 */
const CHIP_SIZE = 2.5 * Styles.ICON_SIZE;

/** A padlock over the picture that it is drawn in. */
export const ContentLock = ({ isNowAndNext = false }: { isNowAndNext?: boolean }) => (
  <LinearGradient
    colors={theme.BLACK_GRADIENT}
    style={[styles.cover, isNowAndNext && styles.nowAndNext]}
  >
    <View style={styles.chip}>
      <Icon name={IconName.LOCK} width={Styles.ICON_SIZE} height={Styles.ICON_SIZE} />
    </View>
  </LinearGradient>
);

/**
 * `nowAndNext` follows `cover` in the style list, so its `top` replaces the 0 while the full
 * height stays.
 */
const styles = StyleSheet.create({
  cover: {
    position: 'absolute',
    top: 0,
    left: 0,
    width: '100%',
    height: '100%',
    alignItems: 'center',
    justifyContent: 'center',
  },
  nowAndNext: { top: 10 },
  chip: {
    width: CHIP_SIZE,
    height: CHIP_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: CHIP_SIZE / 2,
    backgroundColor: theme.BLACK_TRANSLUCENT,
  },
});
