import { memoiseLast } from '../core/memoiseLast';
import type { FighterProfileState } from './reducer';
import { transformFighterStats } from './transform';

type State = { fighterProfile: FighterProfileState };

const getFighterProfileRaw = ({ fighterProfile }: State) => fighterProfile.data;

const toData = memoiseLast(({ data, isFetching, error }: FighterProfileState) => ({
  data: data?.map(transformFighterStats) ?? null,
  isFetching,
  error,
}));

const getData = ({ fighterProfile }: State) => toData(fighterProfile);

export const FighterProfileSelectors = {
  getFighterProfileRaw,
  getData,
  makeGetFighterProfileRaw: () => memoiseLast(getFighterProfileRaw),
  makeGetData: () => memoiseLast(getData),
};
