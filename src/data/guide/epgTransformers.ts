import { getProgrammeId } from '../content/epgProgrammeUtils';
import { convertISOToUnix } from '../content/time';
import type {
  EPGChannelItem,
  EPGProgrammeItem,
  EPGResponse,
  EPGSliceState,
  ExternalEPGItem,
} from './types';

function normalizeData({ channels, pagingResponse, programmePagingResponse }: EPGResponse) {
  const data: EPGSliceState['data'] = {};
  for (const channel of channels) {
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
  const from = convertISOToUnix(programmePagingResponse.from);
  const to = convertISOToUnix(programmePagingResponse.to);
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

const transformProgrammeToExternalEPG = (programme: EPGProgrammeItem): ExternalEPGItem => ({
  id: programme.id,
  title: programme.episode,
  description: programme.description,
  duration: programme.duration,
  startTime: programme.startDate,
  thumbnailImage: programme.thumbnailUrl,
});

/** A channel's programmes as entries; one listed twice is one entry. */
function transformChannelToExternalEPGList({ programmes }: EPGChannelItem): ExternalEPGItem[] {
  const entries = new Map<string, ExternalEPGItem>();
  return programmes.map((programme) => {
    const id = getProgrammeId(programme);
    const entry = entries.get(id) ?? transformProgrammeToExternalEPG(programme);
    entries.set(id, entry);
    return entry;
  });
}

export const EPGTransformers = {
  normalizeData,
  transformChannelToExternalEPGList,
  transformProgrammeToExternalEPG,
};
