/*
 * Puts a video element on the page, ties a `Playback` to it and draws the subtitles, logo and
 * controls over it. The element comes first: its ref callback creates the playback and stores it
 * in state, and the render that follows loads the source and mounts the surface. From then on the
 * playback's own state drives what is drawn, while its callbacks read the newest props through a
 * ref. The app can also steer the player through the imperative handle, whose playback calls do
 * nothing until the playback exists.
 */
import {
  type CSSProperties,
  useCallback,
  useEffect,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
  useSyncExternalStore,
} from 'react';
import { registerTestControl } from '../testing';
import { Controls } from './Controls';
import styles from './controls.module.css';
import { Playback } from './Playback';
import type { NativeVideoProps, Watermark } from './types';

/**
 * `logoStaticDimension` is itself the style key, so it has to be a CSS size property. A ratio of
 * 0.1 and one of 10 both give 10%; exactly 1 counts as the whole, 100%.
 */
const Logo = ({ logoUrl, logoPosition, logoStaticDimension, logoPlayerSizeRatio }: Watermark) => (
  <img
    className={styles.watermark}
    data-position={logoPosition}
    src={logoUrl}
    alt=""
    // Some services give a part of one, others a percentage.
    style={{
      [logoStaticDimension]: `${logoPlayerSizeRatio * (logoPlayerSizeRatio <= 1 ? 100 : 1)}%`,
    }}
  />
);

function SubtitleLines({ playback, padding }: { playback: Playback; padding: number }) {
  const [lines, setLines] = useState<string[]>([]);
  useEffect(() => {
    // The playback has one slot for this, so a second mounted instance would take the lines away
    // from the first.
    playback.subtitles.onLines = setLines;
  }, [playback]);
  return (
    <div className={styles.subtitles} style={{ paddingInline: padding }} data-testid="subtitles">
      {lines.map((line, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a line is its place and its words.
        <p key={`${index} ${line}`} dir="auto">
          {line}
        </p>
      ))}
    </div>
  );
}

type SurfaceProps = { playback: Playback; player: NativeVideoProps; areControlsOn: boolean };

/** All that stands on the picture. */
function Surface({ playback, player, areControlsOn }: SurfaceProps) {
  // `getState` hands back the same object until a change replaces it, as this hook requires: a
  // fresh object on each call would redraw without end.
  const state = useSyncExternalStore(playback.subscribe, playback.getState);
  const { source, metadata, translations, subtitleHorizontalPadding = 0 } = player;
  return (
    <>
      {source.isAudioOnly && (
        <div className={styles.audioOnly}>
          {metadata?.thumbnailUrl && <img src={metadata.thumbnailUrl} alt="" />}
          <span>{translations?.audioOnlyBadge}</span>
        </div>
      )}
      {source.metadata && state.isShown && <Logo {...source.metadata} />}
      <SubtitleLines playback={playback} padding={subtitleHorizontalPadding} />
      <Controls isOn={areControlsOn} playback={playback} state={state} player={player} />
    </>
  );
}

/** The television's video player: one stream with controls of its own. */
export function NativeVideo(player: NativeVideoProps) {
  const { ref, source, controls = true, theme, labelFontName, colorProgressBar } = player;
  const latest = useRef(player);
  const [playback, setPlayback] = useState<Playback>();
  const [areControlsOn, setControlsOn] = useState(controls);
  const adTagParameters = useRef<object>(undefined);

  // Runs after every render and stands before the effect that loads, so that callbacks fired while
  // loading already see the new props.
  useLayoutEffect(() => {
    latest.current = player;
  });
  useLayoutEffect(() => setControlsOn(controls), [controls]);
  // A new source object is no restart in itself: `load` compares id, address and session, and
  // otherwise just takes over the new details.
  useLayoutEffect(() => playback?.load(source), [playback, source]);

  // Must keep its identity: with a new function React would run the cleanup and destroy the
  // playback on each render.
  const setVideo = useCallback((video: HTMLVideoElement) => {
    const created = new Playback(video, () => latest.current);
    setPlayback(created);
    return () => created.destroy();
  }, []);

  useImperativeHandle(
    ref,
    () => ({
      setNativeProps({ paused, controls }) {
        if (paused !== undefined) playback?.setPaused(paused);
        // Holds until the `controls` prop next changes, which then wins again.
        if (controls !== undefined) setControlsOn(controls);
      },
      seekTo: (seconds) => playback?.seekTo(seconds),
      getPosition: () => playback?.position,
      getDate: () => playback?.date,
      seekToDate: (date) => playback?.seekToDate(date),
      seekToResume: (seconds) => playback?.resumeAt(seconds),
      replaceAdTagParameters(ima) {
        adTagParameters.current = ima;
      },
    }),
    [playback],
  );

  useEffect(() => {
    registerTestControl('video', {
      source: () => latest.current.source,
      adTagParameters: () => adTagParameters.current,
      requireAdParameters: () => latest.current.onRequireAdParameters?.(),
    });
  }, []);

  const look = {
    '--accent': colorProgressBar ?? theme?.colors?.primary,
    fontFamily: labelFontName ?? theme?.fonts?.primary,
  } as CSSProperties;

  return (
    <div className={styles.player} style={look}>
      {/* biome-ignore lint/a11y/useMediaCaption: its subtitles come with the source. */}
      <video
        ref={setVideo}
        className={styles.video}
        style={{ objectFit: player.resizeMode ?? 'contain' }}
        crossOrigin="anonymous"
        playsInline
      />
      {playback && <Surface playback={playback} player={player} areControlsOn={areControlsOn} />}
    </div>
  );
}
