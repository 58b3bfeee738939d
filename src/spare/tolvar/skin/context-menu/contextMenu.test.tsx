// @vitest-environment happy-dom
import { act } from 'react';
import { expect, it, onTestFinished, vi } from 'vitest';
import { drawForTest } from '../../../../tolvar/container/drawForTest';
import { type FakeStream, fakeHandler, fakeHandlerOf } from '../../../../tolvar/handlers/testing';
import { buildConfig } from '../../../../tolvar/player/config';
import { EventProxy } from '../../../../tolvar/player/EventProxy';
import { SourceTypes } from '../../../../tolvar/player/enums';
import { Player } from '../../../../tolvar/player/Player';
import { GOOGLE_IMA_DAI_PLUGIN_ID } from '../../../../tolvar/plugins/guards';
import { ContextMenu } from './ContextMenu';

const ADDRESS = 'https://tv/film.m3u8';
const film = { source: { sourceType: SourceTypes.URL, url: ADDRESS } };

/**
 * Stands for the ad plugin by its id, and lets a test emit 'loaded' by hand.
 */
class ImaPlugin extends EventProxy<{ loaded: { originalEvent: unknown } }> {
  constructor(_player: Player) {
    super();
  }
  getId = () => GOOGLE_IMA_DAI_PLUGIN_ID;
}

/**
 * Draws the menu for a loaded film but leaves it closed; ask sends the right click that opens it.
 */
async function openMenu(stream?: FakeStream, props = {}) {
  const root = document.createElement('div');
  const player = new Player(
    root,
    buildConfig({ handlers: [fakeHandler(stream)], logging: { writeToConsole: false } }),
  );
  // Added before the menu is drawn, since the stream ID entry looks for its plugin when its effect
  // runs.
  const plugin = player.addPlugin({ name: 'ima', Plugin: ImaPlugin }) as ImaPlugin;
  const { page, find } = drawForTest(<ContextMenu player={player} {...props} />);
  // Loaded after drawing, so that the entry for the address is already listening for READY.
  await act(() => player.load(film));
  // Tells whether the menu took the browser's place. The event has to be cancelable, or
  // defaultPrevented would stay false whatever the menu does.
  const ask = () => {
    const event = new MouseEvent('contextmenu', { clientX: 40, clientY: 30, cancelable: true });
    act(() => root.dispatchEvent(event));
    return event.defaultPrevented;
  };
  // Looked up afresh at each call, because entries come, go and change their text.
  const getRows = () => [...page.querySelectorAll<HTMLElement>('.kq-context-menu__item')];
  return {
    player,
    plugin,
    ask,
    isOpen: () => !!find('.kq-context-menu--in'),
    getTexts: () => getRows().map(({ textContent }) => textContent),
    // The text must match the whole row. If none does, nothing is clicked and no error is raised,
    // so the expectations after it have to notice.
    choose: (text: string) =>
      act(async () =>
        getRows()
          .find(({ textContent }) => textContent === text)
          ?.click(),
      ),
  };
}

const LABEL = expect.stringMatching(/^Powered by Tolvar v\d/);

it('takes the place of the menu of the browser, every other time', async () => {
  const menu = await openMenu();
  expect(menu.ask()).toBe(true);
  expect(menu.isOpen()).toBe(true);
  expect(menu.ask()).toBe(false);
  expect(menu.isOpen()).toBe(false);
  // The third request opens the menu again, this time to see a click elsewhere close it.
  menu.ask();
  await new Promise((resolve) => setTimeout(resolve));
  act(() => document.body.click());
  expect(menu.isOpen()).toBe(false);
});

it('offers what the stream allows', async () => {
  const onDemand = await openMenu();
  expect(onDemand.getTexts()).toEqual(['Copy stream URL', 'Loop video', 'Toggle Stats', LABEL]);
  // A live stream has no end to start again from, so the loop entry is missing.
  const live = await openMenu({ isLive: true, range: { start: 0, end: 60 } });
  live.ask();
  expect(live.getTexts()).toEqual(['Copy stream URL', 'Toggle Stats', LABEL]);
  expect((await openMenu({}, { options: [] })).getTexts()).toEqual([LABEL]);
  // DESTROYING clears the address, and the entry goes with it.
  await act(() => onDemand.player.destroy());
  expect(onDemand.getTexts()).not.toContain('Copy stream URL');
});

it('copies the address, says so for a second, then closes', async () => {
  const writeText = vi.spyOn(navigator.clipboard, 'writeText').mockResolvedValue();
  const menu = await openMenu();
  // Fake timers start after openMenu, so that loading still runs on the real ones.
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  menu.ask();
  await menu.choose('Copy stream URL');
  expect(writeText).toHaveBeenCalledWith(ADDRESS);
  expect(menu.getTexts()[0]).toBe('Copy stream URL - Copied!');
  await act(() => vi.advanceTimersByTimeAsync(1000));
  expect(menu.getTexts()[0]).toBe('Copy stream URL');
  expect(menu.isOpen()).toBe(false);

  // A refused copy must leave the label as it was. The menu is closed by now, but its rows are
  // still in the page and can be clicked.
  writeText.mockRejectedValue(new Error('Not allowed'));
  await menu.choose('Copy stream URL');
  expect(menu.getTexts()[0]).toBe('Copy stream URL');
});

it('starts the video again at its end, as long as that is wanted', async () => {
  const menu = await openMenu();
  const countPlays = () =>
    fakeHandlerOf(menu.player).calls.filter((call) => call === 'play').length;
  // Lets the fake handler report the end of the stream.
  const end = () => act(async () => fakeHandlerOf(menu.player).onEnded.next());
  // Counted beforehand, as loading may already have called play.
  const before = countPlays();
  const { queue } = menu.player;
  await menu.choose('Loop video');
  // Two items give the queue somewhere to go: while looping the index must stay at 0, and once
  // looping is off the next end must move it to 1.
  queue.setItems([film, film]);
  await end();
  expect(countPlays()).toBe(before + 1);
  expect(queue.getIndex()).toBe(0);
  await menu.choose('Loop video');
  await end();
  expect(queue.getIndex()).toBe(1);
});

it('knows the stream of an ad service once that has one', async () => {
  const menu = await openMenu();
  const tell = (originalEvent: unknown) => act(() => menu.plugin.emit('loaded', { originalEvent }));
  // An event without getStreamData is passed over.
  tell({});
  tell({ getStreamData: () => ({ streamId: '' }) });
  expect(menu.getTexts()).not.toContain('Copy IMA Stream ID');
  tell({ getStreamData: () => ({ streamId: 'a:b' }) });
  expect(menu.getTexts()).toContain('Copy IMA Stream ID');
});
