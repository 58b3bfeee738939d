/*
 * Follows the caption setting through its two homes, the module's ref and the store, first without
 * a store and then with one.
 */
import { expect, it } from 'vitest';
import { configureStore } from '../../app/store/configureStore';
import { deviceSubtitleSettingRef, setDeviceSubtitleSetting } from './deviceSubtitleSetting';

it('keeps the caption switch before there is a store, and tells the store afterwards', () => {
  setDeviceSubtitleSetting(true);
  expect(deviceSubtitleSettingRef.current).toBe('on');

  const store = configureStore();
  // The earlier 'on' stayed in the ref alone: a new store begins at null and isn't given it
  // afterwards.
  expect(store.getState().appLifecycle.deviceSubtitleSetting).toBeNull();
  setDeviceSubtitleSetting(false);
  expect(deviceSubtitleSettingRef.current).toBe('off');
  expect(store.getState().appLifecycle.deviceSubtitleSetting).toBe('off');
});
