import { useCallback, useEffect, useState } from 'react';
import { isVirtualisedListRoute } from '../../../app/navigation/navigationService';
import { NavigationDirection } from '../../../focus/remoteKeys';
import { useIsRTL } from '../../../i18n/RTLContext';

const KEEP_LAST_IN_MS = 500;

/**
 * Where focus may not leave a row on web televisions: cards before the focused one may not be drawn,
 * and the sidebar is not meant; nor is there anything below the last row, even while more rows come.
 */
export function useRowBoundary(isLastBucket: boolean) {
  const isRTL = useIsRTL();
  const [isFirstFocused, setIsFirstFocused] = useState(true);
  const [wasLast, setWasLast] = useState(isLastBucket);
  if (isLastBucket && !wasLast) setWasLast(true);

  useEffect(() => {
    if (isLastBucket) return undefined;
    const timer = setTimeout(() => setWasLast(false), KEEP_LAST_IN_MS);
    return () => clearTimeout(timer);
  }, [isLastBucket]);

  const onIndexFocusChange = useCallback((index: number, isFocused: boolean) => {
    if (isFocused && isVirtualisedListRoute()) setIsFirstFocused(index === 0);
  }, []);

  const focusBoundaryDirections = [
    ...(wasLast ? [NavigationDirection.DOWN] : []),
    ...(isFirstFocused ? [] : [isRTL ? NavigationDirection.RIGHT : NavigationDirection.LEFT]),
  ];
  return {
    boundary: {
      isFocusBoundary: isVirtualisedListRoute() && focusBoundaryDirections.length > 0,
      focusBoundaryDirections,
    },
    onIndexFocusChange,
  };
}
