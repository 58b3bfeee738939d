/*
 * Builds a wrapper for tests around a real Player with a fake handler, and returns it once the
 * stream has loaded. Changes made through hold take effect, whereas playing, pausing, hiding and
 * leaving merely add a name to asked, in the order of the calls.
 */
import { vi } from 'vitest';
import { type FakeStream, fakeHandler, fakeHandlerOf } from '../../handlers/testing';
import { buildConfig } from '../../player/config';
import { SourceTypes } from '../../player/enums';
import { Player } from '../../player/Player';
import type { HeldState, Wrapper, WrapperProps } from './types';

/** A wrapper that plays such a stream and is asked for nothing but its state. Needs fake timers. */
export async function createWrapper(stream: FakeStream, contentTime = 0) {
  const logging = { writeToConsole: false };
  const player = new Player(
    {} as HTMLElement,
    buildConfig({ handlers: [fakeHandler(stream)] }, { logging }),
  );
  const url = 'https://tv/film.m3u8';
  const loading = player.load({ source: { sourceType: SourceTypes.URL, url } });
  // Timers fire only when the fake clock moves, so awaiting the load straight away could wait
  // forever.
  await vi.advanceTimersByTimeAsync(1);
  await loading;
  const asked: string[] = [];
  const act = (name: string) => async () => void asked.push(name);
  const wrapper = {
    props: {
      forceShowVideoControls: false,
      video: { id: 1, title: 'Downstream', duration: stream.duration },
    } as WrapperProps,
    held: {
      player,
      hasLoaded: true,
      searchSpeed: 0,
      searchGoingForward: true,
      currentTime: contentTime,
      contentTime,
    } as HeldState,
    hold: (change: Partial<HeldState>) => {
      // The state is replaced, not altered: a held taken out earlier keeps the old values.
      wrapper.held = { ...wrapper.held, ...change };
    },
    playbackActionRunning: false as boolean,
    play: act('play'),
    pause: act('pause'),
    togglePlayPause: act('toggle'),
    showVideoControls: vi.fn(),
    hideVideoControls: () => void asked.push('hide'),
    setShowPopupUi: (isShown: boolean) => void asked.push(`popup ${isShown}`),
    leave: () => void asked.push('leave'),
  } satisfies Wrapper;
  const handler = fakeHandlerOf(player);
  // Filters anew at each call, so seeks made after the set-up are included.
  const seeks = () => handler.calls.filter((call) => call.startsWith('seekTo'));
  return { wrapper, handler, asked, seeks };
}
