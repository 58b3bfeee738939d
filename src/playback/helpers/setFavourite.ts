/*
 * Dispatches one request to set or clear an item's favourite mark; without a store nothing happens
 * and `onFailure` is not called.
 */
import { ContentActions } from '../../data/content/actions';
import type { EContentType } from '../../data/content/enums';
import type { Id } from '../../data/content/types';
import { getStore } from '../../store';

export function setFavourite(
  id: Id,
  type: EContentType,
  favourite: boolean,
  onFailure?: () => void,
): void {
  getStore()?.dispatch(ContentActions.favouriteContentRequest({ id, type, favourite, onFailure }));
}
