export { decodeHTMLEntities } from './dataUtils';

export const convertToPascalCase = (word: string) =>
  word.charAt(0).toUpperCase() + word.slice(1).toLowerCase();

export const extractFighterId = (text: string): string | null => /\d+/.exec(text)?.[0] ?? null;
