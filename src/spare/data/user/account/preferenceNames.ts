/** Names of preferences. Those for push messages and subtitles are no fields of the record. */
export const UserPreferences = {
  LANGUAGE: 'language',
  IS_SUBSCRIBED_TO_NEWSLETTER: 'newsletterSubscription',
  IS_EMAIL_NOTIFICATION_ENABLED: 'notificationEmail',
  IS_LIVE_NOTIFICATION_ENABLED: 'notificationLive',
  IS_PUSH_NOTIFICATION_ENABLED: 'notificaitonPush',
  SUBTITLE_LANGUAGE: 'subTitleLanguage',
  IS_SUBTITILES_ENABLED: 'subTitles',
  USE_MOBILE_DATA: 'videoMobileData',
  USE_VIDEO_SOCIAL: 'videoSocial',
} as const;
