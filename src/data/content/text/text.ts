/*
 * Fetches texts by key and keeps them by locale. A request action carries the keys, the saga posts
 * them, and the reducer merges the answer into the texts already held. `getTextByKey` then reads
 * from the store alone, so a text must have been requested before it can be found.
 */
import { call, put, takeEvery } from 'redux-saga/effects';
import { parsedAnswer } from '../../../core/http/answers';
import { http } from '../../../core/http/api';
import { localeId } from '../../../core/localeId';
import { createAction } from '../../core/createAction';
import { mergeDeep } from '../../core/mergeDeep';
import { guarded } from '../../core/sagaGuard';

/** Texts that the platform keeps on its servers, asked by key: the cookie notice is one. */

type Translations = Record<string, Record<string, string>>;
/**
 * Kept in two parts; the selector joins them into the key under which translations are stored.
 */
type DefaultLocale = { language: string; region?: string };

type TextAnswer = {
  /** Its texts stand in for those that the wanted locale lacks. */
  defaultLocale?: DefaultLocale;
  /** By locale ("en_US") and key. */
  translations?: Translations;
};

type TextState = {
  defaultLocale?: DefaultLocale;
  translations: Translations;
  isFetching: boolean;
  error: boolean;
};

const TextActionTypes = {
  FETCH_REQUEST: '[Text] FETCH_REQUEST',
  FETCH_SUCCESS: '[Text] FETCH_SUCCESS',
  FETCH_FAILURE: '[Text] FETCH_FAILURE',
} as const;

const Types = TextActionTypes;

export const TextActions = {
  fetchRequest: (keys: string[]) => createAction(Types.FETCH_REQUEST, keys),
  fetchSuccess: (answer: TextAnswer) => createAction(Types.FETCH_SUCCESS, answer),
  fetchFailure: () => createAction(Types.FETCH_FAILURE),
};

const TextApi = {
  // The list of keys is the whole body of the request.
  get: (keys: string[]) => parsedAnswer<TextAnswer>(http().post('/texts', { body: keys })),
};

/**
 * `translations` starts as an empty object, so the selector can look up a locale before any
 * answer.
 */
const initialState: TextState = { translations: {}, isFetching: false, error: false };

export function textReducer(
  state = initialState,
  action: ReturnType<(typeof TextActions)[keyof typeof TextActions]>,
): TextState {
  switch (action.type) {
    case Types.FETCH_REQUEST:
      // Texts already held stay readable during a new request, and an earlier error is cleared.
      return { ...state, error: false, isFetching: true };
    case Types.FETCH_SUCCESS:
      // Built without spreading the old state: the default locale is that of the latest answer,
      // while the translations are merged with the earlier ones. An answer without translations
      // merges an empty object.
      return {
        defaultLocale: action.payload.defaultLocale,
        translations: mergeDeep(state.translations, action.payload.translations ?? {}),
        error: false,
        isFetching: false,
      };
    case Types.FETCH_FAILURE:
      return { ...state, error: true };
    default:
      return state;
  }
}

function* handleFetchTextRequest({ payload }: ReturnType<typeof TextActions.fetchRequest>) {
  try {
    const answer: TextAnswer = yield call(TextApi.get, payload);
    yield put(TextActions.fetchSuccess(answer));
  } catch (error) {
    console.debug('>>> zop-brevan:text:saga:handleFetchTextRequest:err', error);
    yield put(TextActions.fetchFailure());
  }
}

/**
 * Each request gets a handler of its own, so two parts of the app can ask for different keys at
 * once.
 */
export const textSagas = [takeEvery(Types.FETCH_REQUEST, guarded(handleFetchTextRequest))];

type State = { text: TextState };

export const TextSelector = {
  /** The text in this locale, else in the default one, else none; never missing. */
  getTextByKey({ text }: State, locale: string, key: string): string {
    // Before the first answer there is no default locale, and both parts are undefined.
    const { language, region } = text.defaultLocale ?? {};
    // With default language "en" and region "US", a key that the wanted locale lacks is looked up
    // under "en_US". A locale that is missing altogether is treated like a missing key. Since `??`
    // skips only null and undefined, an empty text in the wanted locale counts as found and is not
    // replaced by the default one.
    return (
      text.translations[locale]?.[key] ?? text.translations[localeId(language, region)]?.[key] ?? ''
    );
  },
};
