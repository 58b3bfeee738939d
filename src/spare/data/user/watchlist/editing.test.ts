/*
 * Runs the editing sagas in a Redux store against a stubbed HTTP service. The steps build on each
 * other: load a watchlist, rename it, move an item, have a deletion refused and then granted. The
 * sagas finish later than the dispatch, so each step waits for its effect in the store before the
 * next begins.
 */
import {
  applyMiddleware,
  combineReducers,
  legacy_createStore as createStore,
  type Reducer,
} from 'redux';
import createSagaMiddleware from 'redux-saga';
import { all } from 'redux-saga/effects';
import { expect, test, vi } from 'vitest';
import { DependencyManager } from '../../../../core/DependencyManager';
import { contentReducer } from '../../../../data/content/reducer';
import type { ContentItem } from '../../../../data/content/types';
import { WatchlistActions } from '../../../../data/user/watchlist/actions';
import {
  WatchlistEditingActions as Editing,
  editableWatchlistReducer,
  watchlistEditingSagas,
} from './editing';

const item = (id: number) => ({ id, type: 'VOD', thumbnailUrl: `${id}.jpg` }) as ContentItem;

test('a watchlist is renamed, ordered and deleted; who may not has it as it was', async () => {
  const sent: unknown[] = [];
  let isRefused = false;
  const send = (method: string) => async (url: string, body: unknown) => {
    // Recorded before the refusal, so the refused request is among those compared at the end.
    sent.push([method, url, body]);
    // Read at the time of the call, which lets the test switch between refusal and consent while
    // the same stub stays in place.
    if (isRefused) throw { status: 403 };
    return { response: { ok: true, status: 204 } };
  };
  const httpService = { baseUrl: '/v2', put: send('PUT'), post: send('POST') };
  DependencyManager.init({ httpService: { ...httpService, delete: send('DELETE') } } as never);
  vi.spyOn(console, 'debug').mockImplementation(() => {});

  const sagas = createSagaMiddleware();
  const reducers = { content: contentReducer, watchlist: editableWatchlistReducer };
  const store = createStore(
    combineReducers(reducers) as unknown as Reducer,
    applyMiddleware(sagas),
  );
  // All watchers must be running before the first request is dispatched, as `takeEvery` does not
  // see earlier actions.
  sagas.run(function* run() {
    yield all(watchlistEditingSagas);
  });
  const list = () => store.getState().watchlist.data.w1;
  const content = [item(1), item(2), item(3)];
  const details = { watchlistExternalId: 'w1', name: 'Mine', content } as never;
  store.dispatch(WatchlistActions.fetchByIdSuccess(details));

  store.dispatch(Editing.renameRequest({ watchlistExternalId: 'w1', name: 'Ours' }));
  await vi.waitFor(() => expect(list().name).toBe('Ours'));
  // Takes the first item to the second place, so 1, 2, 3 becomes 2, 1, 3.
  const reorderedContent = { currentIndex: 0, newIndex: 1 };
  store.dispatch(Editing.reorderContentRequest({ watchlistExternalId: 'w1', reorderedContent }));
  await vi.waitFor(() => expect(list().content).toEqual(['VOD.2', 'VOD.1', 'VOD.3']));
  // The pictures follow the new order as well.
  expect(list().thumbnails[0]).toBe('2.jpg');

  isRefused = true;
  const deletion = Editing.deleteRequest({ watchlistExternalId: 'w1', ownerExternalId: 'o' });
  store.dispatch(deletion);
  await vi.waitFor(() => expect(store.getState().watchlist.error?.status).toBe(403));
  // The store changes only after the service agrees, so the refused watchlist is still there under
  // its new name.
  expect(list().name).toBe('Ours');
  isRefused = false;
  store.dispatch(deletion);
  await vi.waitFor(() => expect(list()).toBeUndefined());
  // Places 0 and 1 are the only ones touched, so item 3 is not sent.
  const moved = ['2', '1'].map((id) => ({ id, contentType: 'VOD' }));
  // The repeated deletion would be the fourth entry and is left out.
  expect(sent.slice(0, 3)).toEqual([
    ['PUT', '/v3/user/watchlist/w1', { name: 'Ours' }],
    ['POST', '/v4/user/watchlist/w1?lastSeen=1', { content: moved }],
    ['DELETE', '/v3/user/watchlist/o/w1', undefined],
  ]);
});
