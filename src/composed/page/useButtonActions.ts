import { useNavigation } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { useDispatch } from 'react-redux';
import type { Id } from '../../data/content/types';
import { Overlays } from '../../data/overlay/model';
import { WatchlistActions } from '../../data/user/watchlist/actions';
import { useOverlay } from '../../ui/overlays/OverlayContext';

type Panel = 'filter' | 'sort';

/**
 * Which side panel of a composed screen is open, and what its buttons for watchlists do. The
 * operations keep their identity, so that they can be registered as handlers once.
 */
export function useButtonActions() {
  const [panel, setPanel] = useState<Panel>();
  const [secondaryPanelShowing, setSecondaryPanelShowing] = useState(false);
  const { openOverlay } = useOverlay();
  const navigation = useNavigation();
  const dispatch = useDispatch();

  const openPanel = useCallback((next: Panel) => {
    setPanel(next);
    setSecondaryPanelShowing(false);
  }, []);

  return {
    shouldShowFilterPanel: panel === 'filter',
    shouldShowSortPanel: panel === 'sort',
    /** The options of one filter lie over the filter panel. */
    secondaryPanelShowing,
    openFilterPanel: useCallback(() => openPanel('filter'), [openPanel]),
    openSortPanel: useCallback(() => openPanel('sort'), [openPanel]),
    closePanels: useCallback(() => setPanel(undefined), []),
    setSecondaryPanelShowing,
    handleWatchlistAction: useCallback(
      ({ id, type }: { id: Id; type: string }) => {
        dispatch(WatchlistActions.fetchRequest());
        openOverlay(Overlays.Watchlist, {
          navigation,
          contentId: id,
          contentType: type,
          isVideoDescriptionOverlay: true,
        });
      },
      [dispatch, navigation, openOverlay],
    ),
  };
}
