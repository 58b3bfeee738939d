import type { Season, SeasonState } from './types';

const getSeasonById = (state: { season: SeasonState }, id: string | number): Season | undefined =>
  state.season.data[id];

export const SeasonSelectors = { getSeasonById };
