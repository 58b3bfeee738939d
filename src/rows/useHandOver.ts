import { useEffect, useLayoutEffect, useState } from 'react';
import { useFocus } from '../focus/FocusContext';

export type StandIn = {
  /** The row's place on the page. */
  index: number;
  /** The row is there. */
  isDrawn: boolean;
  onRowFocusChange: (index: number) => void;
};

/** What stands in for a row takes focus, and goes when it has handed it on to the row. */
export function useHandOver({ index, isDrawn, onRowFocusChange }: StandIn, rowKey: string) {
  const { setFocus } = useFocus();
  const [isFocused, onFocusChange] = useState(false);
  useEffect(() => {
    if (isFocused) onRowFocusChange(index);
  }, [isFocused, onRowFocusChange, index]);
  // With the row, before a key can come in between.
  useLayoutEffect(() => {
    if (isFocused && isDrawn) setFocus(rowKey);
  }, [isFocused, isDrawn, rowKey, setFocus]);
  return { isNeeded: !isDrawn || isFocused, onFocusChange };
}
