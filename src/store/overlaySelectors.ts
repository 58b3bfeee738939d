import { ERROR_CODES, type OverlayRoute, Overlays } from '../data/overlay/model';
import { ERROR_DESCRIPTION_LABELS, ERROR_TITLE_LABELS } from '../i18n/labelKeys';
import { getStore } from '.';

/** Panels that cover the subtitles' place, so that the player has no need to lift them. */
const ROUTES_WITHOUT_SUBTITLES_OFFSET: readonly (OverlayRoute | undefined)[] = [
  Overlays.Annotations,
  Overlays.CaptionSettings,
  Overlays.LanguageOptions,
  Overlays.VideoDescription,
  Overlays.Watchlist,
];

export function getOverlayTitle(_code?: ERROR_CODES): string {
  return ERROR_TITLE_LABELS.DEFAULT_ERROR_MESSAGE;
}

export function getOverlayMessage(code?: ERROR_CODES): string {
  return code === ERROR_CODES.OFFLINE
    ? ERROR_DESCRIPTION_LABELS.OFFLINE
    : ERROR_DESCRIPTION_LABELS.DEFAULT_ERROR_MESSAGE;
}

/** Asked before anything under an overlay takes the focus or a key. */
export function isOverlayOpen(): boolean {
  const overlay = getStore()?.getState().overlay;
  return overlay?.route != null || overlay?.payload != null;
}

export function isOverlayWithSubtitlesOffsetRoute(): boolean {
  return !ROUTES_WITHOUT_SUBTITLES_OFFSET.includes(getStore()?.getState().overlay.route);
}
