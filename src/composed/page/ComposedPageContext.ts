import { createContext } from 'react';
import type { ViewType } from '../../data/content/enums';
import type { Id } from '../../data/content/types';

/** What a composed page tells the elements on it. */
type ComposedPageContextValue = {
  id?: Id;
  type: ViewType;
  /** More of the page is on its way. */
  isUpdating?: boolean;
  seriesId?: Id;
  /** The heading of the page's hero. */
  headerTitle?: string;
  /** How many buttons the hero has, which decides the one that takes focus. */
  composedButtonContextProps?: {
    composedButtonLength?: number;
    composedActionButtonLength?: number;
  };
  /** The watchlist that led here. */
  watchlistId?: Id;
};

export const ComposedPageContext = createContext<ComposedPageContextValue>({ type: 'vod' });
ComposedPageContext.displayName = 'ComposedPageContext';
