import { TextTrackKinds } from '../player/enums';
import { normalizeTextTrackLang } from '../player/helpers';
import { clamp } from '../player/time';
import type { TextTrack as ParsedTextTrack } from '../player/types';

/** A track as a list of the page has it; the player's own are made alike. */
export type RawTextTrack = { kind: string; label: string; language: string; mode: string };

/** Cue rules as rules of the page, which hold for the captions inside the scope. */
export function extractStyles(text: string, scopeSelector: string): string {
  return text
    .split('\n')
    .map((line) =>
      line
        .replace(/::cue\s*\{/g, `${scopeSelector} > * {`)
        .replace(/::cue\s*\(/g, `${scopeSelector} `)
        .replace(/\)\s*\{/g, ' {')
        .replace(/;/g, ' !important;')
        .replace(/([^;\s])\s*\}/g, '$1 !important; }')
        .replace(/!important !important/g, '!important'),
    )
    .join('\n');
}

// Where a cue stands: all numbers are per cent of the picture's width.

export function getCueMaxSize(position: number, alignment: string): number {
  switch (alignment) {
    case 'left':
      return 100 - position;
    case 'right':
      return position;
    case 'center':
      return 2 * Math.min(position, 100 - position);
    default:
      return 0;
  }
}

/** Where its box begins. */
export function getCuePosition(position: number, alignment: string, size: number): number {
  const offsets: Record<string, number> = { center: size / 2, right: size };
  return clamp(position - (offsets[alignment] ?? 0), 0, 100);
}

export function mapCueAlignToJustifyContent(align: string): string {
  if (['start', 'left', 'end', 'right'].includes(align)) return 'flex-start';
  return align === 'middle' ? 'center' : align;
}

export function mapCueAlignToTextAlign(align: string): string {
  const sides: Record<string, string> = { start: 'left', end: 'right', middle: 'center' };
  return sides[align] ?? align;
}

// What something is

const KINDS: readonly string[] = Object.values(TextTrackKinds);

export const parseTextTrackKind = (kind?: string): string =>
  kind !== undefined && KINDS.includes(kind) ? kind : TextTrackKinds.SUBTITLES;

export const isTextTrackEqual = (track: ParsedTextTrack, other?: ParsedTextTrack): boolean =>
  !!other &&
  track.kind === other.kind &&
  normalizeTextTrackLang(track.lang) === normalizeTextTrackLang(other.lang) &&
  track.label === other.label;

export const isVttCue = (cue: object): cue is VTTCue =>
  ['getCueAsHTML', 'line', 'position', 'snapToLines'].every((member) => member in cue);

/** The channel that a broadcast's captions come in. */
export const isCc1Track = ({ kind, label, language }: RawTextTrack): boolean =>
  kind === TextTrackKinds.SUBTITLES && label === 'CC1' && language === '';

/** Its browser offers text tracks, but doesn't show them. */
export function isXboxOne(): boolean {
  const userAgent = navigator.userAgent.toLowerCase();
  return userAgent.includes('xbox one') && userAgent.includes('edge');
}
