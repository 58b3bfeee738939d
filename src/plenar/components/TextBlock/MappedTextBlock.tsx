/*
 * Turns the attributes of a page's text element into the properties of a TextBlock. The label and
 * its tokens go through useLabels, getText settles the text from the result, and size and line
 * count become numbers on the way.
 */
import { useLabels } from '../../../i18n/useLabels';
import type { AdapterProps } from '../../adapter';
import { getText, getTextColor, reduceTokens, type Token } from '../../utils';
import { TextBlock, type TextBlockProps } from './TextBlock';

type Attributes = Omit<TextBlockProps, 'numberOfLines'> & {
  label?: string;
  /** Fill the places that the label's text leaves open. */
  tokens?: Token[];
  numberOfLines?: number | string;
};

/** The "textBlock" element. */
export function MappedTextBlock(props: AdapterProps<Attributes>) {
  const { context, text, label, tokens, numberOfLines, style } = props;
  // Runs without a label too, on an empty list, because a hook must not be skipped between draws.
  const labels = useLabels(
    label ? [label] : [],
    label && tokens?.length ? { [label]: reduceTokens(tokens) } : undefined,
  );
  return (
    <TextBlock
      {...props}
      text={getText(text, labels, label)}
      fontSizeMultiplier={Number(style?.size) || 1}
      numberOfLines={Number(numberOfLines) || undefined}
      color={getTextColor(style?.color, context.key.includes('tags'))}
      textAlign={style?.textAlign}
      testID={`${context.key}-mapped-text-block`}
    />
  );
}
