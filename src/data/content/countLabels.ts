/*
 * Picks the translated count label for a series, a season, a video or a playlist. The count and
 * the platform's language give a grammatical number, which together with the content type selects
 * a label key from a nested table, and that key is then translated. Content types outside the
 * table are refused by the parameter's type, so supporting another one means adding its three
 * forms there.
 */
import { Platform } from '../../core/platform/Platform';
import { getLanguageNumberAgreement, LabelNumberAgreement } from '../../i18n/format';
import { SEASON_LABELS, SERIES_LABELS, VIDEO_COUNT } from '../../i18n/labelKeys';
import { i18nLanguages } from '../../i18n/languages';
import { translate } from '../../i18n/translationService';
import { EContentType } from './enums';

export { getFormattedLabel } from '../../i18n/format';

/**
 * Shared by single videos and playlists, since both count videos.
 */
const videoCountLabels = {
  [LabelNumberAgreement.SINGULAR]: VIDEO_COUNT.VIDEO_COUNT,
  [LabelNumberAgreement.PLURAL]: VIDEO_COUNT.VIDEO_COUNT_PLURAL,
  [LabelNumberAgreement.DUAL]: VIDEO_COUNT.VIDEO_COUNT_DUAL,
} as const;

/** Which count label fits a content type and a grammatical number. */
const numberAgreementLabelMap = {
  [EContentType.VOD_SERIES]: {
    [LabelNumberAgreement.SINGULAR]: SERIES_LABELS.SEASON_COUNT,
    [LabelNumberAgreement.PLURAL]: SERIES_LABELS.SEASON_COUNT_PLURAL,
    [LabelNumberAgreement.DUAL]: SERIES_LABELS.SEASON_COUNT_DUAL,
  },
  [EContentType.VOD_SEASON]: {
    [LabelNumberAgreement.SINGULAR]: SEASON_LABELS.EPISODE_COUNT,
    [LabelNumberAgreement.PLURAL]: SEASON_LABELS.EPISODE_COUNT_PLURAL,
    [LabelNumberAgreement.DUAL]: SEASON_LABELS.EPISODE_COUNT_DUAL,
  },
  [EContentType.VOD_VIDEO]: videoCountLabels,
  [EContentType.PLAYLIST]: videoCountLabels,
} as const;

/** The text for so many seasons, episodes or videos; the number itself is still to be filled in. */
export function getTranslatedNumberAgreementLabel(
  count: number,
  contentType: keyof typeof numberAgreementLabelMap,
): string {
  // Read on each call, so a change of language takes effect at once. Only Arabic asks for the dual
  // form.
  const hasDualForms = Platform.lang === i18nLanguages.iso3Map.ara;
  return translate(
    numberAgreementLabelMap[contentType][getLanguageNumberAgreement(count, hasDualForms)],
  );
}
