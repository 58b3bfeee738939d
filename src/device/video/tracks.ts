/** Codes come as "en", "en_US" and "en-us". */
const normalise = (code: string) => code.toLowerCase().replaceAll('_', '-');
const toBase = (code: string) => normalise(code).split('-')[0];

/** The track in the wanted language; that of another region will do. -1 for none. */
export function findLanguage(languages: readonly string[], wanted?: string): number {
  if (!wanted) return -1;
  const exact = languages.findIndex((code) => normalise(code) === normalise(wanted));
  return exact >= 0 ? exact : languages.findIndex((code) => toBase(code) === toBase(wanted));
}

type Wish = string | undefined;

/** The first wish that can be met. */
export function findPreferred(languages: readonly string[], wishes: readonly Wish[] = []) {
  for (const wish of wishes) {
    const index = findLanguage(languages, wish);
    if (index >= 0) return index;
  }
  return -1;
}

/** The viewer's own choice comes before what is wished for; an empty one is for none. */
export const findChosen = (languages: readonly string[], chosen: Wish, ...wishes: Wish[]) =>
  chosen === '' ? -1 : findPreferred(languages, [chosen, ...wishes]);

/** Of all in the language of the one found, the one with the wanted name. */
export const findNamed = <Track extends { lang?: string }>(
  tracks: readonly Track[],
  found: Track | undefined,
  hasName: (track: Track) => boolean,
) => tracks.find((track) => track.lang === found?.lang && hasName(track)) ?? found;

/** A language in its own words. */
export function nameOfLanguage(code: string): string | undefined {
  try {
    const name = new Intl.DisplayNames([normalise(code)], {
      type: 'language',
      fallback: 'none',
    }).of(normalise(code));
    return name && name.charAt(0).toLocaleUpperCase() + name.slice(1);
  } catch {
    return undefined;
  }
}
