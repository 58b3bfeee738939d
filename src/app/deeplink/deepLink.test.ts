/*
 * Runs readLink over a table of addresses and compares the four parts it returns.
 */
import { expect, it } from 'vitest';
import { readLink } from './DeepLinkService';

// The query is split at each '=', so 'action=play&from=x' gives 'play&from' as its action.
it.each([
  ['parveltv://video/VOD_VIDEO/12?action=display', ['video', 'VOD', '12', 'display']],
  ['other://video/LIVE_EVENT/12/more', ['video', 'LIVE', '12', undefined]],
  ['parveltv://video/VOD/12?action=play&from=x', ['video', 'VOD', '12', 'play&from']],
  ['parveltv://video/VOD', ['video', 'VOD', undefined, undefined]],
  ['parveltv://', ['', '', undefined, undefined]],
])('reads %s', (url, parts) => {
  const { route, type, id, action } = readLink(url);
  expect([route, type, id, action]).toEqual(parts);
});
