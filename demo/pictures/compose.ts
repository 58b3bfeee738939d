/*
 * Turns a subject into the text of one SVG picture. Control comes in through draw, which picks a
 * painter by kind: a scene with or without a title over it, lettering alone, or a drawing on a
 * fixed grid such as an avatar, a crest or an icon. Chance comes from generators seeded with the
 * subject's own texts, so the same subject at the same size gives the same picture and nothing is
 * kept between calls. Texts of a subject pass through toEntities on their way into the markup,
 * except a crest's initials, which are first reduced to A to Z.
 */
import { lightOf, mix, seeded } from './palette.ts';
import { scenes } from './scenes.ts';
import { type Canvas, rect } from './shapes.ts';

/**
 * The mood holds a place and a time of day with a space between them, as in 'harbour night'. The
 * title is not only written out: it also seeds the lettering, the light and the hue, so renaming a
 * subject changes how its picture looks.
 */
export type Subject = { kind: string; id: string; title: string; genre: string; mood: string };

type Size = { width: number; height: number };

/** The shape of each kind of picture. */
export const SHAPES: Record<string, Size> = {
  still: { width: 640, height: 360 },
  cover: { width: 640, height: 360 },
  hero: { width: 1280, height: 720 },
  background: { width: 1280, height: 720 },
  poster: { width: 400, height: 600 },
  title: { width: 640, height: 200 },
  channel: { width: 300, height: 150 },
  logo: { width: 640, height: 200 },
  avatar: { width: 300, height: 300 },
  crest: { width: 120, height: 120 },
  icon: { width: 48, height: 48 },
};

/**
 * The text is read in one pass, so the ampersand that opens a reference just written is not
 * escaped a second time.
 */
