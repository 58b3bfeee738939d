import { useEffect, useState } from 'react';
import { useDispatch } from 'react-redux';
import type { Id } from '../../../data/content/types';
import { WatchlistActions } from '../../../data/user/watchlist/actions';
import type { MenuOverlayProps } from '../../../playback/screen/types';
import { Loader } from '../../../ui/components/Loader';
import { HostedMenu, type HostedPayload } from '../HostedMenu';
import { MenuOverlayContainer } from '../MenuOverlayContainer';
import { Watchlists } from './Watchlists';

type Content = { contentId: Id; contentType: string };

/** Lets the viewer put what plays into one of their watchlists. */
export function WatchlistOverlayContainer({
  menuOverlayProps,
  ...content
}: Content & { menuOverlayProps: MenuOverlayProps }) {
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
        <Watchlists {...content} close={() => menuOverlayProps.animateMenuOverlay(false)} />
      ) : (
        <Loader />
      )}
    </MenuOverlayContainer>
  );
}

/** The same for any item; whoever opens it has asked for the watchlists. */
export const WatchlistOverlay = ({
  payload: { navigation, contentId, contentType },
}: {
  payload: HostedPayload & Content;
}) => (
  <HostedMenu navigation={navigation}>
    {(close) => <Watchlists contentId={contentId} contentType={contentType} close={close} />}
  </HostedMenu>
);
