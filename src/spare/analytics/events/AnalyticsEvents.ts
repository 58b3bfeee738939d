import * as account from '../../../analytics/events/account';
import * as app from '../../../analytics/events/app';
import * as browsing from '../../../analytics/events/browsing';
import * as video from '../../../analytics/events/video';
import * as more from './moreEvents';
import { getUserEngagementEvent } from './userEngagement';

/** Every catalogue under one name. */
export const AnalyticsEvents = {
  ...account,
  ...browsing,
  ...video,
  ...app,
  ...more,
  getUserEngagementEvent,
};
