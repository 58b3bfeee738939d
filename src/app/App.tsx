/*
 * Starts crash reporting on import, before anything renders inside the error boundary.
 */
import { init } from '../core/log/crashReporting';
import { ErrorBoundary } from '../focus/ErrorBoundary';
import { BaseApp } from './BaseApp';

init();

export const App = () => (
  <ErrorBoundary isFocusRestorable={false}>
    <BaseApp />
  </ErrorBoundary>
);
