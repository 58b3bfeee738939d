import { deviceFlags } from '../../core/platform/deviceFlags';
import { $realm } from '../../core/realm';
import { SECTION_CARDS_PER_ROW } from '../../theme/grid';

/** How sections are asked for. */

/** Rows asked per page of a section. */
const BUCKETS_PER_PAGE = deviceFlags.isPlaystation4 ? 10 : 4;

/** How geo-blocked content is to be listed. */
export const displayGeoblocked = $realm.dataRaw.geoBlockedContentDisplayMode;

export const DEFAULT_SECTION_LOAD_PROPS = {
  /** Items asked per row. */
  resultPerPage: SECTION_CARDS_PER_ROW,
  bucketPerPage: BUCKETS_PER_PAGE,
  displayGeoblocked,
};
