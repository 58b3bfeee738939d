/** One message as a handler gets it; the form of `message` is the publisher's. */
export type ChannelMessage = { channel: string; message: unknown };
export type MessageHandler = (event: ChannelMessage) => void;

export type SubscribeConfig = { subscribeKey: string; keepAlive?: boolean; ssl?: boolean };
