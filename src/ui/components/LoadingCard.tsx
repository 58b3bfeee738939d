import { StyleSheet, View } from 'react-native';
import { deviceFlags } from '../../core/platform/deviceFlags';
import { pulse } from '../../device/motion';
import { getImageHeight } from '../../theme/images';
import { Styles } from '../../theme/styles';
import { theme } from '../../theme/theme';

const HALF_PULSE_MS = 800;
const BRIGHT = 1;
const DIM = 0.4;
const COUNT = 4;
const COUNT_AT_END_OF_ROW = 2;

type Props = {
  /** At the end of a row whose next page loads. */
  paginatingRow?: boolean;
  playlist?: boolean;
};

/** The shapes of cards that are about to come. */
export function LoadingCard({ paginatingRow, playlist }: Props) {
  const count = paginatingRow ? COUNT_AT_END_OF_ROW : COUNT;
  return (
    <View style={styles.row}>
      {Array.from({ length: count }, (_, index) => (
        <View
          // biome-ignore lint/suspicious/noArrayIndexKey: the shapes never change places
          key={index}
          style={[styles.shape, playlist && styles.playlist, index % 2 ? rising : falling]}
        />
      ))}
    </View>
  );
}

/** Neighbours go up and down in turn; slow devices leave them still. */
const startAt = (opacity: number, other: number) =>
  deviceFlags.isLowPoweredDevice ? { opacity } : pulse(opacity, other, HALF_PULSE_MS);
const falling = startAt(BRIGHT, DIM);
const rising = startAt(DIM, BRIGHT);

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  shape: {
    width: Styles.CARD_WIDTH,
    height: getImageHeight(Styles.CARD_WIDTH),
    marginTop: Styles.GUTTER,
    marginEnd: Styles.GUTTER_BIG,
    backgroundColor: theme.NERO_COLOR,
  },
  playlist: { height: Styles.PLAYLIST_CARD_HEIGHT },
});
