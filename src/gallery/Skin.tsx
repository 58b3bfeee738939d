/*
 * Plays sample items over HLS in the web player and lays the skin's controls over the picture,
 * with buttons that switch the item, the bar, the width, the direction and the modal. One effect
 * owns the player; a second follows the chosen item and the start time, and either fetches media
 * and loads it or resets the player and waits for a radio programme. The queue is filled before
 * the load, and the READY event then brings the timeline previews. The skin's parts take the
 * player from PlayerContainer's context.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { I18nManager, StyleSheet, View } from 'react-native';
import { formatTime } from '../device/formatTime';
import { useFocus } from '../focus/FocusContext';
import { addReplayPlugin } from '../spare/tolvar/plugins/replay/addReplayPlugin';
import * as skin from '../spare/tolvar/skin';
import { AnnotationPosition } from '../spare/tolvar/skin/seek-bar/annotationPosition';
import { Styles } from '../theme/styles';
import { theme } from '../theme/theme';
import { PlayerContainer } from '../tolvar/container/PlayerContainer';
import { usePlayerContext, usePlayerTimeContext } from '../tolvar/container/usePlayerContext';
import { addHlsHandlerAsync } from '../tolvar/handlers/hls/addHlsHandlerAsync';
import { addConfig, buildConfig } from '../tolvar/player/config';
import { EventTypes, SourceTypes } from '../tolvar/player/enums';
import { Player } from '../tolvar/player/Player';
import type { MediaInfo } from '../tolvar/player/types';
import { addYospaceSsaiPlugin } from '../tolvar/plugins/ads/YospaceSsaiPlugin';
import { addBifPlugin } from '../tolvar/plugins/bif/PreviewsPlugin';
import { isBifPlugin } from '../tolvar/plugins/guards';
import { Actions } from './Actions';
import { fetchJson, getSampleCaptions, resolveSample, takeSound } from './sampleStreams';

/**
 * Used both for the player and as the nativeID of the View in Picture, so the two stay the same.
 */
const SCREEN = 'gallery-skin';

const ITEMS = {
  Film: 'vod/1001',
  'An hour': 'vod/1077',
  'With ads': 'vod/1092',
  Channel: 'event/2001',
  Radio: 'vod/1003',
};
/**
 * Film, An hour and so on: the names serve as button labels, as the chosen state and as keys to
 * the ids.
 */
type ItemName = keyof typeof ITEMS;

/** What follows what; a channel never ends. */
const QUEUE: ItemName[] = ['Film', 'An hour', 'With ads'];

/**
 * Joins getMedia, which writes this type into the source of Radio, to the resolver in makePlayer
 * that answers to it.
 */
const SOUND = 'sound';

const LONG_TITLE =
  'The Night Ferry: an evening of stories, songs and weather from all five harbours';

/** Where something happens, in seconds. */
const SCENES = [15, 60, 95];

/**
 * Each call gives a new player with its own plugins. Both resolvers find the stream by id in the
 * same way; they differ only in what happens to the result, so a source picks its treatment by its
 * resolutionType.
 */
const makePlayer = () =>
  new Player(
    SCREEN,
    buildConfig(
      addHlsHandlerAsync(),
      addYospaceSsaiPlugin('yospace'),
      addBifPlugin('bif'),
      addReplayPlugin('replay'),
      addConfig({
        debug: { enabled: true },
        // The skin counts down to the next item.
        queue: { enableAutoAdvance: false },
        mountToWindow: true,
        useHtmlTextTracks: true,
        sourceResolvers: [
          { resolutionType: 'sample', resolve: ({ id }) => resolveSample({ id }) },
          {
            resolutionType: SOUND,
            // The stream has to be resolved first, as takeSound works on the finished result and
            // not on the id.
            resolve: async ({ id }) => takeSound(await resolveSample({ id })),
          },
        ],
      }),
    ),
  );

/**
 * Fetches the item's details and turns them into what the player loads. Three kinds come out:
 * Radio has no captions and no annotations, Channel has captions but no annotations, and the items
 * of QUEUE have both. A failed fetch rejects, and play passes that on.
 */
