import { all, type Effect } from 'redux-saga/effects';

/**
 * The watchers that run from the start. To add a domain's, spread its list here; each handler in it
 * is wrapped in `guarded`, as an error that got out would end them all.
 */
const rootSagas: Effect[] = [];

export function* rootSaga() {
  yield all(rootSagas);
}
