import { FighterProfileSelectors as InUse } from '../../../data/fighterProfile/selectors';

/** The first number in a text, such as the id that a fighter's address ends with. */
export const extractFighterId = (text: string): string | null => /\d+/.exec(text)?.[0] ?? null;

/** The fighters as the service sent them. */
const getFighterProfileRaw = ({ fighterProfile }: Parameters<typeof InUse.getData>[0]) =>
  fighterProfile.data;

export const FighterProfileSelectors = {
  ...InUse,
  getFighterProfileRaw,
  makeGetFighterProfileRaw: () => getFighterProfileRaw,
  makeGetData: () => InUse.getData,
};
