type ClassPart = string | false | null | undefined | Record<string, boolean | undefined>;

/** Joins class names; of a record it takes the names whose flag is true. */
export function css(...parts: ClassPart[]): string {
  return parts
    .flatMap((part) =>
      part && typeof part === 'object' ? Object.keys(part).filter((name) => part[name]) : part,
    )
    .filter(Boolean)
    .join(' ');
}
