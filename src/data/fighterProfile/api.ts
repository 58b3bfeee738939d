/*
 * Reads both fighters of a fight from the statistics table with a single GET request.
 */
import { parsedAnswer } from '../../core/http/answers';
import { apiUrl, http } from '../../core/http/api';
import type { FighterProfile } from './types';

const TABLE = '/external-table/mma/fighter/profiles';

export const FighterProfileApi = {
  /** Gives nothing when the table can't be read: the cards then stand without figures. */
  async getProfiles(
    redId = '',
    blueId = '',
    withExternalIds = false,
  ): Promise<FighterProfile[] | undefined> {
    const path = `${TABLE}${withExternalIds ? '/external' : ''}`;
    // The name is repeated, red first: 12 and 34 give id=12&id=34.
    const ids = [redId, blueId].map((id) => `id=${encodeURIComponent(id)}`).join('&');
    try {
      // The await is needed: without it a rejected promise would leave the try block and bypass
      // the catch.
      return await parsedAnswer<FighterProfile[]>(http().get(apiUrl('v4', `${path}?${ids}`)));
    } catch (error) {
      console.debug('error on getProfiles', error);
      return undefined;
    }
  },
};
