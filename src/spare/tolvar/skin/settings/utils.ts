/*
 * Small helpers for the settings: they take colour and opacity values from tables, compare text
 * tracks, and walk up from an element to tell whether it lies within the settings.
 */
import type { TextTrack } from '../../../../tolvar/player/types';
import { CLASSNAME, OPACITY_LEVELS } from './constants';
import { type ColorName, Colors } from './enums';

export const getColorAsRgba = (name: ColorName, opacity = 1): string =>
  Colors[name].replace('%', String(opacity));

export const getOpacityValueFromLabel = (label?: string): number | undefined =>
  label ? OPACITY_LEVELS[label] : undefined;

export const isTextTrackEqual = (track: TextTrack, other?: TextTrack): boolean =>
  !!other && track.kind === other.kind && track.lang === other.lang && track.label === other.label;

/** How far up a press looks for the settings. */
const LOOKED_AT = 10;

/**
 * Tests the element itself and at most nine ancestors; a class that merely contains CLASSNAME
 * counts too.
 */
export function isSettingsNode(element?: Element | null): boolean {
  let current = element;
  for (let count = 0; current && count < LOOKED_AT; count += 1) {
    if (current.getAttribute('class')?.includes(CLASSNAME)) return true;
    current = current.parentElement;
  }
  return false;
}
