/*
 * Arranges the editor's fields by a list of keys, matching each key to a field through its label.
 * A key whose field is absent is skipped, a repeated key repeats its field, and fields that aren't
 * asked for are left out.
 */
import { TRANSLATION_LABELS } from '../../../../i18n/labelKeys';
import type { ProfileFieldItem } from '../../../../screens/profiles/editor/profileFields';

/** The fields of the profile editor, in their usual order. */
export enum ProfileFieldKey {
  /**
   * The test uses list positions as keys, so the numbers follow the editor's order from 0.
   */
  NAME = 0,
  AVATAR = 1,
  TYPE = 2,
  SUBTITLE_LANGUAGE = 3,
  LANGUAGE = 4,
  AUDIO_LANGUAGE = 5,
  AUTOPLAY = 6,
  DELETE_PROFILE = 7,
}

/**
 * `Record` makes the compiler demand a label for each new key.
 */
const LABELS: Record<ProfileFieldKey, string> = {
  [ProfileFieldKey.NAME]: TRANSLATION_LABELS.PROFILE_NAME,
  [ProfileFieldKey.AVATAR]: TRANSLATION_LABELS.PROFILE_AVATAR,
  [ProfileFieldKey.TYPE]: TRANSLATION_LABELS.PROFILE_TYPE,
  [ProfileFieldKey.SUBTITLE_LANGUAGE]: TRANSLATION_LABELS.SUBTITLE_LANGUAGE,
  [ProfileFieldKey.LANGUAGE]: TRANSLATION_LABELS.DISPLAY_LANGUAGE,
  [ProfileFieldKey.AUDIO_LANGUAGE]: TRANSLATION_LABELS.AUDIO_LANGUAGE,
  [ProfileFieldKey.AUTOPLAY]: TRANSLATION_LABELS.AUTOPLAY,
  [ProfileFieldKey.DELETE_PROFILE]: TRANSLATION_LABELS.DELETE_PROFILE,
};

/** Another order, or a choice, of the fields that a profile has. */
export const orderFields = (
  fields: readonly ProfileFieldItem[],
  order: readonly ProfileFieldKey[],
): ProfileFieldItem[] =>
  order.flatMap((key) => fields.find(({ label }) => label === LABELS[key]) ?? []);
