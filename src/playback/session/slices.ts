import type { Reducer } from 'redux';
import { getStore } from '../../store';
import { injectGeneratorSaga } from '../../store/injectors';
import { upNextReducer } from './upNext/reducer';
import { upNextSagas } from './upNext/sagas';
import { videoReducer } from './video/reducer';
import { videoSagas } from './video/sagas';

/** The store learns of playback when the first player opens; from then on it stays. */
export function addPlaybackSlices(): void {
  const store = getStore();
  if (!store || 'video' in store.asyncReducers) return;
  store.injectReducer('upNext', upNextReducer as Reducer);
  injectGeneratorSaga('upNext', upNextSagas);
  store.injectReducer('video', videoReducer as Reducer);
  injectGeneratorSaga('video', videoSagas);
}
