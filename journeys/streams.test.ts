/*
 * Plays signed streams in hls.js and dash.js to show that ordinary players accept them. Each case
 * puts a bare video element on a page, injects one library and hands it an address signed for that
 * page's origin and the test clock's time. Success is measured in frames, not in player events.
 */
import { expect, it } from 'vitest';
import { signedStream } from '../demo/routes/streams.ts';
import { now } from './clock.ts';
import { openTelevision } from './harness.ts';

const PLAYERS = {
  hls: 'node_modules/hls.js/dist/hls.min.js',
  dash: 'node_modules/dashjs/dist/modern/umd/dash.all.min.js',
};

type PlayerLibraries = {
  Hls: new () => { loadSource(url: string): void; attachMedia(video: HTMLVideoElement): void };
  dashjs: {
    MediaPlayer(): {
      create(): { initialize(video: HTMLVideoElement, url: string, autoPlay: boolean): void };
    };
  };
};

// Const keeps each format as 'hls' or 'dash', so it can index both PLAYERS and the signed
// addresses.
it.each([
  ['vod-1001', 'hls'],
  ['vod-1001', 'dash'],
  ['vod-1003', 'dash'],
  ['vod-1094', 'hls'],
  ['live-2001', 'hls'],
  ['live-2070', 'dash'],
  ['live-2071', 'hls'],
] as const)('plays %s as %s', async (name, format) => {
  const { page, url } = await openTelevision({ page: '/demo/requests' });
  await page.setContent('<video autoplay></video>');
  await page.addScriptTag({ path: PLAYERS[format] });
  await page.evaluate(
    ([address, kind]) => {
      const { Hls, dashjs } = window as unknown as PlayerLibraries;
      const video = document.querySelector('video') as HTMLVideoElement;
      if (kind === 'dash') dashjs.MediaPlayer().create().initialize(video, address, true);
      else {
        const player = new Hls();
        player.loadSource(address);
        player.attachMedia(video);
      }
    },
    [signedStream({ origin: url, now: now() }, name)[format], format] as const,
  );

  // At 24 frames a second, a part of four seconds holds 96, so one part alone can't pass the bound
  // of 120.
  const framesShown = () =>
    page.evaluate(
      () => document.querySelector('video')?.getVideoPlaybackQuality().totalVideoFrames,
    );
  // More than one part of four seconds, so that the next one has followed on.
  await expect.poll(framesShown).toBeGreaterThan(5 * 24);
});
