import { exitApp } from '../lifecycle';
import { Alert } from './Alert';
import { pressBack } from './BackHandler';
import { isTextEntry, moveFocus, notePlace } from './focus';
import type { Direction } from './nearest';
import { isTelevision } from './Platform';
import { pressDown, pressUp } from './press';
import { sendRemoteEvent } from './remote';

const REMOTE_KEYS: Record<string, string | undefined> = {
  ArrowUp: 'up',
  ArrowDown: 'down',
  ArrowLeft: 'left',
  ArrowRight: 'right',
  Enter: 'select',
  Escape: 'menu',
  GoBack: 'menu',
  BrowserBack: 'menu',
  Backspace: 'menu',
  MediaPlayPause: 'playPause',
  MediaRewind: 'rewind',
  MediaFastForward: 'fastForward',
};

const { BACK } = __BUILD_RECORD__.REMOTE_INPUTS_MAP;

/** Each make has a name of its own for Back, or none. */
const getRemoteKey = ({ key, keyCode }: KeyboardEvent) =>
  REMOTE_KEYS[key] ?? (BACK && keyCode === BACK ? 'menu' : undefined);

const isDirection = (key: string): key is Direction => /^(up|down|left|right)$/.test(key);

/** Keys that write or move the cursor belong to the text field that has them. */
function isForText({ key, target }: KeyboardEvent) {
  if (!isTextEntry(target as Element)) return false;
  if (key === 'Backspace' || key === 'Enter') return true;
  if (key !== 'ArrowLeft' && key !== 'ArrowRight') return false;
  const { selectionStart, selectionEnd, value } = target as HTMLInputElement;
  // An e-mail field does not tell where its cursor is: the way out matters more than the way within.
  if (selectionStart === null) return false;
  const edge = key === 'ArrowLeft' ? 0 : value.length;
  return selectionStart !== edge || selectionEnd !== edge;
}

let areArrowsOn = true;

/** Off, the arrows are only told to the app and move nothing. */
export function setArrowHandling(isOn: boolean) {
  areArrowsOn = isOn;
}

/** The keys that are down, and whether their press is the television's or the page's. */
const held = new Map<string, 'television' | 'page'>();
let hasMovedThisFrame = false;

/** In the web build the app reads the keys itself, but for those that answer an alert. */
const ownerOfKeys = () => (isTelevision || Alert.isOpen() ? 'television' : 'page');

function claim(event: KeyboardEvent) {
  event.preventDefault();
  if (!isTelevision) event.stopImmediatePropagation();
}

function onKeyDown(event: KeyboardEvent) {
  const key = getRemoteKey(event);
  if (!key || event.ctrlKey || event.altKey || event.metaKey || isForText(event)) return;
  const owner = (event.repeat && held.get(key)) || ownerOfKeys();
  held.set(key, owner);
  if (owner === 'page') return;
  claim(event);
  // A held arrow moves at most once a frame, so that nothing is left to do when it is let go.
  if (event.repeat && (!isDirection(key) || hasMovedThisFrame)) return;
  notePlace();
  if (isTelevision) sendRemoteEvent({ eventType: key, eventKeyAction: 0 });
  if (key === 'select') pressDown();
  if (!isDirection(key)) return;
  hasMovedThisFrame = true;
  requestAnimationFrame(() => {
    hasMovedThisFrame = false;
  });
  if (areArrowsOn || Alert.isOpen()) moveFocus(key, event.repeat);
}

function onKeyUp(event: KeyboardEvent) {
  const key = getRemoteKey(event);
  // A key that went down on another page, or while writing, is no press here.
  const owner = key && held.get(key);
  if (!owner) return;
  held.delete(key);
  if (owner === 'television') {
    claim(event);
    if (isTelevision) sendRemoteEvent({ eventType: key, eventKeyAction: 1 });
    if (key === 'select') pressUp();
  }
  if (key !== 'menu') return;
  if (Alert.isOpen()) Alert.pressBack();
  // Back that one listener has answered is no Back for the next.
  else if (pressBack()) claim(event);
  else if (isTelevision) exitApp();
}

export function listenToKeys() {
  // First of all, before anything in the page can take a key.
  window.addEventListener('keydown', onKeyDown, true);
  window.addEventListener('keyup', onKeyUp, true);
  window.addEventListener('blur', () => held.clear());
}
