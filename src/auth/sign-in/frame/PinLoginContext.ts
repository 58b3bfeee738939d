import { createContext } from 'react';

/** What the PIN panel and the header above it know of each other. */
export const PinLoginContext = createContext({
  /** Spoken with the language button; empty until the panel has a PIN to explain. */
  instructions: '',
  setInstructions: (_instructions: string) => {},
  shouldHideLanguageToggleButton: true,
});
