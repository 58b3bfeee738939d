import type { Reducer } from 'redux';
import { upcomingReducer } from '../../data/content/upcoming/reducer';
import { upcomingSagas } from '../../data/content/upcoming/sagas';
import { getStore } from '../../store';
import { injectGeneratorSaga } from '../../store/injectors';

/** The store learns of upcoming events when the first guest is welcomed. */
export function addUpcomingSlice(): void {
  getStore()?.injectReducer('upcoming', upcomingReducer as Reducer);
  injectGeneratorSaga('upcoming', upcomingSagas);
}
