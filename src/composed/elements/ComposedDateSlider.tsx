import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { AdapterProps } from '../../plenar/adapter';
import { gap, scaleValue } from '../page/composedTheme';

type Attributes = { back?: ReactNode; text?: ReactNode; forward?: ReactNode };

/** The "dateSlider" element: a date, with the way to earlier ones above it and to later ones below. */
export const ComposedDateSlider = ({ back, text, forward }: AdapterProps<Attributes>) => (
  <View style={styles.column}>
    {!!back && <View style={[styles.turned, styles.back]}>{back}</View>}
    {!!text && <View style={styles.text}>{text}</View>}
    {!!forward && <View style={[styles.turned, styles.forward]}>{forward}</View>}
  </View>
);

const ARROW_SPACE = scaleValue(25);

const styles = StyleSheet.create({
  column: { alignItems: 'center' },
  /** The arrows come pointing left and right. */
  turned: { alignSelf: 'center', transform: [{ rotate: '90deg' }] },
  back: { marginBottom: ARROW_SPACE },
  text: { alignItems: 'center', marginHorizontal: gap },
  forward: { marginTop: ARROW_SPACE },
});
