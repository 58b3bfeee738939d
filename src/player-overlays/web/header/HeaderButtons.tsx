/*
 * Header buttons for chapters, sub-events, the watchlist and favourites. The first two open side
 * panels and disappear when their lists are empty. AddToWatchlist goes through the Redux store and
 * an overlay, while Favourite calls the service helper directly and keeps the outcome of a press
 * in local state. They take no props: video, chapters and player all come from contexts.
 */
import { NavigationContext } from '@react-navigation/native';
import { useContext, useState } from 'react';
import { useDispatch } from 'react-redux';
import { EContentType } from '../../../data/content/enums';
import type { Id } from '../../../data/content/types';
import { Overlays } from '../../../data/overlay/model';
import { WatchlistActions } from '../../../data/user/watchlist/actions';
import { FocusKeys } from '../../../focus/focusKeys';
import { BUTTON_LABELS } from '../../../i18n/labelKeys';
import { IconName } from '../../../icons/IconName';
import { setFavourite } from '../../../playback/helpers/setFavourite';
import { useAnnotationsContext } from '../../../playback/screen/contexts/AnnotationsContext';
import { Styles } from '../../../theme/styles';
import { usePlayerContext } from '../../../tolvar/container/usePlayerContext';
import { useVideoContext } from '../../../tolvar/screen/VideoContextWeb';
import { useOverlay } from '../../../ui/overlays/OverlayContext';
import { panelOverride } from '../styles';
import { VideoControlsButton } from '../VideoControlsButton';

const FAVOURITE_KEY = 'FAVOURITE';

export function Annotations() {
  const { chapters } = useAnnotationsContext();
  const { controls, player } = usePlayerContext();
  const navigation = useContext(NavigationContext);
  const { openOverlay } = useOverlay();
  // Placed after the hooks, whose number must not change between renders when chapters arrive
  // later.
  if (!chapters.length) return null;
  return (
    <VideoControlsButton
      label={BUTTON_LABELS.ANNOTATIONS}
      iconName={IconName.ANNOTATIONS}
      focusKey={FocusKeys.PLAYER_ANNOTATION}
      iconSize={Styles.VIDEO_HEADER_ICON_SIZE_BIG}
      action={() => {
        // Taken at the press, so the panel gets the position at which it was opened. It does not
        // move on with playback, and is undefined without a player.
        const position = player?.getCurrentTime();
        const { seekTo } = controls;
        openOverlay(
          Overlays.Annotations,
          { chapters, navigation, seekTo, position },
          panelOverride,
        );
      }}
    />
  );
}

export function SubEvents() {
  const { video } = useVideoContext();
  const navigation = useContext(NavigationContext);
  const { openOverlay } = useOverlay();
  const subEvents = video?.subEvents;
  // Covers a missing video, a missing list and an empty one alike.
  if (!subEvents?.length) return null;
  return (
    <VideoControlsButton
      label={BUTTON_LABELS.SUBEVENTS}
      iconName={IconName.SUBEVENTS}
      focusKey={FocusKeys.PLAYER_SUBEVENTS}
      action={() => openOverlay(Overlays.SubEvents, { subEvents, navigation }, panelOverride)}
    />
  );
}

export function AddToWatchlist() {
  const { video } = useVideoContext();
  const navigation = useContext(NavigationContext);
  const { openOverlay } = useOverlay();
  const dispatch = useDispatch();
  return (
    <VideoControlsButton
      label={BUTTON_LABELS.ADD_TO_WATCHLIST}
      iconName={IconName.ADD_TO_WATCHLIST}
      focusKey={FocusKeys.ADD_TO_WATCHLIST_PLAYER_CONTROLS}
      action={() => {
        // The lists are requested anew at each press, just before the overlay that shows them
        // opens. The content type is fixed to VOD, which fits because VideoHeader leaves this
        // button out for live content and trailers.
        dispatch(WatchlistActions.fetchRequest());
        openOverlay(Overlays.Watchlist, {
          navigation,
          contentId: video?.id,
          contentType: EContentType.VOD,
        });
      }}
    />
  );
}

/** Its mark follows the press at once, and comes back when the service refuses it. */
export function Favourite() {
  const { video } = useVideoContext();
  // The last press, kept with the id of its video. Undefined until the first press, when the
  // video's own flag decides.
  const [pressed, setPressed] = useState<{ id: Id; isOn: boolean }>();
  if (!video) return null;
  const { id, type } = video;
  // A press counts only for the video it was made on. After video 7 is marked and the player moves
  // on to video 8, the ids differ and the mark follows video 8's own favourite flag, without any
  // reset of the state.
  const isOn = pressed?.id === id ? pressed.isOn : Boolean(video.favourite);
  return (
    <VideoControlsButton
      label={isOn ? BUTTON_LABELS.REMOVE_FROM_FAVOURITES : BUTTON_LABELS.ADD_TO_FAVOURITES}
      iconName={isOn ? IconName.FAVOURITE_ACTIVE : IconName.FAVOURITE}
      focusKey={FAVOURITE_KEY}
      action={() => {
        // The callback closes over isOn from before the press, so a refusal restores exactly the
        // mark that the viewer saw. From off, the request asks for true, the mark turns on, and a
        // refusal puts it back to false.
        setFavourite(id, type, !isOn, () => setPressed({ id, isOn }));
        setPressed({ id, isOn: !isOn });
      }}
    />
  );
}
