import { useEffect, useState } from 'react';
import { useDispatch } from 'react-redux';
import type { Id } from '../../../data/content/types';
import { WatchlistActions } from '../../../data/user/watchlist/actions';
import type { MenuOverlayProps } from '../../../playback/screen/types';
import { Loader } from '../../../ui/components/Loader';
import { MenuOverlayContainer } from '../MenuOverlayContainer';
import { WatchlistOverlay } from './WatchlistOverlay';

type Props = { menuOverlayProps: MenuOverlayProps; contentId: Id; contentType: string };

/** Lets the viewer put what plays into one of their watchlists. */
export function WatchlistOverlayContainer({ menuOverlayProps, contentId, contentType }: Props) {
  const dispatch = useDispatch();
  const [hasAsked, setHasAsked] = useState(false);
  useEffect(() => {
    dispatch(WatchlistActions.fetchRequest());
    setHasAsked(true);
  }, [dispatch]);
  return (
    <MenuOverlayContainer {...menuOverlayProps} fullScreen>
      {/* Before that, it would say that there are none, and take focus to say so. */}
      {hasAsked ? (
        <WatchlistOverlay
          contentId={contentId}
          contentType={contentType}
          closeOverlay={() => menuOverlayProps.animateMenuOverlay(false)}
        />
      ) : (
        <Loader />
      )}
    </MenuOverlayContainer>
  );
}
