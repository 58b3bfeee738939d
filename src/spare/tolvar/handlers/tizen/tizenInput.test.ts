import { expect, it } from 'vitest';
import { HLS_HANDLER_ID, TIZEN_HANDLER_ID } from '../../../../tolvar/handlers/guards';
import { FakeHandler } from '../../../../tolvar/handlers/testing';
import type { Player } from '../../../../tolvar/player/Player';
import { tizenInput } from './tizenInput';

it("reads the television's own player, and no other", () => {
  const player = {} as Player;
  const avplay = {
    getDuration: () => 7_200_000,
    getCurrentStreamInfo: () => [
      { type: 'TEXT', extra_info: '' },
      { type: 'VIDEO', extra_info: '{"fourCC":"H264","Width":"1920"}' },
    ],
  };
  const handler = (id: string) =>
    Object.assign(new FakeHandler(player), { getId: () => id, getEngine: () => avplay });
  expect(tizenInput(player, handler(TIZEN_HANDLER_ID))).toMatchObject({
    audioCodec: null,
    duration: 7200,
    videoCodec: 'H264',
  });
  expect(tizenInput(player, handler(HLS_HANDLER_ID))).toBeUndefined();
});
