/*
 * Runs the web player bare, with a choice of streaming engine and sample item, and writes its
 * events, time, tracks and timed marks below the picture. One effect makes a player for each
 * engine or round and subscribes to it; a second loads the chosen item into whichever player is
 * current. The buttons call that player directly or change the state that the effects follow. What
 * is shown as text comes back through the player's events, not from the buttons.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { formatTime } from '../device/formatTime';
import { addTimedMetadataEventPlugin } from '../spare/tolvar/plugins/timed-metadata/addTimedMetadataEventPlugin';
import { isTimedMetadataEventPlugin } from '../spare/tolvar/plugins/timed-metadata/TimedMetadataEventPlugin';
import {
  TimedMetadataEvents,
  type TimedMetadataFrame,
} from '../spare/tolvar/plugins/timed-metadata/types';
import { Styles } from '../theme/styles';
import { theme } from '../theme/theme';
import { addDashHandlerAsync } from '../tolvar/handlers/dash/addDashHandlerAsync';
import { addHlsHandlerAsync } from '../tolvar/handlers/hls/addHlsHandlerAsync';
import { addShakaHandlerAsync } from '../tolvar/handlers/shaka/addShakaHandlerAsync';
import { addConfig, buildConfig } from '../tolvar/player/config';
import { EventTypes, SourceTypes } from '../tolvar/player/enums';
import { Player } from '../tolvar/player/Player';
import type { TextTrackDisplaySettings } from '../tolvar/player/types';
import { Actions } from './Actions';
import { getSampleCaptions, resolveSample } from './sampleStreams';

const SCREEN = 'gallery-web-player';
/**
 * The player writes its HTML captions into the View with this nativeID, which lies over the
 * picture and lets the pointer through.
 */
const CAPTIONS = 'gallery-web-player-captions';

/** Streams of the sample service. */
const ITEMS = {
  Film: 'vod/1001',
  Short: 'vod/1003',
  Styled: 'vod/1093',
  Channel: 'event/2001',
  Marks: 'vod/1094',
  'Lines within': 'vod/1095',
  'Live marks': 'event/2072',
  Broken: 'vod/1010',
  Expired: 'vod/1011',
};

/** Each with the streams that it plays. */
const ENGINES = {
  HLS: { format: 'hls', add: addHlsHandlerAsync },
  DASH: { format: 'dash', add: addDashHandlerAsync },
  Shaka: { format: 'dash', add: addShakaHandlerAsync },
} as const;
type Engine = keyof typeof ENGINES;

/**
 * The handler and the format come from the same entry, so the resolver delivers the kind of stream
 * that the handler plays. DASH and Shaka get the same format and differ only in the handler.
 */
function makePlayer(engine: Engine) {
  const { format, add } = ENGINES[engine];
  return new Player(
    SCREEN,
    buildConfig(
      add(),
      addTimedMetadataEventPlugin('timed-metadata'),
      addConfig({
        debug: { enabled: true },
        htmlTextTrackContainer: CAPTIONS,
        useHtmlTextTracks: true,
        mountToWindow: true,
        sourceResolvers: [
          {
            resolutionType: 'sample',
            // That of the last item ran out long ago.
            resolve: ({ id }) => resolveSample({ id }, id === ITEMS.Expired ? 1 : 0, format),
          },
        ],
      }),
    ),
  );
}

/** The one after it in the list, and after the last the first. */
const after = <T,>(list: readonly T[], isCurrent: (entry: T) => boolean) =>
  list[(list.findIndex(isCurrent) + 1) % list.length];

/**
 * Goes round the levels by id. If the current one isn't in the list, the search gives -1 and the
 * first level follows. With no levels at all the index is no number and the result undefined,
 * which the check stops.
 */
function chooseNextLevel(player: Player) {
  const { levels, currentLevel } = player.getLevelState();
  const next = after(levels, ({ id }) => id === currentLevel.id);
  if (next) player.setCurrentLevel(next);
}

