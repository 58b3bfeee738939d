/*
 * Turns live messages into store actions. A now-playing message is parsed, stripped of programmes
 * without times, and dispatched first as a whole and then as a list of next programmes. A message
 * about a live event arrives as an object and adds or removes the event through a timer. Messages
 * that can't be read end without a dispatch.
 */
import type { Dispatch } from 'redux';
import { localeId } from '../core/localeId';
import { ContentActions, type NowPlayingUpdate } from '../data/content/actions';
import { getProgrammeFromMessage } from '../data/content/contentUtils';
import { LiveEventActions, type LiveEventMessage } from '../data/content/liveEvent/actions';
import type { Id } from '../data/content/types';
import type { EPGProgrammeAnswer } from '../data/guide/types';
import type { ChannelMessage } from './types';

/** A stream takes a while to come up after its event was announced. */
const LIVE_EVENT_DELAY_MS = 10_000;

type NowPlayingEntry = NowPlayingUpdate['programmingInfo'][number];

/** Asked for each message: the viewer's language. */
export type NowPlayingListener = () => { preferredLocale: string };

/** Whether the stored item is to change with the message. */
export type LiveEventListener = (id: Id) => boolean;

const isDated = (programme: NowPlayingEntry['nextProgramme']) =>
  Boolean(programme?.startDate && programme.endDate);

/** Takes of each entry what is there: a programme needs its times, and may lack texts. */
function readNowPlaying(message: unknown): NowPlayingUpdate | undefined {
  const update = JSON.parse(String(message)) as Partial<NowPlayingUpdate>;
  // Without `programmingInfo` the result is `undefined`, which the caller reports; an empty list
  // is valid and passes.
  const programmingInfo = update.programmingInfo?.flatMap((entry) => {
    const { currentProgramme, nextProgramme, ...channel } = entry;
    // When the times are missing this is `false`, and spreading `false` below adds nothing.
    const current = isDated(currentProgramme) && { currentProgramme };
    const next = isDated(nextProgramme) && { nextProgramme };
    if (!current || !next) {
      const missing = [!current && 'current', !next && 'next'].filter(Boolean).join(' and ');
      console.warn(`>>>WebSocketManager->${channel.liveEventId} has no ${missing} programme`);
    }
    // `flatMap` drops an entry that has neither programme; one with either is kept.
    return current || next ? [{ ...channel, ...current, ...next }] : [];
  });
  return programmingInfo && { ...update, programmingInfo };
}

function onEPGMessageReceived(
  event: ChannelMessage,
  dispatch: Dispatch,
  listener?: NowPlayingListener,
): void {
  let update: NowPlayingUpdate | undefined;
  try {
    update = readNowPlaying(event.message);
  } catch (error) {
    console.error('>>>WebSocketManager->unreadable message', error);
    return;
  }
  if (!update) {
    console.error('>>>WebSocketManager->missing programmingInfo');
    return;
  }
  const preferredLocale = listener?.().preferredLocale;
  // This goes out even if no entry has a next programme; the second action does not.
  dispatch(ContentActions.updateLocalisedLiveProgramme({ ...update, preferredLocale }));

  const entries = update.programmingInfo.filter((entry) => entry.nextProgramme);
  if (!entries.length) return;
  const programmes = entries.map(({ nextProgramme, defaultLocale }) => {
    // Without a listener each entry falls back to its own default locale.
    const locale = preferredLocale ?? localeId(defaultLocale?.language, defaultLocale?.region);
    const next = getProgrammeFromMessage(
      nextProgramme as NonNullable<typeof nextProgramme>,
      locale,
    );
    return [next as unknown as EPGProgrammeAnswer];
  });
  // Built from the same filtered entries as `programmes`, so that the id and the list at one index
  // belong together.
  const contentId = entries.map((entry) => entry.liveEventId);
  dispatch(ContentActions.updateProgrammingInfo({ contentId, programmes }));
}

function onLiveMessageReceived(
  event: ChannelMessage,
  dispatch: Dispatch,
  listener?: LiveEventListener,
): void {
  const content = event.message as LiveEventMessage | null;
  if (typeof content !== 'object' || !content) return;
  const isLive = Boolean(content.live);
  // An ended event goes through a timer as well, so nothing is dispatched before this function
  // returns.
  setTimeout(
    () => {
      // Asked inside the timer, because the screen may have changed during the delay.
      const shouldUpdateContent = Boolean(listener?.(content.id));
      const change = isLive ? LiveEventActions.addEvent : LiveEventActions.removeEvent;
      dispatch(change({ shouldUpdateContent, content }));
    },
    isLive ? LIVE_EVENT_DELAY_MS : 0,
  );
}

export const WebSocketHandlers = { onEPGMessageReceived, onLiveMessageReceived };
