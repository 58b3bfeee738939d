import { useCallback, useState } from 'react';
import { NavigationDirection } from '../focus/remoteKeys';
import { useIsRTL } from '../i18n/RTLContext';
import { isVirtualisedListRoute } from '../navigation/navigationService';

/**
 * Where focus may not leave a row on web televisions: cards before the focused one may not be drawn,
 * and the sidebar is not meant; nor is there anything below the last row.
 */
export function useRowBoundary(isLastBucket: boolean) {
  const isRTL = useIsRTL();
  const [isFirstFocused, setIsFirstFocused] = useState(true);

  const onIndexFocusChange = useCallback((index: number, isFocused: boolean) => {
    if (isFocused && isVirtualisedListRoute()) setIsFirstFocused(index === 0);
  }, []);

  const focusBoundaryDirections = [
    ...(isLastBucket ? [NavigationDirection.DOWN] : []),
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
