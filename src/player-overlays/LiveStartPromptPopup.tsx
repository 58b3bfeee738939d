/*
 * Puts the start prompt over a running picture for the channel in content, and passes the choice
 * to playVideo with that channel's id. It closes through closeOverlay on the back key, when its
 * screen loses focus, or when the player or the app goes to the background.
 */
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';
import { AppState } from 'react-native';
import { isAppAway } from '../core/platform/appStates';
import type { ContentItem, Id } from '../data/content/types';
import type { Programme } from '../epg/cards/LiveEPGProgramme';
import { OVERLAY_TYPE } from '../playback/screen/overlayType';
import type { AnimateMenuOverlay } from '../playback/screen/types';
import { useStore } from '../store/useStore';
import { useOverlayBackKey } from '../ui/overlays/useOverlayBackKey';
import { LiveStartPrompt } from './LiveStartPrompt';

type Props = {
  content: ContentItem | null;
  playVideo: (fromStart: boolean, id?: Id) => void;
  closeOverlay: AnimateMenuOverlay;
};

/** The same choice for another channel, over the picture of the one that plays. */
export function LiveStartPromptPopup({ content, playVideo, closeOverlay }: Props) {
  const isFocused = useIsFocused();
  const status = useStore(({ videoPlayerStatus }) => videoPlayerStatus);

  // Keeps its identity as long as closeOverlay does, else the effect below would renew its
  // listener on each render.
  const close = useCallback(() => closeOverlay(false, OVERLAY_TYPE.NONE), [closeOverlay]);
  useOverlayBackKey(useNavigation(), close);
  useEffect(() => {
    // Catches what already holds when the effect runs; the listener catches the app leaving later.
    if (!isFocused || status.isInBackground) close();
    const states = AppState.addEventListener('change', (next) => isAppAway(next) && close());
    return () => states.remove();
  }, [close, isFocused, status]);

  const programme = content?.programmingInfo?.currentProgramme as Programme | undefined;
  // Has to stay below the hooks, which must run in the same order on each render; back key and
  // closing work even with nothing drawn.
  if (!programme) return null;
  return (
    <LiveStartPrompt
      hasNoBackgroundImage
      programme={programme}
      channelLogo={content?.programmingInfo?.channelLogoUrl}
      handleStartFromStart={() => playVideo(true, content?.id)}
      handleStartFromLive={() => playVideo(false, content?.id)}
    />
  );
}
