import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { ContentSection } from '../../../data/content/enums';
import { contentInitialState } from '../../../data/content/initialState';
import { useStore } from '../../../store/useStore';

const { FAVOURITE } = ContentSection;

/**
 * After the app was away, all content is gone, and only the sections of the main screens are asked
 * again by themselves. What was shown here before comes back; the first page is the menu's to ask.
 */
export function useEmptiedFavourites(reload: () => void): void {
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
      reload();
    }
  }, [isUntouched, isInFront, reload]);
}
