type ClassPart = string | false | null | undefined | Record<string, boolean | undefined>;

/** One class attribute: texts as they are, of records the names that are switched on. */
export function css(...parts: ClassPart[]): string {
  return parts
    .flatMap((part) => {
      if (!part) return [];
      if (typeof part === 'string') return [part];
      return Object.keys(part).filter((name) => part[name]);
    })
    .join(' ');
}
