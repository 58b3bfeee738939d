import type { Reducer, Store } from 'redux';
import type { Saga } from 'redux-saga';
import type { RootState } from './rootReducers';

/**
 * The way to the one store for code outside the drawing tree. It imports types only, so that every
 * module may use it, those that the store itself is made of included; `configureStore` makes it.
 */
export interface AppStore extends Store<RootState> {
  asyncReducers: Record<string, Reducer>;
  /** Adds a slice, or takes over the one of that name together with its data. */
  injectReducer: (key: string, reducer: Reducer) => void;
  /** Starts a saga once for the life of the process; a second one under its key is ignored. */
  injectSaga: (key: string, saga: Saga) => void;
}

let appStore: AppStore | null = null;

export function setStore(store: AppStore): void {
  appStore = store;
}

/** Null until `configureStore` ran. */
export function getStore(): AppStore | null {
  return appStore;
}

export function getState(): RootState {
  if (!appStore) throw new Error('The store was read before it was created');
  return appStore.getState();
}
