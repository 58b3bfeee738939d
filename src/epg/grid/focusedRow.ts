/** The row of a page that has focus, told only to those who ask for it: a move redraws no row. */
export function createFocusedRow() {
  let focused: number | null = null;
  const listeners = new Set<() => void>();
  return {
    get: () => focused,
    set(index: number | null) {
      focused = index;
      for (const listener of listeners) listener();
    },
    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => {
        listeners.delete(listener);
      };
    },
  };
}

export type FocusedRow = ReturnType<typeof createFocusedRow>;
