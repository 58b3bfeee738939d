/*
 * Runs both stream requests against the demo service, signed in as a viewer, and checks the
 * callback address that each one gets.
 */
import { expect, it } from 'vitest';
import { connectDemo, VIEWER } from '../../data/core/testing';
import { getLive, getVod } from './streamRequests';

it('finds out where the service tells of the streams of a film and of a channel', async () => {
  const demo = await connectDemo(VIEWER);
  const found = await Promise.all([getVod({ eventId: 1001 }), getLive({ eventId: 2001 })]);
  // Closed before the check, so a failed expectation doesn't leave the demo open.
  await demo.close();
  expect(found.map(({ playerUrlCallback }) => playerUrlCallback)).toEqual([
    expect.stringContaining('/playback/vod/1001?'),
    expect.stringContaining('/playback/live/2001?'),
  ]);
});
