import { useSelector } from 'react-redux';
import type { RootState } from './rootReducers';

/** What the selector picks of the store; draws again when that changes. */
export const useStore = <Value>(selector: (state: RootState) => Value): Value =>
  useSelector(selector);
