/*
 * Turns the service's list answer into ordered ids plus records by id.
 */
import { type NormalisedProfileList, type ProfileListAnswer, UserProfileCategory } from './types';

/** The list by id, with the main profile in front. */
export function normaliseProfileListData(answer: ProfileListAnswer): NormalisedProfileList {
  const { items, flow, pinProtection } = answer;
  if (!items) throw new Error('The profile list has no items');
  const ids: string[] = [];
  const data: NormalisedProfileList['data'] = {};
  for (const profile of items) {
    data[profile.profileId] = profile;
    // Others keep the order of the answer: sam, mia and the main profile alex become alex, sam,
    // mia.
    if (profile.category === UserProfileCategory.MAIN) ids.unshift(profile.profileId);
    else ids.push(profile.profileId);
  }
  return { ids, data, flow, pinProtection };
}
