import { fillGaps, getProgrammesWithinTimeRange } from '../content/epgProgrammeUtils';
import { convertISOToUnix } from '../content/time';
import { memoiseLast } from '../core/memoiseLast';
import { EPGTransformers } from './epgTransformers';
import type { EPGChannelItem, EPGProgrammeItem, EPGSliceState, ExternalEPGItem } from './types';

type State = { epg: EPGSliceState };
/** Epoch milliseconds, or texts that read as dates. */
type TimeRange = [string | number, string | number];

const NO_ENTRIES: ExternalEPGItem[] = [];

const getState = (state: State) => state.epg;

const getChannelArray = ({ epg }: State): EPGChannelItem[] =>
  epg.ids.flatMap((id) => epg.data[id] ?? []);

const getChannelById = (state: State, channelId: string | number): EPGChannelItem | undefined =>
  state.epg.data[channelId];

const toEntries = memoiseLast((channel: EPGChannelItem | undefined) =>
  channel ? EPGTransformers.transformChannelToExternalEPGList(channel) : NO_ENTRIES,
);
const getChannelAsExternalEPG = (state: State, channelId: string | number) =>
  toEntries(getChannelById(state, channelId));

const withoutGaps = ({ epg }: State, channel: EPGChannelItem): EPGProgrammeItem[] =>
  fillGaps(channel.programmes, epg.programmeMetadata.from, epg.programmeMetadata.to);

const getChannelWithinTimeRangeById = (
  state: State,
  channelId: string | number,
  range: TimeRange,
) => {
  const channel = getChannelById(state, channelId);
  const [from, to] = range;
  return channel
    ? getProgrammesWithinTimeRange(withoutGaps(state, channel), [
        convertISOToUnix(from),
        convertISOToUnix(to),
      ])
    : null;
};

const getChannelsWithoutGaps = (state: State): EPGChannelItem[] =>
  getChannelArray(state).map((channel) => ({
    ...channel,
    programmes: withoutGaps(state, channel),
  }));

export const EPGSelectors = {
  getState,
  getChannelArray,
  getChannelById,
  getChannelAsExternalEPG,
  getChannelWithinTimeRangeById,
  getChannelsWithoutGaps,
  makeGetState: () => memoiseLast(getState),
  makeGetChannelArray: () => memoiseLast(getChannelArray),
  makeGetChannelById: () => memoiseLast(getChannelById),
  makeGetChannelAsExternalEPG: () => memoiseLast(getChannelAsExternalEPG),
  makeGetChannelWithinTimeRangeById: () => memoiseLast(getChannelWithinTimeRangeById),
  makeGetChannelsWithoutGaps: () => memoiseLast(getChannelsWithoutGaps),
};
