import { networkInterfaces } from 'node:os';

const EVERY_ADDRESS = ['0.0.0.0', '::'];

const inNetwork = () =>
  Object.values(networkInterfaces())
    .flat()
    .find((one) => one?.family === 'IPv4' && !one.internal)?.address;

/** This machine as a phone beside it knows it; nothing while it lets no other device in. */
export const phoneHost = (host = process.env.HOST) =>
  host && EVERY_ADDRESS.includes(host) ? inNetwork() : host || undefined;

/** Where a second device signs this television in: not at "localhost", if it can be helped. */
export function pairingAddress(origin: string) {
  const address = new URL('/tv', origin);
  const isHere = ['localhost', '127.0.0.1'].includes(address.hostname);
  if (isHere) address.hostname = phoneHost() ?? address.hostname;
  return address.href;
}