/**
 * Goes round in the same way: with two tracks, the second leads back to the first.
 */
const chooseNextSound = (player: Player) =>
  player.setCurrentAudioTrack(
    after(player.getAudioTracks(), ({ id }) => id === player.getCurrentAudioTrack()?.id),
  );

/** What is chosen and what is shown. */
function describeChoice(player: Player) {
  const { videoWidth, videoHeight } = player.getDimensions();
  const { currentLevel, levels } = player.getLevelState();
  return [
    `${videoWidth} x ${videoHeight}`,
    `${currentLevel.label} of ${levels.map(({ label }) => label).join(' ')}`,
    `sound ${player.getCurrentAudioTrack()?.label} of ${player.getAudioTracks().length}`,
    `captions ${player.getCurrentTextTrack()?.label ?? 'off'} of ${player.getTextTracks().length}`,
  ].join(', ');
}

/**
 * The calendar time is preferred; a mark without a date shows its place in the stream instead.
 * Attributes that aren't strings are left out, as they wouldn't read well in a line.
 */
const describeMark = ({ id, startDate, startTime, customAttributes }: TimedMetadataFrame) => {
  const values = Object.values(customAttributes).filter((value) => typeof value === 'string');
  return [id, startDate?.toLocaleTimeString() ?? formatTime(startTime), ...values].join(' ');
};

const play = (player: Player, id: string) =>
  player
    .load({
      source: { sourceType: SourceTypes.RESOLVABLE, resolutionType: 'sample', id },
      textTracks: getSampleCaptions(id),
    })
    // The error event says it.
    .catch(() => {});

/** The next track; after the last one captions are off. */
function switchCaptions(player: Player) {
  // Tracks are compared by language. While captions are off no track matches, so the index is -1
  // and the first track comes next. After the last of two, tracks[2] is undefined, and that is
  // what turns captions off.
  const tracks = player.getTextTracks();
  const current = player.getCurrentTextTrack();
  const index = tracks.findIndex(({ lang }) => lang === current?.lang);
  player.setCurrentTextTrack(tracks[index + 1]);
}

/**
 * The caption button compares these entries as objects, not by content, so they have to be handed
 * on as they are and not copied.
 */
const CAPTION_STYLES: TextTrackDisplaySettings[] = [
  { fontSize: { value: '2.4rem' } },
  {
    fontSize: { value: '3.6rem' },
    fontFamily: 'Georgia, serif',
    fontColor: { value: 'rgba(0,255,255,1)' },
    backgroundColor: { value: 'rgba(0,0,0,0)' },
    windowColor: { value: 'rgba(0,0,255,0.5)' },
    characterEdgeStyle: { cssProperty: 'textShadow', cssValue: 'rgba(0,0,0,1) 2px 2px' },
  },
];

/**
 * These come too often to be listed. TIME_UPDATE still has a handler of its own, which writes the
 * time.
 */
const COUNTLESS: string[] = [EventTypes.TIME_UPDATE, EventTypes.RESIZE, EventTypes.DURATION_CHANGE];

