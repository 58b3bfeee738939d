import { getProgrammeId } from '../../../data/content/epgProgrammeUtils';
import { memoiseLast } from '../../../data/core/memoiseLast';
import { EPGSelectors as InUse, withoutGaps } from '../../../data/guide/epgSelectors';
import type {
  EPGChannelItem,
  EPGProgrammeItem,
  EPGSliceState,
  ExternalEPGItem,
} from '../../../data/guide/types';

type State = { epg: EPGSliceState };

/** A guide programme as an entry of a table, under its own id. */
export const transformProgrammeToExternalEPG = (programme: EPGProgrammeItem): ExternalEPGItem => ({
  id: programme.id,
  title: programme.episode,
  description: programme.description,
  duration: programme.duration,
  startTime: programme.startDate,
  thumbnailImage: programme.thumbnailUrl,
});

/** A channel's programmes as entries; one listed twice is one entry. */
export function transformChannelToExternalEPGList({ programmes }: EPGChannelItem) {
  const entries = new Map<string, ExternalEPGItem>();
  return programmes.map((programme) => {
    const id = getProgrammeId(programme);
    const entry = entries.get(id) ?? transformProgrammeToExternalEPG(programme);
    entries.set(id, entry);
    return entry;
  });
}

const toEntries = memoiseLast((channel?: EPGChannelItem) =>
  channel ? transformChannelToExternalEPGList(channel) : [],
);

const getChannelArray = ({ epg }: State) => epg.ids.flatMap((id) => epg.data[id] ?? []);

const getChannelAsExternalEPG = (state: State, channelId: string | number) =>
  toEntries(InUse.getChannelById(state, channelId));

const getChannelsWithoutGaps = (state: State): EPGChannelItem[] =>
  getChannelArray(state).map((channel) => ({
    ...channel,
    programmes: withoutGaps(state, channel),
  }));

export const EPGSelectors = {
  ...InUse,
  getChannelArray,
  getChannelAsExternalEPG,
  getChannelsWithoutGaps,
  makeGetState: () => InUse.getState,
  makeGetChannelById: () => InUse.getChannelById,
  makeGetChannelArray: () => memoiseLast(getChannelArray),
  makeGetChannelAsExternalEPG: () => memoiseLast(getChannelAsExternalEPG),
  makeGetChannelWithinTimeRangeById: () => memoiseLast(InUse.getChannelWithinTimeRangeById),
  makeGetChannelsWithoutGaps: () => memoiseLast(getChannelsWithoutGaps),
};
