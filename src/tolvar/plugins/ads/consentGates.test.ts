/*
 * Checks when isConsentStorageEnabled opens or stays shut, given its arguments and a stubbed
 * browser. The consent strings are made by rewriting the purpose bits of one template, so they
 * differ in nothing but the purposes granted.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { isConsentStorageEnabled } from './consentGates';

const LETTERS = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789-_';
/** The bit before that of purpose 1 in the IAB's string. */
const PURPOSES = 151;

/** A consent string that grants these purposes alone. */
function consentTo(...purposes: number[]) {
  const letters = [...'COtybn4PA_zT4KjACBENAPCIAEBAAECAAIAAAAAAAAAA'];
  // Each letter stands for six bits. The padding restores leading zeros: B has index 1 and must
  // give 000001.
  const bits = letters.flatMap((letter) =>
    [...LETTERS.indexOf(letter).toString(2).padStart(6, '0')].map(Number),
  );
  // Writes bits 152 to 175, all 24 purposes, so nothing that the template granted remains.
  for (let purpose = 1; purpose <= 24; purpose++) {
    bits[PURPOSES + purpose] = Number(purposes.includes(purpose));
  }
  return letters
    .map((_, index) => LETTERS[Number.parseInt(bits.slice(index * 6, index * 6 + 6).join(''), 2)])
    .join('');
}

const ALL = consentTo(1, 2, 3, 4, 7, 9, 10);
/**
 * Lacks only purpose 9, so a different answer than for ALL comes from that purpose.
 */
const WITHOUT_RESEARCH = consentTo(1, 2, 3, 4, 7, 10);

afterEach(() => void vi.unstubAllGlobals());

// A row holds its title, the expected answer, the arguments and what the page says.
it.each<[string, boolean, Parameters<typeof isConsentStorageEnabled>, object?]>([
  ['nothing against it', true, []],
  ['the browser asks not to track', false, [], { doNotTrack: '1' }],
  ['the app knows better than the browser', true, [false], { doNotTrack: '1' }],
  ['all purposes', true, [false, ALL]],
  ['a purpose is missing', false, [false, WITHOUT_RESEARCH]],
  ['a purpose is missing in the cookie', false, [], { cookie: `euconsent-v2=${WITHOUT_RESEARCH}` }],
  [
    'the publisher comes first',
    true,
    [],
    { cookie: `euconsent-v2=${WITHOUT_RESEARCH}; eupubconsent-v2=${ALL}` },
  ],
  ['a consent that nobody can read', false, [false, '%%%']],
  ['the sale is allowed', true, [false, '', '1YNN']],
  ['the sale is refused', false, [false, '', '1YYN']],
  ['the sale is not said', false, [false, '', '1Y-N']],
  ['the law does not apply', true, [false, '', '1---']],
  ['half a string', false, [false, '', '1Y']],
])('%s: %s', (_, isOpen, given, page: { doNotTrack?: string; cookie?: string } = {}) => {
  // Both globals are stubbed for every row, so a missing member means null or an empty cookie and
  // not the test environment's own value.
  vi.stubGlobal('navigator', { doNotTrack: page.doNotTrack ?? null });
  vi.stubGlobal('document', { cookie: page.cookie ?? '' });
  expect(isConsentStorageEnabled(...given)).toBe(isOpen);
});
