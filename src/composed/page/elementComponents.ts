import { ElementType } from '../../plenar/elements';
import { ComposedBucket } from '../elements/bucket/ComposedBucket';
import { ComposedSectionHeader } from '../elements/bucket/ComposedSectionHeader';
import { ComposedButton } from '../elements/ComposedButton';
import { ComposedCountdown } from '../elements/ComposedCountdown';
import { ComposedDateSlider } from '../elements/ComposedDateSlider';
import { ComposedFilterColumn } from '../elements/ComposedFilterColumn';
import { ComposedGroupList } from '../elements/ComposedGroupList';
import { ComposedSortList } from '../elements/ComposedSortList';
import { ComposedCardList } from '../elements/cardList/ComposedCardList';
import { ComposedFilter } from '../elements/filters/ComposedFilter';
import { ComposedFilterList } from '../elements/filters/ComposedFilterList';
import { ComposedSearch } from '../elements/search/ComposedSearch';
import { ComposedSeries } from '../elements/tabs/ComposedSeries';
import type { Components } from '../engine/types';

/**
 * The app's own elements: they replace the kit's of the same type, or add one. A page that holds
 * any other type leaves it out.
 */
export const ELEMENT_COMPONENTS: Components = {
  [ElementType.BUCKET]: ComposedBucket,
  [ElementType.BUTTON]: ComposedButton,
  [ElementType.CARD_LIST]: ComposedCardList,
  [ElementType.COUNTDOWN]: ComposedCountdown,
  [ElementType.FILTER]: ComposedFilter,
  [ElementType.FILTER_LIST]: ComposedFilterList,
  [ElementType.GROUP_LIST]: ComposedGroupList,
  [ElementType.SEARCH]: ComposedSearch,
  [ElementType.SECTION_HEADER]: ComposedSectionHeader,
  [ElementType.SERIES]: ComposedSeries,
  [ElementType.SORT_LIST]: ComposedSortList,
  dateSlider: ComposedDateSlider,
  filterColumn: ComposedFilterColumn,
};
