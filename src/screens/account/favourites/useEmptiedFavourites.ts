import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { ContentActions } from '../../../data/content/actions';
import { ContentSection, Endpoints } from '../../../data/content/enums';
import { contentInitialState } from '../../../data/content/initialState';
import { getStore } from '../../../store';
import { useStore } from '../../../store/useStore';
import { ACCOUNT_CARDS_PER_PAGE } from '../../../theme/grid';

const { FAVOURITE } = ContentSection;

/**
 * After the app was away, all content is gone, and only the sections of the main screens are asked
 * again by themselves. What was shown here before comes back; the first page is the menu's to ask.
 */
export function useEmptiedFavourites(): void {
  const isInFront = useIsFocused();
  const isUntouched = useStore(
    ({ content }) => content.sections[FAVOURITE] === contentInitialState.sections[FAVOURITE],
  );
  const wasLoaded = useRef(false);
  useEffect(() => {
    if (!isUntouched) {
      wasLoaded.current = true;
    } else if (wasLoaded.current && isInFront) {
      wasLoaded.current = false;
      getStore()?.dispatch(
        ContentActions.fetchContentRequest({
          endpoint: Endpoints.FAVOURITE,
          section: FAVOURITE,
          sectionProps: { resultPerPage: ACCOUNT_CARDS_PER_PAGE, bucketPerPage: 1 },
        }),
      );
    }
  }, [isUntouched, isInFront]);
}
