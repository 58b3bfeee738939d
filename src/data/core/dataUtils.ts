/** Both lists one after the other, each value at its first place only. */
export const union = <Item>(first: readonly Item[], second: readonly Item[]): Item[] => [
  ...new Set([...first, ...second]),
];

export function sortBy<Item>(list: readonly Item[] | null | undefined, field: keyof Item): Item[] {
  return [...(list ?? [])].sort((a, b) => {
    if (a[field] > b[field]) return 1;
    return a[field] < b[field] ? -1 : 0;
  });
}

/** The first item of each value of a field, or of what a function makes of the item. */
export function uniqBy<Item>(
  list: readonly Item[],
  by: keyof Item | ((item: Item) => unknown),
): Item[] {
  const seen = new Set<unknown>();
  return list.filter((item) => {
    const value = typeof by === 'function' ? by(item) : item[by];
    if (seen.has(value)) return false;
    seen.add(value);
    return true;
  });
}

/** In this order: an entity behind an escaped ampersand is decoded with it. */
const ENTITIES = [
  ['&amp;', '&'],
  ['&lt;', '<'],
  ['&gt;', '>'],
  ['&quot;', '"'],
  ['&#039;', "'"],
  ['&nbsp;', ' '],
] as const;

export const decodeHTMLEntities = (text: string) =>
  ENTITIES.reduce((decoded, [entity, sign]) => decoded.replaceAll(entity, sign), text);

/** A picture as a data URL; the empty text when it can't be had. */
export async function imageUrlToBase64(url: string): Promise<string> {
  try {
    const answer = await fetch(url);
    if (!answer.ok) throw new Error(`The picture's address answered ${answer.status}`);
    const blob = await answer.blob();
    return await new Promise((resolve, reject) => {
      const reader = new FileReader();
      reader.onload = () => resolve(String(reader.result));
      reader.onerror = () => reject(reader.error);
      reader.readAsDataURL(blob);
    });
  } catch (error) {
    console.warn('A picture could not be read', url, error);
    return '';
  }
}

const isFilled = (value: unknown) => {
  if (typeof value === 'number') return true;
  if (!value || typeof value === 'boolean') return false;
  return typeof value === 'object' ? Object.keys(value).length > 0 : true;
};

/** A copy without empty entries: numbers stay, zero included; flags go. */
export const sanitizeObject = <Item extends object>(record: Item): Partial<Item> =>
  Object.fromEntries(
    Object.entries(record).filter(([, value]) => isFilled(value)),
  ) as Partial<Item>;
