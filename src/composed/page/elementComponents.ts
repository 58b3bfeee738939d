import { ComposedButton } from '../elements/ComposedButton';
import { ComposedFilterColumn } from '../elements/ComposedFilterColumn';
import type { Components } from '../engine/types';

/**
 * The app's own elements: they replace the kit's of the same type, or add one. A page that holds
 * any other type leaves it out.
 */
export const ELEMENT_COMPONENTS: Components = {
  button: ComposedButton,
  filterColumn: ComposedFilterColumn,
};
