import { applyMiddleware, legacy_createStore as createStore } from 'redux';
import createSagaMiddleware from 'redux-saga';
import { all } from 'redux-saga/effects';
import { expect, test, vi } from 'vitest';
import { DependencyManager, type Services } from '../../../../core/DependencyManager';
import { Http } from '../../../../core/http/Http';
import { createMemoryStorageProvider } from '../../../../core/storage/providers';
import { PinLoginActions, pinLoginSagas } from './pinLogin';

const SESSION = { session: { tokens: { authToken: 'a', refreshToken: 'r' } } };

test.each([
  ['that the service confirms', SESSION, 204, true],
  ['that the service refuses', SESSION, 403, false],
  ['without a session, which is not sent,', undefined, 204, false],
])("another television's PIN %s", async (_, authentication, status, isDone) => {
  vi.spyOn(console, 'debug').mockImplementation(() => {});
  const sent: unknown[] = [];
  const httpService = new Http({
    baseUrl: 'http://tv/api/v2',
    storageProvider: createMemoryStorageProvider(),
    async driver(url, { body }) {
      sent.push([url, body]);
      return new Response(null, { status });
    },
  });
  DependencyManager.init({ httpService } as Services);
  const sagas = createSagaMiddleware();
  const store = createStore(() => ({ authentication }), applyMiddleware(sagas));
  sagas.run(function* run() {
    yield all(pinLoginSagas);
  });
  const told = await new Promise((callback) => {
    store.dispatch(PinLoginActions.pinLoginRequest({ pin: '1234', callback }));
  });
  expect(told).toBe(isDone);
  const body = '{"pin":"1234","refreshToken":"r"}';
  expect(sent).toEqual(authentication ? [['http://tv/api/v2/token/alt/pin/redeem', body]] : []);
});
