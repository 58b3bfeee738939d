import type { ContentItem } from '../data/content/types';

/** One message as a handler gets it; the form of `message` is the publisher's. */
export type ChannelMessage = { channel: string; message: unknown };
export type MessageHandler = (event: ChannelMessage) => void;

/** A live event that began or ended. */
export type LiveEventMessage = Partial<ContentItem> & { id: string | number; live?: boolean };

export type SubscribeConfig = { subscribeKey: string; keepAlive?: boolean; ssl?: boolean };
