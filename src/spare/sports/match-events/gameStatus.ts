/** How far a match has got, as the service says it. */
export const GameStatus = {
  UPCOMING: 'UPCOMING',
  LIVE: 'LIVE',
  DVR: 'LIVEDVR',
  FINAL: 'FINAL',
  PENDING: 'PENDING',
  SCHEDULED: 'SCHEDULED',
  INPROGRESS: 'INPROGRESS',
  BREAK: 'BREAK',
  AWARDED: 'AWARDED',
  POSTPONED: 'POSTPONED',
  CANCELED: 'CANCELED',
  SUSPENDED: 'SUSPENDED',
} as const;
