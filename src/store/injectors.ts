import { combineReducers, type Reducer } from 'redux';
import type { Saga, Task } from 'redux-saga';
import { all, type Effect } from 'redux-saga/effects';
import { getStore } from '.';
import { type RootState, rootReducers } from './rootReducers';
import { withForgettableViewer } from './viewerData';

/** One reducer of the first slices and the injected ones; an injected one wins under its key. */
export function createReducer(injected: Record<string, Reducer> = {}): Reducer<RootState> {
  const combined = combineReducers({ ...rootReducers, ...injected });
  return withForgettableViewer(combined as unknown as Reducer<RootState>);
}

/** Gives the function that starts sagas, each key once. */
export function createSagaInjector(run: (saga: Saga) => Task) {
  const tasks = new Map<string, Task>();
  return (key: string, saga: Saga) => {
    if (!tasks.has(key)) tasks.set(key, run(saga));
  };
}

/** Runs a domain's watchers side by side under one key. */
export function injectGeneratorSaga(key: string, sagas: readonly Effect[]): void {
  getStore()?.injectSaga(key, function* injectedSaga() {
    yield all([...sagas]);
  });
}
