import type { Dispatch } from 'redux';
import { ContentActions, ContentActionTypes } from '../../data/content/actions';
import type { Id } from '../../data/content/types';
import type { EPGProgrammeAnswer } from '../../data/guide/types';
import { WebSocketHandlers as InUse, type NowPlayingListener } from '../../live/handlers';
import type { ChannelMessage } from '../../live/types';
import { createBasketballMessageHandler, createGolfMessageHandler } from './liveStatistics';

/** Asked for each message: the viewer's language, and the one event that is followed, if any. */
type Listener = () => ReturnType<NowPlayingListener> & { liveEventId?: Id };

/** The next programmes by the place of their event. */
type Lists = { contentId: Id[]; programmes: EPGProgrammeAnswer[][] };

/** Of what comes next, only the programme of the event that is followed is kept. */
function onEPGMessageReceived(event: ChannelMessage, dispatch: Dispatch, listener?: Listener) {
  const answer = listener?.();
  const followed = answer?.liveEventId;
  const dispatchFollowed = (action: ReturnType<typeof ContentActions.updateProgrammingInfo>) => {
    if (!followed || action.type !== ContentActionTypes.UPDATE_PROGRAMMING_INFO) {
      return dispatch(action);
    }
    const { contentId, programmes } = action.payload as Lists;
    const next = programmes[contentId.indexOf(followed)];
    const update = { contentId: [followed], programmes: next ? [next] : [] };
    return next ? dispatch(ContentActions.updateProgrammingInfo(update)) : action;
  };
  InUse.onEPGMessageReceived(event, dispatchFollowed as Dispatch, answer && (() => answer));
}

export const WebSocketHandlers = {
  ...InUse,
  onEPGMessageReceived,
  createEPGMessageHandler: () => onEPGMessageReceived,
  createLiveMessageHandler: () => InUse.onLiveMessageReceived,
  createBasketballMessageHandler,
  createGolfMessageHandler,
};
