/*
 * Shares the player's controls and two language handlers with what is drawn inside the provider.
 * The controls live in state and are handed out together with their own setter, so the player can
 * register seekTo there. Each registration makes a new context value and renders the readers
 * again; the handlers are module constants and never cause that.
 */
import { createContext, type ReactNode, useMemo, useState } from 'react';
import type { TrackChange } from '../../../device/video/types';
import { updateUserAudioLanguage, updateUserSubtitleLanguage } from '../../session/trackLanguages';

type Controls = { seekTo?: (seconds: number) => void };

export type VideoContext = {
  /**
   * Null by default, outside a provider. Inside one, seekTo is still missing until it has been
   * registered, so callers have to check both.
   */
  controls: (Controls & { updateControls: (controls: Controls) => void }) | null;
  updateUserSubtitles: ((event: TrackChange) => void) | null;
  updateUserAudio: ((event: TrackChange) => void) | null;
};

/** What the player offers to those drawn over it, and whom it tells of the viewer's languages. */
export const VideoContextNative = createContext<VideoContext>({
  controls: null,
  updateUserSubtitles: null,
  updateUserAudio: null,
});

const updateUserSubtitles = ({ nativeEvent }: TrackChange) =>
  updateUserSubtitleLanguage(nativeEvent.language);

const updateUserAudio = ({ nativeEvent }: TrackChange) =>
  updateUserAudioLanguage(nativeEvent.language, nativeEvent.name);

export function VideoContextNativeProvider({ children }: { children: ReactNode }) {
  const [controls, updateControls] = useState<Controls>({});
  // The setter replaces the controls and doesn't merge them. It is spread last, so registered
  // controls can't displace it.
  const value = useMemo(
    () => ({ controls: { ...controls, updateControls }, updateUserSubtitles, updateUserAudio }),
    [controls],
  );
  return <VideoContextNative.Provider value={value}>{children}</VideoContextNative.Provider>;
}
