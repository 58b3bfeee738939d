/*
 * Checks the parts of the handlers that need neither engine nor video element: the estimate of the
 * live edge, the replacing of codecs, the MIME checks and the merging of DASH settings. Each test
 * feeds in plain values and makes what it needs itself.
 */
import { expect, it } from 'vitest';
import { DEFAULT_CONFIG } from '../player/defaultConfig';
import { createConfig, type DashHandlerConfig } from './dash/createConfig';
import { canPlayDashType, canPlayShakaType } from './guards';
import { LiveEdge } from './LiveEdge';
import { replaceCodecs } from './replaceCodecs';

it('the live edge moves evenly although playlists come in leaps, and gives in when they halt', () => {
  const edge = new LiveEdge();
  // Parts of 4 s; each playlist is read up to 3 s after it was written.
  const delays = [1, 0, 3, 2, 0, 1, 3];
  // The playlist at index 2 ends at 108 and is read at second 2 * 4 + 3 = 11.
  const reads = delays.map((delay, index) => {
    const second = index * 4 + delay;
    edge.see(100 + index * 4, second * 1000);
    return (edge.read(second * 1000) ?? 0) - second;
  });
  // Taken as they come, the edges would stray by 3 s, as the delays do. The first reading has
  // nothing before it to be evened out with.
  expect(Math.max(...reads.slice(1)) - Math.min(...reads.slice(1))).toBeLessThan(0.5);

  // The edge halts at 124 while the clock runs on; an estimate that just followed the clock would
  // be near 500 by second 400.
  for (let second = 32; second < 400; second += 4) edge.see(124, second * 1000);
  expect(edge.read(400_000)).toBeLessThan(220);
});

it('codecs are replaced where a manifest names them, and nowhere else', () => {
  // The codec's name is also in the address, which must stay as it is.
  const manifest = '#EXT-X-STREAM-INF:CODECS="avc1.64002a,mp4a.40.2"\navc1.64002a.m3u8';
  expect(replaceCodecs(manifest, [['avc1.64002a', 'avc1']])).toBe(
    '#EXT-X-STREAM-INF:CODECS="avc1,mp4a.40.2"\navc1.64002a.m3u8',
  );
  const dash = '<Representation id="avc1.64002a" codecs="avc1.64002a"/>';
  expect(replaceCodecs(dash, [['avc1.64002a', 'avc1']])).toBe(
    '<Representation id="avc1.64002a" codecs="avc1"/>',
  );
});

it.each([
  ['APPLICATION/DASH+XML; charset=utf-8', 'probably', 'probably'],
  ['application/vnd.ms-sstr+xml', 'probably', ''],
  ['application/vnd.apple.mpegurl', '', ''],
])('%s is for DASH %j, for Shaka %j', (type, dash, shaka) => {
  expect([canPlayDashType(type), canPlayShakaType(type)]).toEqual([dash, shaka]);
});

it('settings of the DASH engine follow the player, and those given hold', () => {
  const limits = (config?: DashHandlerConfig) =>
    createConfig(config, { ...DEFAULT_CONFIG, capLevelToPlayerSize: false }).dashConfig?.streaming
      ?.abr;
  expect(limits()).toMatchObject({
    limitBitrateByPortal: false,
    initialBitrate: { video: 3500 },
  });
  const given = { dashConfig: { streaming: { abr: { limitBitrateByPortal: true } } } };
  // Only one limit is given, so the other still follows the player: the merge goes field by field.
  expect(limits(given)).toMatchObject({
    limitBitrateByPortal: true,
    usePixelRatioInLimitBitrateByPortal: false,
  });
});
