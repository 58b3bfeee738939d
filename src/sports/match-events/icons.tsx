/*
 * Holds two tables of finished icons, one keyed by event type and one by period for the end of a
 * phase. END_PHASE has no entry in the first table, as its picture depends on the period. The
 * elements are made once, when the module loads, and shared by whoever looks them up.
 */
import type { ReactElement } from 'react';
import { View } from 'react-native';
import { em } from '../../theme/em';
import { Styles } from '../../theme/styles';
import * as Drawings from './drawings';
import { EventType, PeriodName } from './types';

const ICON_SIZE_MATCH_STATS = em(4.5);

const whole = { width: ICON_SIZE_MATCH_STATS, height: ICON_SIZE_MATCH_STATS };
/**
 * As em is linear this equals em(3.6): at a base of 25 without the low resolution factor, 90
 * against 112.5 for the whole size.
 */
const smaller = { width: 0.8 * ICON_SIZE_MATCH_STATS, height: 0.8 * ICON_SIZE_MATCH_STATS };

const withRoom = (drawing: ReactElement) => (
  <View style={{ paddingVertical: Styles.PADDING_SMALLER }}>{drawing}</View>
);

/**
 * Partial makes a lookup possibly undefined, so callers have to cope with a key that has no icon.
 */
type Icons = Partial<Record<string, ReactElement>>;

export const eventTypeToIcon: Icons = {
  [EventType.START_PHASE]: <Drawings.StartPhase {...whole} />,
  [EventType.INJURY_TIME]: <Drawings.Time {...whole} />,
  [EventType.SUBSTITUTION]: <Drawings.Substitution {...whole} />,
  [EventType.YELLOW_CARD]: <Drawings.RefereeCard {...whole} />,
  [EventType.RED_CARD]: <Drawings.RefereeCard {...whole} fill={Drawings.RED} />,
  [EventType.RED_YELLOW_CARD]: <Drawings.RedYellowCard {...whole} />,
  [EventType.GOAL]: <Drawings.Goal {...whole} />,
  [EventType.GOAL_OWN]: <Drawings.GoalOwn {...whole} />,
  [EventType.GOAL_PENALTY]: <Drawings.PenaltyScored {...whole} />,
  [EventType.PENALTY_SCORED]: <Drawings.PenaltyScored {...whole} />,
  [EventType.PENALTY_MISSED]: <Drawings.PenaltyMissed {...whole} />,
};

/** The end of a period, by the period. */
export const eventEndPhaseToIcon: Icons = {
  [PeriodName.FIRST_HALF]: withRoom(<Drawings.HalfTime {...smaller} />),
  [PeriodName.SECOND_HALF]: withRoom(<Drawings.FullTime {...smaller} />),
  [PeriodName.EXTRA_TIME_FIRST_HALF]: withRoom(<Drawings.ExtraHalfTime {...smaller} />),
  [PeriodName.EXTRA_TIME_SECOND_HALF]: withRoom(<Drawings.ExtraFullTime {...smaller} />),
  [PeriodName.PENALTY]: <Drawings.Time {...whole} />,
};
