/*
 * Works out the title and times that the controls show for an item at a given moment. For live
 * content a past programme goes before the item's epgItem, then come the channel's guide and the
 * item's own programme. Callers pass the last record back in as current, and get that same object
 * again while it still holds.
 */
import { isContentEPGLive, isContentLive } from '../../data/content/predicates';
import { getCurrentEPGProgramme } from '../session/liveProgramme';
import type { NowPlayingInfo } from './nativeVideo';
import { dateFormat, getCurrentProgramme } from './sourceHelpers';
import type { PlayerFacts } from './types';

type Facts = Pick<PlayerFacts, 'data' | 'channel' | 'pastProgramme'>;

/**
 * Both ends are exclusive, and a record lacking either time never counts as still on, so it is
 * built anew at each call.
 */
const isStillOn = ({ startDate, endDate }: NowPlayingInfo, time: number) =>
  startDate !== undefined && endDate !== undefined && startDate < time && time < endDate;

/** Whether only the guide's next programmes can tell what is on now. */
export const isProgrammeUnknown = ({ data, channel, pastProgramme }: Facts, time: number) =>
  isContentLive(data) &&
  !pastProgramme &&
  !data.epgItem &&
  !!data.programmingInfo?.channelId &&
  !getCurrentProgramme(channel?.programmes, time);

/** What the controls say is on; the record at hand for as long as it holds. */
export function getNowPlaying(
  { data, channel, pastProgramme }: Facts,
  time: number,
  current?: NowPlayingInfo,
): NowPlayingInfo {
  if (!isContentLive(data)) {
    return current && current.title === data.title ? current : { title: data.title };
  }
  if (current && isStillOn(current, time)) return current;
  const channelLogoUrl = isContentEPGLive(data) ? data.programmingInfo?.channelLogoUrl : undefined;
  if (pastProgramme) {
    const { programme, episode, startDate, endDate } = pastProgramme;
    const title = episode || programme;
    return { title, startDate, endDate, channelLogoUrl, dateFormat: dateFormat() };
  }
  if (data.epgItem) {
    const { title, startTime, duration } = data.epgItem;
    // The start is in milliseconds and the duration in seconds: 3600 adds 3,600,000.
    const endDate = startTime + duration * 1000;
    return { title, startDate: startTime, endDate, channelLogoUrl, dateFormat: dateFormat() };
  }
  // Until the guide is there, the item itself tells what is on.
  const onAir = getCurrentEPGProgramme(data);
  // The item's own programme is put to the same time check as the guide's, so when neither fits,
  // the title falls back to the item's and the times stay undefined.
  const programme =
    getCurrentProgramme(channel?.programmes, time) ??
    getCurrentProgramme(onAir ? [onAir] : [], time);
  return {
    title: programme?.episode || data.title,
    startDate: programme?.startDate,
    endDate: programme?.endDate,
    channelLogoUrl,
    dateFormat: dateFormat(),
  };
}
