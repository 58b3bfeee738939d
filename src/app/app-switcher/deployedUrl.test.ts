/*
 * Checks the paths of deployed builds and the addresses of developers' own builds. Rows lay their
 * changes over one production Tizen build, so each shows what those changes do.
 */
import { expect, test } from 'vitest';
import { getDeployedAppBaseUrl, getDeveloperUrl } from './deployedUrl';

const build = { platform: 'tizen', realm: 'zop.parvel', environment: 'production' } as const;

test.each([
  ['the newest build', {}, '/builds/nuvra-tv/tizen/zop.parvel'],
  [
    'a pull request',
    { isPRBuild: true, prNumber: '12' },
    '/builds/nuvra-tv/pr/12/tizen/zop.parvel',
  ],
  ['the switcher itself', { isAppSwitcher: true }, '/builds/nuvra-tv/pr/1/tizen/zop.parvel'],
  ['acceptance tests', { environment: 'uat' }, '/builds/nuvra-tv/uat/tizen/zop.parvel'],
  ['development', { environment: 'development' }, '/builds-development/nuvra-tv/tizen/zop.parvel'],
  ['what viewers get', { isProduction: true }, '/builds/tizen-pwa/zop.parvel'],
] as const)('finds %s', (_name, changes, path) => {
  // Only the path is compared, because the host depends on the page's origin.
  expect(new URL(getDeployedAppBaseUrl({ ...build, ...changes })).pathname).toBe(path);
});

test('tells a tunnel from a machine in the same network', () => {
  // The hyphen marks a tunnel. The pattern also rules out a port, which only the local address
  // carries.
  expect(getDeveloperUrl('quick-red-fox')).toMatch(/^https:\/\/quick-red-fox\.[^:]+$/);
  expect(getDeveloperUrl('192.168.0.7')).toBe('http://192.168.0.7:19006');
});
