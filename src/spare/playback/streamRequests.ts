/*
 * Asks the service about an item's streams: live events go into the query of `/stream`, films into
 * a `v3` path.
 */
import { parsedAnswer } from '../../core/http/answers';
import { apiUrl, http } from '../../core/http/api';
import type { Id } from '../../data/content/types';

/** Where the service tells of an item's streams. */
type Playable = { playerUrlCallback?: string };

/**
 * Other parameters join `eventId` in the query.
 */
export const getLive = (queryParams: { eventId: Id; [other: string]: Id }) =>
  parsedAnswer<Playable>(http().get('/stream', { queryParams }));

export const getVod = ({ eventId }: { eventId: Id }) =>
  parsedAnswer<Playable>(http().get(apiUrl('v3', `/stream/vod/${eventId}`)));
