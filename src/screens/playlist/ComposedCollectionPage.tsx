import { useContentStrategy } from '../../composed/elements/bucket/useContentStrategy';
import { ComposedPage } from '../../composed/page/ComposedPage';
import { useActionHandlers } from '../../composed/page/useActionHandlers';
import { useButtonActions } from '../../composed/page/useButtonActions';
import { handleSignInAction } from '../../composed/screens/ComposedVideoPage';
import type { ViewType } from '../../data/content/enums';
import type { Id } from '../../data/content/types';
import { ActionType } from '../../plenar/elements';
import { handleCollectionPlayAction, handleTrailerAction } from './collectionActions';

type Props = {
  id: Id;
  type: typeof ViewType.PLAYLIST | typeof ViewType.SEASON;
  seriesId?: Id;
  /** The watchlist that led here. */
  watchlistId?: Id;
};

/** A playlist or a season on the page that the service composed for it. */
export function ComposedCollectionPage({ id, type, seriesId, watchlistId }: Props) {
  const { items = [] } = useContentStrategy({ id, type }) ?? {};
  const { handleWatchlistAction } = useButtonActions();
  useActionHandlers({
    [ActionType.PLAY]: (data) => handleCollectionPlayAction({ data, items, seriesId, watchlistId }),
    // Only videos can be favourites: the mark goes back. The last video's page must not answer.
    [ActionType.FAVOURITES]: ({ onFailure }) => onFailure?.(),
    [ActionType.WATCHLIST]: handleWatchlistAction,
    [ActionType.SIGN_IN]: handleSignInAction,
    [ActionType.TRAILER]: handleTrailerAction,
  });
  return <ComposedPage type={type} id={id} watchlistId={watchlistId} />;
}
