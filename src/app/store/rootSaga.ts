import { all, type Effect } from 'redux-saga/effects';
import { subtitlesCustomisationSagas } from '../../data/captions/SubtitlesCustomisation';
import { liveEventSagas } from '../../data/content/liveEvent/sagas';
import { menuSagas } from '../../data/content/menu/sagas';
import { seasonSagas } from '../../data/content/season/sagas';
import { seriesSagas } from '../../data/content/series/sagas';
import { textSagas } from '../../data/content/text/text';
import { viewSagas } from '../../data/content/view/sagas';
import { fighterProfileSagas } from '../../data/fighterProfile/sagas';
import { epgSagas } from '../../data/guide/epgRequests';
import { externalEPGSagas } from '../../data/guide/externalEpg';
import { accountSagas } from '../../data/user/account/sagas';
import { accountHolderSagas } from '../../data/user/accountHolder';
import { partitionsSagas } from '../../data/user/partitions/sagas';
import { userProfileSagas } from '../../data/user/profiles/sagas';
import { watchlistSagas } from '../../data/user/watchlist/sagas';
import { deeplinkSagas } from '../deeplink/deepLinkSagas';

/**
 * The watchers that run from the start. To add a domain's, spread its list here; each handler in it
 * is wrapped in `guarded`, as an error that got out would end them all.
 */
const rootSagas: Effect[] = [
  ...accountSagas,
  ...deeplinkSagas,
  ...epgSagas,
  ...externalEPGSagas,
  ...fighterProfileSagas,
  ...menuSagas,
  ...partitionsSagas,
  ...accountHolderSagas,
  ...userProfileSagas,
  ...seasonSagas,
  ...seriesSagas,
  ...subtitlesCustomisationSagas,
  ...textSagas,
  ...viewSagas,
  ...watchlistSagas,
  ...liveEventSagas,
];

export function* rootSaga() {
  yield all(rootSagas);
}
