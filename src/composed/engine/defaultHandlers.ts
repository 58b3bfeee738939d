/*
 * Maps action types to functions that write to the debug console and change nothing.
 */
import { ActionType } from '../../plenar/elements';
import type { Handlers } from './types';

/**
 * Label and data are separate arguments, so an object stays open to inspection in the console.
 */
const logData = (data: unknown) => console.debug('action handler: ', data);

/** Until a screen has its own, actions are only written down. */
export const DEFAULT_HANDLERS: Handlers = {
  [ActionType.APPLY_FILTER]: logData,
  [ActionType.CARDLIST_PAGE_NEXT]: logData,
  [ActionType.CLEAR_FILTERS]: logData,
  // Ignores its argument: the log names the toggle but not its data.
  [ActionType.TOGGLE_FILTER]: () => console.debug('action handler - TOGGLE_FILTER '),
  [ActionType.TOGGLE_SORT]: () => console.debug('action handler - TOGGLE_SORT '),
  [ActionType.FAVOURITES]: logData,
  [ActionType.TRAILER]: logData,
  [ActionType.PLAY]: logData,
  [ActionType.SIGN_IN]: logData,
  [ActionType.RESTART]: logData,
  [ActionType.SHARE]: logData,
  [ActionType.WATCHLIST]: logData,
  [ActionType.ROUTE]: logData,
  [ActionType.SEARCH]: logData,
  [ActionType.SORT]: logData,
};
