const MASK = '●';

/** What a field shows of its value: a secret as one dot for each character. */
export function getInputPreviewText(value?: string, placeholder?: string, secure = false): string {
  if (!value) return placeholder ?? '';
  return secure ? MASK.repeat([...value].length) : value;
}
