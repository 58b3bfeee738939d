/** What the reports use of the library: named here, the build leaves out the rest. */
export {
  addBreadcrumb,
  browserTracingIntegration,
  captureException,
  captureMessage,
  getClient,
  init,
  setTag,
  setTags,
  setUser,
  startBrowserTracingNavigationSpan,
} from '@sentry/react';
