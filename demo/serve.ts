import { host, port, refuseAddress } from '../scripts/address.mjs';
import { pairingAddress } from './phone.ts';
import { type DemoOptions, startDemo } from './server.ts';

/** Starts the service for people, and says where the app is or why it can't be there. */
export async function serve(options?: DemoOptions) {
  const demo = await startDemo({ port, host, ...options }).catch(refuseAddress);
  const { url } = demo;
  console.log(`
  Parvel! TV is on:

    ${url}/        as on Android TV
    ${url}/web/    as on a web television
    ${pairingAddress(url)}      for the phone that signs it in

  Arrows move, Enter selects, Escape goes back. Ctrl+C switches off.
`);
  return demo;
}
