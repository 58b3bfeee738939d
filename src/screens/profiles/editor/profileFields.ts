/*
 * Describes the rows of the profile editor as data and fills the gaps of a profile before it is
 * edited. normalizeData comes first, because setupData reads the preferences without checking that
 * they exist. Each row that setupData returns carries its value, its choices and a writer, which
 * passes just the changed fields to one of the two callbacks. The languages on offer are read from
 * the realm at each call, and labels are translated at that moment.
 */
import { localeId } from '../../../core/localeId';
import { Platform } from '../../../core/platform/Platform';
import { $realm } from '../../../core/realm';
import {
  type UserProfile,
  UserProfileCategory,
  UserProfileType,
} from '../../../data/user/profiles/types';
import { ALERTS, TRANSLATION_LABELS } from '../../../i18n/labelKeys';
import { getRealmDefaultLocale } from '../../../i18n/locale';
import { translate } from '../../../i18n/translationService';
import { getLanguageNamePlayerFormat } from '../../../playback/session/trackLanguages';
import { EditType, InputType } from './vocabulary';

/** Of a name, without the blanks around it. */
const MIN_CHARACTERS = 1;
const MAX_CHARACTERS = 64;

/**
 * All may be missing but the preferences, so that the rows can read them directly.
 */
export type EditedProfile = Partial<Omit<UserProfile, 'preferences'>> & {
  preferences: UserProfile['preferences'];
};

export type FieldValue = string | boolean;

/** Its label is shown as it is. */
export type Choice = { label: string; value: FieldValue };

/** The label key of a panel's title, and what the panel offers. */
export type FieldOptions = { header: string; data: Choice[] };

/**
 * One row: what it shows, how it is filled and how a new value is written. The options belong to
 * rows that open a panel, and disabledLabel matters only together with disabled.
 */
export type ProfileFieldItem = {
  /** A label key. */
  label: string;
  type: InputType;
  selected?: FieldValue;
  options?: FieldOptions;
  /** Takes a new value. */
  onEnterPress: (value: FieldValue) => void;
  disabled?: boolean;
  /** The label key of the reason. */
  disabledLabel?: string;
};

/** The label key of what is wrong with a name. */
export function getErrorMessage(name = ''): string | undefined {
  // The trimming is for counting alone; the name is kept with its blanks.
  const { length } = name.trim();
  if (length < MIN_CHARACTERS) return ALERTS.NAME_TOO_SHORT;
  return length > MAX_CHARACTERS ? ALERTS.NAME_TOO_LONG : undefined;
}

/**
 * The code is kept as the value unchanged, and only the label is made readable.
 */
const toChoice = (code: string): Choice => ({
  label: getLanguageNamePlayerFormat(code),
  value: code,
});

/**
 * The value joins language and region by localeId, the form in which it is compared with the
 * platform's locale.
 */
const getDefaultRealmOptions = () =>
  $realm.dataRaw.realmLanguages.map(({ language, region }) => toChoice(localeId(language, region)));

/**
 * Off comes first and has the boolean false as its value. A missing or empty list falls back to
 * the languages of the realm, so ['de'] gives false and 'de', while [] gives false and every realm
 * language.
 */
const withOff = (codes: string[] = []): Choice[] => [
  { label: translate(TRANSLATION_LABELS.OFF), value: false },
  ...(codes.length ? codes.map(toChoice) : getDefaultRealmOptions()),
];

export const getSubtitleRealmOptions = () => withOff($realm.dataRaw.subtitleLanguages);
const getAudioRealmOptions = () => withOff($realm.dataRaw.audioLanguages);

/** A profile with what it lacks; a new one begins as an adult's. */
export function normalizeData(
  profile: Partial<UserProfile> | undefined,
  editType: EditType,
): EditedProfile | undefined {
  // No profile gives no draft; a caller that wants the defaults passes an empty object.
  if (!profile) return undefined;
  const locale = Platform.locale();
  // The match is exact: a locale of 'de_DE' is not offered by a list that has only 'de'.
  const isOffered = (choices: Choice[]) => choices.some(({ value }) => value === locale);
  const { language, subTitleLanguage, audioLanguage, autoAdvance } = profile.preferences ?? {};
  // Tells a choice from a gap: false means switched off and is kept, while undefined and an empty
  // string are filled in.
  const isChosen = (value?: string | false) => Boolean(value) || typeof value === 'boolean';
  // Takes the stored choice, else the locale if it is among the choices, else the string 'false'.
  // getValueText reads that string as off, just like the boolean.
  const orLocale = <Value>(value: Value & (string | false | undefined), choices: Choice[]) => {
    if (isChosen(value)) return value;
    return isOffered(choices) ? locale : 'false';
  };
  // The order of the spreads matters. Defaults follow the stored preferences and so replace their
  // gaps, and the fields of a new profile come last and win: 'Sam' passed in with CREATE becomes
  // an empty name.
  return {
    ...profile,
    preferences: {
      ...profile.preferences,
      language:
        language || (isOffered(getDefaultRealmOptions()) ? locale : getRealmDefaultLocale()),
      subTitleLanguage: orLocale(subTitleLanguage, getSubtitleRealmOptions()),
      audioLanguage: orLocale(audioLanguage, getAudioRealmOptions()),
      autoAdvance: autoAdvance || false,
    },
    ...(editType === EditType.CREATE && {
      type: UserProfileType.ADULT,
      displayName: '',
      category: UserProfileCategory.SECONDARY,
      avatar: $realm.dataRaw.profileConfiguration?.defaultAvatar,
    }),
  };
}

