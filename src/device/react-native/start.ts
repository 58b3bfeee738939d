import { requestFocus, watchFocus } from './focus';
import { listenToKeys } from './keys';
import { isTelevision } from './Platform';
import { listenToWheel } from './wheel';

function startTelevision() {
  // Every reference to a view offers this on a television.
  Object.assign(HTMLElement.prototype, {
    requestTVFocus(this: HTMLElement) {
      requestFocus(this);
    },
  });
  watchFocus();
}

// Tests of single modules run without a page.
if (globalThis.document) {
  listenToKeys();
  listenToWheel();
  if (isTelevision) startTelevision();
}
