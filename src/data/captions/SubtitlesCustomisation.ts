/*
 * Holds the caption style in use beside the one set on the device, and saves the former after
 * every change. An action first passes the reducer, which merges or replaces the style; the saga
 * then reads the result from the store and writes it out as JSON. What is saved is therefore the
 * complete style, not the fields that were changed.
 */
import { select, takeEvery } from 'redux-saga/effects';
import { $storage } from '../../core/storage';
import { StorageKeys } from '../../core/storage/types';
import { createAction } from '../core/createAction';
import { guarded } from '../core/sagaGuard';
import { type CaptionDisplayOptions, defaultDisplayOptions } from './closedCaptionDisplaySettings';

type SubtitlesCustomisationState = {
  /** The viewer's style. */
  appSettings: CaptionDisplayOptions;
  /** The style set on the device; empty when it has none. */
  systemSettings: Partial<CaptionDisplayOptions>;
};

const SubtitlesCustomisationActionTypes = {
  SET_SUBTITLES_CUSTOMISATION: '[SubtitlesCustomisation] SET',
  SET_SUBTITLES_DEVICE_CUSTOMISATION: '[SubtitlesCustomisation] SET DEVICE',
} as const;

const Types = SubtitlesCustomisationActionTypes;

export const SubtitlesCustomisationActions = {
  /** Lays these fields over the viewer's style. */
  setSubtitlesCustomisation: (style: Partial<CaptionDisplayOptions> | null) =>
    createAction(Types.SET_SUBTITLES_CUSTOMISATION, style),
  // Takes a complete style, unlike the action above, since it replaces instead of merging.
  setSubtitlesDeviceCustomisation: (style: CaptionDisplayOptions) =>
    createAction(Types.SET_SUBTITLES_DEVICE_CUSTOMISATION, style),
};

type Action = ReturnType<
  (typeof SubtitlesCustomisationActions)[keyof typeof SubtitlesCustomisationActions]
>;

const initialState: SubtitlesCustomisationState = {
  appSettings: defaultDisplayOptions,
  systemSettings: {},
};

export function subtitlesCustomisationReducer(
  state = initialState,
  action: Action,
): SubtitlesCustomisationState {
  switch (action.type) {
    case Types.SET_SUBTITLES_CUSTOMISATION:
      // Fields not named keep their value, and null changes none; the style is still saved
      // afterwards.
      return { ...state, appSettings: { ...state.appSettings, ...action.payload } };
    case Types.SET_SUBTITLES_DEVICE_CUSTOMISATION:
      // The device's style also becomes the viewer's, and earlier choices of the viewer are gone.
      return { ...state, systemSettings: action.payload, appSettings: action.payload };
    default:
      return state;
  }
}

/** The style belongs to the device: it outlives sessions and profiles. */
function* storeStyle() {
  // The saga middleware lets the reducer handle an action before the sagas see it, so this is
  // already the new style.
  const { appSettings }: SubtitlesCustomisationState = yield select(
    (state: { subtitlesCustomisation: SubtitlesCustomisationState }) =>
      state.subtitlesCustomisation,
  );
  yield $storage.set(StorageKeys.SUBTITLES_CUSTOMISATION, JSON.stringify(appSettings));
}

/**
 * Listens to both action types, so a style coming from the device is saved as well.
 */
export const subtitlesCustomisationSagas = [takeEvery(Object.values(Types), guarded(storeStyle))];
