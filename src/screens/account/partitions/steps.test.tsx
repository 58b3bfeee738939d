// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { Provider } from 'react-redux';
import { applyMiddleware, combineReducers, legacy_createStore as createStore } from 'redux';
import createSagaMiddleware from 'redux-saga';
import { all } from 'redux-saga/effects';
import { expect, onTestFinished, test, vi } from 'vitest';
import { DependencyManager, type Services } from '../../../core/DependencyManager';
import { Http } from '../../../core/http/Http';
import { createMemoryStorageProvider } from '../../../core/storage/providers';
import { partitionsReducer } from '../../../data/user/partitions/reducer';
import { partitionsSagas } from '../../../data/user/partitions/sagas';
import type { PartitionType } from '../../../data/user/partitions/types';
import { type AppStore, setStore } from '../../../store';
import { savePartitions } from './savePartitions';
import { toChangeRecord } from './selection';
import { type PartitionsOptions, usePartitions } from './usePartitions';

// Tells React that updates are wrapped in `act`; without it React warns about the environment.
Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });

/**
 * Each type has the options a, b and c, and its name doubles as the mapping key, which is why the
 * saved records below are keyed by `team` and `league`.
 */
const type = (name: string, maxOptions: number, held: string): PartitionType => ({
  name,
  displayName: name,
  mappingKey: name,
  minOptions: 0,
  maxOptions,
  userCanChangePartitions: 'ALLOWED',
  options: {
    items: [...'abc'].map((value) => ({
      value,
      displayName: value,
      status: held.includes(value) ? 'SELECTED' : 'AVAILABLE',
    })),
    pagingResponse: { lastSeen: '', moreDataAvailable: false },
  },
});

/**
 * A cursor for the next page also means that there is one; without it the list ends here.
 */
const page = (items: PartitionType[], next = '') => ({
  items,
  pagingResponse: { lastSeen: next, moreDataAvailable: Boolean(next) },
});

type Flow = ReturnType<typeof usePartitions>;

/**
 * Draws nothing: it runs the hook inside the provider and hands out its result on each render.
 */
function Steps({ tell, ...options }: PartitionsOptions & { tell: (flow: Flow) => void }) {
  tell(usePartitions(options));
  return null;
}

/**
 * Leaves out `onRefused`, so a failed save has to show through the store's own error state.
 */
const submitPartitions: PartitionsOptions['submitPartitions'] = (changes, onSaved) =>
  savePartitions(changes, { onSaved });

/** The flow over the real slice and a service that holds two pages of types. */
async function start(options: PartitionsOptions, isNextPageRefused = false) {
  const saved: unknown[] = [];
  // The driver reads these flags at the time of each request, so a test can change the service's
  // behaviour halfway.
  const service = { refuses: false, isNextPageRefused, isReady: Promise.resolve() };
  const httpService = new Http({
    baseUrl: 'http://tv/api/v2',
    storageProvider: createMemoryStorageProvider(),
    async driver(url, { method, body }) {
      if (method === 'PUT') {
        // Recorded before the wait, so `saved` shows what was sent even while no answer has come.
        saved.push(JSON.parse(String(body)));
        await service.isReady;
      }
      const isNext = url.includes('lastSeen');
      // The first page holds a single choice, the next one a type that allows two; both start with
      // a selected.
      const answer = isNext ? page([type('league', 2, 'a')]) : page([type('team', 1, 'a')], 'team');
      // A save needs a token in its answer, as `savePartitions` takes anything else for a refusal.
      return new Response(JSON.stringify(method === 'PUT' ? { authorisationToken: 't' } : answer), {
        status: service.refuses || (isNext && service.isNextPageRefused) ? 500 : 200,
        headers: { 'content-type': 'application/json' },
      });
    },
  });
  DependencyManager.init({
    httpService,
    storageService: createMemoryStorageProvider(),
  } as unknown as Services);
  vi.spyOn(console, 'debug').mockImplementation(() => {});
  const sagas = createSagaMiddleware();
  const store = createStore(
    combineReducers({ partitions: partitionsReducer }) as never,
    applyMiddleware(sagas),
  ) as unknown as AppStore;
  sagas.run(function* run() {
    yield all(partitionsSagas);
  });
  // The hook and `savePartitions` dispatch through the global store, so it must be the one given
  // to the provider, and be set before the first render.
  setStore(store);

  let flow: Flow | undefined;
  // Keeps the latest render's result. The handlers close over the state of their render, so an
  // older one would work with outdated choices.
  const tell = (now: Flow) => {
    flow = now;
  };
  const root = createRoot(globalThis.document.createElement('div'));
  // Unmounting also runs the hook's cleanup, which clears the partitions.
  onTestFinished(() => act(() => root.unmount()));
  const settle = (work: () => void) =>
    act(async () => {
      work();
      // A short real wait inside `act` lets the requests, sagas and resulting renders finish
      // before a test looks.
      await new Promise((resolve) => setTimeout(resolve, 20));
    });
  await settle(() =>
    root.render(
      <Provider store={store}>
        <Steps tell={tell} submitPartitions={submitPartitions} {...options} />
      </Provider>,
    ),
  );
  const read = () => {
    if (!flow) throw new Error('Nothing was drawn');
    return flow;
  };
  return {
    read,
    saved,
    service,
    // Reads the flow when the work starts, so each step of a test acts on the newest handlers.
    act: (work: (now: Flow) => void) => settle(() => work(read())),
  };
}

