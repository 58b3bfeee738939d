import { NavigationContainer, NavigationIndependentTree } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { getStore } from '../../store';

/** Around parts of the app that the player draws as roots of their own, outside the app's tree. */
export function BaseAppContextWrapper({ children }: { children: ReactNode }) {
  const store = getStore();
  if (!store) return null;
  return (
    <Provider store={store}>
      <NavigationIndependentTree>
        <NavigationContainer>{children}</NavigationContainer>
      </NavigationIndependentTree>
    </Provider>
  );
}
