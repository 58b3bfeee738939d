import type { Id } from '../../data/content/types';

export const EventType = {
  END_PHASE: 'END_PHASE',
  GOAL: 'GOAL',
  GOAL_OWN: 'GOAL_OWN',
  GOAL_PENALTY: 'GOAL_PENALTY',
  INJURY_TIME: 'INJURY_TIME',
  PENALTY_MISSED: 'PENALTY_MISSED',
  PENALTY_SCORED: 'PENALTY_SCORED',
  RED_CARD: 'RED_CARD',
  RED_YELLOW_CARD: 'RED_YELLOW_CARD',
  START_PHASE: 'START_PHASE',
  SUBSTITUTION: 'SUBSTITUTION',
  YELLOW_CARD: 'YELLOW_CARD',
} as const;
export type EventType = (typeof EventType)[keyof typeof EventType];

export const PeriodName = {
  FIRST_HALF: 'FIRST_HALF',
  SECOND_HALF: 'SECOND_HALF',
  EXTRA_TIME_FIRST_HALF: 'EXTRA_TIME_FIRST_HALF',
  EXTRA_TIME_SECOND_HALF: 'EXTRA_TIME_SECOND_HALF',
  PENALTY: 'PENALTY',
} as const;
export type PeriodName = (typeof PeriodName)[keyof typeof PeriodName];

type Player = { lastName?: string };

/** One event of a match, from the service's answer or from a live message. */
export type MatchEventRecord = {
  id: Id;
  type: EventType;
  periodName?: PeriodName;
  gameClockSec?: number;
  /** Minutes of added time. */
  injuryMinute?: number;
  /** When it happened, for live streams. */
  time?: string | number;
  /** Where it is in the recording, in seconds. */
  vodTime?: number;
  /** The club concerned. */
  teamFromId?: Id;
  /** The player concerned; the one going off in a substitution. */
  playerFrom?: Player;
  /** The one coming on. */
  playerTo?: Player;
};

type Team = { id: Id; logo?: string };

export type MatchInitialData = {
  homeTeam: Team;
  awayTeam: Team;
  events?: MatchEventRecord[];
};
