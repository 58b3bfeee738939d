/*
 * Checks the reducer's step from sleep to refresh.
 */
import { expect, test } from 'vitest';
import { ScreenSaverActions, screenSaverReducer } from '../../data/app/screenSaver';

test('a refresh wakes the app, so that nobody takes it for asleep', () => {
  const payload = { focusKeyOnClose: 'HERO', navigation: {}, goBackCallback: () => {} };
  const asleep = screenSaverReducer(undefined, ScreenSaverActions.loadScreenSaver({ payload }));
  expect(asleep).toMatchObject({ isActive: true, payload });
  // The whole state is compared, so a payload left over from the sleep would fail here, not only a
  // wrong flag.
  expect(screenSaverReducer(asleep, ScreenSaverActions.beginScreenSaverRefresh())).toEqual({
    isActive: false,
    isRefreshingContent: true,
    payload: null,
  });
});
