import { createContext } from 'react';

/** What a card tells all that is drawn inside it. */
type CardContextValue = { isActive: boolean; id?: string };

export const CardContext = createContext<CardContextValue>({ isActive: false });
CardContext.displayName = 'CardContext';

export const CardContextProvider = CardContext.Provider;
