/*
 * Turns a dispatched video link into a player, or a page for members, that stands above the main
 * stack. The item is looked up before the navigation is touched, so a failed lookup leaves the
 * viewer where they were, with a message. The opening runs against the viewer being forgotten, and
 * the link's state is reset whichever of the two comes first.
 */
import { CommonActions } from '@react-navigation/native';
import { call, put, race, take, takeLatest } from 'redux-saga/effects';
import { $authentication } from '../../core/session';
import { DeepLinkActions, DeepLinkActionTypes } from '../../data/app/deepLinks';
import { ContentActions } from '../../data/content/actions';
import { ContentApi } from '../../data/content/api';
import { AccessTypes, EContentType, VideoTypesConstants } from '../../data/content/enums';
import type { ContentItem } from '../../data/content/types';
import { guarded } from '../../data/core/sagaGuard';
import { VideoSessionManager } from '../../data/playback/videoSessionManager';
import { closeLayers } from '../../focus/backKey';
import { getDefaultRoute, getSectionTarget, navigate } from '../../navigation/navigationService';
import { navigatorRef } from '../../navigation/navigatorRef';
import { getMembersPage } from '../../navigation/playbackFlow';
import { STACK_NAMES } from '../../navigation/routeConstants';
import { tell } from '../../navigation/tell';
import { FORGET_VIEWER } from '../../store/viewerData';

const DISPLAY = 'display';

type LinkAction = ReturnType<typeof DeepLinkActions.handleVodDeepLink>;

function* openVideo({ id, type, actionParam }: LinkAction['payload']) {
  try {
    const types: Record<string, string | undefined> = VideoTypesConstants;
    const playerType = types[type];
    const item: ContentItem | undefined = yield call(ContentApi.getById, {
      id,
      type: playerType as EContentType,
    });
    // Thrown inside the try, so that an empty answer ends in the same message as a failed request.
    if (!item) throw new Error(`There is no video ${id}`);
    yield put(ContentActions.fetchContentByIdRequest({ id, type: playerType as EContentType }));
    // A VOD link with the action 'play' gets showVideoOverlay false, and the root navigator then
    // treats it as the one shared player. With 'display' it is true, and the player is told apart
    // by its id.
    const params = {
      id,
      type: playerType,
      sessionId: VideoSessionManager.generateSessionId(),
      showVideoOverlay: actionParam === DISPLAY || playerType === EContentType.LIVE,
    };
    // Only a guest is sent to the page for members; a signed-in viewer goes straight to the
    // player.
    const isForMembers = item.accessLevel === AccessTypes.GRANTED_ON_SIGN_IN;
    const front =
      isForMembers && !$authentication.isLoggedIn
        ? getMembersPage(item)
        : { name: STACK_NAMES.VideoPlayer, params };
    const below = getSectionTarget(STACK_NAMES.Main, getDefaultRoute());
    closeLayers();
    // The whole history is replaced by two routes with the second in front, so Back from the video
    // leads to the default section.
    navigatorRef.dispatch(
      CommonActions.reset({
        index: 1,
        routes: [{ name: STACK_NAMES.Main, params: below }, front],
      }),
    );
    yield put(DeepLinkActions.handleVodSuccess());
  } catch (error) {
    console.warn('The video of the link could not be opened', error);
    yield put(DeepLinkActions.handleVodFailure());
    tell({
      title: 'errorAccessingVideo',
      subtitle: 'pleaseTryAgainVideoError',
      errorCode: 'ATV-005',
      onPress: () => navigate(STACK_NAMES.Main),
    });
  }
}

function* handleVodDeeplink({ payload }: LinkAction) {
  // Whoever signs out before it has opened takes the link along.
  yield race([call(openVideo, payload), take(FORGET_VIEWER)]);
  // Reached after a failure too, as openVideo catches its own errors.
  yield put(DeepLinkActions.reset());
}

/**
 * A newer link cancels the one that is still being opened.
 */
export const deeplinkSagas = [
  takeLatest(DeepLinkActionTypes.HANDLE_VOD, guarded(handleVodDeeplink)),
];