const { ADULT, CHILD, ON, OFF } = TRANSLATION_LABELS;

/** The fields that this profile has, in their order, with their values and how each one is written. */
export function setupData(
  profile: EditedProfile,
  change: (fields: Partial<EditedProfile>) => void,
  changePreferences: (fields: UserProfile['preferences']) => void,
): ProfileFieldItem[] {
  const { preferences } = profile;
  // The main profile can neither change its type nor be deleted from here.
  const isMain = profile.category === UserProfileCategory.MAIN;
  // Rows that do not apply stand as false in their place, which keeps the order in one list; they
  // are taken out at the end.
  const fields: (ProfileFieldItem | false)[] = [
    {
      label: TRANSLATION_LABELS.PROFILE_NAME,
      type: InputType.KEYBOARD,
      selected: profile.displayName,
      // The writers receive a string or a boolean whatever the row, hence the conversions and
      // casts to the type of the field.
      onEnterPress: (displayName) => change({ displayName: String(displayName) }),
    },
    {
      label: TRANSLATION_LABELS.PROFILE_AVATAR,
      type: InputType.SECOND_SCREEN,
      selected: profile.avatar,
      onEnterPress: (avatar) => change({ avatar: String(avatar) }),
    },
    $realm.isKidsProfilesEnabled && {
      label: TRANSLATION_LABELS.PROFILE_TYPE,
      type: InputType.SLIDE_OUT,
      selected: profile.type,
      options: {
        header: TRANSLATION_LABELS.PROFILE_TYPE,
        data: [
          { label: translate(ADULT), value: UserProfileType.ADULT },
          { label: translate(CHILD), value: UserProfileType.CHILD },
        ],
      },
      // The cast holds as long as the value comes from the two choices above.
      onEnterPress: (type) => change({ type: type as UserProfileType }),
      disabled: isMain,
      disabledLabel: TRANSLATION_LABELS.MAIN_PROFILE_DESCRIPTION,
    },
    {
      label: TRANSLATION_LABELS.SUBTITLE_LANGUAGE,
      type: InputType.SLIDE_OUT,
      selected: preferences.subTitleLanguage,
      options: {
        header: TRANSLATION_LABELS.CHOOSE_SUBTITLE_LANGUAGE,
        data: getSubtitleRealmOptions(),
      },
      // The value is passed on as chosen, because String(false) would turn the boolean into text.
      onEnterPress: (value) => changePreferences({ subTitleLanguage: value as string | false }),
    },
    {
      label: TRANSLATION_LABELS.DISPLAY_LANGUAGE,
      type: InputType.SLIDE_OUT,
      selected: preferences.language,
      options: { header: TRANSLATION_LABELS.CHOOSE_LANGUAGE, data: getDefaultRealmOptions() },
      onEnterPress: (value) => changePreferences({ language: String(value) }),
    },
    {
      label: TRANSLATION_LABELS.AUDIO_LANGUAGE,
      type: InputType.SLIDE_OUT,
      selected: preferences.audioLanguage,
      options: { header: TRANSLATION_LABELS.CHOOSE_AUDIO_LANGUAGE, data: getAudioRealmOptions() },
      onEnterPress: (value) => changePreferences({ audioLanguage: value as string | false }),
    },
    {
      label: TRANSLATION_LABELS.AUTOPLAY,
      type: InputType.SLIDE_OUT,
      selected: preferences.autoAdvance,
      options: {
        header: TRANSLATION_LABELS.AUTOPLAY,
        data: [
          { label: translate(ON), value: true },
          { label: translate(OFF), value: false },
        ],
      },
      // Whatever is not exactly true is stored as false.
      onEnterPress: (value) => changePreferences({ autoAdvance: value === true }),
    },
    !isMain &&
      Boolean(profile.profileId) && {
        label: TRANSLATION_LABELS.DELETE_PROFILE,
        type: InputType.DELETE,
        // This row has no value to write.
        onEnterPress: () => {},
      },
  ];
  // Also narrows the type, so that callers need not deal with false.
  return fields.filter((field) => field !== false);
}
