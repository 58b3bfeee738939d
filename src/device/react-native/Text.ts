import type { ReactNode } from 'react';
import type { TextProps, TextStyle } from 'react-native';
import { Text as WebText } from 'react-native-web';
import { getLastLineRoom } from './lastLine';
import { StyleSheet } from './StyleSheet';

const drawText = WebText as unknown as (props: TextProps) => ReactNode;

/** The browser's own text, called in place; where its lines are counted, the last one shows whole. */
export const Text = (props: TextProps): ReactNode => {
  const { style, numberOfLines = 0 } = props;
  if (numberOfLines === 0) return drawText(props);
  const room = getLastLineRoom(style, numberOfLines);
  return drawText({ ...props, style: [style, room, numberOfLines > 1 && styles.lines] });
};
Text.displayName = 'Text';

/** Older browsers can't cut off the lines below alone. */
const canClip = globalThis.CSS?.supports('overflow', 'clip');

const styles = StyleSheet.create({
  // The ellipsis of lines that end at the right stands beside them.
  lines: (canClip ? { overflowX: 'visible' } : {}) as TextStyle,
});
