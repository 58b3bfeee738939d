import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { Text } from './Text';

/** Room for the widest figure, as a share of the font's size. */
const WIDTH = 0.66;

type Props = { value: string; style?: StyleProp<TextStyle>; testID?: string };

/** A number that changes before the viewer's eyes: whichever its figures, each keeps its place. */
export function Figures({ value, style, testID }: Props) {
  const { fontSize = 0 } = StyleSheet.flatten(style) ?? {};
  const figure = [style, styles.figure, { width: WIDTH * fontSize }];
  return (
    <View testID={testID} style={styles.row}>
      {[...value].map((character, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a figure is its place
        <Text key={index} style={figure}>
          {character}
        </Text>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  // Numbers run from the left in every language.
  row: { flexDirection: 'row', direction: 'ltr' },
  // Named, as a mark of direction beside the figure would not fit into its place.
  figure: { textAlign: 'center', writingDirection: 'ltr' },
});
