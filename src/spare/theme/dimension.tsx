/*
 * Shares the window and screen sizes through a React context, for hooks and for a consumer
 * component.
 */
import { createContext, type ReactNode, useContext, useEffect, useState } from 'react';
import { Dimensions } from 'react-native';

/**
 * Read once, when the module loads; without a provider above, readers keep these values.
 */
const Context = createContext({
  window: Dimensions.get('window'),
  screen: Dimensions.get('screen'),
});

/** Keeps the sizes of window and screen current for everything below. */
function Provider({ children }: { children: ReactNode }) {
  // The context gives only the first value; later ones come from the listener.
  const [sizes, setSizes] = useState(useContext(Context));
  useEffect(() => {
    const subscription = Dimensions.addEventListener('change', setSizes);
    return () => subscription.remove();
  }, []);
  return <Context.Provider value={sizes}>{children}</Context.Provider>;
}

export const DimensionContext = { Provider, Consumer: Context.Consumer };

export const useDimension = () => useContext(Context);
