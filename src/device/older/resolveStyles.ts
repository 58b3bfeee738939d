import StyleSheet, { type Resolved } from 'react-native-web/dist/exports/StyleSheet/index.js';

const GAPS = ['gap', 'rowGap', 'columnGap'];

const made = new Map<string, object>();

/** Only the sheet can put a gap in older words, so one that was made while drawing goes there too. */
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
  const resolved = StyleSheet.resolve(styles, options);
  const own = resolved[1];
  const gaps = own ? GAPS.filter((property) => own[property] != null) : [];
  if (!own || !gaps.length) return resolved;
  const rest = { ...own };
  const sheet = gaps.map((property) => {
    delete rest[property];
    return toSheet(property, own[property]);
  });
  return [`${resolved[0]} ${StyleSheet.resolve(sheet)[0]}`, rest];
}

export default { ...StyleSheet, resolve };
