/*
 * Turns a page from the service into the shape of the guide slice, with dates as epoch
 * milliseconds and channels in a table by id. Channels and programmes are copied, so the answer
 * itself stays unchanged.
 */
import { convertISOToUnix } from '../content/time';
import type { EPGProgrammeItem, EPGResponse, EPGSliceState } from './types';

function normalizeData({ channels, pagingResponse, programmePagingResponse }: EPGResponse) {
  const data: EPGSliceState['data'] = {};
  for (const channel of channels) {
    // live arrives as text and is true only for 'LIVE'; other values, or none, give false.
    const programmes = channel.programmes.map(
      (programme) =>
        ({
          ...programme,
          live: programme.live === 'LIVE',
          startDate: convertISOToUnix(programme.startDate),
          endDate: convertISOToUnix(programme.endDate),
        }) as EPGProgrammeItem,
    );
    data[channel.channelId] = { ...channel, programmes };
  }
  // The window comes from the paging part and not from the programmes, so it also covers hours
  // with nothing on.
  const from = convertISOToUnix(programmePagingResponse.from);
  const to = convertISOToUnix(programmePagingResponse.to);
  // ids keeps the order of the answer, which data can't: objects list whole-number keys in
  // ascending order.
  return {
    ids: channels.map(({ channelId }) => channelId),
    data,
    canFetchMore: pagingResponse.moreDataAvailable,
    lastSeen: pagingResponse.lastSeen,
    from,
    to,
    length: to - from,
  };
}

export const EPGTransformers = {
  normalizeData,
};
