import { networkInterfaces } from 'node:os';

const EVERY_ADDRESS = ['0.0.0.0', '::'];

const inNetwork = () =>
  Object.values(networkInterfaces())
    .flat()
    .find((one) => one?.family === 'IPv4' && !one.internal)?.address;

const isLocal = (host: string) => host === 'localhost' || host.startsWith('127.');

/** This machine as a phone beside it knows it; nothing while it lets no other device in. */
function phoneHost(host = process.env.HOST) {
  if (!host || isLocal(host)) return undefined;
  return EVERY_ADDRESS.includes(host) ? inNetwork() : host;
}

/** Where a second device signs this television in: not at "localhost", if it can be helped. */
export function pairingAddress(origin: string) {
  const address = new URL('/tv', origin);
  if (isLocal(address.hostname)) address.hostname = phoneHost() ?? address.hostname;
  return address.href;
}
