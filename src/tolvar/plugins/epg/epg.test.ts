/*
 * Drives the plug-in through a real player with a fake stream, a fake clock and a guide whose
 * answers are laid out in advance. Each test calls watch, moves playback with playTo or seekTo,
 * and then compares the log of what was told with the number of requests. Answers are used up in
 * the order of the requests, so their order in a test matters.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { type FakeStream, fakeHandler, fakeHandlerOf } from '../../handlers/testing';
import { buildConfig, plugin } from '../../player/config';
import { SourceTypes } from '../../player/enums';
import { Player } from '../../player/Player';
import { EPGPlugin } from './EPGPlugin';
import type { NowAndNext, SourceProgramme } from './programmes';
import { updateEpgPlugin } from './updateEpgPlugin';

const MINUTE = 60_000;
const NOON = Date.parse('2026-05-17T12:00:00Z');

/** From so many minutes after noon to so many. */
const programme = (id: number, from: number, to: number): SourceProgramme => ({
  id,
  episode: `Programme ${id}`,
  startDate: new Date(NOON + from * MINUTE).toISOString(),
  endDate: new Date(NOON + to * MINUTE).toISOString(),
});

/** A channel that is watched at noon, with two hours to go back. */
async function watch(
  info: { currentProgramme?: SourceProgramme; nextProgramme?: SourceProgramme },
  answers: (SourceProgramme[] | undefined)[] = [],
) {
  // Takes one answer per call. An undefined one, or a list that has run out, stands for a guide
  // that knows nothing.
  const get = vi.fn(async () => {
    const programmes = answers.shift();
    return programmes && { parsedData: { channels: [{ programmes }] } };
  });
  // Since this throws, the plug-in has to note the missing programme before it reports it, or the
  // next time update would report it again.
  const onError = vi.fn(() => {
    throw new Error('EPGPlugin is not available!');
  });
  // The stream starts two hours before noon, so second 7200 is noon and playTo(5) goes to second
  // 7500.
  const channel: FakeStream = {
    isLive: true,
    range: { start: 0, end: 7200 },
    startDate: new Date(NOON - 120 * MINUTE),
  };
  const config = { http: { get } as never, url: '/v4/epg', onError };
  const player = new Player(
    {} as HTMLElement,
    buildConfig({
      handlers: [fakeHandler(channel)],
      logging: { writeToConsole: false },
      plugins: [plugin({ name: 'epg', Plugin: EPGPlugin, config })],
    }),
  );
  await player.load({ source: { sourceType: SourceTypes.URL, url: 'https://tv/9.m3u8' } });
  const told: string[] = [];
  // An absent side is written as "undefined", whether it is null or was never set.
  const tell = ({ now, next }: NowAndNext) => told.push(`${now?.title} > ${next?.title}`);
  updateEpgPlugin(player, tell, 'en_US', { channelId: 9, ...info }, 'key', 'zop.parvel', 'prod');
  const guide = player.getPluginByType(EPGPlugin) as EPGPlugin;
  const handler = fakeHandlerOf(player);
  /** Playback has come to so many minutes after noon. */
  const playTo = async (minutes: number) => {
    // The end of the range moves along, which keeps the viewer at the live edge.
    handler.range = { start: 0, end: 7200 + minutes * 60 };
    handler.moveTo(7200 + minutes * 60);
    // The async form also lets promises run, so a guide's answer has been taken in before the next
    // step.
    await vi.advanceTimersByTimeAsync(300);
  };
  return { player, guide, told, get, onError, playTo };
}

// The clock starts at noon, like the viewer. It also moves with real time, so that what waits for
// a timer can finish without being pushed.
beforeEach(() => void vi.useFakeTimers({ now: NOON, shouldAdvanceTime: true }));
afterEach(() => void vi.useRealTimers());

it('tells the next programme in the last seconds of the present one, and takes it over', async () => {
  const next = programme(2, 10, 20);
  const { told, playTo, get } = await watch(
    { currentProgramme: programme(1, -10, 10), nextProgramme: next },
    [[next]],
  );
  await playTo(5);
  // The next programme given at the start has been withdrawn by now, since the end is still five
  // minutes away. Only what follows counts.
  told.length = 0;
  // Three seconds before the end, within the default distance of five. The step after it finds the
  // same stored object, and the setter ignores that.
  await playTo(9.95);
  await playTo(9.97);
  expect(told).toEqual(['Programme 1 > Programme 2']);
  expect(get).not.toHaveBeenCalled();
  await playTo(10.1);
  expect(told.at(-1)).toBe('Programme 2 > undefined');
});

it('says once that the next programme is missing', async () => {
  const { onError, playTo } = await watch({ currentProgramme: programme(1, -10, 10) });
  // All three are within the last five seconds: 9.93 minutes is 4.2 seconds before the end.
  for (const minutes of [9.93, 9.95, 9.97]) await playTo(minutes);
  expect(onError).toHaveBeenCalledOnce();
});

