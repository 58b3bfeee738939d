/** The words of fights and what they are called; label keys, not texts. */

export const FighterMediaTypes = {
  BLUE_CORNER: 'BLUE_CORNER',
  RED_CORNER: 'RED_CORNER',
  PROFILE_PHOTO: 'PROFILE_PHOTO',
} as const;
/**
 * The type shares the name of the object, so one import serves as value and as type.
 */
export type FighterMediaTypes = (typeof FighterMediaTypes)[keyof typeof FighterMediaTypes];

export const FightCorner = { RED: 'red', BLUE: 'blue' } as const;

/**
 * The values are field names of the record that transformFighterStats builds, spread over its
 * headerData, lastFight, data and stats groups.
 */
export const FighterStatKey = {
  FIRST_NAME: 'firstName',
  LAST_NAME: 'lastName',
  RECORD: 'record',
  STREAK: 'streak',
  LAST_FIGHT_DATE: 'date',
  RESULT: 'result',
  OUTCOME: 'outcome',
  METHOD: 'method',
  LAST_OPPONENT: 'opponent',
  AGE: 'age',
  HEIGHT: 'height',
  HEIGHT_METRIC: 'heightMetric',
  WEIGHT: 'weight',
  WEIGHT_METRIC: 'weightMetric',
  REACH: 'reach',
  REACH_METRIC: 'reachMetric',
  WINS_BY_KO: 'winsByKo',
  SIG_STRIKES: 'sigStrikes',
  WINS_BY_SUB: 'winsBySub',
  TAKEDOWNS: 'takedowns',
} as const;

/**
 * The keys are the names that a profile carries in winMethod, the values the label keys they turn
 * into. The two can differ by more than case: DQ becomes disqualified.
 */
export const WinMethodLabel = {
  COULD_NOT_CONTINUE: 'couldNotContinue',
  DECISION: 'decision',
  DECISION_MAJORITY: 'decisionMajority',
  DECISION_SPLIT: 'decisionSplit',
  DECISION_UNANIMOUS: 'decisionUnanimous',
  DQ: 'disqualified',
  KO_TKO: 'koTko',
  OTHER: 'other',
  OVERTURNED: 'overturned',
  SUBMISSION: 'submission',
  TKO_STOPPAGE: 'tkoStoppage',
  UNKNOWN: 'unknown',
} as const;
/**
 * The names, not the labels: KO_TKO belongs to it, koTko does not.
 */
export type WinMethod = keyof typeof WinMethodLabel;

export const FightOutcomeLabel = {
  WIN: 'win',
  LOSS: 'loss',
  DRAW: 'draw',
  NO_CONTEST: 'noContest',
} as const;
export type FightOutcome = keyof typeof FightOutcomeLabel;

/**
 * Gives each name its own literal type, so that WinMethod.DQ is typed as 'DQ' and not as string.
 */
type Names<Labels> = { [Name in keyof Labels]: Name };

/**
 * Makes an object whose values equal its keys: { WIN: 'win' } gives { WIN: 'WIN' }. The cast
 * restores the key names, which Object.fromEntries loses.
 */
export const namesOf = <Labels extends object>(labels: Labels) =>
  Object.fromEntries(Object.keys(labels).map((name) => [name, name])) as Names<Labels>;

/**
 * Built from the labels, so a method added there needs no second list.
 */
export const WinMethod = namesOf(WinMethodLabel);
export const FightOutcome = namesOf(FightOutcomeLabel);
