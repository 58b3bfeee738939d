/*
 * Shows the television controls of the web player over a still image, without a real player or
 * stream. Each named scene holds pieces of player state, time and video context; Picture fetches
 * the item, merges these pieces over defaults and feeds them to the overlays through the same
 * contexts that they read in playback. TvControls lists the scenes as buttons and lays the chosen
 * one over the list until back is pressed. A scene can also be opened from the page's address.
 */
import { NavigationContext } from '@react-navigation/native';
import { type ContextType, type ReactNode, useEffect, useState } from 'react';
import { ImageBackground, StyleSheet, View } from 'react-native';
import { SettingsContext, useRealmSettings } from '../core/realm/settingsContext';
import { EContentType } from '../data/content/enums';
import type { ContentItem } from '../data/content/types';
import { handleBackButton } from '../focus/backKey';
import { FocusContainer } from '../focus/FocusContainer';
import { AnnotationsContext } from '../playback/screen/contexts/AnnotationsContext';
import { AudioOnlyBackground } from '../player-overlays/web/AudioOnlyBackground';
import { AdOverlay } from '../player-overlays/web/ads/AdOverlay';
import { VideoPlayerOverlay } from '../player-overlays/web/VideoPlayerOverlay';
import { Styles } from '../theme/styles';
import type { PlayerState } from '../tolvar/container/playerState';
import type { PlayerTime } from '../tolvar/container/playerTime';
import { ContainerForTest } from '../tolvar/container/testing';
import {
  useVideoContext,
  type VideoContext,
  VideoContextWebProvider,
} from '../tolvar/screen/VideoContextWeb';
import { Button } from '../ui/components/button/Button';

/**
 * Handed out as the unsubscribe function too, so a caller of addListener can call what it gets
 * back.
 */
const doNothing = () => undefined;

/** Stands for the player's screen, which overlays ask for the back key. */
const navigation = {
  // Only these two members exist. The cast hides that from the compiler, so an overlay that uses
  // another part of navigation would fail when it runs.
  addListener: () => doNothing,
  isFocused: () => true,
} as unknown as ContextType<typeof NavigationContext>;

/**
 * Only what differs from the defaults in Picture has to be given. Without an overlay the usual
 * controls are shown; 'ad' is the value that switches to AdOverlay.
 */
type Scene = {
  item: string;
  context?: Partial<VideoContext>;
  state?: Partial<PlayerState>;
  time?: Partial<PlayerTime>;
  overlay?: 'controls' | 'ad';
};

/**
 * A recording of 120 s, standing at 40 s. Times are in seconds, counted from the start.
 */
const film: Partial<PlayerTime> = {
  canSeek: true,
  canDvr: true,
  duration: 120,
  seekable: { start: 0, end: 120 },
  seekableDuration: 120,
  currentTime: 40,
  contentTime: 40,
};
/**
 * Here time is counted back from the live edge: 0 is live and -240 the oldest point that can be
 * reached. 'Behind live' uses -100, which is 100 s before the edge.
 */
const live: Partial<PlayerTime> = {
  ...film,
  live: true,
  atLiveEdge: true,
  duration: 240,
  seekable: { start: -240, end: 0 },
  seekableDuration: 240,
  currentTime: 0,
  contentTime: 0,
};

/**
 * Two unwatched breaks of 10 s, at 20 s and at 80 s, both within the 120 s of film.
 */
const breaks = [20, 80].map((startTime) => ({ startTime, duration: 10, isWatched: false }));
/**
 * Spread into the state of each scene. Labels and languages are paired by index, and the Arabic
 * label lets text from right to left be seen in the menu.
 */
const tracks = {
  audioTracks: [
    { id: 0, label: 'English', lang: 'en' },
    { id: 1, label: 'Français', lang: 'fr' },
  ],
  textTracks: ['English', 'Français', 'العربية'].map((label, index) => ({
    kind: 'subtitles',
    label,
    lang: ['en', 'fr', 'ar'][index] ?? '',
  })),
};

/**
 * The keys are the button labels, the focus keys and the values for the address. Where a position
 * matters, targetTime and currentTime are set to match; Search sets them apart on purpose, with
 * playback at 40 and the target at 114, as while seeking. Intro stands at 10 s, inside the skip
 * marker of 5 to 15 s that Picture adds.
 */
const SCENES: Record<string, Scene> = {
  Film: { item: 'vod/1001', time: film, state: { breaks }, context: { targetTime: 40 } },
  Intro: {
    item: 'vod/1001',
    time: { ...film, currentTime: 10, optimisticCurrentTime: 10, contentTime: 10 },
    context: { targetTime: 10 },
  },
  Search: {
    item: 'vod/1001',
    time: film,
    state: { seekingTo: 114 },
    context: { targetTime: 114, searchSpeed: 2, intendsToSeek: true },
  },
  Episode: {
    item: 'vod/1001',
    time: film,
    context: { targetTime: 40, isPlaylist: true },
  },
  Live: { item: 'event/2001', time: live, context: { targetTime: 0 } },
  'Behind live': {
    item: 'event/2001',
    time: { ...live, atLiveEdge: false, currentTime: -100, contentTime: -100 },
    context: { targetTime: -100 },
  },
  'No way back': { item: 'event/2001', time: { ...live, canSeek: false, canDvr: false } },
  'Ad break': {
    item: 'vod/1001',
    overlay: 'ad',
    state: { isPlayingBreak: true, breaks },
    time: {
      ...film,
      breakStatus: {
        breakClipIndex: 0,
        breakClipCount: 2,
        currentBreakClipDuration: 10,
        currentBreakClipTime: 3,
        whenSkippable: 2,
      },
    },
  },
  'Audio only': { item: 'vod/1001', time: film, context: { targetTime: 40 } },
};

