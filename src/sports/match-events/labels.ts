/*
 * Turns an event type, and for the start or end of a phase also its period, into a label key. The
 * two phase types are settled first from tables of their own, and the rest go to the general
 * table.
 */
import { EventType, PeriodName } from './types';

const LABELS: Partial<Record<string, string>> = {
  [EventType.GOAL]: 'matchEventGoal',
  [EventType.GOAL_OWN]: 'matchEventGoalOwn',
  [EventType.GOAL_PENALTY]: 'matchEventGoalPenalty',
  [EventType.INJURY_TIME]: 'matchEventInjuryTime',
  [EventType.PENALTY_MISSED]: 'matchEventPenaltyMissed',
  [EventType.PENALTY_SCORED]: 'matchEventPenaltyScored',
  [EventType.RED_CARD]: 'matchEventRedCard',
  [EventType.RED_YELLOW_CARD]: 'matchEventRedYellowCard',
  [EventType.SUBSTITUTION]: 'matchEventSubstitution',
  [EventType.YELLOW_CARD]: 'matchEventYellowCard',
};

const START_LABELS: Partial<Record<string, string>> = {
  [PeriodName.FIRST_HALF]: 'matchEventStartFirstHalf',
  [PeriodName.SECOND_HALF]: 'matchEventStartSecondHalf',
  [PeriodName.EXTRA_TIME_FIRST_HALF]: 'matchEventStartExtraFirstHalf',
  [PeriodName.EXTRA_TIME_SECOND_HALF]: 'matchEventStartExtraSecondHalf',
  [PeriodName.PENALTY]: 'matchEventStartPenalty',
};

/**
 * Extra time shares its keys with normal time here, unlike in START_LABELS, where each period has
 * its own.
 */
const END_LABELS: Partial<Record<string, string>> = {
  [PeriodName.FIRST_HALF]: 'matchEventHalfTime',
  [PeriodName.SECOND_HALF]: 'matchEventFullTime',
  [PeriodName.EXTRA_TIME_FIRST_HALF]: 'matchEventHalfTime',
  [PeriodName.EXTRA_TIME_SECOND_HALF]: 'matchEventFullTime',
  [PeriodName.PENALTY]: 'matchEventPenaltyEnded',
};

/** Nothing for what a newer service may send. */
export function eventTypeToLabel(type: string, period = ''): string | undefined {
  // Has to return here even when the period is not in the table, as LABELS has no entry for either
  // phase type.
  if (type === EventType.START_PHASE) return START_LABELS[period];
  if (type === EventType.END_PHASE) return END_LABELS[period];
  return LABELS[type];
}
