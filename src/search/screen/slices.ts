import type { Reducer } from 'redux';
import { popularReducer } from '../../data/search/popularReducer';
import { popularSagas } from '../../data/search/popularSagas';
import { searchReducer } from '../../data/search/searchReducer';
import { searchSagas } from '../../data/search/searchSagas';
import { getStore } from '../../store';
import { injectGeneratorSaga } from '../../store/injectors';

/** The store learns of the search when its screen first opens; from then on it stays. */
export function addSearchSlices(): void {
  const store = getStore();
  if (!store || 'search' in store.asyncReducers) return;
  store.injectReducer('popular', popularReducer as Reducer);
  injectGeneratorSaga('popular', popularSagas);
  store.injectReducer('search', searchReducer as Reducer);
  injectGeneratorSaga('search', searchSagas);
}
