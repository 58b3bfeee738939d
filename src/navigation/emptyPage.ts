import { createContext, useContext, useLayoutEffect } from 'react';

/** Tells the navigator that a page is empty, until the function it gives is called. */
type ReportEmpty = () => () => void;

export const EmptyPageContext = createContext<ReportEmpty | undefined>(undefined);

/**
 * For what stands in for a whole page that has nothing to show yet: the viewer goes on seeing the
 * page before it for a moment.
 */
export function useEmptyPage() {
  const report = useContext(EmptyPageContext);
  useLayoutEffect(() => report?.(), [report]);
}

/** The same for a page whose content is there and not in sight yet. */
export function EmptyPage() {
  useEmptyPage();
  return null;
}
