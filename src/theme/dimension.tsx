/*
 * Shares the window and screen sizes through a context, which the provider updates whenever the
 * platform reports a change.
 */
import { createContext, type ReactNode, useContext, useEffect, useState } from 'react';
import { Dimensions, type ScaledSize } from 'react-native';

type Sizes = { window: ScaledSize; screen: ScaledSize };

/**
 * Read when the module loads; without a provider above, readers keep these sizes.
 */
const Context = createContext<Sizes>({
  window: Dimensions.get('window'),
  screen: Dimensions.get('screen'),
});

/** Keeps the sizes of window and screen current for everything below. */
export function DimensionContextProvider({ children }: { children: ReactNode }) {
  const [sizes, setSizes] = useState(useContext(Context));
  useEffect(() => {
    // The event carries window and screen together, so setSizes can take it as it is.
    const subscription = Dimensions.addEventListener('change', setSizes);
    return () => subscription.remove();
  }, []);
  return <Context.Provider value={sizes}>{children}</Context.Provider>;
}

export const DimensionContext = {
  Provider: DimensionContextProvider,
  Consumer: Context.Consumer,
};

export const useDimension = () => useContext(Context);
