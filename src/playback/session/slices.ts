import type { Reducer } from 'redux';
import { upNextReducer } from '../../data/playback/upNext/reducer';
import { upNextSagas } from '../../data/playback/upNext/sagas';
import { videoReducer } from '../../data/playback/video/reducer';
import { videoSagas } from '../../data/playback/video/sagas';
import { getStore } from '../../store';
import { injectGeneratorSaga } from '../../store/injectors';

/** The store learns of playback when the first player opens; from then on it stays. */
export function addPlaybackSlices(): void {
  const store = getStore();
  if (!store || 'video' in store.asyncReducers) return;
  store.injectReducer('upNext', upNextReducer as Reducer);
  injectGeneratorSaga('upNext', upNextSagas);
  store.injectReducer('video', videoReducer as Reducer);
  injectGeneratorSaga('video', videoSagas);
}
