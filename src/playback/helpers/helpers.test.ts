/*
 * Pins down with plain values how a track is found by language, how a picked language is matched
 * to a candidate, and how a position becomes a share of the timeline.
 */
import { expect, it, vi } from 'vitest';
import { Platform } from '../../core/platform/Platform';
import { getAudioTrackMatchingLanguage, getTrackFromActiveLocale } from '../session/findTrack';
import { getMatchedLanguage } from '../session/trackLanguages';
import { getProgressStyle } from './timeline';

it('finds the track in the language of the app or of the viewer', () => {
  // The German track has a three-letter code while the locale starts with "de", so the search has
  // to know both forms.
  const tracks = [{ lang: 'en' }, { lang: 'deu' }, { lang: 'fr' }];
  const locale = vi.spyOn(Platform, 'locale').mockReturnValue('de_DE');
  expect(getTrackFromActiveLocale(tracks)).toBe(tracks[1]);
  locale.mockRestore();
  expect(getAudioTrackMatchingLanguage('fr-FR', tracks)).toBe(tracks[2]);
  expect(getAudioTrackMatchingLanguage(undefined, tracks)).toBeUndefined();
});

it.each([
  ['en_gb', 'en-GB'],
  ['fr', 'fr-FR'],
  ['fr-US', 'fr-FR'],
  // Not the Spanish of Argentina.
  ['ar', 'ar-AE'],
  ['de', undefined],
])('a track in "%s" is remembered as the language %s', (picked, language) => {
  const candidates = ['en-US', 'en-GB', 'es-AR', 'fr-FR', 'ar-AE'];
  expect(getMatchedLanguage(candidates, picked)).toBe(language);
});

// Reversed, 600 of 7200 is 8.3 % back from the right end, which leaves 91.7 %. A share of -5 % is
// held at zero.
it.each([
  [30, 120, false, '25.0%'],
  [-600, -7200, true, '91.7%'],
  [-5, 100, false, '0.0%'],
])('position %i of %i on the timeline', (position, total, reversed, share) => {
  expect(getProgressStyle(position, total, reversed)).toBe(share);
});
