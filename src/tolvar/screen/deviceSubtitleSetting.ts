import { deviceFlags } from '../../core/platform/deviceFlags';
import { AppLifecycleActions, DeviceSubtitleSetting } from '../../data/app/appLifecycle';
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
