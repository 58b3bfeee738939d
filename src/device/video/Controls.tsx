/*
 * Draws what lies over the picture and answers the remote. The chosen layer decides what is in
 * front: keys come through one lasting listener to onKey, which changes the layer, the playback or
 * the scrubber, and a layout effect then moves focus to the element that suits the new layer.
 * Focus events take the same way in and let followFocus remember the last button. A timer leads
 * back to the bare picture when no key comes while the stream plays.
 */
import { useCallback, useEffect, useLayoutEffect, useMemo, useRef, useState } from 'react';
import { BackHandler } from 'react-native';
import { getFocused } from '../react-native/focus';
import { type RemoteEvent, TVEventHandler } from '../react-native/remote';
import { ControlButtons } from './ControlButtons';
import styles from './controls.module.css';
import { giveFocus, holdsFocus } from './focus';
import { useClockFormat } from './format';
import { Icon } from './Icon';
import type { Playback, PlaybackState } from './Playback';
import { PlugInBand } from './PlugInBand';
import { RelatedRow } from './RelatedRow';
import { Scrubber } from './Scrubber';
import { SEEK_BAR, Timeline } from './Timeline';
import { TracksMenu } from './TracksMenu';
import type { NativeVideoProps } from './types';

/** One layer at a time: the bare picture, the controls, the languages, or the row below. */
type Layer = 'picture' | 'controls' | 'tracks' | 'shelf';

/** Someone who looks through a row is given this many times longer. */
const SHELF_PATIENCE = 4;
/**
 * In milliseconds; the shelf thus stays for 3000 × 4, or 12 seconds.
 */
const DEFAULT_TIMEOUT = 3000;

/**
 * ControlButton builds this key from `PLAYER_` and the name it is given, so both must agree.
 */
const PLAY_BUTTON = 'PLAYER_PLAY';

/** Which way a key leads through the stream. */
const DIRECTIONS: Record<string, 1 | -1 | undefined> = {
  left: -1,
  rewind: -1,
  right: 1,
  fastForward: 1,
};
/**
 * These work wherever focus is within the player, unless the app turns `mediaKeys` off.
 */
const MEDIA_KEYS = ['playPause', 'rewind', 'fastForward'];

type ControlsProps = {
  /** Off, they can neither be seen nor focused. */
  isOn: boolean;
  playback: Playback;
  state: PlaybackState;
  player: NativeVideoProps;
};

const find = (frame: HTMLElement | null, key: string) =>
  frame?.querySelector(`[data-focus-key="${key}"]`);

