import { all, type Effect } from 'redux-saga/effects';
import { liveEventSagas } from '../data/content/liveEvent/sagas';
import { menuSagas } from '../data/content/menu/sagas';
import { seasonSagas } from '../data/content/season/sagas';
import { seriesSagas } from '../data/content/series/sagas';

/**
 * The watchers that run from the start. To add a domain's, spread its list here; each handler in it
 * is wrapped in `guarded`, as an error that got out would end them all.
 */
const rootSagas: Effect[] = [...menuSagas, ...seasonSagas, ...seriesSagas, ...liveEventSagas];

export function* rootSaga() {
  yield all(rootSagas);
}
