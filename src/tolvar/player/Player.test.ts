import { describe, expect, it, vi } from 'vitest';
import { type FakeStream, fakeHandler, fakeHandlerOf } from '../handlers/testing';
import { buildConfig, type ConfigFragment } from './config';
import { ErrorTypes, EventTypes, SourceTypes } from './enums';
import { Player } from './Player';
import type { MediaInfo } from './types';

const film: MediaInfo = { source: { sourceType: SourceTypes.URL, url: 'https://tv/film.m3u8' } };

function playerFor(stream?: FakeStream, ...fragments: ConfigFragment[]) {
  const player = new Player(
    {} as HTMLElement,
    buildConfig({ handlers: [fakeHandler(stream)] }, ...fragments),
  );
  const told: string[] = [];
  for (const type of Object.values(EventTypes)) player.on(type, () => told.push(type));
  return { player, told };
}

describe('an item', () => {
  it('tells its way to the first picture in order, also to who listens after the request', async () => {
    const { player, told } = playerFor();
    const loading = player.load(film);
    expect(told).toEqual([EventTypes.LOAD_REQUEST]);

    const late = vi.fn();
    player.on(EventTypes.LOAD_START, late);
    await loading;

    expect(late).toHaveBeenCalledOnce();
    expect(told.filter((type) => type !== EventTypes.DURATION_CHANGE).slice(0, 4)).toEqual([
      EventTypes.LOAD_REQUEST,
      EventTypes.HANDLER_CREATED,
      EventTypes.LOAD_START,
      EventTypes.READY,
    ]);
    expect(player.getIsPlaying()).toBe(true);
    expect(fakeHandlerOf(player).getSourceUrl()).toBe('https://tv/film.m3u8');
  });

  it('that can not be played ends in one error', async () => {
    const error = { type: ErrorTypes.SOURCE_ERROR, message: 'The manifest is missing.' };
    const { player, told } = playerFor({ error });
    await expect(player.load(film)).rejects.toThrow('The manifest is missing.');
    fakeHandlerOf(player).fail(error);
    expect(told.filter((type) => type === EventTypes.ERROR)).toHaveLength(1);
    expect(told).not.toContain(EventTypes.READY);
  });
});
