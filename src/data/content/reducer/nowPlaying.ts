import { localeId } from '../../../core/localeId';
import { uniqBy } from '../../core/dataUtils';
import type { EPGProgrammeAnswer, EPGProgrammeItem } from '../../guide/types';
import type { NowPlayingUpdate, ProgrammeLists } from '../actions';
import { getProgrammeFromMessage } from '../contentUtils';
import { EContentType } from '../enums';
import { keepEqual } from '../keepSame';
import { ContentTransformers, getContentKey, getLiveKey } from '../transformers';
import type { ContentItem, ContentState, Id } from '../types';
import { addContents } from './changes';

const { normalizeEPGProgrammes, mergeProgrammingInfo } = ContentTransformers;

type Contents = ContentState['contents'];

const GUIDE_KEY_START = getContentKey({ type: EContentType.EPG, id: '' });

/** The first guide entry of each channel; the others of a channel listed twice stay behind. */
function findGuideChannels(contents: Contents, channelIds: ReadonlySet<number>) {
  const found = new Map<number, string>();
  for (const key in contents) {
    // Thousands of keys are quickly read, thousands of items are not.
    if (!key.startsWith(GUIDE_KEY_START)) continue;
    const channelId = contents[key]?.channelId;
    if (channelId !== undefined && channelIds.has(channelId) && !found.has(channelId)) {
      found.set(channelId, key);
      if (found.size === channelIds.size) break;
    }
  }
  return found;
}

/** A channel shows one thing at a time: what begins early ends the one before, or replaces it. */
const endInTime = (programmes: EPGProgrammeItem[]) =>
  uniqBy(programmes, 'startDate').map((programme, index, all) => {
    const end = Math.min(programme.endDate, all[index + 1]?.startDate ?? Infinity);
    return end < programme.endDate ? { ...programme, endDate: end } : programme;
  });

/** What is on now and next, in the viewer's language, on the live items and in the guide. */
export function updateNowPlaying(
  state: ContentState,
  { programmingInfo, preferredLocale }: NowPlayingUpdate,
): ContentState {
  const changed: Contents = {};
  const toldByChannel = new Map<number, (EPGProgrammeItem | undefined)[]>();

  for (const entry of programmingInfo) {
    const key = getLiveKey(entry.liveEventId);
    const item = state.contents[key];
    const info = item?.programmingInfo;
    // Guests may see a channel in the guide before its live item.
    const channelId = info?.channelId ?? entry.channelId;
    if (!channelId) continue;
    const { language, region } = entry.defaultLocale ?? {};
    const locale = preferredLocale ?? localeId(language, region);
    const [currentProgramme, nextProgramme] = [entry.currentProgramme, entry.nextProgramme].map(
      (programme) => {
        const localised = programme && getProgrammeFromMessage(programme, locale);
        return localised && normalizeEPGProgrammes([localised as unknown as EPGProgrammeAnswer])[0];
      },
    );
    toldByChannel.set(channelId, [currentProgramme, nextProgramme]);
    if (!info?.channelId) continue;
    const programmingInfo = keepEqual(info, {
      ...info,
      // What was to come next is what has begun: it does not stay the next one.
      ...(currentProgramme && { currentProgramme, nextProgramme: undefined }),
      ...(nextProgramme && { nextProgramme }),
    });
    if (programmingInfo !== info) changed[key] = { ...(item as ContentItem), programmingInfo };
  }

  for (const [channelId, key] of findGuideChannels(state.contents, new Set(toldByChannel.keys()))) {
    const channel = state.contents[key] as ContentItem;
    const { programmes: stored = [] } = channel;
    const [current, next] = toldByChannel.get(channelId) ?? [];
    // The guide knows what has begun, but not yet that it is live, perhaps earlier than planned.
    const known = current && stored.find(({ id }) => id === current.id);
    const begun = known
      ? { ...known, live: current.live, startDate: Math.min(known.startDate, current.startDate) }
      : current;
    const told = [begun, next].filter((programme) => !!programme);
    if (!told.length) continue;
    const merged = endInTime(mergeProgrammingInfo(told, stored));
    const programmes = keepEqual(channel.programmes, merged);
    if (programmes !== channel.programmes) changed[key] = { ...channel, programmes };
  }
  return addContents(state, changed);
}

/** Adds programmes to live items, each with its own list. */
export function addProgrammes(state: ContentState, lists: ProgrammeLists): ContentState {
  const entries: [Id, EPGProgrammeAnswer[]][] = Array.isArray(lists.contentId)
    ? lists.contentId.map((id, index) => [
        id,
        (lists.programmes as EPGProgrammeAnswer[][])[index] ?? [],
      ])
    : [[lists.contentId, lists.programmes as EPGProgrammeAnswer[]]];

  const updated: Contents = {};
  for (const [id, added] of entries) {
    const key = getLiveKey(id);
    const item = state.contents[key];
    const info = item?.programmingInfo;
    if (!info) continue;
    const programmes = mergeProgrammingInfo(normalizeEPGProgrammes(added), info.programmes);
    const programmesLoadedFrom = programmes[0]?.startDate;
    const programmingInfo = keepEqual(info, { ...info, programmes, programmesLoadedFrom });
    if (programmingInfo !== info) updated[key] = { ...item, programmingInfo };
  }
  return addContents(state, updated);
}
