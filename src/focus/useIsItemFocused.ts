import { useCallback, useState } from 'react';

/** Whether an element holds focus, as its `onFocusChange` tells. */
export function useIsItemFocused() {
  const [isFocused, setIsFocused] = useState(false);
  const onFocusChange = useCallback((focused: boolean) => setIsFocused(focused), []);
  return { isFocused, onFocusChange };
}
