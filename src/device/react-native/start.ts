import { requestFocus, watchFocus } from './focus';
import { glideWhereSmooth } from './glide';
import { listenToKeys } from './keys';
import { isTelevision } from './Platform';

const ZOOM = '[data-magnify] { transition: scale .15s ease-out }';

function startTelevision() {
  // Every reference to a view offers this on a television.
  Object.assign(HTMLElement.prototype, {
    requestTVFocus(this: HTMLElement) {
      requestFocus(this);
    },
  });
  const style = document.createElement('style');
  style.textContent = ZOOM;
  document.head.append(style);
  watchFocus();
}

// Tests of single modules run without a page.
if (globalThis.document) {
  listenToKeys();
  glideWhereSmooth();
  if (isTelevision) startTelevision();
}
