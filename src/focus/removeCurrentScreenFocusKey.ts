import { getActiveRoute } from '../navigation/navigationService';
import { screenFocusKeys } from './state';

/** The screen in front forgets where its focus was. */
export function removeCurrentScreenFocusKey(): void {
  const key = getActiveRoute()?.key;
  if (key) screenFocusKeys.delete(key);
}
