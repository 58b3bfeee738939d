import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { ContentActions } from '../../../data/content/actions';
import type { SectionRequest } from '../../../data/content/api';
import { getStore } from '../../../store';
import { useStore } from '../../../store/useStore';

/**
 * Favourites that got out of date, as while the app was away, are asked for again and stay in sight
 * until then. The first page is the menu's to ask.
 */
export function useFreshFavourites(request: SectionRequest): void {
  const isInFront = useIsFocused();
  const isOutdated = useStore(
    ({ content }) => content.sections[request.section]?.renewal === 'due',
  );
  useEffect(() => {
    if (isOutdated && isInFront) getStore()?.dispatch(ContentActions.renewSectionRequest(request));
  }, [isOutdated, isInFront, request]);
}
