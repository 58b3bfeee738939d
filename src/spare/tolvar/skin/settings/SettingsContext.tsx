/*
 * Works out which settings can be offered and shares the result with the menu through a React
 * context. The provider takes the caller's options, checks them against the player's tracks,
 * levels and casting state, and from that decides whether the control shows at all. Objects and
 * lists are kept the same between renders where their content has not changed, so that readers of
 * the context are not drawn again for nothing.
 */
import { createContext, type ReactNode, useContext, useMemo, useState } from 'react';
import { usePlayerContext } from '../../../../tolvar/container/usePlayerContext';

/** The rate alone, or with a name of its own. */
export type PlaybackSpeedEntry = number | { label: string; value: number };

export type QualityLevelsOptions = {
  hideQualityLevels: boolean;
  showBandwidthUsageOptions: boolean;
  showBitrate: boolean;
  showLevelVariants: boolean;
};

export type SettingsContextValue = {
  /** A choice leads back to the main list. */
  collapseOnSelection: boolean;
  hideAudioTracks: boolean;
  hideAutoplayQueueToggle: boolean;
  qualityLevelsOptions: QualityLevelsOptions;
  hideTextTracks: boolean;
  showSettingsControl: boolean;
  playbackSpeeds?: PlaybackSpeedEntry[];
};

const DEFAULT_QUALITY: QualityLevelsOptions = {
  hideQualityLevels: false,
  showBandwidthUsageOptions: true,
  showBitrate: false,
  showLevelVariants: false,
};

/**
 * Seen by components that are drawn outside a provider.
 */
export const SettingsContext = createContext<SettingsContextValue>({
  collapseOnSelection: true,
  hideAudioTracks: false,
  hideAutoplayQueueToggle: false,
  qualityLevelsOptions: DEFAULT_QUALITY,
  hideTextTracks: false,
  showSettingsControl: true,
});

export const useSettingsContext = () => useContext(SettingsContext);

/**
 * The caller can't set showSettingsControl, which is worked out below, and may give just some of
 * the quality options.
 */
export type SettingsOptions = Partial<
  Omit<SettingsContextValue, 'qualityLevelsOptions' | 'showSettingsControl'>
> & { qualityLevelsOptions?: Partial<QualityLevelsOptions> };

/** Offers while it is casting nothing that the other screen can't do. */
function useOfferedSpeeds(speeds: PlaybackSpeedEntry[] | undefined, isCasting: boolean) {
  const [held, setHeld] = useState(speeds);
  // The list of the first showing stays, whatever list comes after it.
  const offered = !isCasting && speeds?.length ? (held ?? speeds) : undefined;
  // Setting state during a render makes React render again at once, and that ends here because the
  // two are then equal. Casting or an empty list clears what is held, so the list that is current
  // afterwards is taken up and held in turn. Holding it also keeps the memo below intact when the
  // caller writes a new array on each render.
  if (offered !== held) setHeld(offered);
  return offered;
}

function useOfferedQuality(
  options: Partial<QualityLevelsOptions> = {},
  levelCount: number,
  isCasting: boolean,
) {
  // Bitrate and level variants keep the values of the first render; the two other options are read
  // anew each time.
  const [first] = useState({ ...DEFAULT_QUALITY, ...options });
  const { showBitrate, showLevelVariants } = first;
  // One quality and the automatic choice are no choice.
  const isMissing = levelCount <= 2 || isCasting;
  // An option left out counts as its default: levels are shown, and so are the bandwidth options.
  // With 2 levels both are hidden, with 3 neither is unless the caller says so.
  const hideQualityLevels = isMissing || options.hideQualityLevels === true;
  const showBandwidthUsageOptions = !isMissing && options.showBandwidthUsageOptions !== false;
  return useMemo(
    () => ({ hideQualityLevels, showBandwidthUsageOptions, showBitrate, showLevelVariants }),
    [hideQualityLevels, showBandwidthUsageOptions, showBitrate, showLevelVariants],
  );
}

/** Joins what the caller wants with what the player has to offer now. */
export function SettingsContextProvider(props: SettingsOptions & { children?: ReactNode }) {
  const { collapseOnSelection = true, hideAutoplayQueueToggle = false, children } = props;
  const { state } = usePlayerContext();
  const { textTracks, audioTracks, levels, isCasting, isTextTrackSelectionRestricted } = state;

  const playbackSpeeds = useOfferedSpeeds(props.playbackSpeeds, isCasting);
  const qualityLevelsOptions = useOfferedQuality(
    props.qualityLevelsOptions,
    levels.length,
    isCasting,
  );
  // A restricted choice has no "Off".
  const fewestTextTracks = isTextTrackSelectionRestricted ? 2 : 1;
  // One text track is enough when captions can be turned off, as track or "Off" is a choice. If
  // the choice is restricted, it takes two.
  const hideTextTracks = !!props.hideTextTracks || textTracks.length < fewestTextTracks;
  const hideAudioTracks = !!props.hideAudioTracks || audioTracks.length <= 1;
  // One thing to offer is enough to show the control.
  const showSettingsControl =
    !hideTextTracks ||
    !hideAudioTracks ||
    !qualityLevelsOptions.hideQualityLevels ||
    !hideAutoplayQueueToggle ||
    !!playbackSpeeds;

  // The parts have to be stable for this to help, which is why the speeds and the quality options
  // are held above.
  const value = useMemo(
    () => ({
      collapseOnSelection,
      hideAudioTracks,
      hideAutoplayQueueToggle,
      qualityLevelsOptions,
      hideTextTracks,
      showSettingsControl,
      playbackSpeeds,
    }),
    [
      collapseOnSelection,
      hideAudioTracks,
      hideAutoplayQueueToggle,
      qualityLevelsOptions,
      hideTextTracks,
      showSettingsControl,
      playbackSpeeds,
    ],
  );
  return <SettingsContext.Provider value={value}>{children}</SettingsContext.Provider>;
}
