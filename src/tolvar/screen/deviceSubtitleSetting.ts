/*
 * Carries the television's caption switch into the app. The hook reads the switch on mount and
 * again at each event, and the setter writes the result to a ref and to the store if there is one.
 * The ref therefore also serves code that runs before the store exists.
 */
import { useEffect } from 'react';
import { deviceFlags } from '../../core/platform/deviceFlags';
import { getPlatformIntegrations } from '../../core/platform/integrations';
import { AppLifecycleActions, DeviceSubtitleSetting } from '../../data/app/appLifecycle';
import { getCaptionSwitch } from '../../device/hostIntegrations';
import { getStore } from '../../store';

/** Whether the television's own caption switch decides. */
export const shouldUseDeviceCaptionSettings = deviceFlags.isVizio || deviceFlags.isTizen;

/** As reported last. */
export const deviceSubtitleSettingRef: { current?: DeviceSubtitleSetting } = {};

export function setDeviceSubtitleSetting(isOn: boolean): void {
  const setting = isOn ? DeviceSubtitleSetting.ON : DeviceSubtitleSetting.OFF;
  deviceSubtitleSettingRef.current = setting;
  getStore()?.dispatch(AppLifecycleActions.setDeviceSubtitleSetting(setting));
}

/** Keeps up with the switch while a player's page is open. */
export function useDeviceSubtitleSetting(): void {
  useEffect(() => {
    if (!shouldUseDeviceCaptionSettings) return undefined;
    const read = () => {
      const isOn = getCaptionSwitch();
      // An undefined switch means nothing is known, so the last setting stands; false is a real
      // answer and is passed on as OFF.
      if (isOn !== undefined) setDeviceSubtitleSetting(isOn);
    };
    read();
    // What this returns becomes the effect's cleanup, run on unmount.
    return getPlatformIntegrations().setSubtitleSettingEventListener(read);
  }, []);
}