const fetchJson = async (path: string) => (await fetch(`/api/v2/${path}`)).json();

/**
 * Renders nothing until the item has arrived, since the type, the image and the context all come
 * from it. Whether it is live is read from the fetched item, not from the scene.
 */
function Picture({ name, scene, children }: { name: string; scene: Scene; children?: ReactNode }) {
  const [video, setVideo] = useState<ContentItem>();
  const [followingVods, setFollowing] = useState<ContentItem[]>([]);
  const [showOverlay, setShowOverlay] = useState(true);
  const defaults = useVideoContext();
  const settings = useRealmSettings();
  useEffect(() => {
    fetchJson(scene.item).then(setVideo);
    // One item serves as two: the copy gets id 1, so the entries can be told apart by id. The list
    // reaches the overlay only in a scene with isPlaylist, such as Episode.
    fetchJson('vod/1002').then((item) => setFollowing([item, { ...item, id: 1 }]));
  }, [scene]);
  if (!video) return null;

  const isLive = video.type === EContentType.LIVE;
  // The order of the spreads decides. The defaults come first, so that members not named here
  // still exist, and the scene's own context comes last and wins over all before it.
  const context: VideoContext = {
    ...defaults,
    video,
    showOverlay,
    followingVods: scene.context?.isPlaylist ? followingVods : [],
    skipMarkers: [{ startTimeMs: 5000, stopTimeMs: 15_000, skipMarkerType: 'SKIP_INTRO' }] as never,
    // There is nothing to play or pause, so the press only brings the overlay up.
    togglePlayPause: () => setShowOverlay(true),
    ...scene.context,
  };
  const chapters = [{ start: 0, part: ['Dusk'], thumbnailUrl: video.thumbnailUrl ?? '' }];
  return (
    <ImageBackground source={{ uri: video.thumbnailUrl }} style={styles.picture}>
      <SettingsContext.Provider value={{ ...settings, hasDvr: true }}>
        <VideoContextWebProvider value={context}>
          <AnnotationsContext.Provider value={{ chapters }}>
            <ContainerForTest
              state={{ hasLoaded: true, isPaused: false, ...tracks, ...scene.state }}
              time={scene.time}
              controls={{
                // Every position gets the same still image, as there is no preview file behind it.
                getBifImage: () => video.thumbnailUrl,
                getAudioTrack: () => tracks.audioTracks[0],
              }}
            >
              {name === 'Audio only' && (
                <AudioOnlyBackground
                  backgroundImage={video.thumbnailUrl}
                  isControlsOpen={showOverlay}
                />
              )}
              {scene.overlay === 'ad' ? (
                <AdOverlay isLive={false} iconClickFallbackImage={{}} showPlayPause={showOverlay} />
              ) : (
                <VideoPlayerOverlay
                  isLive={isLive}
                  isShowingControls={showOverlay}
                  isLoading={false}
                />
              )}
              {children}
            </ContainerForTest>
          </AnnotationsContext.Provider>
        </VideoContextWebProvider>
      </SettingsContext.Provider>
    </ImageBackground>
  );
}

/**
 * Read once when the module loads. '?scene=Ad+break' gives 'Ad break' and opens that scene at
 * once; without the parameter the list is shown.
 */
const asked = new URL(globalThis.location.href).searchParams.get('scene') ?? undefined;

/** The controls of the web player over a still picture; back leads to the list. */
export function TvControls() {
  const [shown, setShown] = useState(asked);
  // Back clears the scene and so uncovers the list, which stays mounted below. What
  // handleBackButton returns is passed to React as the effect's cleanup.
  useEffect(() => handleBackButton(undefined, () => setShown(undefined)), []);
  // A name from the address that is not among the scenes gives undefined, and then only the list
  // appears.
  const scene = shown ? SCENES[shown] : undefined;
  return (
    <NavigationContext.Provider value={navigation}>
      <FocusContainer focusKey="TV_CONTROLS">
        <View style={styles.names}>
          {Object.keys(SCENES).map((name) => (
            <Button
              key={name}
              focusKey={`SCENE-${name}`}
              text={name}
              onPress={() => setShown(name)}
            />
          ))}
        </View>
      </FocusContainer>
      {shown && scene && (
        // Below the overlays that its buttons open.
        <FocusContainer focusKey="TV_SCENE" isFocusBoundary>
          <View style={styles.screen}>
            <Picture key={shown} name={shown} scene={scene} />
          </View>
        </FocusContainer>
      )}
    </NavigationContext.Provider>
  );
}

/**
 * React Native's types don't know 'fixed', which is a value of the web, hence the cast. It ties
 * the scene to the window, so it covers the list even when the page is scrolled.
 */
const styles = StyleSheet.create({
  names: { flexDirection: 'row', flexWrap: 'wrap', gap: Styles.GUTTER },
  screen: { position: 'fixed' as never, top: 0, left: 0, zIndex: 1 },
  picture: { width: Styles.DEVICE_WIDTH, height: Styles.DEVICE_HEIGHT },
});
