/** Which programmes of the guide the tenant gives a live badge (`displayEpgLiveBadge`). */
export const LiveNowBadgeStatus = {
  LIVE_PROGRAMMES_ONLY: 'LIVE_PROGRAMMES_ONLY',
  ANY_PROGRAMME: 'ANY_PROGRAMME',
  NONE: 'NONE',
} as const;