/** The web player without its skin. */
export function WebPlayer() {
  const [item, setItem] = useState(ITEMS.Film);
  // Counts the presses of 'New player'. The number itself matters only in that it changes, which
  // makes the effect run again with the same engine.
  const [round, setRound] = useState(0);
  const [player, setPlayer] = useState<Player>();
  const [events, setEvents] = useState<string[]>([]);
  const [time, setTime] = useState('');
  const [choice, setChoice] = useState('');
  const [marks, setMarks] = useState<string[]>([]);
  const [engine, setEngine] = useState<Engine>('HLS');

  // biome-ignore lint/correctness/useExhaustiveDependencies: each round has a player of its own.
  useEffect(() => {
    // The player is held in a local name, so the handlers and the cleanup work with this very
    // player even after the state holds a newer one.
    const made = makePlayer(engine);
    // Begins with the first style, so that the first press of 'Caption style' has something to
    // differ from.
    made.getServices().displaySettings.next(CAPTION_STYLES[0] ?? {});
    setPlayer(made);
    for (const type of Object.values(EventTypes)) {
      if (COUNTLESS.includes(type)) continue;
      made.on(type, () => setEvents((before) => [...before, type]));
    }
    // Errors share the line of the time, so a message stays until the next time update writes over
    // it.
    made.on(EventTypes.ERROR, (_, { type, message }) => setTime(`${type}: ${message}`));
    // Also refreshes the description of the tracks, so a new level or sound appears there with the
    // next update and not at the press.
    made.on(EventTypes.TIME_UPDATE, (_, { currentTime, currentDate }) => {
      const { start, end } = made.getSeekableRange();
      const clock = currentDate ? `, on air at ${currentDate.toLocaleTimeString()}` : '';
      setTime(`${formatTime(currentTime)} of ${formatTime(start)} to ${formatTime(end)}${clock}`);
      setChoice(describeChoice(made));
    });
    made
      .findPlugin(isTimedMetadataEventPlugin)
      ?.on(TimedMetadataEvents.TIMED_METADATA, (_, { data }) => setMarks(data.map(describeMark)));
    // On a new round or engine the old player is told to go before the next one is made, as both
    // use the same View.
    return () => void made.destroy();
  }, [round, engine]);

  // Loads when the item changes and also when the player does, so a new engine goes on with the
  // item chosen before. Pressing the button of the current item changes no state and loads
  // nothing.
  useEffect(() => {
    if (player) play(player, item);
  }, [player, item]);

  // 'New player' empties the list of events, while a change of engine keeps it. Before the first
  // player exists, the buttons that need one do nothing.
  const actions: Record<string, () => void> = {
    'New player': () => {
      setEvents([]);
      setRound((before) => before + 1);
    },
    '10 s back': () => player?.seekTo(player.getCurrentTime() - 10),
    'Pause or play': () => (player?.getIsPaused() ? player.play() : player?.pause()),
    Quality: () => player && chooseNextLevel(player),
    Sound: () => player && chooseNextSound(player),
    Captions: () => player && switchCaptions(player),
    'Caption style': () => {
      // Takes the first style that isn't the current object. With two styles that switches between
      // them: from the first to the second, and from the second back to the first.
      const settings = player?.getServices().displaySettings;
      settings?.next(CAPTION_STYLES.find((style) => style !== settings.value) ?? {});
    },
    Statistics: () => player?.toggleDebugOverlay(),
  };
  const choices: Record<string, () => void> = {};
  // Items and engines share one row and one object, so their names must not be the same, or the
  // engine would replace the item.
  for (const [name, id] of Object.entries(ITEMS)) choices[name] = () => setItem(id);
  for (const name of Object.keys(ENGINES) as Engine[]) choices[name] = () => setEngine(name);

  return (
    <View testID="web-player-page" dataSet={{ events: events.join(' '), round }}>
      <View style={styles.screen}>
        <View nativeID={SCREEN} style={StyleSheet.absoluteFill} />
        <View nativeID={CAPTIONS} style={[StyleSheet.absoluteFill, styles.captions]} />
      </View>
      <Actions focusKey="WEB_PLAYER" rows={[actions, choices]} />
      <Text style={styles.text}>{time}</Text>
      <Text style={styles.text}>{choice}</Text>
      <Text style={styles.text} testID="marks">
        {marks.slice(-3).join(', ')}
      </Text>
      <Text style={styles.text}>{events.slice(-12).join(', ')}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { width: '75%', aspectRatio: 16 / 9, backgroundColor: theme.BLACK_COLOR },
  captions: { pointerEvents: 'none' },
  text: { color: theme.TEXT_COLOR, fontSize: Styles.FONT_SIZE },
});