const toEntities = (text: string) => text.replace(/[<>&"]/g, (sign) => `&#${sign.charCodeAt(0)};`);

/**
 * Fills lines greedily up to the given number of characters. A single longer word is not cut but
 * gets a line to itself, so callers must measure the result. With a limit of 8, 'The Long Night'
 * gives 'The Long' and 'Night'.
 */
const wrapTitle = (title: string, longest: number) => {
  const lines: string[] = [];
  for (const word of title.split(' ')) {
    const line = lines.at(-1);
    if (line && `${line} ${word}`.length <= longest) lines[lines.length - 1] = `${line} ${word}`;
    else lines.push(word);
  }
  return lines;
};

/** Breaks a title where its letters can be largest. */
function fitTitle(title: string, { width, height }: Size, letterWidth: number) {
  let best = { lines: [title], size: 0 };
  // Starts with the whole title on one line and narrows the limit step by step, which trades wide
  // lines for more of them.
  for (let longest = title.length; longest >= 4; longest -= 1) {
    const lines = wrapTitle(title, longest);
    const widest = Math.max(...lines.map((line) => line.length));
    const size = Math.min((width / widest) * letterWidth, height / lines.length / 1.1);
    // Only a real gain replaces the best so far, so at equal size the version with fewer lines
    // stays.
    if (size > best.size) best = { lines, size };
  }
  return best;
}

const FACES = [
  'font-family="Georgia, \'Noto Serif\', serif" font-weight="700"',
  'font-family="\'Noto Sans\', Arial, sans-serif" font-weight="800" letter-spacing="-1"',
  'font-family="\'Noto Serif\', Georgia, serif" font-style="italic" font-weight="600"',
  'font-family="\'Noto Sans\', Arial, sans-serif" font-weight="300" letter-spacing="3"',
];

/** A title as its film would write it. */
function lettering(subject: Subject, { width, height }: Size, colour: string) {
  // The seed is the title alone, so a poster and a logo of one film share their face and capitals.
  // The word in front keeps this chain of numbers apart from the one that the light takes from the
  // bare title.
  const random = seeded(`type ${subject.title}`);
  const face = FACES[Math.floor(random() * FACES.length)];
  const isCapital = random() > 0.5;
  const title = isCapital ? subject.title.toUpperCase() : subject.title;
  // Capitals are wider than small letters, so they get the lower factor and come out smaller for
  // the same number of characters.
  const { lines, size } = fitTitle(title, { width, height }, isCapital ? 1.35 : 1.65);
  // Centres the block of lines, then goes down to the first baseline, since SVG places text by its
  // baseline. Two lines of size 58 in a height of 144 stand at 60 and 121.
  const top = (height - lines.length * size * 1.05) / 2 + size * 0.85;
  // Escaping comes last, after capitals and wrapping, so that a reference is neither changed nor
  // counted as several letters.
  return `<g fill="${colour}" font-size="${Math.round(size)}" text-anchor="middle" ${face}>${lines
    .map(
      (line, index) =>
        `<text x="${width / 2}" y="${Math.round(top + index * size * 1.05)}">${toEntities(line)}</text>`,
    )
    .join('')}</g>`;
}

const svg = ({ width, height }: Size, inside: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}" preserveAspectRatio="xMidYMid slice">${inside}</svg>`;

/**
 * A hero borrows the seed of the still with the same id and title. As scenes measure in shares of
 * the picture, it repeats the still's composition at its own size.
 */
function scene(subject: Subject, size: Size) {
  // A still and the cover of one film show the same place at other moments.
  const random = seeded(
    `${subject.kind === 'hero' ? 'still' : subject.kind} ${subject.id} ${subject.title}`,
  );
  // A mood of one word has no time and falls back to dusk.
  const [place = '', time = 'dusk'] = subject.mood.split(' ');
  // Seeded without kind or id, so pictures of one title with the same mood and genre share their
  // light even where their composition differs.
  const light = lightOf(time, subject.genre, seeded(subject.title));
  const canvas: Canvas = { ...size, light, random };
  // An unknown place is drawn as the open sky instead of failing.
  const draw = scenes[place] ?? scenes.sky;
  return { drawing: draw?.(canvas) ?? '', light };
}

/**
 * The scene fills the whole poster. From halfway down a veil in the ground colour thickens to
 * 0.92, so that the glowing title stands out against it; the veil must therefore come after the
 * drawing and before the letters.
 */
function poster(subject: Subject, size: Size) {
  const { drawing, light } = scene(subject, size);
  // The box for the title is 86% wide, which leaves the 7% margin used in the shift below. At 400
  // by 600 it measures 344 by 144 and begins at 28, 426.
  const text = { width: size.width * 0.86, height: size.height * 0.24 };
  return svg(
    size,
    `${drawing}<defs><linearGradient id="f" x2="0" y2="1"><stop offset=".5" stop-color="${light.ground}" stop-opacity="0"/><stop offset="1" stop-color="${light.ground}" stop-opacity=".92"/></linearGradient></defs>${rect(0, 0, size.width, size.height, 'fill="url(#f)"')}<g transform="translate(${size.width * 0.07} ${size.height * 0.71})">${lettering(subject, text, light.glow)}</g>`,
  );
}

const HUES = [
  '#e51837',
  '#0b7fab',
  '#f2a33a',
  '#3f9c6b',
  '#7a4fc4',
  '#d9577f',
  '#2b5cc4',
  '#c46a2b',
];

/**
 * Takes just the first number of the chain, so a text keeps its colour wherever it is asked for.
 * The number stays below 1, which keeps the index within the list.
 */
const hueOf = (text: string) => HUES[Math.floor(seeded(text)() * HUES.length)] ?? '#e51837';

/** People by the number in their id, so that those who stand side by side differ. */
const PEOPLE = [
  { back: '#7a4fc4', skin: '#f2c9a4', hair: '#a83a2a', style: 'long' },
  { back: '#0b7fab', skin: '#a8693f', hair: '#1a1a22', style: 'short' },
  { back: '#f2a33a', skin: '#6f4328', hair: '#2a1a14', style: 'curls' },
  { back: '#3f9c6b', skin: '#f7dcc2', hair: '#8f8f96', style: 'beard' },
  { back: '#d9577f', skin: '#d99e73', hair: '#2a1a14', style: 'bun' },
  { back: '#2b5cc4', skin: '#f7dcc2', hair: '#d9a441', style: 'short' },
] as const;

/** What of the hair is seen behind the head. */
const HAIR_BEHIND = {
  short: '',
  beard: '',
  long: '<path d="M80 250C70 90 110 60 150 60C190 60 230 90 220 250Z"/>',
  bun: '<circle cx="150" cy="50" r="30"/>',
  curls:
    '<circle cx="150" cy="78" r="42"/><circle cx="106" cy="94" r="34"/><circle cx="194" cy="94" r="34"/><circle cx="90" cy="136" r="28"/><circle cx="210" cy="136" r="28"/>',
};

const BEARD =
  '<path d="M97 142C98 190 122 208 150 208C178 208 202 190 203 142C194 164 180 158 150 158C120 158 106 164 97 142Z"/>';

function avatar(subject: Subject, size: Size) {
  // Uses the first run of digits in the id, or the id's length if it has none. With six people, 7
  // and 8 give entries 1 and 2, and 13 gives the same entry as 7.
  const number = Number(/\d+/.exec(subject.id)?.[0] ?? subject.id.length);
  const { back, skin, hair, style } = PEOPLE[number % PEOPLE.length] ?? PEOPLE[0];
  // Painted from back to front: hair behind, shoulders, neck, head, then fringe and beard. The
  // coordinates are fixed to a square of 300, so the size passed in must be that one.
  return svg(
    size,
    `<rect width="300" height="300" fill="${back}"/><circle cx="230" cy="70" r="120" fill="#fff" opacity=".12"/>
    <g fill="${hair}">${HAIR_BEHIND[style]}</g>
    <path d="M40 300C44 226 96 206 150 206C204 206 256 226 260 300Z" fill="${mix(back, '#ffffff', 0.72)}"/>
    <rect x="128" y="170" width="44" height="52" rx="20" fill="${mix(skin, '#000000', 0.12)}"/>
    <ellipse cx="150" cy="138" rx="52" ry="60" fill="${skin}"/>
    <g fill="${hair}"><path d="M94 132C90 70 126 56 152 58C190 58 212 84 206 132C196 108 176 100 150 102C124 100 104 108 94 132Z"/>${style === 'beard' ? BEARD : ''}</g>
    <circle cx="131" cy="138" r="5" fill="#20161a"/><circle cx="169" cy="138" r="5" fill="#20161a"/>
    <path d="M134 170Q150 182 166 170" fill="none" stroke="${style === 'beard' ? '#ffffff' : '#7a3a34'}" stroke-width="4" stroke-linecap="round"/>`,
  );
}

/** Keeps a text as wide as here in whatever font the screen has, so that what stands beside it stays in the middle. */
const setWidth = (width: number) =>
  `textLength="${Math.round(width)}" lengthAdjust="spacingAndGlyphs"`;

/** Of bold letters, in parts of their size. */
function widthOf(text: string) {
  // The groups must not share a letter: one found in two groups would be added twice and also be
  // taken twice from the others.
  const widths = {
    0.3: /[ijl .,'!-]/g,
    0.43: /[ftrIJ]/g,
    0.92: /[mwMW]/g,
    0.67: /[A-HK-LN-VX-Z&]/g,
  };
  let width = 0;
  let others = text.length;
  for (const [part, letters] of Object.entries(widths)) {
    const count = text.match(letters)?.length ?? 0;
    width += Number(part) * count;
    others -= count;
  }
  // What no group claimed counts as 0.6. 'Film One' comes to 3.16 for its grouped letters and 1.2
  // for n and e, so 4.36 in all, or about 140 units at size 32.
  return width + others * 0.6;
}

/** The sign of the service, and its name beside it. */
function brand(size: Size, colour = '#ffffff') {
  // Sign and name together measure 500 by 120, the name running from 146 to 500 by its set width.
  // They are centred by half of that and do not scale with the picture, so a change to either
  // width must also change the 250.
  return svg(
    size,
    `<g transform="translate(${size.width / 2 - 250} ${size.height / 2 - 60})"><rect width="120" height="120" rx="30" fill="#e51837"/><path d="M40 28 V92 M40 34 H66 A20 20 0 0 1 66 74 H40" fill="none" stroke="#fff" stroke-width="14" stroke-linecap="round" stroke-linejoin="round"/><circle cx="88" cy="90" r="8" fill="#fff"/>
    <text x="146" y="86" ${setWidth(354)} fill="${colour}" font-family="'Noto Sans', Arial, sans-serif" font-size="78" font-weight="800" letter-spacing="-2">Parvel!<tspan font-weight="300" dx="12">TV</tspan></text></g>`,
  );
}

function channel(subject: Subject, size: Size) {
  const back = hueOf(subject.title);
  // Lines beyond the second are left out; there is only room for two beside the circle.
  const lines = wrapTitle(subject.title, 9).slice(0, 2);
  // Takes capitals that begin a word, two at most. A title without one leaves the circle empty.
  const sign = (subject.title.match(/\b[A-Z]/g) ?? []).slice(0, 2).join('');
  // The 32 must match the font size of the lines below, because widthOf answers in parts of that
  // size.
  const widths = lines.map((line) => widthOf(line) * 32);
  // The names start at 100, right of the circle, so circle and widest line are centred as one. A
  // line of 140 in a width of 300 gives a start of 30.
  const start = (size.width - 100 - Math.max(...widths)) / 2;
  return svg(
    size,
    `<g transform="translate(${Math.round(start)})"><circle cx="44" cy="75" r="44" fill="${back}"/><text x="44" y="90" text-anchor="middle" fill="#fff" font-family="'Noto Sans', Arial, sans-serif" font-weight="800" font-size="42">${toEntities(sign)}</text>
    ${lines
      .map(
        (line, index) =>
          `<text x="100" ${setWidth(widths[index] ?? 0)} y="${lines.length > 1 ? 68 + index * 34 : 86}" fill="#fff" font-family="'Noto Sans', Arial, sans-serif" font-weight="700" font-size="32">${toEntities(line)}</text>`,
      )
      .join('')}</g>`,
  );
}

/** The badge of a club: its colour and its initials. */
function crest({ title }: Subject) {
  const shield =
    'M60 6C78 16 94 18 108 18V58C108 88 86 106 60 116C34 106 12 88 12 58V18C26 18 42 16 60 6Z';
  // Keeps every capital, also those inside a word, and drops all else, so nothing is left that
  // would need escaping. More than two letters switch to the smaller font below.
  const initials = title.replace(/[^A-Z]/g, '');
  return svg(
    SHAPES.crest as Size,
    `<path d="${shield}" fill="${hueOf(title)}" stroke="#fff" stroke-width="6"/><text x="60" y="76" text-anchor="middle" fill="#fff" font-family="'Noto Sans', Arial, sans-serif" font-weight="800" font-size="${initials.length > 2 ? 32 : 44}">${initials}</text>`,
  );
}

/** One family: lines of one weight on a grid of 24, filled where the entry is the open one. */
const ICONS: Record<string, string> = {
  home: '<path d="M4 11 12 4l8 7v8a1 1 0 0 1-1 1h-4v-5H9v5H5a1 1 0 0 1-1-1Z"/>',
  browse:
    '<rect x="4" y="4" width="7" height="7" rx="1.5"/><rect x="13" y="4" width="7" height="7" rx="1.5"/><rect x="4" y="13" width="7" height="7" rx="1.5"/><rect x="13" y="13" width="7" height="7" rx="1.5"/>',
  schedule:
    '<rect x="4" y="5.5" width="16" height="14.5" rx="2"/><path d="M4 10h16M8.5 3.5v4M15.5 3.5v4"/>',
  guide: '<rect x="3.5" y="5" width="17" height="12" rx="2"/><path d="M8.5 20.5h7M7 9h10M7 13h6"/>',
  docs: '<path d="M12 6.5C9.5 4.700 6.500 4.500 4 5.200v13.300c2.500-.7 5.500-.5 8 1.300 2.500-1.800 5.500-2 8-1.300V5.200c-2.500-.7-5.500-.5-8 1.300Zm0 0v13.300"/>',
  family:
    '<circle cx="8.500" cy="8" r="3"/><circle cx="16.500" cy="10" r="2.300"/><path d="M3.500 19.500c0-3.500 2-5.500 5-5.500s5 2 5 5.500M14.500 15c3.200-.8 6 .8 6 4.500"/>',
  search: '<circle cx="10.500" cy="10.500" r="6"/><path d="m15.200 15.200 4.800 4.800"/>',
  live: '<circle cx="12" cy="12" r="2.500"/><path d="M7 7a7 7 0 0 0 0 10M17 7a7 7 0 0 1 0 10M4.300 4.300a11 11 0 0 0 0 15.400M19.700 4.300a11 11 0 0 1 0 15.400"/>',
  releases:
    '<rect x="4" y="5.5" width="16" height="14.5" rx="2"/><path d="M4 10h16M8.500 3.500v4M15.500 3.500v4M10.500 12.800v4.400l3.800-2.200Z"/>',
  grid: '<rect x="3.500" y="5" width="4.500" height="6"/><rect x="9.800" y="5" width="4.500" height="6"/><rect x="16" y="5" width="4.500" height="6"/><rect x="3.500" y="13" width="4.500" height="6"/><rect x="9.800" y="13" width="4.500" height="6"/><rect x="16" y="13" width="4.500" height="6"/>',
  account:
    '<circle cx="12" cy="8.500" r="4"/><path d="M4.500 20c.5-4 3.500-6 7.500-6s7 2 7.500 6"/>',
};

function icon({ id }: Subject) {
  // The ending marks the entry that is open: 'home-on' draws the outline of 'home' with a faint
  // white fill. A name not in the list gets the browse outline.
  const isOpen = id.endsWith('-on');
  const lines = ICONS[id.replace('-on', '')] ?? ICONS.browse;
  return `<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 24 24" fill="${isOpen ? '#ffffff' : 'none'}" fill-opacity=".28" stroke="#ffffff" stroke-width="1.700" stroke-linecap="round" stroke-linejoin="round">${lines}</svg>`;
}

/** A picture in the shape that was asked for; without one, in that of its kind. */
export function draw(subject: Subject, size: Size): string {
  // Avatars, crests, channels and ordinary icons are drawn on fixed coordinates and leave the
  // requested size aside. The others are laid out for it, and a kind not named here becomes a
  // plain scene.
  switch (subject.kind) {
    case 'icon':
      return subject.id === 'parvel' ? brand(size) : icon(subject);
    case 'avatar':
      return avatar(subject, SHAPES.avatar as Size);
    case 'crest':
      return crest(subject);
    case 'logo':
      return subject.id.startsWith('parvel')
        ? brand(size)
        : svg(size, lettering(subject, size, '#ffffff'));
    case 'channel':
      return channel(subject, SHAPES.channel as Size);
    case 'title':
      return svg(size, lettering(subject, size, '#ffffff'));
    case 'poster':
      return poster(subject, size);
    default:
      return svg(size, scene(subject, size).drawing);
  }
}
