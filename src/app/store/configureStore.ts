import { applyMiddleware, legacy_createStore as createStore } from 'redux';
import createSagaMiddleware from 'redux-saga';
import { type AppStore, setStore } from '../../store';
import { createReducer, createSagaInjector } from '../../store/injectors';

/** Makes the one store, with the root saga running. Called once, when the app loads. */
export function configureStore(): AppStore {
  const sagaMiddleware = createSagaMiddleware({
    onError: (error, { sagaStack }) => console.error('A saga ended', error, sagaStack),
  });
  const store = createStore(createReducer(), applyMiddleware(sagaMiddleware)) as AppStore;
  setStore(store);
  store.asyncReducers = {};
  store.injectReducer = (key, reducer) => {
    store.asyncReducers[key] = reducer;
    store.replaceReducer(createReducer(store.asyncReducers));
  };
  store.injectSaga = createSagaInjector(sagaMiddleware.run);
  return store;
}
