import { flushSync } from 'react-dom';

/** Makes a change and draws it before anything else happens, so that a press meets what the last one changed. */
export const drawAtOnce = (change: () => void) => flushSync(change);
