/** Accents that have a key of their own, and what they are on a letter. */
const ON_LETTER: Partial<Record<string, string>> = {
  '´': '\u0301',
  '`': '\u0300',
  '^': '\u0302',
  '~': '\u0303',
  '¨': '\u0308',
  ˇ: '\u030C',
  '˛': '\u0328',
  '˙': '\u0307',
  '΄': '\u0301',
  '΅': '\u0308\u0301',
};

/** The marks of voiced Japanese syllables. */
const AFTER_LETTER: Partial<Record<string, string>> = { ゛: '\u3099', ゜: '\u309A' };

/** Here these keys write signs of their own. */
const LANGUAGES_WITHOUT_ACCENTS = ['english', 'chinese', 'italian'];

/** No keyboard writes ^, ` or ~ on these: in a password they stand side by side. */
const isPlain = (letter: string, accent: string) =>
  /[b-df-hj-mp-tv-xz]/i.test(letter) && '\u0302\u0300\u0303'.includes(accent);

function join(letter: string, accent = ''): string | undefined {
  if (isPlain(letter, accent)) return undefined;
  const joined = (letter + accent).normalize('NFC');
  return accent && [...joined].length === 1 ? joined : undefined;
}

/** `isAccentOpen`: the text ends in an accent whose letter is still to come. */
type Typed = { text: string; isAccentOpen: boolean };

/**
 * Adds a key's text as the keyboards of its language do: an accent joins the next letter, or with a
 * blank stands alone; the marks of Japanese join the letter before.
 */
export function typeKey({ text, isAccentOpen }: Typed, key: string, language = ''): Typed {
  const letters = [...text];
  const last = letters.pop() ?? '';
  const isAccent = key in ON_LETTER && !LANGUAGES_WITHOUT_ACCENTS.includes(language);
  const joined = isAccentOpen ? join(key, ON_LETTER[last]) : join(last, AFTER_LETTER[key]);
  if (joined) return { text: letters.join('') + joined, isAccentOpen: false };
  if (isAccentOpen && key === ' ') return { text, isAccentOpen: false };
  return { text: text + key, isAccentOpen: isAccent };
}
