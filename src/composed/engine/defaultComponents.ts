/*
 * A lookup table from element type to React component. Its values are component references, so
 * importing it renders nothing and each component keeps one identity, which is what `guarded` uses
 * as the key of its WeakMap. Types are matched by exact spelling: the lower-case `textblock` has
 * its own entry beside `ElementType.TEXT_BLOCK`, and both lead to the same component. `Components`
 * allows any string as a key and undefined as a value, so the compiler does not report a type left
 * out here, and looking one up gives undefined at run time.
 */
import { MappedButton } from '../../plenar/components/Button/MappedButton';
import { MappedButtonList } from '../../plenar/components/ButtonList/MappedButtonList';
import { MappedCard } from '../../plenar/components/Card/MappedCard';
import { MappedCardList } from '../../plenar/components/CardList/MappedCardList';
import { MappedCountdown } from '../../plenar/components/Countdown/MappedCountdown';
import { MappedDateSlider } from '../../plenar/components/DateSlider/MappedDateSlider';
import { MappedFilter } from '../../plenar/components/Filter/MappedFilter';
import { MappedFilters } from '../../plenar/components/FilterList/MappedFilters';
import { MappedGridBlock } from '../../plenar/components/GridBlock/MappedGridBlock';
import { MappedGroupList } from '../../plenar/components/GroupList/MappedGroupList';
import { MappedHeader } from '../../plenar/components/Heading/MappedHeader';
import { MappedHero } from '../../plenar/components/Hero/MappedHero';
import { MappedImage } from '../../plenar/components/Image/MappedImage';
import { MappedImageOverlay } from '../../plenar/components/ImageOverlay/MappedImageOverlay';
import { MappedIcon } from '../../plenar/components/icons/MappedIcon';
import { MappedLiveIndicator } from '../../plenar/components/LiveIndicator/MappedLiveIndicator';
import { MappedProgressBar } from '../../plenar/components/ProgressBar/MappedProgressBar';
import { MappedSearch } from '../../plenar/components/Search/MappedSearch';
import { MappedSectionHeader } from '../../plenar/components/SectionHeader/MappedSectionHeader';
import { MappedSeries } from '../../plenar/components/Series/MappedSeries';
import { MappedSortList } from '../../plenar/components/SortList/MappedSortList';
import { MappedTag } from '../../plenar/components/Tag/MappedTag';
import { MappedTagList } from '../../plenar/components/TagList/MappedTagList';
import { MappedTextBlock } from '../../plenar/components/TextBlock/MappedTextBlock';
import { ElementType } from '../../plenar/elements';
import type { Components } from './types';

/** What draws the elements of a page that brings no components of its own. */
export const DEFAULT_COMPONENTS: Components = {
  // Drawing nothing differs from leaving the key out: a lookup finds a component here, where a
  // missing key gives undefined. `ELEMENT_COMPONENTS` holds `ComposedBucket` under the same key,
  // so where the two tables are merged with that one last, this entry gives way.
  [ElementType.BUCKET]: () => null,
  [ElementType.BUTTON]: MappedButton,
  [ElementType.BUTTON_LIST]: MappedButtonList,
  [ElementType.COUNTDOWN]: MappedCountdown,
  [ElementType.LIVE_INDICATOR]: MappedLiveIndicator,
  [ElementType.PROGRESS_BAR]: MappedProgressBar,
  [ElementType.TAG_LIST]: MappedTagList,
  [ElementType.TAG]: MappedTag,
  [ElementType.CARD]: MappedCard,
  [ElementType.CARD_LIST]: MappedCardList,
  [ElementType.FILTER_LIST]: MappedFilters,
  [ElementType.SORT_LIST]: MappedSortList,
  [ElementType.FILTER]: MappedFilter,
  [ElementType.ICON]: MappedIcon,
  [ElementType.IMAGE_OVERLAY]: MappedImageOverlay,
  [ElementType.HEADER]: MappedHeader,
  [ElementType.HERO]: MappedHero,
  [ElementType.IMAGE]: MappedImage,
  [ElementType.TEXT_BLOCK]: MappedTextBlock,
  [ElementType.GRID_BLOCK]: MappedGridBlock,
  [ElementType.GROUP_LIST]: MappedGroupList,
  [ElementType.SEARCH]: MappedSearch,
  [ElementType.SECTION_HEADER]: MappedSectionHeader,
  [ElementType.SERIES]: MappedSeries,
  dateSlider: MappedDateSlider,
  textblock: MappedTextBlock,
};
