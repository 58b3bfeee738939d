import { BaseApp } from './BaseApp';
import { init } from './services/crashReporting';
import { ErrorBoundary } from './services/ErrorBoundary';

init();

export const App = () => (
  <ErrorBoundary isFocusRestorable={false}>
    <BaseApp />
  </ErrorBoundary>
);
