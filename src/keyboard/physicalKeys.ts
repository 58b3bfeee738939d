import type { deviceFlags } from '../core/platform/deviceFlags';
import { MANUAL_KEY_MAPPING, VIZIO_KEYBOARD_MAPPING, WEBOS_KEYBOARD_MAPPING } from './constants';

type Flags = Pick<typeof deviceFlags, 'isWeb' | 'isVizio' | 'isWebOs'>;

export const hasPhysicalKeyboard = ({ isWeb, isVizio, isWebOs }: Flags) =>
  isWeb || isVizio || isWebOs;

export function getDeviceKeyboardMapping({ isVizio, isWebOs }: Flags) {
  if (isVizio) return VIZIO_KEYBOARD_MAPPING;
  return isWebOs ? WEBOS_KEYBOARD_MAPPING : {};
}

/** What a physical key does here; nothing for keys that write nothing, such as "F5". */
export function toKeyboardKey(name: string, flags: Flags): string | undefined {
  const mapped = MANUAL_KEY_MAPPING[name] ?? getDeviceKeyboardMapping(flags)[name];
  if (mapped !== undefined) return mapped || undefined;
  return [...name].length === 1 ? name : undefined;
}
