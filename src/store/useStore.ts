import { useSelector } from 'react-redux';
import type { RootState } from './rootReducers';

/** What the selector picks of the store; draws again when that changes, by identity if not told else. */
export const useStore = <Value>(
  selector: (state: RootState) => Value,
  isEqual?: (left: Value, right: Value) => boolean,
): Value => useSelector(selector, isEqual);
