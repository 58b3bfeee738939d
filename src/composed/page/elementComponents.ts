import { ElementType } from '../../plenar/elements';
import { ComposedButton } from '../elements/ComposedButton';
import { ComposedFilterColumn } from '../elements/ComposedFilterColumn';
import { ComposedBucket } from '../elements/bucket/ComposedBucket';
import { ComposedSectionHeader } from '../elements/bucket/ComposedSectionHeader';
import { ComposedSeries } from '../elements/tabs/ComposedSeries';
import type { Components } from '../engine/types';

/**
 * The app's own elements: they replace the kit's of the same type, or add one. A page that holds
 * any other type leaves it out.
 */
export const ELEMENT_COMPONENTS: Components = {
  [ElementType.BUCKET]: ComposedBucket,
  [ElementType.BUTTON]: ComposedButton,
  [ElementType.SECTION_HEADER]: ComposedSectionHeader,
  [ElementType.SERIES]: ComposedSeries,
  filterColumn: ComposedFilterColumn,
};
