/*
 * Lays tags in a row that wraps, with a separator between neighbours. Gaps come from the list,
 * from the separator or from the cells' own margins, depending on the viewport and on whether
 * there is a separator.
 */
import { Fragment, isValidElement, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTheme } from '../../ThemeProvider';
import { Viewport } from '../../theme';
import { getTextColor } from '../../utils';
import { asText } from '../TextBlock/asText';

/**
 * Scales with the text: a paragraph size of 18 gives a dot of 6 with 6 free on either side.
 */
function Dot({ testID }: { testID?: string }) {
  const side = useTheme().paragraphFontSize / 3;
  const circle = { width: side, height: side, borderRadius: side / 2, marginHorizontal: side };
  return <View testID={testID} style={[styles.dot, circle]} />;
}

type Props = {
  tags?: ReactNode[];
  /** Between two tags: a dot, unless one is given. Null for nothing. */
  separator?: ReactNode;
  testID?: string;
};

/** Tags side by side. */
export function TagList({ tags, separator, testID }: Props) {
  const { paragraphFontSize, viewport } = useTheme();
  if (!tags?.length) return null;
  const isTV = viewport === Viewport.TV;
  // Tested against undefined and not for truth, so that null is kept as the wish for no separator.
  const between =
    separator === undefined ? <Dot testID={testID && `${testID}-tag_separator`} /> : separator;
  // On televisions the list sets no gap, so cells with nothing between them bring their own
  // margins.
  const cell = [{ minHeight: paragraphFontSize }, styles.cell, isTV && !between && styles.apart];
  // Empty tags are dropped before counting, so a, null, b gives one separator and not two. A tag's
  // own key is preferred to its index, which keeps it the same element when others come before it.
  return (
    <View testID={testID} style={[styles.list, !isTV && styles.spaced]}>
      {tags.filter(Boolean).map((tag, index) => (
        <Fragment key={(isValidElement(tag) && tag.key) || index}>
          {index > 0 && between}
          <View testID={testID && `${testID}-tag-index-${index}`} style={cell}>
            {asText(tag, { color: getTextColor(undefined, true) })}
          </View>
        </Fragment>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  list: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    maxWidth: '100%',
    overflow: 'hidden',
  },
  spaced: { gap: 5 },
  cell: { alignItems: 'center', justifyContent: 'center', maxWidth: '100%' },
  apart: { marginRight: 5, marginBottom: 5 },
  dot: { backgroundColor: '#ffffff44' },
});
