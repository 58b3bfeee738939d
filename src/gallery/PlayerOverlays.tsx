import { NavigationContext } from '@react-navigation/native';
import { type ContextType, type ReactNode, useEffect, useState } from 'react';
import { Animated, Modal, StyleSheet, View } from 'react-native';
import type { ContentItem } from '../data/content/types';
import type { SessionVideo } from '../data/playback/video/types';
import type { Programme } from '../epg/cards/LiveEPGProgramme';
import { handleBackButton } from '../focus/backKey';
import { FocusContainer } from '../focus/FocusContainer';
import { OVERLAY_TYPE } from '../playback/screen/overlayType';
import type { MenuOverlayProps, VideoOverlayProps } from '../playback/screen/types';
import { LiveStartPrompt } from '../player-overlays/LiveStartPrompt';
import { Annotations } from '../player-overlays/menus/annotations/Annotations';
import { EPGOverlayContainer } from '../player-overlays/menus/epg/EPGOverlay';
import { MenuOverlayContainer } from '../player-overlays/menus/MenuOverlayContainer';
import { SubEventsOverlayContainer } from '../player-overlays/menus/SubEventsOverlay';
import { WatchlistOverlayContainer } from '../player-overlays/menus/watchlist/WatchlistOverlay';
import { TeaserOverlay } from '../player-overlays/TeaserOverlay';
import { VideoOverlay } from '../screens/player/androidtv/VideoOverlay';
import { Styles } from '../theme/styles';
import { Button } from '../ui/components/button/Button';

const doNothing = () => undefined;

/** Stands for the player's screen, which these layers ask for the back key. */
const navigation = {
  addListener: () => doNothing,
  isFocused: () => true,
} as unknown as ContextType<typeof NavigationContext>;

/**
 * The keys become the keys of the fetched items, and the type below follows them, so a new path is
 * available under its name in getLayers.
 */
const PATHS = {
  film: 'vod/1001',
  channel: 'event/2001',
  upcoming: 'event/2020',
  blocked: 'event/2022',
  fights: 'event/2025',
};
type Items = Record<keyof typeof PATHS, ContentItem>;

/**
 * The requests start together, since map calls the async function for each path at once.
 * Promise.all then waits for all five, and a single rejection rejects the whole result, so there
 * is never a partly filled set.
 */
async function fetchItems(): Promise<Items> {
  const entries = Object.entries(PATHS).map(async ([name, path]) => {
    const answer = await fetch(`/api/v2/${path}`);
    return [name, await answer.json()];
  });
  return Object.fromEntries(await Promise.all(entries));
}

/**
 * Runs on each render of the component and only creates elements; a layer mounts when the
 * component places it in the modal. The keys are both the button labels and the values kept in
 * state.
 */