/** What the remote does while the player has focus. */
export function Controls({ isOn, playback, state, player }: ControlsProps) {
  const { source, translations = {}, metadata = {}, nowPlaying, ...props } = player;
  const frame = useRef<HTMLDivElement>(null);
  const panel = useRef<HTMLDivElement>(null);
  const shelf = useRef<HTMLDivElement>(null);
  // A ref and not state: it is read when focus is placed, and changing it need not draw anything.
  const lastButton = useRef(PLAY_BUTTON);
  const hadFocus = useRef(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [chosenLayer, setLayer] = useState<Layer>('picture');
  // 'off' matches none of the layers asked for below, so no timer, Back handler or move of focus
  // is set up, while the chosen layer is kept for later.
  const layer = isOn ? chosenLayer : 'off';
  const scrubber = useMemo(() => new Scrubber(playback), [playback]);
  const formatClock = useClockFormat(props.locale, nowPlaying?.dateFormat);
  const { isPaused, isShown, skipMarker } = state;
  const { overlayAutoHideTimeout = DEFAULT_TIMEOUT, mediaKeys = true } = props;

  const restartTimer = useCallback(() => {
    clearTimeout(timer.current);
    // The languages stay until they are closed, and a paused picture keeps its controls. The old
    // timer is cleared first, so returning here also stops one that was running.
    if ((layer !== 'controls' && layer !== 'shelf') || isPaused) return;
    const patience = layer === 'shelf' ? SHELF_PATIENCE : 1;
    timer.current = setTimeout(() => setLayer('picture'), overlayAutoHideTimeout * patience);
  }, [layer, isPaused, overlayAutoHideTimeout]);

  useEffect(() => {
    // restartTimer is a new function whenever the layer, the pause or the timeout changes, and
    // that starts the wait afresh.
    restartTimer();
    return () => clearTimeout(timer.current);
  }, [restartTimer]);

  // Stops the scrubber on leaving, and the old one when the playback is replaced.
  useEffect(() => () => scrubber.stop(), [scrubber]);

  // Back leaves the row below as it leaves any list: the picture goes on.
  useEffect(() => {
    if (layer !== 'shelf') return undefined;
    const handler = BackHandler.addEventListener('hardwareBackPress', () => {
      setLayer('controls');
      // True marks the press as handled, so that it goes no further.
      return true;
    });
    return () => handler.remove();
  }, [layer]);

  // What begins, also anew, begins with its first button.
  useEffect(() => {
    const forget = () => {
      lastButton.current = PLAY_BUTTON;
    };
    if (!isShown) forget();
    playback.video.addEventListener('ended', forget);
    return () => playback.video.removeEventListener('ended', forget);
  }, [playback, isShown]);

  // Each item introduces itself.
  useEffect(() => {
    if (isShown) setLayer('controls');
  }, [isShown]);
  // Who comes back from a menu finds the button, or the card, that led there.
  useEffect(() => {
    // Settled while nothing shows it yet: 'shelf' stays, 'picture' and 'tracks' become 'controls'.
    if (!isOn) setLayer((last) => (last === 'shelf' ? last : 'controls'));
  }, [isOn]);

  const followFocus = () => {
    // Read before the next line overwrites it; otherwise a return of focus could not be told from
    // a move within the player.
    const wasAway = !hadFocus.current;
    hadFocus.current = holdsFocus(frame.current);
    // The note above is made even while off, so that coming back is noticed. Focus outside the
    // panel, as on a card of the shelf, leaves the last button as it was.
    if (!isOn || !holdsFocus(panel.current)) return;
    // What lay over the player has gone, and focus fell on whatever was near.
    if (wasAway) giveFocus(frame.current, find(frame.current, lastButton.current));
    else lastButton.current = getFocused()?.dataset.focusKey ?? PLAY_BUTTON;
  };

  const onKey = ({ eventType, eventKeyAction }: RemoteEvent) => {
    if (eventType === 'focus') followFocus();
    // Stands before the checks below: a key let go must end the scrubbing even if focus has moved
    // or the controls went off meanwhile.
    if (eventKeyAction === 1) scrubber.release();
    // Keys belong to whoever has focus.
    if (!isOn || eventKeyAction !== 0 || eventType === 'menu' || !holdsFocus(frame.current)) return;
    const isMediaKey = MEDIA_KEYS.includes(eventType);
    if (isMediaKey && !mediaKeys) return;
    restartTimer();
    const direction = DIRECTIONS[eventType];
    const focusKey = getFocused()?.dataset.focusKey;

    // Works on every layer. From the bare picture it goes on to show the controls, but does not
    // toggle twice, since the branch below does so for 'select' alone.
    if (eventType === 'playPause') playback.setPaused(!isPaused);
    if (layer === 'picture') {
      if (eventType === 'select') {
        // The button takes the press itself.
        if (focusKey === 'PLAYER_SKIP') return;
        playback.setPaused(!isPaused);
      }
      // Set before the layer changes, because the layout effect reads it to place focus. A press
      // of left from the picture gives -1: focus goes to the seek bar, and the next left scrubs on
      // through the branch below.
      lastButton.current = direction ? SEEK_BAR : PLAY_BUTTON;
      if (direction) scrubber.press(direction);
      setLayer('controls');
    } else if (direction && (isMediaKey || focusKey === SEEK_BAR)) {
      // Left and right scrub from the seek bar alone; on a button they are left to move focus.
      scrubber.press(direction);
    } else if (layer === 'shelf' && eventType === 'up') {
      setLayer('controls');
    } else if (layer === 'controls' && eventType === 'down') {
      const isLastRow = !!getFocused()?.closest('[data-last-row]');
      // The shelf may be empty, and then down does nothing here.
      if (isLastRow && shelf.current?.querySelector('[data-focused]')) setLayer('shelf');
    }
  };
  // The listener is added once, yet has to see the present layer and pause. So it calls through
  // this ref, which is renewed after each render.
  const latestOnKey = useRef(onKey);
  useLayoutEffect(() => {
    latestOnKey.current = onKey;
  });
  // A boolean as dependency: a new marker object in place of another does not move focus again.
  const hasSkipButton = !!skipMarker;
  useLayoutEffect(() => {
    const { current } = frame;
    // While the picture is bare, a skip button takes focus as it comes, and the picture gets it
    // back when the button goes.
    if (layer === 'picture')
      giveFocus(current, find(current, hasSkipButton ? 'PLAYER_SKIP' : 'PLAYER'));
    // The last button may be gone, as the one for going live is once the live edge is reached.
    if (layer === 'controls')
      giveFocus(current, find(current, lastButton.current) ?? find(current, PLAY_BUTTON));
    if (layer === 'shelf') giveFocus(current, shelf.current);
  }, [layer, hasSkipButton]);

  useEffect(() => {
    const listener = TVEventHandler.addListener((event) => latestOnKey.current(event));
    return () => listener.remove();
  }, []);

  // A click is one event, so press and release are sent together and make a single step.
  const step = (direction: 1 | -1) => {
    scrubber.press(direction);
    scrubber.release();
  };
  const openTracks = () => setLayer('tracks');
  const closeTracks = useCallback(() => setLayer('controls'), []);

  // A plug-in takes the whole shelf: related videos are drawn there only without one.
  const plugIn = source.plugins?.bottom;
  const related = props.relatedVideos?.items ?? [];
  // Who has rewound a channel sees an earlier programme: its name goes with its times.
  const title = (player.live && nowPlaying?.title) || metadata.title || nowPlaying?.title;
  // Both dates are needed for a span. With just one, a live stream keeps an empty line and
  // anything else shows none.
  const times = [nowPlaying?.startDate, nowPlaying?.endDate].filter((date) => date !== undefined);

  // Panel and shelf are drawn on every layer, even when off, so their refs can be relied on when
  // focus moves. While on, the trap holds focus inside in all four directions.
  return (
    <div
      ref={frame}
      className={styles.controls}
      data-layer={layer}
      data-trap={isOn ? 'up down left right' : undefined}
    >
      {isOn && (
        <button
          type="button"
          className={styles.picture}
          data-focused="false"
          data-focus-key="PLAYER"
          aria-label={title}
        />
      )}

      <div ref={panel} className={styles.panel}>
        <div className={styles.about}>
          {metadata.channelLogoUrl && (
            <img className={styles.logo} src={metadata.channelLogoUrl} alt="" />
          )}
          <div>
            <h1 className={styles.title}>{title}</h1>
            {/* Their line is kept free, so that the title stays where it is when they come. */}
            {(player.live || times.length === 2) && (
              <p className={styles.times}>
                {times.length === 2 ? times.map(formatClock).join(' – ') : '\u00A0'}
              </p>
            )}
          </div>
          {player.live && (
            <span className={styles.live} data-at-edge={state.isAtLiveEdge}>
              {translations.live}
            </span>
          )}
        </div>
        <Timeline
          playback={playback}
          scrubber={scrubber}
          formatClock={formatClock}
          label={title}
          previewsUrl={isShown ? source.thumbnailsPreview : undefined}
        />
        <ControlButtons
          playback={playback}
          state={state}
          player={player}
          onStep={step}
          onTracks={openTracks}
        />
        <span className={styles.hint}>
          <Icon name="down" />
        </span>
      </div>

      {isOn && skipMarker && (
        <button
          type="button"
          className={styles.skip}
          data-focused="false"
          data-focus-key="PLAYER_SKIP"
          onClick={() => playback.seekTo(skipMarker.stopTime)}
        >
          {skipMarker.type === 'SKIP_CREDITS' ? translations.skipCredits : translations.skipIntro}
        </button>
      )}

      {layer === 'tracks' && (
        <TracksMenu
          playback={playback}
          state={state}
          translations={translations}
          onClose={closeTracks}
        />
      )}

      <div ref={shelf} className={styles.shelf}>
        {isShown && plugIn && <PlugInBand key={source.id} {...plugIn} />}
        {!plugIn && related.length > 0 && (
          <RelatedRow
            title={translations.moreVideos}
            items={related}
            onPress={props.onRelatedVideoClicked}
          />
        )}
      </div>
    </div>
  );
}
