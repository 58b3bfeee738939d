import StyleSheet, { type Resolved } from 'react-native-web/dist/exports/StyleSheet/index.js';
import { noticeRatio } from './aspectRatio';
import './pinned';

/** The last two say which way a gap goes. */
const TRANSLATED = ['gap', 'rowGap', 'columnGap', 'aspectRatio', 'flexDirection', 'flexWrap'];

const made = new Map<string, object>();

/** Only the sheet can put these in older words, so one that was made while drawing goes there too. */
function toSheet(property: string, value: unknown) {
  const key = `${property} ${value}`;
  const known = made.get(key);
  if (known) return known;
  const { style } = StyleSheet.create({ style: { [property]: value } });
  made.set(key, style);
  return style;
}

/** The class names and the own style of an element. */
function resolve(styles: unknown, options?: object): Resolved {
  let resolved = StyleSheet.resolve(styles, options);
  const own = resolved[1] ?? {};
  const found = TRANSLATED.filter((property) => own[property] != null);
  if (found.length) {
    const sheet = found.map((property) => toSheet(property, own[property]));
    resolved = StyleSheet.resolve([styles, sheet], options);
  }
  noticeRatio(resolved[0]);
  return resolved;
}

export default { ...StyleSheet, resolve };
