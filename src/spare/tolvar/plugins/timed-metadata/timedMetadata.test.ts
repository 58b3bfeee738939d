/*
 * Runs the timed metadata plugin inside a real Player with a fake handler, once as HLS with text
 * tracks and once as Shaka with engine events, and checks which batches of frames it tells and
 * when. play() sets up the player and collects the batches; the tests then feed cues or events and
 * move the fake clock. The last test calls toFrame of the date ranges directly, without a player.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { HLS_HANDLER_ID, SHAKA_HANDLER_ID } from '../../../../tolvar/handlers/guards';
import { FakeHandler } from '../../../../tolvar/handlers/testing';
import { buildConfig, handler } from '../../../../tolvar/player/config';
import { SourceTypes } from '../../../../tolvar/player/enums';
import { Player } from '../../../../tolvar/player/Player';
import { addTimedMetadataEventPlugin } from './addTimedMetadataEventPlugin';
import { toFrame } from './dateRanges';
import { isTimedMetadataEventPlugin } from './TimedMetadataEventPlugin';
import { TimedMetadataEvents, type TimedMetadataFrame } from './types';

const START = Date.parse('2026-05-17T12:00:00Z');
const at = (seconds: number) => new Date(START + seconds * 1000);
const film = { source: { sourceType: SourceTypes.URL, url: 'https://tv/film.mpd' } };

// The fake clock also runs on with real time, so awaited work that hangs on a timer can still
// finish while the tests jump ahead by hand.
beforeEach(() => void vi.useFakeTimers({ shouldAdvanceTime: true }));
afterEach(() => void vi.useRealTimers());

/** A player whose handler passes for another one, with its element and engine. */
async function play(id: string, parts: { element?: object; engine?: object }) {
  class Handler extends FakeHandler {
    override getId = () => id;
    override getEngine = () => parts.engine;
    override getElement = () => parts.element as HTMLElement | undefined;
    /**
     * Ties stream time to the calendar: with this start, a cue at 30 seconds is expected at
     * at(30).
     */
    override getStartDate = () => at(0);
  }
  const player = new Player(
    {} as HTMLElement,
    buildConfig(
      { handlers: [handler({ Handler })], logging: { writeToConsole: false } },
      addTimedMetadataEventPlugin('metadata'),
    ),
  );
  const batches: TimedMetadataFrame[][] = [];
  // Listening starts before load, so that a batch told during loading isn't missed.
  player
    .findPlugin(isTimedMetadataEventPlugin)
    ?.on(TimedMetadataEvents.TIMED_METADATA, (_, { data }) => batches.push(data));
  await player.load(film);
  return { player, batches };
}

/**
 * A real EventTarget, so that listeners can be added to it, with plain fields that a test may
 * replace later.
 */
const metadataTrack = (cues: object[]) =>
  Object.assign(new EventTarget(), { kind: 'metadata', mode: 'disabled', cues, activeCues: [] });

const dateRange = (id: string, key: string, data: unknown, endTime = Number.POSITIVE_INFINITY) => ({
  ...{ id, type: 'com.apple.quicktime.HLS', startTime: 30, endTime, value: { key, data } },
});