// Pressing b replaces a in the single choice and moves on to index 1. There c joins a, and as two
// are allowed the step waits for `goOn`. The save then lists the full choice, a included, with
// nothing to delete.
test('steps: a single choice leads on, and the last step saves what is chosen of all', async () => {
  const steps = await start({});
  await steps.act((flow) => flow.press('b'));
  expect(steps.read()).toMatchObject({ index: 1, selected: ['a'] });
  await steps.act((flow) => flow.press('c'));
  expect(steps.saved).toEqual([]);
  await steps.act((flow) => flow.goOn());
  expect(steps.saved).toEqual([
    { partitionDataToAdd: { team: ['b'], league: ['a', 'c'] }, partitionDataToDelete: {} },
  ]);
});

// The next page is wanted at once, since the first type is also the last one loaded. After its
// failure the press on b asks for it again instead of saving; the step stays at 0, so b is still
// shown as selected.
test('steps: the next one is asked for again when it could not be loaded, and nothing is saved', async () => {
  const steps = await start({}, true);
  expect(steps.read().hasLoadingError).toBe(true);
  steps.service.isNextPageRefused = false;
  await steps.act((flow) => flow.press('b'));
  expect(steps.read()).toMatchObject({ selected: ['b'], hasLoadingError: false });
  expect(steps.read().types).toHaveLength(2);
  expect(steps.saved).toEqual([]);
});

// Pressing a takes it away, and a removal does not lead on by itself. With nothing chosen, `goOn`
// still finds that more types are due and loads them.
test('steps: a choice taken back after a failure does not make the step the last one', async () => {
  const steps = await start({}, true);
  await steps.act((flow) => flow.press('a'));
  steps.service.isNextPageRefused = false;
  await steps.act((flow) => flow.goOn());
  expect(steps.saved).toEqual([]);
  expect(steps.read().types).toHaveLength(2);
});

// Without changes there is no difference to send, so the first `goOn` saves nothing. Later league
// goes from a to a, b and then b, which gives one addition and one deletion; team appears with
// empty lists. After the refusal the presses remain in the hook's changes, so b stays selected.
test('editing: only what differs is saved, and a refused save keeps the choice', async () => {
  const editing = await start({ isEditingMode: true });
  await editing.act((flow) => flow.goOn());
  expect(editing.saved).toEqual([]);

  editing.service.refuses = true;
  await editing.act((flow) => flow.selectType(1));
  await editing.act((flow) => flow.press('b'));
  await editing.act((flow) => flow.press('a'));
  await editing.act((flow) => flow.goOn());
  const change = {
    partitionDataToAdd: { team: [], league: ['b'] },
    partitionDataToDelete: { team: [], league: ['a'] },
  };
  expect(editing.saved).toEqual([change]);
  expect(editing.read()).toMatchObject({ selected: ['b'], hasSavingError: true, canGoOn: false });
});

test('quick choices are sent one after the other, so that the service ends with the last', async () => {
  const submitChange: PartitionsOptions['submitChange'] = (change, onRefused) =>
    savePartitions(toChangeRecord(change), { onRefused });
  const editing = await start({ isEditingMode: true, submitChange });
  let answer = () => {};
  // Holds back the answer to every save until `answer` is called; it has to be in place before the
  // first press.
  editing.service.isReady = new Promise((resolve) => {
    answer = resolve;
  });
  await editing.act((flow) => flow.press('b'));
  await editing.act((flow) => flow.press('c'));
  const sent = (value: string) => ({
    partitionDataToAdd: { team: [value] },
    partitionDataToDelete: { team: [] },
  });
  // The second press is already made, yet its request waits for the first answer. Sent side by
  // side, the two could arrive in the wrong order and leave b as the final choice.
  expect(editing.saved).toEqual([sent('b')]);
  await editing.act(answer);
  expect(editing.saved).toEqual([sent('b'), sent('c')]);
  expect(editing.read().selected).toEqual(['c']);
});