function getLayers(items: Items, close: () => void): Record<string, ReactNode> {
  // Describes a video overlay that is fully shown: the animated values are 1 and the functions
  // that would animate it do nothing. The looks are spread last, so one sample can change a single
  // flag, such as videoPaused. Starting the video closes the layer instead.
  const details = (data: ContentItem, looks: Partial<VideoOverlayProps> = {}) => (
    <VideoOverlay
      animatedValues={{
        background: new Animated.Value(1),
        buttons: new Animated.Value(1),
        texts: new Animated.Value(1),
      }}
      animatedOverlayIn={doNothing}
      animatedOverlayOut={doNothing}
      createVideoSession={doNothing}
      loadVideoPlayer={close}
      setAsFavourite={doNothing}
      data={data as SessionVideo}
      favourite={false}
      showMenuOverlay={false}
      showVideoOverlay
      videoEnded={false}
      videoIsLoading={false}
      videoLoaded={false}
      videoPaused={false}
      {...looks}
    />
  );
  // Props shared by the four menu layers, with the menu open from the start.
  const menu: MenuOverlayProps = {
    // A menu calls this with false to slide out; only then is the layer closed, while true has no
    // effect.
    animateMenuOverlay: (isShown) => isShown || close(),
    toggleMenuOverlayVisibility: doNothing,
    isMenuOverlayAnimating: true,
    menuOverlayType: OVERLAY_TYPE.NONE,
    showMenuOverlay: true,
    showNextOverlay: false,
    showVideoOverlay: false,
    videoLoaded: true,
    isVideoPaused: false,
    popupContent: null,
    forceOpen: true,
  };
  const { film, channel, upcoming, blocked, fights } = items;
  // Starts at 0, 24,000 and 48,000. The last title is a plain string and not JSX text, so its
  // &amp; reaches the layer undecoded. An item without a picture gives an empty address.
  const chapters = ['Dusk', 'The Long Way Round', 'Calm &amp; Quiet'].map((title, index) => ({
    start: index * 24_000,
    part: [title],
    thumbnailUrl: film.thumbnailUrl ?? '',
  }));
  // Variants of the film are copies or extra flags; the fetched item itself is not changed.
  return {
    Details: details(film),
    Resume: details({ ...film, watchProgress: 45 } as ContentItem),
    'After the end': details(film, { videoEnded: true }),
    Paused: details(film, { videoPaused: true }),
    'Upcoming event': details(upcoming),
    'Not available here': details(blocked),
    'Fights of an evening': details(fights),
    'Next video': <TeaserOverlay data={film} onPress={close} />,
    'Live or from the start': (
      <LiveStartPrompt
        programme={channel.programmingInfo?.currentProgramme as Programme}
        channelLogo={channel.programmingInfo?.channelLogoUrl}
        handleStartFromStart={close}
        handleStartFromLive={close}
      />
    ),
    Chapters: (
      <MenuOverlayContainer {...menu} width={Styles.CARD_WIDTH * Styles.ANNOTATION_ZOOM_RATIO}>
        <Annotations chapters={chapters} />
      </MenuOverlayContainer>
    ),
    Guide: <EPGOverlayContainer {...menu} channelId={channel.programmingInfo?.channelId} />,
    Watchlists: (
      <WatchlistOverlayContainer menuOverlayProps={menu} contentId={film.id} contentType="VOD" />
    ),
    'Fight card': (
      <SubEventsOverlayContainer {...menu} hasSubEvents subEvents={fights.subEvents ?? []} />
    ),
  };
}

/** Everything that lies over the player, one at a time; back leads to the list. */
export function PlayerOverlays() {
  const [items, setItems] = useState<Items>();
  // The name of the open layer, or undefined while just the list is shown.
  const [shown, setShown] = useState<string>();
  useEffect(() => {
    fetchItems().then(setItems);
  }, []);
  // Whatever handleBackButton returns becomes the cleanup of the effect. The state setter keeps
  // its identity, so registering once per mount is enough.
  useEffect(() => handleBackButton(undefined, () => setShown(undefined)), []);

  // Stands after the hooks, because React needs the same hooks to run on each render, and before
  // getLayers, which reads the items.
  if (!items) return null;
  const layers = getLayers(items, () => setShown(undefined));
  return (
    <NavigationContext.Provider value={navigation}>
      <FocusContainer focusKey="PLAYER_OVERLAYS">
        <View style={styles.names}>
          {Object.keys(layers).map((name) => (
            <Button
              key={name}
              focusKey={`LAYER-${name}`}
              text={name}
              onPress={() => setShown(name)}
            />
          ))}
        </View>
      </FocusContainer>
      {shown && (
        <Modal>
          <View style={styles.picture}>{layers[shown]}</View>
        </Modal>
      )}
    </NavigationContext.Provider>
  );
}

/**
 * The layers get a box of the full device size, with a plain colour in place of the video.
 */
const styles = StyleSheet.create({
  names: { flexDirection: 'row', flexWrap: 'wrap', gap: Styles.GUTTER },
  picture: {
    width: Styles.DEVICE_WIDTH,
    height: Styles.DEVICE_HEIGHT,
    backgroundColor: '#2b4a63',
  },
});