async function getMedia(name: ItemName): Promise<MediaInfo> {
  const id = ITEMS[name];
  const isAudioOnly = name === 'Radio';
  const isRecording = QUEUE.includes(name);
  const { title, coverUrl, thumbnailUrl } = await fetchJson(`/api/v2/${id}`);
  const resolutionType = isAudioOnly ? SOUND : 'sample';
  return {
    source: { sourceType: SourceTypes.RESOLVABLE, resolutionType, id },
    textTracks: isAudioOnly ? [] : getSampleCaptions(id),
    metadata: {
      title,
      posterUrl: coverUrl,
      isAudioOnly,
      vodAnnotations: isRecording
        ? SCENES.map((start) => ({ start, label: title, thumbnailUrl }))
        : [],
    },
  };
}

/**
 * Fetches first and touches the player only afterwards, so the item that played before goes on
 * until the new one is ready to load.
 */
async function play(player: Player, name: ItemName, isStillChosen: () => boolean) {
  // An item of the queue needs the media of all three, fetched side by side. For 'An hour' the
  // index is 1 and queue[1] is its media. For Channel the queue is empty and the index -1, so the
  // lookup gives undefined and getMedia is asked for that one item.
  const queue = QUEUE.includes(name) ? await Promise.all(QUEUE.map(getMedia)) : [];
  const media = queue[QUEUE.indexOf(name)] ?? (await getMedia(name));
  // The fetches take time, and another item may have been chosen meanwhile. Without this check a
  // slow answer would load its item over the newer choice.
  if (!isStillChosen()) return;
  player.queue.setItems(queue, QUEUE.indexOf(name));
  // The error event says what goes wrong.
  await player.load(media).catch(() => {});
}

/** The pictures of the timeline come by themselves, item by item. */
async function loadPreviews(player: Player) {
  // Runs at each READY, so it asks the player which item it has instead of relying on the chosen
  // state. There may be no media yet, hence the empty object.
  const { source } = player.getMediaInfo() ?? {};
  // Only ids that start with 'vod' have previews here: 'vod/1001' leads to
  // /media/vod-1001/previews.bif, while 'event/2001' stops at this line. A missing file is passed
  // over below, and the timeline then stays without pictures.
  if (source?.sourceType !== SourceTypes.RESOLVABLE || !source.id.startsWith('vod')) return;
  const answer = await fetch(`/media/${source.id.replace('/', '-')}/previews.bif`);
  if (answer.ok) player.findPlugin(isBifPlugin)?.loadBif(await answer.arrayBuffer());
}

/** A channel can be seen again, which takes a second player. */
function Picture() {
  // The replay player comes and goes with live, but the wrapper keeps its place among the children
  // either way. React therefore keeps the View that carries SCREEN instead of making a new one.
  const { live } = usePlayerTimeContext();
  return (
    <>
      {live && <skin.ConnectedReplayPlayer />}
      <skin.ConnectedReplayWrapper>
        <View nativeID={SCREEN} style={styles.picture} />
      </skin.ConnectedReplayWrapper>
    </>
  );
}

/**
 * Shared by the seek bar of the own bar and by the rail. The times are those of SCENES, in
 * seconds, which getMedia also uses for the annotations in the metadata.
 */
const MARKS = {
  topLabel: 'Scenes',
  annotations: SCENES.map((timestamp) => ({
    timestamp,
    position: AnnotationPosition.TOP,
    label: formatTime(timestamp),
    Component: <skin.InfoIcon width={18} />,
  })),
};

/** Put together from single controls, as a page of its own taste would do it. */
const OwnControlBar = ({ live }: { live: boolean }) => (
  <skin.ConnectedControlBar>
    <skin.ControlBarSection position={skin.ControlBarSectionPosition.LEFT}>
      <skin.ConnectedPlayPause />
      <skin.ConnectedNudge time={-30} />
      <skin.ConnectedNudge time={30} />
    </skin.ControlBarSection>
    <skin.ControlBarSection position={skin.ControlBarSectionPosition.MAIN}>
      <skin.ConnectedVodAnnotations />
      <skin.ConnectedSeekBar annotations={live ? undefined : MARKS} />
    </skin.ControlBarSection>
    <skin.ControlBarSection position={skin.ControlBarSectionPosition.RIGHT}>
      <skin.ConnectedTextTrackMenu />
      <skin.ConnectedAudioMenu />
      <skin.ConnectedLevelsMenu />
      <skin.ConnectedTooltip label="Full screen">
        <skin.ConnectedFullscreen />
      </skin.ConnectedTooltip>
    </skin.ControlBarSection>
  </skin.ConnectedControlBar>
);

