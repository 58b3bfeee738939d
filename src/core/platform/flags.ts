/** Switches of this build. */
export const FLAGS = {
  /** The player's menu offers the programme guide. */
  epg: true,
  /** The player's menu offers an event's fights. */
  fighterStats: true,
  /** Links of the web count as links of the app. */
  universalLinks: false,
  showCookieNotification: false,
} as const;
