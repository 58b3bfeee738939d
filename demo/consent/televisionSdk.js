/**
 * The consent platform's script for web televisions, as far as an app can tell: it asks in the
 * element it is given, keeps the two standard consent strings, and leaves the element empty.
 */
(() => {
  const TC_STRING = 'IABTCF_TCString';
  const US_PRIVACY = 'IABUSPrivacy_String';
  const ACCEPTED = 'CPdemoAccepted';

  const texts = {
    BANNER: 'Your privacy',
    PREFERENCE: 'Privacy settings',
  };
  // Key codes of Enter and the left and right arrows, in force until setRemoteKeycodes replaces
  // the whole table.
  let keyNames = { 13: 'ok', 37: 'left', 39: 'right' };

  // Writes both strings together. Only the first is read again below: its presence means answered,
  // its value means yes or no.
  function choose(isAccepted) {
    try {
      localStorage.setItem(TC_STRING, isAccepted ? ACCEPTED : 'CPdemoRejected');
      localStorage.setItem(US_PRIVACY, isAccepted ? '1YNN' : '1YYN');
    } catch (error) {
      // Storage may refuse to write. Catching that here lets the dialog still close and the app go
      // on.
      console.warn('The viewer is asked again at the next start', error);
    }
  }

  function ask(node, title, onClose) {
    node.innerHTML = `
      <div role="dialog" aria-label="${title}" style="position:fixed;inset:auto 0 0;z-index:9999;
        padding:2.5vw 5vw;background:#16161d;color:#fff;font:1.4vw/1.5 Roboto-Regular,sans-serif">
        <h2 style="margin:0 0 .4em;font-size:2vw">${title}</h2>
        <p style="margin:0 0 1.4em">
          We and our partners use data about what you watch to choose the ads you see.
        </p>
        <button data-testid="consent-accept">Accept</button>
        <button data-testid="consent-reject">Reject</button>
      </div>`;
    const buttons = [...node.querySelectorAll('button')];
    // Index of the highlighted button in the order of the markup: 0 accepts, 1 rejects.
    let current = 0;

    const draw = () => {
      for (const [index, button] of buttons.entries()) {
        const colours = index === current ? '#fff;color:#000' : '#33333d;color:#fff';
        button.style.cssText = `font:inherit;border:0;border-radius:.3em;padding:.5em 1.6em;
          margin-right:1em;background:${colours}`;
      }
    };
    // The key listener goes before the app is told, so that the app has the keys back when onClose
    // runs.
    const close = (isAccepted) => {
      choose(isAccepted);
      removeEventListener('keydown', onKey, true);
      node.replaceChildren();
      onClose();
    };
    // Keys missing from the table are swallowed as well, and left and right stop at the ends
    // instead of going round.
    const onKey = (event) => {
      // The app behind must not move while the question stands.
      event.stopImmediatePropagation();
      event.preventDefault();
      const key = keyNames[event.keyCode];
      if (key === 'ok') close(current === 0);
      if (key === 'left') current = 0;
      if (key === 'right') current = 1;
      draw();
    };
    for (const [index, button] of buttons.entries()) button.onclick = () => close(index === 0);
    // Listening in the capture phase on the window comes before the listeners of elements inside
    // the page. Removal must pass the same flag, or the listener would stay.
    addEventListener('keydown', onKey, true);
    draw();
  }

  window.oneTrustTV = {
    Settings() {},
    setRemoteKeycodes(names) {
      keyNames = names;
    },
    // A banner is skipped once there is an answer, yet onClose still runs so that the app
    // continues. The preferences ask again even then.
    setupUI(node, mode, _isVisible, onClose) {
      const isAnswered = localStorage.getItem(TC_STRING) !== null;
      if (mode === 'BANNER' && isAnswered) onClose();
      else ask(node, texts[mode], onClose);
    },
    // One answer stands for whichever category is asked about. A viewer who hasn't answered yet
    // gets 0, just like one who refused.
    getPurposeConsentStatus(_category, reply) {
      reply(null, localStorage.getItem(TC_STRING) === ACCEPTED ? 1 : 0);
    },
  };
})();
