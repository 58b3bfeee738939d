/*
 * Reads a tenant's request to show the viewer's id and works out what follows from it: whether it
 * concerns the item that plays, how long it holds and in which form the id appears. The functions
 * keep no state.
 */
import type { Id } from '../../data/content/types';

export enum VCIDPosition {
  DYNAMIC = 'DYNAMIC',
  TOP_RIGHT = 'TOP_RIGHT',
  TOP_LEFT = 'TOP_LEFT',
  BOTTOM_RIGHT = 'BOTTOM_RIGHT',
  BOTTOM_LEFT = 'BOTTOM_LEFT',
  CENTRE = 'CENTRE',
}

export enum VCIDVideoType {
  LIVE = 'LIVE',
  VOD = 'VOD',
  ALL = 'ALL',
}

enum ExidFormat {
  SHORT = 'SHORT',
  LONG = 'LONG',
}

enum VCIDExpiration {
  BASE_EXPIRATION_TIME = 10_000,
}

export type VCIDMessage = {
  /** Without one, for every item. */
  video?: Id | null;
  vcidType?: string;
  /** In seconds. */
  duration?: number;
  exidFormat?: string;
  position?: string;
};

/** Nothing for what is no message at all. */
export function readMessage(text: unknown): VCIDMessage | null {
  try {
    const message: unknown = JSON.parse(String(text));
    // Text such as 5 or null parses without error but has no fields, so it counts as no message;
    // the fields themselves are not checked.
    return message && typeof message === 'object' ? message : null;
  } catch {
    return null;
  }
}

export const isMeantFor = ({ video, vcidType }: VCIDMessage, id: Id, type: string): boolean =>
  (!video || video === id) && (!vcidType || vcidType === VCIDVideoType.ALL || vcidType === type);

/**
 * A duration of 15 gives 15,000 ms; a missing one, or 0, gives 10,000.
 */
export const getShownTime = ({ duration }: VCIDMessage): number =>
  duration ? duration * 1000 : VCIDExpiration.BASE_EXPIRATION_TIME;

/** The viewer's id, in short the part that names the person. */
export const getShownId = (userId: string, format?: string): string =>
  format === ExidFormat.LONG ? userId : (userId.split('|')[0] ?? '');
