/*
 * Shares one piece of instruction text, its setter and a language-button flag with the components
 * below it.
 */
import { type ReactNode, useMemo, useState } from 'react';
import { useHasLanguageChoice } from '../frame/languageChoice';
import { PinLoginContext } from '../frame/PinLoginContext';

export function PinLoginContextProvider({ children }: { children?: ReactNode }) {
  const [instructions, setInstructions] = useState('');
  const shouldHideLanguageToggleButton = !useHasLanguageChoice();
  // A stable object keeps context readers from rendering again when nothing but the parent or the
  // children changed.
  const record = useMemo(
    () => ({ instructions, setInstructions, shouldHideLanguageToggleButton }),
    [instructions, shouldHideLanguageToggleButton],
  );
  return <PinLoginContext.Provider value={record}>{children}</PinLoginContext.Provider>;
}
