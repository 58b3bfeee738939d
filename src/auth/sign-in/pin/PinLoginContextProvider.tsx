import { type ReactNode, useMemo, useState } from 'react';
import { useRealmData } from '../../../core/realm/realmContext';
import { PinLoginContext } from '../frame/PinLoginContext';

export function PinLoginContextProvider({ children }: { children?: ReactNode }) {
  const { languages = [] } = useRealmData();
  const [instructions, setInstructions] = useState('');
  const shouldHideLanguageToggleButton = languages.length < 2;
  const record = useMemo(
    () => ({ instructions, setInstructions, shouldHideLanguageToggleButton }),
    [instructions, shouldHideLanguageToggleButton],
  );
  return <PinLoginContext.Provider value={record}>{children}</PinLoginContext.Provider>;
}
