import type { FighterStatsRecord } from './transform';
import type { SubEvent } from './types';

const ID_PREFIX = 'fm';

const getParticipantId = (fight: SubEvent | undefined, position: number) =>
  fight?.details?.participants?.[position]?.fighterId;

/** The id that the statistics table knows a participant by; 0 is the red corner, 1 the blue one. */
export const getFighterId = (fight: SubEvent | undefined, position: number) =>
  getParticipantId(fight, position)?.replace(ID_PREFIX, '');

export function getFighterByCorner(
  fighters: FighterStatsRecord[],
  fight: SubEvent | undefined,
  position: number,
): FighterStatsRecord | undefined {
  const id = getParticipantId(fight, position);
  return id
    ? fighters.find(
        ({ externalSource }) => externalSource && `${ID_PREFIX}${externalSource.id}` === id,
      )
    : undefined;
}
