import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import type { Id } from '../../../data/content/types';
import { WatchlistActions } from '../../../data/user/watchlist/actions';
import type { MenuOverlayProps } from '../../../playback/screen/types';
import { MenuOverlayContainer } from '../MenuOverlayContainer';
import { WatchlistOverlay } from './WatchlistOverlay';

type Props = { menuOverlayProps: MenuOverlayProps; contentId: Id; contentType: string };

/** Lets the viewer put what plays into one of their watchlists. */
export function WatchlistOverlayContainer({ menuOverlayProps, contentId, contentType }: Props) {
  const dispatch = useDispatch();
  useEffect(() => {
    dispatch(WatchlistActions.fetchRequest());
  }, [dispatch]);
  return (
    <MenuOverlayContainer {...menuOverlayProps} fullScreen>
      <WatchlistOverlay
        contentId={contentId}
        contentType={contentType}
        closeOverlay={() => menuOverlayProps.animateMenuOverlay(false)}
      />
    </MenuOverlayContainer>
  );
}
