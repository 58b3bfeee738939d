import { cloneElement, isValidElement, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIsRTL } from '../../i18n/RTLContext';
import type { AdapterProps, ElementStyle } from '../../plenar/adapter';
import { gap, scaleValue } from '../page/composedTheme';

type Attributes = { back?: ReactNode; text?: ReactNode; forward?: ReactNode };

/** A date that takes two lines stands between the arrows too. */
const centred = (text: ReactNode) =>
  isValidElement<{ style?: ElementStyle }>(text)
    ? cloneElement(text, { style: { ...text.props.style, textAlign: 'center' } })
    : text;

/** The "dateSlider" element: a date, with the way to earlier ones above it and to later ones below. */
export function ComposedDateSlider({ back, text, forward }: AdapterProps<Attributes>) {
  // The arrows come pointing backwards and forwards in the direction of the text.
  const turned = useIsRTL() ? styles.turnedLeft : styles.turnedRight;
  return (
    <View style={styles.column}>
      {!!back && <View style={[turned, styles.back]}>{back}</View>}
      {!!text && <View style={styles.text}>{centred(text)}</View>}
      {!!forward && <View style={[turned, styles.forward]}>{forward}</View>}
    </View>
  );
}

const ARROW_SPACE = scaleValue(25);

const styles = StyleSheet.create({
  column: { alignItems: 'center' },
  turnedRight: { alignSelf: 'center', transform: [{ rotate: '90deg' }] },
  turnedLeft: { alignSelf: 'center', transform: [{ rotate: '-90deg' }] },
  back: { marginBottom: ARROW_SPACE },
  text: { alignItems: 'center', marginHorizontal: gap },
  forward: { marginTop: ARROW_SPACE },
});
