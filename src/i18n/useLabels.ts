import { useContext } from 'react';
import { getFormattedLabel, type LabelTokens } from './format';
import { LabelsContext } from './LabelsContext';

/** The texts of several label keys; a key without a text stands for itself. */
export function useLabels<Key extends string>(
  keys: readonly Key[],
  tokens: Partial<Record<Key, LabelTokens>> = {},
): Record<Key, { value: string }> {
  const { labels } = useContext(LabelsContext);
  return Object.fromEntries(
    keys.map((key) => [key, { value: getFormattedLabel(labels[key] ?? key, tokens[key] ?? {}) }]),
  ) as Record<Key, { value: string }>;
}
