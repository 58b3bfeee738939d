import { StyleSheet } from 'react-native';
import { em } from '../../../theme/em';
import { Styles } from '../../../theme/styles';

/** Both rows lie alike below the controls. */
export const styles = StyleSheet.create({
  heading: { marginStart: Styles.SCREEN_INSET },
  cards: {
    columnGap: Styles.GUTTER,
    paddingHorizontal: Styles.SCREEN_INSET,
    // Room for the card in focus, which has grown.
    paddingVertical: Styles.GUTTER_SMALL,
  },
  match: { height: em(12.5), paddingHorizontal: Styles.SCREEN_INSET },
  list: { maxWidth: Styles.DEVICE_WIDTH, marginEnd: 0 },
});

export const rowProps = {
  horizontal: true,
  hasFramedCards: true,
  style: styles.list,
  contentContainerStyle: styles.cards,
} as const;
