import * as account from './account';
import * as app from './app';
import * as browsing from './browsing';
import { getUserEngagementEvent } from './userEngagement';
import * as video from './video';

/** Every catalogue under one name. */
export const AnalyticsEvents = {
  ...account,
  ...browsing,
  ...video,
  ...app,
  getUserEngagementEvent,
};
