/*
 * Draws the details of one video and says what its buttons do. Playing is left to the callbacks of
 * the parent, while favourites, watchlists, trailers and signing in are dealt with here. The
 * handlers go through useActionHandlers, which sets them when the screen comes into focus and
 * calls those of the newest draw, so they may read props directly.
 */
import { type NavigationProp, type ParamListBase, useNavigation } from '@react-navigation/native';
import { useDispatch } from 'react-redux';
import { ContentActions } from '../../data/content/actions';
import { EContentType } from '../../data/content/enums';
import type { ContentItem, Id } from '../../data/content/types';
import { navigate } from '../../navigation/navigationService';
import { playVideoHandler } from '../../navigation/playbackFlow';
import { ROUTE_NAMES, STACK_NAMES } from '../../navigation/routeConstants';
import { ActionType } from '../../plenar/elements';
import { ComposedPage } from '../page/ComposedPage';
import { useActionHandlers } from '../page/useActionHandlers';
import { useButtonActions } from '../page/useButtonActions';

type Props = {
  id: Id;
  /** Without them there is nothing to play yet. */
  handleVideoRestart?: () => void;
  handleVideoResume?: () => void;
};

/**
 * Needs nothing from the component, so it stands outside and can be used elsewhere.
 */
export const handleSignInAction = () =>
  navigate(STACK_NAMES.Authentication, { screen: ROUTE_NAMES.Login });

type FavouriteData = { favourite?: boolean; onFailure?: () => void };

/** The details of a video, before it plays. */
export function ComposedVideoPage({ id, handleVideoRestart, handleVideoResume }: Props) {
  const dispatch = useDispatch();
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  const { handleWatchlistAction } = useButtonActions();

  useActionHandlers({
    // `favourite` is how things stand now, so its opposite is requested; when missing it counts as
    // not a favourite.
    [ActionType.FAVOURITES]: ({ favourite, onFailure }: FavouriteData) =>
      dispatch(
        ContentActions.favouriteContentRequest({
          id,
          type: EContentType.VOD,
          favourite: !favourite,
          onFailure,
        }),
      ),
    // Progress may come as text. '42' resumes, while 0, '0', nothing at all or text that is no
    // number starts from the beginning.
    [ActionType.PLAY]: (data?: { progress?: number | string }) =>
      Number(data?.progress) ? handleVideoResume?.() : handleVideoRestart?.(),
    [ActionType.WATCHLIST]: handleWatchlistAction,
    [ActionType.SIGN_IN]: handleSignInAction,
    [ActionType.TRAILER]: (data?: { trailers?: ContentItem[] }) => {
      const trailer = data?.trailers?.[0];
      if (!trailer) return;
      // The mark goes on a copy, so the trailer in the page's data stays as it was.
      playVideoHandler({ content: { ...trailer, isTrailer: true } }, true, navigation);
    },
  });

  return <ComposedPage type="vod" id={id} />;
}
