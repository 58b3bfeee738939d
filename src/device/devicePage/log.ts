import { registerTestControl } from '../testing';

const lines: string[] = [];
const listeners = new Set<() => void>();

/** What the page has heard from the device, for the eye and for tests. */
export function note(line: string) {
  lines.push(line);
  for (const listener of listeners) listener();
}

export const readLog = () => lines.slice(-12).join('\n');

export function onNote(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

registerTestControl('page', { take: () => lines.splice(0) });
