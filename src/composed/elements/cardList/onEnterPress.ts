/*
 * Turns the action of a card into a press handler. The handler takes the content's id out of the
 * data, chooses a destination by the type in lower case and leaves types without a case of their
 * own to play.
 */
import { $authentication } from '../../../core/session';
import { SessionState } from '../../../core/session/sessionState';
import { AccessTypes, EContentType, ViewType } from '../../../data/content/enums';
import { navigateToLiveChannel } from '../../../epg/epgTimeUtils';
import { navigate } from '../../../navigation/navigationService';
import { openSeries, playVideoHandler } from '../../../navigation/playbackFlow';
import { ROUTE_NAMES, STACK_NAMES } from '../../../navigation/routeConstants';
import type { CardProps } from './cardTypes';

/**
 * Sign-in is looked at before the id, so a viewer without a session is led to the login even if
 * the id is not a number. Otherwise such an id does nothing.
 */
function play(id: number, type: string, accessLevel?: string) {
  const isLoggedIn = $authentication.sessionState === SessionState.LOGGED_IN;
  if (!isLoggedIn && accessLevel === AccessTypes.GRANTED_ON_SIGN_IN) {
    navigate(STACK_NAMES.Authentication, { screen: ROUTE_NAMES.Login });
  } else if (!Number.isNaN(id)) {
    playVideoHandler({ content: { id, type } });
  }
}

/** Gives the press of a card: it opens or plays what the card shows, by the kind of it. */
export const onEnterPress =
  ({ action }: Pick<CardProps, 'action'>) =>
  () => {
    const { id: fullId = '', type = '', accessLevel } = action?.data ?? {};
    // "vod#1001" gives "1001", while "123" has no second part and is used whole.
    const id = `${fullId}`.split('#')[1] ?? `${fullId}`;
    if (!id) return;
    switch (type.toLowerCase()) {
      case ViewType.LIVE_EVENT:
        // The press does not wait for the channel, so a failure is caught and logged here.
        navigateToLiveChannel({ content: { id, type: EContentType.LIVE_EVENT } }).catch((error) =>
          console.warn('The live event could not be opened', error),
        );
        return;
      case ViewType.PLAYLIST:
        navigate(STACK_NAMES.Playlist, { id, isFromComposedCard: true });
        return;
      case ViewType.SEASON:
        navigate(STACK_NAMES.Season, { id });
        return;
      case ViewType.SERIES:
        openSeries(id);
        return;
      default:
        play(Number.parseInt(id, 10), type, accessLevel);
    }
  };
