import type { ComponentType, ReactNode } from 'react';
import { StyleSheet, AppRegistry as WebAppRegistry, View as WebView } from 'react-native-web';
import { I18nManager } from './I18nManager';

type WebRegistry = {
  registerComponent(appKey: string, provider: () => ComponentType): string;
  runApplication(appKey: string, parameters: { rootTag: Element; initialProps?: object }): unknown;
  setWrapperComponentProvider(provider: () => ComponentType<{ children: ReactNode }>): void;
};

const registry = WebAppRegistry as unknown as WebRegistry;
const direction = I18nManager.isRTL ? 'rtl' : 'ltr';

/** Tells the styles of all views which side the start is on. */
const WithDirection = ({ children }: { children: ReactNode }) => (
  <WebView {...{ dir: direction }} style={styles.root}>
    {children}
  </WebView>
);

registry.setWrapperComponentProvider(() => WithDirection);

/** Each app gets a root of its own, in front of those that run already. */
function createRoot(appKey: string) {
  const root = document.createElement('div');
  root.id = appKey;
  root.style.cssText =
    'position: fixed; top: 0; right: 0; bottom: 0; left: 0; display: flex; pointer-events: none';
  document.body.append(root);
  return root;
}

const registrationListeners = new Set<(appKey: string) => void>();

/** Tells of every app that is registered from now on, also in place of an older one. */
export function onAppRegistered(listener: (appKey: string) => void) {
  registrationListeners.add(listener);
  return () => void registrationListeners.delete(listener);
}

export const AppRegistry = Object.assign(Object.create(WebAppRegistry), {
  registerComponent(appKey: string, provider: () => ComponentType) {
    registry.registerComponent(appKey, provider);
    for (const listener of [...registrationListeners]) listener(appKey);
    return appKey;
  },
  runApplication: (appKey: string, parameters: { rootTag?: Element; initialProps?: object } = {}) =>
    registry.runApplication(appKey, {
      ...parameters,
      rootTag: parameters.rootTag ?? createRoot(appKey),
    }),
}) as typeof WebAppRegistry;

const styles = StyleSheet.create({ root: { flex: 1, pointerEvents: 'box-none' } });
