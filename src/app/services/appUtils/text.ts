const ENTITIES = {
  '&amp;': '&',
  '&lt;': '<',
  '&gt;': '>',
  '&quot;': '"',
  '&#039;': "'",
  '&nbsp;': ' ',
};

/** One entity after the other, so that texts the service has encoded twice come out as well. */
export const decodeHTMLEntities = (text: string) =>
  Object.entries(ENTITIES).reduce(
    (result, [entity, sign]) => result.replaceAll(entity, sign),
    text,
  );

export const convertToPascalCase = (word: string) =>
  word.charAt(0).toUpperCase() + word.slice(1).toLowerCase();

export const extractFighterId = (text: string): string | null => /\d+/.exec(text)?.[0] ?? null;
