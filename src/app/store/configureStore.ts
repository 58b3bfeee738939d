/*
 * Builds the Redux store with its saga middleware, makes it known to the rest of the app, and
 * gives it the means to take in reducers and sagas later.
 */
import { applyMiddleware, legacy_createStore as createStore } from 'redux';
import createSagaMiddleware from 'redux-saga';
import { $cookieNotification } from '../../core/consent/cookieNotification';
import { Platform } from '../../core/platform/Platform';
import { TextActions, TextSelector } from '../../data/content/text/text';
import { setPreferredLocaleSource } from '../../i18n/locale';
import { type AppStore, setStore } from '../../store';
import { createReducer, createSagaInjector } from '../../store/injectors';
import { rootSaga } from './rootSaga';

/** The locale and the cookie notice read the store, which stands above them in the house. */
function serveRoomsBelow(store: AppStore): void {
  // Read at each call, so a change of profile counts at once; without a profile the answer is
  // undefined.
  setPreferredLocaleSource(() => store.getState().profile?.data?.preferredLocale);
  $cookieNotification.texts = {
    request: (key) => store.dispatch(TextActions.fetchRequest([key])),
    read: (key) => TextSelector.getTextByKey(store.getState(), Platform.locale(), key),
    subscribe: (listener) => store.subscribe(listener),
  };
}

/** Makes the one store, with the root saga running. Called once, when the app loads. */
export function configureStore(): AppStore {
  const sagaMiddleware = createSagaMiddleware({
    onError: (error, { sagaStack }) => console.error('A saga ended', error, sagaStack),
  });
  // Begins with no injected reducers; those come through injectReducer.
  const store = createStore(createReducer(), applyMiddleware(sagaMiddleware)) as AppStore;
  setStore(store);
  serveRoomsBelow(store);
  store.asyncReducers = {};
  store.injectReducer = (key, reducer) => {
    // A reducer under a key already in use replaces the earlier one. The whole is then combined
    // anew from everything injected so far.
    store.asyncReducers[key] = reducer;
    store.replaceReducer(createReducer(store.asyncReducers));
  };
  // The middleware can run sagas only once the store has been created with it, so this and the
  // root saga come last.
  store.injectSaga = createSagaInjector(sagaMiddleware.run);
  store.injectSaga('root', rootSaga);
  return store;
}
