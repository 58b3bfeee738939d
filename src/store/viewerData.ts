import type { Reducer } from 'redux';
import { createAction } from '../data/core/createAction';

export const FORGET_VIEWER = '[Store] FORGET_VIEWER';

/** Dispatched last on logout: what one viewer's slices held never shows to the next. */
export const forgetViewer = () => createAction(FORGET_VIEWER);

/** The slices that no other action of the logout empties. */
const VIEWER_SLICES = ['account', 'watchlist'];

/** Lets those slices start again from their first state, whatever their own reducers know. */
export function withForgettableViewer<State extends object>(
  reducer: Reducer<State>,
): Reducer<State> {
  return (state, action) => {
    if (action.type !== FORGET_VIEWER || !state) return reducer(state, action);
    const others = Object.entries(state).filter(([key]) => !VIEWER_SLICES.includes(key));
    return reducer(Object.fromEntries(others) as State, action);
  };
}
