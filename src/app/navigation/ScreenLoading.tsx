import { useEffect, useState } from 'react';
import { HoldFocus } from '../../focus/HoldFocus';
import { useEmptyPage } from '../../navigation/emptyPage';
import { Loader } from '../../ui/components/Loader';

/** Most scripts are there before anyone would notice. */
const PATIENCE_IN_MS = 500;

/** In place of a screen whose script is on its way. Who has tried again is on the page already, and stays. */
export function ScreenLoading({ isRetry }: { isRetry: boolean }) {
  useEmptyPage();
  const [isLate, setIsLate] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsLate(true), PATIENCE_IN_MS);
    return () => clearTimeout(timer);
  }, []);
  return (
    <>
      {isRetry && <HoldFocus />}
      {isLate && <Loader />}
    </>
  );
}
