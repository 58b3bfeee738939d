/*
 * Samples the player at a fixed interval and hands each sample, with a bounded history, to a list
 * of metrics that draw themselves into one panel. The shortcut and `toggle` open and close it and
 * store the choice; `show` and `hide` do the work without storing. A disabled overlay adds no
 * listener and no panel.
 */
import type { PlayerConfig } from '../player/config';
import type { Player } from '../player/Player';
import './debug.css';
import type { DebugMetric, DebugSample } from './types';

/** The player's statistics over the picture. They come back with the next player until put away. */
export class DebugOverlay {
  private readonly settings: PlayerConfig['debug'];
  private panel?: HTMLElement;
  private metrics: DebugMetric[] = [];
  private history: DebugSample[] = [];
  private timer?: ReturnType<typeof setInterval>;

  constructor(private player: Player) {
    this.settings = player.getConfig().debug;
    if (!this.settings.enabled) return;
    // The optional call allows for places where the global object has no events.
    globalThis.addEventListener?.('keydown', this.handleKey);
    if (this.isRemembered()) this.show();
  }

  toggle() {
    if (!this.settings.enabled) return;
    if (this.panel) this.hide();
    else this.show();
    this.remember(!!this.panel);
  }

  /**
   * Hides without remembering, so an overlay that was open returns with the next player.
   */
  destroy() {
    globalThis.removeEventListener?.('keydown', this.handleKey);
    this.hide();
  }

  /**
   * An arrow field, so that adding and removing the listener use the same function. Only the
   * event's key is lowercased, since Shift turns 'd' into 'D'; the configured key must therefore
   * be lowercase.
   */
  private handleKey = (event: KeyboardEvent) => {
    const { key, shift = false } = this.settings.shortcut;
    if (event.key.toLowerCase() === key && event.shiftKey === shift) this.toggle();
  };

  private show() {
    const panel = document.createElement('div');
    panel.className = 'kq-debug';
    this.panel = panel;
    this.metrics = this.settings.metrics.map((make) => make(panel));
    this.player.getRootElement().append(panel);
    this.timer = setInterval(() => this.sample(), this.settings.updateInterval);
    // Fills the panel now instead of after the first interval.
    this.sample();
  }

  /**
   * Also runs when nothing is shown, as on `destroy`; each step then does nothing.
   */
  private hide() {
    clearInterval(this.timer);
    for (const { component } of this.metrics) component.destroy();
    this.panel?.remove();
    this.panel = undefined;
    this.metrics = [];
    this.history = [];
  }

  private sample() {
    const handler = this.player.getHandler();
    // Inputs are merged in order, so a later one wins where two give the same field.
    const newest: DebugSample = Object.assign(
      {},
      ...this.settings.inputs.map((input) => input(this.player, handler)),
    );
    this.history = [...this.history, newest].slice(-this.settings.bufferSize);
    for (const { component, isEnabled, resultSelector } of this.metrics) {
      const isShown = isEnabled(this.history, newest);
      component.show(isShown);
      // A selector runs only after its `isEnabled` has passed for the same sample, and may rely on
      // what that checked.
      if (isShown) component.update(resultSelector(this.history, newest));
    }
  }

  // A page may forbid its storage: then nothing is remembered.

  private isRemembered() {
    try {
      return localStorage.getItem(this.settings.localStorageKey) === 'true';
    } catch {
      return false;
    }
  }

  private remember(isShown: boolean) {
    try {
      localStorage.setItem(this.settings.localStorageKey, String(isShown));
    } catch {
      // As above.
    }
  }
}
