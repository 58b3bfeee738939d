/*
 * Checks that setting up several players leaves a single client behind them.
 */
import { expect, test } from 'vitest';
import { PubnubManager } from '../../live/PubnubManager';
import { VCIDManager } from './VCIDManager';

test('all players of an evening share one client of the service', () => {
  const pubnubConfig = { subscribeKey: 'demo' };
  const countClients = () => Number(new PubnubManager(pubnubConfig).subscriptionId.split('-')[1]);
  const before = countClients();
  for (const channel of ['first', 'second', 'third']) VCIDManager.setup({ pubnubConfig, channel });
  // Counting makes a client too: from 5, one shared client takes 6, the last count reads 7, and 7
  // - 5 - 1 = 1.
  expect(countClients() - before - 1).toBe(1);
});
