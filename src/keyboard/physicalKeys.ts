import { deviceFlags } from '../core/platform/deviceFlags';
import { addKeyListener } from '../device/page';
import {
  MANUAL_KEY_MAPPING,
  SPECIAL_KEYS,
  VIZIO_KEYBOARD_MAPPING,
  WEBOS_KEYBOARD_MAPPING,
} from './constants';

type Flags = Pick<typeof deviceFlags, 'isWeb' | 'isVizio' | 'isWebOs'>;

export const hasPhysicalKeyboard = ({ isWeb, isVizio, isWebOs }: Flags) =>
  isWeb || isVizio || isWebOs;

function getDeviceKeyboardMapping({ isVizio, isWebOs }: Flags) {
  if (isVizio) return VIZIO_KEYBOARD_MAPPING;
  return isWebOs ? WEBOS_KEYBOARD_MAPPING : {};
}

/** What a physical key does here; nothing for keys that write nothing, such as "F5". */
export function toKeyboardKey(name: string, flags: Flags): string | undefined {
  const mapped = MANUAL_KEY_MAPPING[name] ?? getDeviceKeyboardMapping(flags)[name];
  if (mapped !== undefined) return mapped || undefined;
  return [...name].length === 1 ? name : undefined;
}

/** With it a letter is a command to the browser; AltGr, which some report as both keys, writes. */
const isCommand = ({ ctrlKey, altKey, metaKey }: KeyboardEvent) => metaKey || (ctrlKey && !altKey);

/** Who has just written with a real keyboard confirms with its Enter; after an arrow it presses a key on the screen. */
export function hearRealKeyboard(press: (key: string) => void): () => void {
  let isWriting = false;
  return addKeyListener(
    'keydown',
    (event) => {
      if (isCommand(event)) return;
      const key = toKeyboardKey(event.key, deviceFlags);
      if (key) press(key);
      if (event.key !== 'Enter') isWriting = Boolean(key);
      else if (isWriting) {
        event.stopImmediatePropagation();
        press(SPECIAL_KEYS.ENTER);
      }
    },
    { isFirst: true },
  );
}