it('asks a guide that knows nothing again only after a while', async () => {
  const { get, told, playTo } = await watch({ currentProgramme: programme(1, -10, 10) });
  // The four steps take about 1.2 seconds of the clock, far less than the 30 seconds for which an
  // empty answer holds back the next request.
  for (const minutes of [10.1, 10.2, 10.3, 10.4]) await playTo(minutes);
  expect(get).toHaveBeenCalledOnce();
  expect(told).toEqual(['Programme 1 > undefined']);
  await vi.advanceTimersByTimeAsync(30_000);
  await playTo(10.5);
  expect(get).toHaveBeenCalledTimes(2);
});

const first = { currentProgramme: programme(1, -10, 10) };
it.each([
  ['takes longer than planned', first, [programme(1, -10, 20)], 10.1, 'Programme 1'],
  [
    'is over, and the guide is silent',
    { ...first, nextProgramme: programme(2, 10, 20) },
    undefined,
    10.1,
    'Programme 2',
  ],
  [
    'begins after the place where the viewer goes on',
    first,
    [programme(3, -40, -10)],
    -30,
    'Programme 3',
  ],
])('knows what is on when a programme %s', async (_, info, answer, minutes, title) => {
  const { guide, get, playTo } = await watch(info, [answer]);
  // The steps 6 and 12 seconds later show that the first answer settles it and no second request
  // follows.
  for (const later of [0, 0.1, 0.2]) await playTo(minutes + later);
  expect(guide.currentProgramme?.title).toBe(title);
  // In the first row the title stays the same, so only the later end shows that the new times were
  // taken over.
  expect(Number(guide.currentProgramme?.endTime)).toBeGreaterThan(NOON + minutes * MINUTE);
  expect(get).toHaveBeenCalledOnce();
});

it('finds what was on at the place that was sought, whatever was asked before', async () => {
  const { player, told, get } = await watch({ currentProgramme: programme(1, -10, 10) }, [
    [programme(3, -40, -20)],
    [programme(4, -90, -60)],
    undefined,
  ]);
  player.seekTo(-30 * 60);
  // This seek comes while the first one's request is running. It gets that answer, finds nothing
  // for its own place in it, and asks again.
  await player.seekTo(-80 * 60);
  await vi.waitFor(() => expect(told.at(-1)).toBe('Programme 4 > undefined'));
  // The load that was overtaken keeps its programmes but tells nothing.
  expect(told).not.toContain('Programme 3 > undefined');
  await player.seekTo(-115 * 60);
  // The seek first clears what follows, then a placeholder stands in during the request, and the
  // empty answer replaces it with none.
  const nothing = ['Programme 4 > undefined', '... > undefined', 'undefined > undefined'];
  await vi.waitFor(() => expect(told.slice(-3)).toEqual(nothing));
  expect(get).toHaveBeenCalledTimes(3);
});

it('hears from the service what is on now, unless the viewer watches what was on before', async () => {
  const { guide, player, told } = await watch({ currentProgramme: programme(1, -10, 10) });
  // The locale is en_US, which is neither of these, so the titles expected below show that en_GB
  // is preferred to French.
  const text = (value: string) => ({ localisedValues: { fr_FR: 'autre', en_GB: value } });
  const localised = (id: number, from: number, to: number) => ({
    ...programme(id, from, to),
    ...{ episode: text(`Live ${id}`), programme: text(''), description: text(''), genre: text('') },
  });
  const send = (id: number, channelId: unknown = 9, isNextKnown = true) =>
    guide.handlePubNubMessage({
      channel: '',
      message: JSON.stringify({
        programmingInfo: [
          {
            channelId,
            currentProgramme: localised(id, 0, 10),
            nextProgramme: isNextKnown ? localised(9, 10, 20) : undefined,
          },
        ],
      }),
    });
  told.length = 0;
  // Broken JSON, no list, an entry without a present programme, and a null that parses but can't
  // be taken apart: none may tell anything or throw.
  for (const message of ['{', '{}', '{"programmingInfo":[{"channelId":9}]}', null]) {
    guide.handlePubNubMessage({ channel: '', message });
  }
  // Channels are compared strictly, so the text "9" is not channel 9.
  send(5, '9');
  expect(told).toEqual([]);
  send(6);
  expect(told).toEqual(['Live 6 > undefined', 'Live 6 > Live 9']);
  told.length = 0;
  // The second line comes from withdrawing Live 9, which this message no longer names.
  send(8, 9, false);
  expect(told).toEqual(['Live 8 > undefined', 'Live 8 > undefined']);
  // Five minutes before the start at noon is more than the one minute allowed, so the message
  // below is stored but not told.
  await player.seekTo(-5 * 60);
  const before = told.length;
  send(7);
  expect(told).toHaveLength(before);
});