it('date ranges are gathered cue by cue, told once, and watched until the player ends', async () => {
  const signal = new ArrayBuffer(4);
  // Two cues share the id "break", each with one attribute. They have to come out as a single
  // frame that holds both.
  const track = metadataTrack([
    dateRange('chapter', 'X-TITLE', 'Dusk', 90),
    dateRange('break', 'PLANNED-DURATION', '20.5'),
    dateRange('break', 'SCTE35-OUT', signal),
  ]);
  const subtitles = { kind: 'subtitles', mode: 'showing' };
  const textTracks = new EventTarget();
  const { player, batches } = await play(HLS_HANDLER_ID, { element: { textTracks } });
  for (const added of [subtitles, track]) {
    textTracks.dispatchEvent(Object.assign(new Event('addtrack'), { track: added }));
  }
  // A disabled track is switched to hidden, which makes its cues available without drawing them.
  // The subtitles must keep the mode they had.
  expect([subtitles.mode, track.mode]).toEqual(['showing', 'hidden']);

  // Three seconds leave time for the same cues to be told again, which must not happen.
  vi.advanceTimersByTime(3000);
  const [batch, ...repeated] = batches;
  expect(repeated).toEqual([]);
  expect(batch).toEqual([
    expect.objectContaining({ id: 'chapter', startDate: at(30), endDate: at(90), duration: 60 }),
    expect.objectContaining({ id: 'break', plannedDuration: 20.5, messageData: signal }),
  ]);
  // Its cues end at infinity, which is no date, so the field has to be absent.
  expect(batch?.[1]).not.toHaveProperty('endDate');

  player.destroy();
  // A new cue after destroy would make a second batch if anything still watched the track.
  track.cues = [dateRange('late', 'X-TITLE', 'Calm')];
  vi.advanceTimersByTime(3000);
  expect(batches).toHaveLength(1);
});

it('a message that Shaka loads ahead is told when playback comes to its place', async () => {
  const engine = new EventTarget();
  const { player, batches } = await play(SHAKA_HANDLER_ID, { element: {}, engine });
  const tell = (detail: object) =>
    engine.dispatchEvent(Object.assign(new Event('timelineregionadded'), { detail }));
  const eventNode = { tagName: 'Event', attributes: { messageData: 'ad-7' }, children: [] };
  tell({ schemeIdUri: 'urn:google:dai:2018', startTime: 12, endTime: 13, eventNode });
  // The region starts at 12 and playback hasn't come there, so nothing may be told yet.
  expect(batches).toEqual([]);
  (player.getHandler() as FakeHandler).moveTo(12);
  vi.advanceTimersByTime(1000);
  expect(batches).toMatchObject([[{ startTime: 12, customAttributes: { TXXX: 'ad-7' } }]]);

  // The text is base64 for the bytes 0xFC and 0x30. The tag around it carries a prefix, which the
  // search for "Signal" has to ignore.
  const binary = { tagName: 'Binary', attributes: {}, children: ['/DA='] };
  const signal = { tagName: 'scte35:Signal', attributes: {}, children: [binary] };
  const schemeIdUri = 'urn:scte:scte35:2014:xml+bin';
  // One that says nothing doesn't keep the next from being told.
  tell({ schemeIdUri, id: 1, startTime: 40, endTime: 60, eventNode });
  tell({
    ...{ schemeIdUri, id: 2, startTime: 40, endTime: 60 },
    eventNode: { ...eventNode, children: [signal] },
  });
  // Told at once, though playback is far from 40: no clock is moved between the event and this
  // check. The duration is 60 - 40 = 20.
  expect(batches.slice(1)).toMatchObject([
    [{ id: '2', startTime: 40, duration: 20, messageData: Uint8Array.of(0xfc, 0x30) }],
  ]);
});

it.each([
  [{ DURATION: '30' }, { endDate: at(30), duration: 30 }],
  [{ 'END-DATE': at(60).toISOString() }, { endDate: at(60), duration: 60 }],
  [{ 'SCTE35-OUT': '0x01', 'SCTE35-IN': '0x02' }, { messageData: Uint8Array.of(2) }],
  [{ 'SCTE35-OUT': '0x01', 'SCTE35-IN': '' }, {}],
])('a playlist says %j of a date range', (attributes, expected) => {
  // The fields that are not under test are taken out, so that the comparison also catches a field
  // that shouldn't be there. In the third row SCTE35-IN wins over SCTE35-OUT.
  const { frameType, id, startTime, startDate, customAttributes, ...rest } = toFrame({
    ...attributes,
    ID: 'a',
    'START-DATE': at(0).toISOString(),
  });
  expect(rest).toEqual(expected);
});
