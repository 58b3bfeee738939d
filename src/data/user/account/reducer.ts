/*
 * Keeps the account state: preferences, account information and linked accounts, each with its own
 * progress and error fields. A request marks its section busy and clears the old error, a success
 * merges or replaces the data, and a failure leaves the data alone. State is copied rather than
 * changed in place, so sections an action doesn't touch keep their identity.
 */
import { type AccountAction, AccountActionTypes as Types } from './actions';
import { type AccountState, VideoBackgroundAutoPlay } from './types';

/**
 * Two sections start from this same object, which works only because the reducer never writes into
 * it.
 */
const SECTION_INITIAL_STATE = { data: {}, isFetching: false, error: false };

/**
 * In `userPreferences` the `data` key has to follow the spread, or the empty record would
 * overwrite these defaults.
 */
const INITIAL_STATE: AccountState = {
  accountInformation: SECTION_INITIAL_STATE,
  deleteAccount: { isFetching: false, error: false },
  linkedAccounts: { data: [], isUnlinking: false },
  userPreferences: {
    ...SECTION_INITIAL_STATE,
    data: {
      audioLanguage: '',
      autoAdvance: false,
      hideSpoilers: false,
      language: '',
      newsletterSubscription: true,
      notificationEmail: false,
      notificationLive: false,
      notificationPush: false,
      parentalLocked: false,
      parentalPin: '',
      personalizedAd: false,
      preferredMeasurementUnit: 'imperial',
      subTitleLanguage: false,
      videoSocial: true,
      videoMobileData: false,
      videoBackgroundAutoPlay: VideoBackgroundAutoPlay.VIDEO_ONLY,
    },
  },
  pinLogin: { isFetching: false, error: false },
};

/**
 * The sections that `update` may change; linked accounts have a different shape and are written
 * out by hand.
 */
type Section = 'accountInformation' | 'userPreferences';

/**
 * Merges one level deep: `data` given in the changes replaces the section's whole data, so callers
 * that want to keep old fields must spread them in themselves.
 */
const update = <Name extends Section>(
  state: AccountState,
  name: Name,
  changes: Partial<AccountState[Name]>,
): AccountState => ({ ...state, [name]: { ...state[name], ...changes } });

export function accountReducer(
  state: AccountState = INITIAL_STATE,
  action: AccountAction,
): AccountState {
  const { userPreferences, accountInformation, linkedAccounts } = state;
  switch (action.type) {
    // Reading and saving share one flag and one error, so the state doesn't tell which of them is
    // running.
    case Types.FETCH_USER_PREFERENCES_REQUEST:
    case Types.UPDATE_USER_PREFERENCES_REQUEST:
      return update(state, 'userPreferences', { isFetching: true, error: false });
    case Types.FETCH_USER_PREFERENCES_SUCCESS:
    case Types.UPDATE_USER_PREFERENCES_SUCCESS:
      // With `language: ''` and `autoAdvance: false` held, a payload of `{ language: 'de' }`
      // changes the language and leaves `autoAdvance` false.
      return update(state, 'userPreferences', {
        data: { ...userPreferences.data, ...action.payload },
        isFetching: false,
        error: false,
      });
    case Types.FETCH_USER_PREFERENCES_FAILURE:
    case Types.UPDATE_USER_PREFERENCES_FAILURE:
      return update(state, 'userPreferences', { isFetching: false, error: true });

    case Types.FETCH_ACCOUNT_INFORMATION_REQUEST:
      return update(state, 'accountInformation', { isFetching: true, error: false });
    case Types.FETCH_ACCOUNT_INFORMATION_SUCCESS:
      // Spreading an undefined payload adds nothing, so an empty answer keeps the fields already
      // held.
      return update(state, 'accountInformation', {
        data: { ...accountInformation.data, ...action.payload },
        isFetching: false,
        error: false,
      });
    case Types.FETCH_ACCOUNT_INFORMATION_FAILURE:
      return update(state, 'accountInformation', { isFetching: false, error: true });

    case Types.SET_LINKED_ACCOUNTS:
      // Only the list changes; a running unlink and its error stay as they are.
      return { ...state, linkedAccounts: { ...linkedAccounts, data: action.payload } };
    case Types.UNLINK_PROVIDER_REQUEST:
      return {
        ...state,
        linkedAccounts: { ...linkedAccounts, error: undefined, isUnlinking: true },
      };
    case Types.UNLINK_PROVIDER_SUCCESS: {
      // With providers `a` and `b` linked, a payload of `a` leaves `b`; an id that isn't in the
      // list removes nothing.
      const data = linkedAccounts.data.filter(({ provider }) => provider !== action.payload);
      // Built without spreading the old section, so no earlier `error` survives.
      return { ...state, linkedAccounts: { data, isUnlinking: false } };
    }
    case Types.UNLINK_PROVIDER_FAILURE:
      // The list stays whole, since a failed unlink means the account is still linked.
      return {
        ...state,
        linkedAccounts: { ...linkedAccounts, error: action.payload, isUnlinking: false },
      };

    default:
      return state;
  }
}
