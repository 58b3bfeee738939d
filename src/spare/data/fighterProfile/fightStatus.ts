import { namesOf } from '../../../data/fighterProfile/enums';
import { labelIn } from '../../../data/fighterProfile/transform';

/** What can be said of a fight in progress; label keys, not texts. */
export const FightStatusLabel = {
  FIGHT_COMPLETE: 'fightComplete',
  FIGHT_OPEN: 'fightOpen',
  FIGHT_OVER: 'fightOver',
  KNOCKDOWN: 'fightKnockdown',
  PAUSE: 'fightPause',
  PAUSE_REASON_DOCTOR: 'fightPauseReasonDoctor',
  PAUSE_REASON_EYE_POKE: 'fightPauseReasonEyePoke',
  PAUSE_REASON_GENERIC: 'fightPauseReasonGeneric',
  PAUSE_REASON_LOW_BLOW: 'fightPauseReasonLowBlow',
  POSITION: 'fightPosition',
  RESULTS: 'fightResults',
  REVERSAL: 'fightReversal',
  ROUND_END: 'fightRoundEnd',
  ROUND_PAUSE: 'fightRoundPauseGeneric',
  ROUND_START: 'fightRoundStart',
  ROUND_UNPAUSE: 'fightRoundUnpause',
  STANDUP: 'fightStandup',
  STAREDOWN: 'fightStareDown',
  STOP: 'fightStop',
  STRIKE: 'fightStrike',
  SUBMISSION: 'fightSubmission',
  SUBMISSION_ATTEMPT: 'fightSubmissionAttempt',
  TAKEDOWN: 'fightTakedown',
  TAKEDOWN_ATTEMPT: 'fightTakedownAttempt',
  TALE_OF_THE_TAPE: 'fightTot',
  UNKNOWN: 'fightUnknown',
  UNOFFICIAL_WINNER_DECISION: 'fightUnofficialWinnerDecision',
  UNOFFICIAL_WINNER_KOTKO: 'fightUnofficialWinnerKOTKO',
  // The service's label key is spelled so.
  UNOFFICIAL_WINNER_SUBMISSION: 'fightUnoficcialWinnerSubmission',
  WALKOUT: 'fightWalkout',
} as const;
export type FightStatus = keyof typeof FightStatusLabel;

export const FightStatus = namesOf(FightStatusLabel);
export const mapFightStatus = labelIn<FightStatus>(FightStatusLabel);
