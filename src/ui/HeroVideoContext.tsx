import { createContext, type ReactNode, type RefObject, useMemo, useRef, useState } from 'react';
import { AccountSelectors } from '../data/user/account/selectors';
import { VideoBackgroundAutoPlay } from '../data/user/account/types';
import { useStore } from '../store/useStore';

/** The running player of a hero's preview. */
export type HeroPlayer = {
  player: { setIsMuted: (isMuted: boolean) => void; getIsPlaying: () => boolean };
  play: () => void;
  pause: () => void;
  /** Seconds. */
  getCurrentTime: () => number;
};

type State = {
  isFullScreen: boolean;
  /** A player runs and is held. */
  isVideoLoaded: boolean;
  /** The hero has lost focus. */
  hideVideo: boolean;
  isHeroFocused: boolean;
  /** The preview has begun and comes into sight. */
  isAnimatedHeroReady: boolean;
  /** Where the next player begins. */
  startFromSeconds: number | undefined;
  /** The picture alone is shown: the preview has ended or failed. */
  isImageOnly: boolean;
};

export type HeroVideo = State & {
  hasAudio: boolean;
  /** The viewer lets heroes show videos at all. */
  isVideoBackground: boolean;
  playerRef: RefObject<HeroPlayer | null> | undefined;
  setHideVideo: (hideVideo: boolean) => void;
  setImageOnly: (isImageOnly: boolean) => void;
  setIsAnimatedHeroReady: (isReady: boolean) => void;
  setIsFullScreen: (isFullScreen: boolean | ((was: boolean) => boolean)) => void;
  setIsHeroFocused: (isFocused: boolean) => void;
  setIsVideoLoaded: (isLoaded: boolean) => void;
  setStartFromSeconds: (seconds: number | undefined) => void;
};

const NOTHING_YET: State = {
  isFullScreen: false,
  isVideoLoaded: false,
  hideVideo: false,
  isHeroFocused: false,
  isAnimatedHeroReady: false,
  startFromSeconds: 0,
  isImageOnly: false,
};

const ignore = () => {};

/** What heroes outside a slider, and rows, read. */
const DEFAULT_CONTEXT: HeroVideo = {
  ...NOTHING_YET,
  hasAudio: false,
  isVideoBackground: false,
  playerRef: undefined,
  setHideVideo: ignore,
  setImageOnly: ignore,
  setIsAnimatedHeroReady: ignore,
  setIsFullScreen: ignore,
  setIsHeroFocused: ignore,
  setIsVideoLoaded: ignore,
  setStartFromSeconds: ignore,
};

export const HeroVideoContext = createContext(DEFAULT_CONTEXT);

/** Without a choice of the viewer's, previews play and are silent. */
const transformVideoBackgroundAutoPlay = (preference?: string | null) => ({
  isVideoBackground: preference !== VideoBackgroundAutoPlay.NONE,
  hasAudio: preference === VideoBackgroundAutoPlay.AUDIO_AND_VIDEO,
});

/** One preview for all slides of a hero slider. */
export function HeroVideoContextProvider({ children }: { children: ReactNode }) {
  const preference = useStore(
    (state) => AccountSelectors.getUserPreferencesState(state).data?.videoBackgroundAutoPlay,
  );
  const playerRef = useRef<HeroPlayer>(null);
  const [state, setState] = useState(NOTHING_YET);
  const setters = useMemo(() => {
    const set =
      <Field extends keyof State>(field: Field) =>
      (value: State[Field]) =>
        setState((last) => (last[field] === value ? last : { ...last, [field]: value }));
    return {
      setHideVideo: set('hideVideo'),
      setImageOnly: set('isImageOnly'),
      setIsAnimatedHeroReady: set('isAnimatedHeroReady'),
      setIsFullScreen: (value: boolean | ((was: boolean) => boolean)) =>
        setState((last) => ({
          ...last,
          isFullScreen: typeof value === 'function' ? value(last.isFullScreen) : value,
        })),
      setIsHeroFocused: set('isHeroFocused'),
      setIsVideoLoaded: set('isVideoLoaded'),
      setStartFromSeconds: set('startFromSeconds'),
    };
  }, []);
  const value = useMemo(
    () => ({ ...state, ...setters, ...transformVideoBackgroundAutoPlay(preference), playerRef }),
    [state, setters, preference],
  );
  return <HeroVideoContext.Provider value={value}>{children}</HeroVideoContext.Provider>;
}
