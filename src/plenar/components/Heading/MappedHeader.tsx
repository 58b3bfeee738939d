/*
 * Resolves the heading's text from its attributes and the loaded labels, then hands it to Heading.
 */
import { useLabels } from '../../../i18n/useLabels';
import type { AdapterProps } from '../../adapter';
import { getText } from '../../utils';
import { Heading } from './Heading';

type Attributes = { text?: string; label?: string };

/** The "header" element. */
export function MappedHeader({ context, text, label }: AdapterProps<Attributes>) {
  // The hook runs without a label too, with an empty list.
  const labels = useLabels(label ? [label] : []);
  return <Heading text={getText(text, labels, label)} testID={`${context.key}-mapped-header`} />;
}