/** The film's moments on a line of their own, over the usual bar. */
const RailAndBar = () => (
  <View style={styles.railAndBar}>
    <skin.ConnectedAnnotations {...MARKS} />
    <skin.ConnectedControlBarWithControls />
  </View>
);

type Bar = 'Usual bar' | 'Own bar' | 'Rail';
/**
 * The order in which 'Other bar' steps through them.
 */
const BARS: Bar[] = ['Usual bar', 'Own bar', 'Rail'];

/** Shown while the picture is elsewhere, which takes a second screen or a window of the system. */
const WINDOWS: Record<string, ReactNode> = {
  None: null,
  Casting: <skin.ChromecastModal isActive title="Casting on Living room" />,
  'Picture in picture': (
    <skin.PictureInPictureModal
      isActive
      title="Picture-in-Picture"
      description="This video is playing in Picture-in-Picture mode. Click below to close."
      button={{ title: 'Close', onClick: () => {} }}
    />
  ),
};

/**
 * Steps through a list in a circle: from 'Rail', at index 2 of three, (2 + 1) % 3 gives 0 and so
 * 'Usual bar'. An entry that isn't in the list has index -1 and leads to the first. The list must
 * not be empty, since the cast would hide the undefined.
 */
const getNext = <Entry,>(entries: Entry[], entry: Entry) =>
  entries[(entries.indexOf(entry) + 1) % entries.length] as Entry;

/**
 * Chooses between two whole layouts. Both contexts are read before the early return, because React
 * needs the same hooks in the same order on each render, also when an item changes from picture to
 * sound.
 */
function Face({ bar }: { bar: Bar }) {
  const { isAudioOnly, title = '', posterUrl } = usePlayerContext().state;
  const { live } = usePlayerTimeContext();
  if (isAudioOnly) return <skin.ConnectedAudioOnlyOverlay title={title} imgSrc={posterUrl} />;
  return (
    <>
      <skin.ConnectedPoster />
      <skin.ConnectedContentOverlay dynamicFontSize>
        <skin.ConnectedTextTrack />
      </skin.ConnectedContentOverlay>
      <skin.ConnectedLoader />
      <skin.ConnectedOverlay>
        <skin.ConnectedTopBar>
          <skin.ConnectedTitle />
        </skin.ConnectedTopBar>
        <skin.CenterControls>
          {live && <skin.ConnectedInstantReplayButton />}
          <skin.ConnectedRewind />
          <skin.ConnectedPlayPause showRestartIconOnEnded />
          <skin.ConnectedForward />
        </skin.CenterControls>
        {bar === 'Own bar' && <OwnControlBar live={live} />}
        {bar === 'Usual bar' && <skin.ConnectedControlBarWithControls />}
        {bar === 'Rail' && <RailAndBar />}
      </skin.ConnectedOverlay>
      <View style={styles.countdown}>
        <skin.ConnectedInstantReplayTitle />
      </View>
      <skin.ConnectedAdsIndustryIconButton />
      <skin.ConnectedAdsLearnMore />
      <skin.ConnectedBreakStatusContainer>
        <skin.ConnectedBreakStatus />
      </skin.ConnectedBreakStatusContainer>
      <skin.ConnectedAdsSkipAd />
      <skin.ConnectedAutoplayNextCountdown />
    </>
  );
}

