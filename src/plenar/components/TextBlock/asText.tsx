import type { ReactNode } from 'react';
import { TextBlock, type TextBlockProps } from './TextBlock';

/** Pages may give a plain text where an element is usual. */
export const asText = (content: ReactNode, look?: TextBlockProps) =>
  typeof content === 'string' || typeof content === 'number' ? (
    <TextBlock {...look} text={String(content)} />
  ) : (
    content
  );
