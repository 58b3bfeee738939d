import { $realm } from '../core/realm';
import { SECTION_CARDS_PER_ROW } from './grid';

/** The one other tenant whose guide, sections and player look different. */
const CUSTOMISED_REALM = 'zop.kelvortv';

const defaults = {
  /** Items per row asked with a section page. */
  resultsPerPage: SECTION_CARDS_PER_ROW,
  centredLiveIndicator: true,
  horizontalCard: false,
  focusableEPGPlaceholder: true,
  showChannelLogo: false,
};

const overrides: typeof defaults = {
  resultsPerPage: SECTION_CARDS_PER_ROW - 2,
  centredLiveIndicator: false,
  horizontalCard: true,
  focusableEPGPlaceholder: false,
  showChannelLogo: true,
};

/** Chosen once, when the first screen that needs it loads: the tenant never changes after that. */
export const customisation = $realm.data.name === CUSTOMISED_REALM ? overrides : defaults;
