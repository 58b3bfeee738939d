/*
 * Carries the layout direction through React context, which only web-based platforms read;
 * elsewhere `I18nManager` decides and the provider's value has no effect.
 */
import { createContext, type ReactNode, useContext, useMemo } from 'react';
import { I18nManager } from 'react-native';
import { Platform } from '../core/platform/Platform';

const RTLContext = createContext({ isRTL: false });

export function RTLContextProvider({ value, children }: { value: boolean; children?: ReactNode }) {
  // Keeps the same object while `value` is unchanged, sparing readers needless renders.
  const record = useMemo(() => ({ isRTL: value }), [value]);
  return <RTLContext.Provider value={record}>{children}</RTLContext.Provider>;
}

/** Whether the layout runs from right to left. */
export function useIsRTL(): boolean {
  const { isRTL } = useContext(RTLContext);
  return Platform.isWebBased ? isRTL : I18nManager.isRTL;
}
