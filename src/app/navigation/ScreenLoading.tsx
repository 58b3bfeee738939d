import { useEffect, useState } from 'react';
import { useEmptyPage } from '../../navigation/emptyPage';
import { Loader } from '../../ui/components/Loader';

/** Most scripts are there before anyone would notice. */
const PATIENCE_IN_MS = 500;

/** In place of a screen whose script is on its way. */
export function ScreenLoading() {
  useEmptyPage();
  const [isLate, setIsLate] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsLate(true), PATIENCE_IN_MS);
    return () => clearTimeout(timer);
  }, []);
  return isLate ? <Loader /> : null;
}
