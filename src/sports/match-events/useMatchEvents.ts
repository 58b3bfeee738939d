import { useEffect, useRef, useState } from 'react';
import { parsedAnswer } from '../../core/http/answers';
import { http } from '../../core/http/api';
import type { Id } from '../../data/content/types';
import { getMatchEventsPluginConfig } from '../../live/config';
import { Subscriber } from '../../live/Subscriber';
import type { MatchEventRecord, MatchInitialData } from './types';

type Photos = Partial<Record<Id, string>>;

/** One for all matches: a client of the service never quite goes away. */
let subscriber: Subscriber | undefined;

const NONE: MatchEventRecord[] = [];

/** What can be drawn of a list that comes from outside, which may be none. */
const toEvents = (list: unknown): MatchEventRecord[] =>
  Array.isArray(list) ? list.filter((event) => event?.id !== undefined) : NONE;

const fetchInitialData = (apiHost: string, matchId: Id) =>
  parsedAnswer<MatchInitialData>(
    http().get(`${apiHost}/matches/${encodeURIComponent(matchId)}.json`, { useAuth: false }),
  );

/** What has happened in a match so far, and what happens from now on. */
export function useMatchEvents(matchId: Id) {
  const [events, setEvents] = useState(NONE);
  const photos = useRef<Photos>({});

  useEffect(() => {
    const { apiHost, pubnubChannelName, pubnubSubscribeKey } = getMatchEventsPluginConfig(matchId);
    let isCurrent = true;

    const load = async () => {
      if (!apiHost) return;
      const { homeTeam, awayTeam, events: known } = await fetchInitialData(apiHost, matchId);
      if (!isCurrent) return;
      photos.current = { [homeTeam.id]: homeTeam.logo, [awayTeam.id]: awayTeam.logo };
      setEvents(toEvents(known));
    };
    load().catch((error) => console.warn('The events of the match could not be had', error));

    subscriber ??= new Subscriber({
      pubnubConfig: { subscribeKey: pubnubSubscribeKey, keepAlive: true },
    });
    subscriber.subscribe({
      channel: pubnubChannelName,
      handler: ({ message }) => {
        const added = toEvents(message);
        if (added.length) setEvents((before) => [...before, ...added]);
      },
    });
    return () => {
      isCurrent = false;
      subscriber?.unsubscribe({ channel: pubnubChannelName });
    };
  }, [matchId]);

  return { events, photos: photos.current };
}
