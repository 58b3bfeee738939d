import { createContext, type ReactNode, useContext } from 'react';
import { type KitTheme, theme as kitTheme } from './theme';

const ThemeContext = createContext<KitTheme>(kitTheme);

/** Styles every kit component inside it; records do not merge, the nearest counts. */
export const ThemeProvider = ({ theme, children }: { theme: KitTheme; children?: ReactNode }) => (
  <ThemeContext.Provider value={theme}>{children}</ThemeContext.Provider>
);

export const useTheme = () => useContext(ThemeContext);
