import { test } from 'vitest';
import { openTelevision } from './harness';

const viewer = { id: 'viewer@parvel.test', secret: 'watch' };

const startWith = (link: string) =>
  openTelevision({ signedIn: viewer, page: `/?link=${encodeURIComponent(link)}` });

test('a link that starts the app plays its video, with Home behind it', async () => {
  const tv = await startWith('parveltv://video/VOD_VIDEO/1001?action=play');
  await tv.hasFocus(/^PLAYER/);
  await tv.press('Escape');
  await tv.hasFocus(/HERO/);
});

test('a link to a video that is gone says so and leads to Home', async () => {
  const tv = await startWith('parveltv://video/VOD/999');
  await tv.page.getByText('There was an error accessing this video').waitFor();
  await tv.press('Enter');
  await tv.hasFocus(/HERO/);
});

test('a link that nobody can read does not keep the app from starting', async () => {
  const tv = await startWith('parveltv://video/VOD');
  await tv.hasFocus(/HERO/);
});

test('a page that the television asks for on the splash opens over Home', async () => {
  const tv = await openTelevision({ build: 'web', signedIn: viewer });
  await tv.page.getByTestId('Splash').waitFor();
  await tv.page.evaluate(
    `__device.host.openDeepLink({ stackName: 'Playlist', params: { id: 42 } })`,
  );
  await tv.page.getByTestId('screen-playlist').waitFor();
  await tv.press('Escape');
  await tv.hasFocus(/HERO/);
});

test('a link opened while another video plays takes its place', async () => {
  const tv = await startWith('parveltv://video/VOD/1001?action=play');
  await tv.hasFocus(/^PLAYER/);
  await tv.page.evaluate(() => {
    type Device = { linking: { receive: (url: string) => void } };
    (globalThis as unknown as { __device: Device }).__device.linking.receive(
      'parveltv://video/VOD/1005',
    );
  });
  await tv.page.getByText('High Water').first().waitFor();
});