/** The web player with all of its skin: for the pointer, and for the keys of the page itself. */
export function Skin() {
  const [item, setItem] = useState<ItemName>('Film');
  const [isNarrow, setIsNarrow] = useState(false);
  const [bar, setBar] = useState<Bar>('Usual bar');
  // A key of WINDOWS; 'None' stands for null, which renders nothing.
  const [shownWindow, setShownWindow] = useState('None');
  /** When a radio programme begins, in milliseconds. */
  const [start, setStart] = useState<number>();
  // Begins with the direction of the app and then changes only the player's box, through its dir
  // attribute.
  const [isMirrored, setIsMirrored] = useState(I18nManager.isRTL);
  const [player, setPlayer] = useState<Player>();
  const focus = useFocus();

  // Makes the player once per mount. READY is listened to before setPlayer, and the load begins
  // only in the next effect, so the first item's READY can't be missed.
  useEffect(() => {
    const made = makePlayer();
    made.on(EventTypes.READY, () => void loadPreviews(made));
    setPlayer(made);
    return () => void made.destroy();
  }, []);

  // Runs again when the player, the item or the start time changes, and the cleanup of the run
  // before comes first. On the first run there is no player yet; setPlayer brings the next one.
  useEffect(() => {
    if (!player) return;
    if (!start) {
      // Each run has its own flag, which its cleanup clears. A play that is still fetching then
      // finds out that it is out of date.
      let isChosen = true;
      void play(player, item, () => isChosen);
      return () => {
        isChosen = false;
      };
    }
    // Stops what played before, as only the title and the start time are shown during the wait.
    void player.reset();
    // With start ten seconds ahead the delay is about 10 000 ms; one that has already passed fires
    // at once. Clearing start and choosing Radio together runs this effect again, now on the
    // branch that plays.
    const timer = setTimeout(() => {
      setStart(undefined);
      setItem('Radio');
    }, start - Date.now());
    // Choosing an item during the wait drops the timer, which would otherwise switch to Radio
    // later.
    return () => clearTimeout(timer);
  }, [player, item, start]);

  const actions: Record<string, () => void> = {};
  for (const name of Object.keys(ITEMS) as ItemName[]) {
    // Start is cleared too, because the effect looks at it first and would go on waiting whatever
    // the item is.
    actions[name] = () => {
      setStart(undefined);
      setItem(name);
    };
  }
  // 'To the end' goes to one second before the end, so 120 s leads to 119 and the countdown to the
  // next item can soon be seen. The other entries only set state, and they read the values of the
  // current render, since the object is built anew each time.
  const looks: Record<string, () => void> = {
    'Starts in 10 s': () => setStart(Date.now() + 10_000),
    'To the end': () => player?.seekTo(player.getDuration() - 1),
    'Phone or wide': () => setIsNarrow(!isNarrow),
    'Other bar': () => setBar(getNext(BARS, bar)),
    'Other window': () => setShownWindow(getNext(Object.keys(WINDOWS), shownWindow)),
    'Left or right': () => setIsMirrored(!isMirrored),
  };

  return (
    <View testID="skin-page">
      {/* Inside, the keys are the page's: Tab leads on, the arrows belong to what has the focus. */}
      <View
        style={[styles.screen, isNarrow && styles.narrow]}
        {...{ dir: isMirrored ? 'rtl' : 'ltr' }}
        onFocus={focus.pause}
        onBlur={focus.resume}
      >
        <PlayerContainer player={player}>
          <Picture />
          {start ? (
            <skin.ConnectedAudioOnlyOverlay title={LONG_TITLE} dateTime={start} />
          ) : (
            <Face bar={bar} />
          )}
          {WINDOWS[shownWindow]}
          <skin.ConnectedErrorModal />
          <skin.ConnectedContextMenu targetElementQuerySelector=".kq-container" />
        </PlayerContainer>
      </View>
      <Actions focusKey="SKIN" rows={[actions, looks]} />
    </View>
  );
}

/**
 * Narrow comes after screen in the style array, so its width of 390 wins, and the aspect ratio
 * makes the height about 219. The countdown lies over the controls and lets the pointer through.
 */
const styles = StyleSheet.create({
  screen: { width: '100%', aspectRatio: 16 / 9, backgroundColor: theme.BLACK_COLOR },
  narrow: { width: 390 },
  railAndBar: { position: 'absolute', bottom: 0, left: 0, right: 0, height: '30%' },
  picture: { ...StyleSheet.absoluteFill },
  countdown: {
    pointerEvents: 'none',
    position: 'absolute',
    top: Styles.GUTTER_SMALL,
    right: Styles.GUTTER_SMALL,
  },
});
