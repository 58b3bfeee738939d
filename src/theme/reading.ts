import { isValidElement, type ReactNode } from 'react';
import type { TextStyle } from 'react-native';

const RIGHT_TO_LEFT_MARK = '\u200F';

const RIGHT_TO_LEFT_LETTERS = '\u0590-\u08FF\uFB1D-\uFDFF\uFE70-\uFEFC';
const OTHER_LETTERS =
  'A-Za-z\u00C0-\u00D6\u00D8-\u00F6\u00F8-\u058F\u0900-\u1FFF\u2C00-\u2DFF\u3040-\uD7FF\uF900-\uFB1C\uFF21-\uFFDC';
const FIRST_LETTER = new RegExp(`([${RIGHT_TO_LEFT_LETTERS}])|[${OTHER_LETTERS}]`);

function toPlainText(node: ReactNode): string {
  if (Array.isArray(node)) return node.map(toPlainText).join('');
  if (isValidElement<{ children?: ReactNode }>(node)) return toPlainText(node.props.children);
  return typeof node === 'string' || typeof node === 'number' ? String(node) : '';
}

type Reading = { mark: string; style: TextStyle };

const FROM_THE_RIGHT: Reading = {
  mark: RIGHT_TO_LEFT_MARK,
  style: { writingDirection: 'rtl' },
};

/**
 * How a text reads on a right-to-left page: in the direction of its first letter, so that its full
 * stop and its ellipsis come last, and along the page's own side. Figures read as the page does.
 */
export function getReading(text: ReactNode, textAlign: TextStyle['textAlign'] = 'auto'): Reading {
  const letter = FIRST_LETTER.exec(toPlainText(text));
  if (!letter || letter[1]) return FROM_THE_RIGHT;
  const style: TextStyle = { writingDirection: 'ltr' };
  return { mark: '', style: textAlign === 'auto' ? { ...style, textAlign: 'right' } : style };
}
