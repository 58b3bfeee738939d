export { decodeHTMLEntities } from './dataUtils';

/**
 * Capitals after the first letter are lost: "fooBAR" gives "Foobar".
 */
export const convertToPascalCase = (word: string) =>
  word.charAt(0).toUpperCase() + word.slice(1).toLowerCase();
