/*
 * Reads the channel guide for its views. The programmes of a channel are first filled up with
 * placeholders over the loaded window, then cut to the range asked for, so that a row has no
 * holes.
 */
import { fillGaps, getProgrammesWithinTimeRange } from '../content/epgProgrammeUtils';
import { convertISOToUnix } from '../content/time';
import type { EPGChannelItem, EPGProgrammeItem, EPGSliceState } from './types';

type State = { epg: EPGSliceState };
/** Epoch milliseconds, or texts that read as dates. */
type TimeRange = [string | number, string | number];

const getState = (state: State) => state.epg;

/**
 * A number and its text find the same channel, since object keys are strings. A channel not loaded
 * gives undefined.
 */
const getChannelById = (state: State, channelId: string | number): EPGChannelItem | undefined =>
  state.epg.data[channelId];

/**
 * The window is that of the whole guide, not of the channel, so all rows are filled over the same
 * time.
 */
export const withoutGaps = ({ epg }: State, channel: EPGChannelItem): EPGProgrammeItem[] =>
  fillGaps(channel.programmes, epg.programmeMetadata.from, epg.programmeMetadata.to);

const getChannelWithinTimeRangeById = (
  state: State,
  channelId: string | number,
  range: TimeRange,
) => {
  const channel = getChannelById(state, channelId);
  const [from, to] = range;
  // null means that the channel is not loaded. The bounds are converted because programme times
  // are stored as numbers.
  return channel
    ? getProgrammesWithinTimeRange(withoutGaps(state, channel), [
        convertISOToUnix(from),
        convertISOToUnix(to),
      ])
    : null;
};

export const EPGSelectors = {
  getState,
  getChannelById,
  getChannelWithinTimeRangeById,
};
