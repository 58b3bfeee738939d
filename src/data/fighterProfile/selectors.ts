/*
 * Reads the profile slice and gives its fighters as records for the statistics card, with the
 * loading and error flags beside them.
 */
import { memoiseLast } from '../core/memoiseLast';
import type { FighterProfileState } from './reducer';
import { transformFighterStats } from './transform';

type State = { fighterProfile: FighterProfileState };

/**
 * null and undefined data both come out as null, so readers have one case to test.
 */
const toData = memoiseLast(({ data, isFetching, error }: FighterProfileState) => ({
  data: data?.map(transformFighterStats) ?? null,
  isFetching,
  error,
}));

const getData = ({ fighterProfile }: State) => toData(fighterProfile);

export const FighterProfileSelectors = {
  getData,
};
