import { createContext, type ReactElement } from 'react';
import type { ImageType } from '../../core/platform/imageType';

/** The viewer's choices: the chosen values by filter key, each list in the order of choice. */
export type FilterState = Record<string, string[]>;

/** What a page shares with the components on it. */
export type ComponentsContextValue = {
  /** None until the page sets it. */
  filterState?: FilterState;
  setFilterState?: (filterState: FilterState) => void;
  /** The page that the latest choice leads to is on its way. */
  isUpdating?: boolean;
  openFilterPanel?: () => void;
  openSortPanel?: () => void;
  closePanels?: () => void;
  shouldShowFilterPanel?: boolean;
  shouldShowSortPanel?: boolean;
  secondaryPanelShowing?: boolean;
  setSecondaryPanelShowing?: (isShowing: boolean) => void;
  /** Drawn beside an open panel. */
  extraSideComponent?: ReactElement;
  /** The format that the kit's pictures are asked for in. */
  imageType?: ImageType;
  shouldShowLoader?: boolean;
  /** Cards that are new on the page leave the focus where it is. */
  shouldKeepFocus?: boolean;
};

export const ComponentsContext = createContext<ComponentsContextValue>({});
ComponentsContext.displayName = 'ComponentsContext';

export const ComponentsContextProvider = ComponentsContext.Provider;
