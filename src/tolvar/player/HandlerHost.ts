import type { HandlerDefinition } from './config';
import { EventTypes } from './enums';
import { FallbackHandler } from './FallbackHandler';
import type { Player } from './Player';
import { chooseHandler } from './sources';
import type { StreamHandler } from './types';

/** Keeps one handler at a time, and changes it when an item needs another. */
export class HandlerHost {
  current: StreamHandler = new FallbackHandler();
  private definition?: HandlerDefinition;

  constructor(
    private player: Player,
    private prepare: (handler: StreamHandler) => void,
  ) {}

  get hasOne() {
    return !!this.definition;
  }

  /** The first handler is the likeliest: its code comes while the address is asked for. */
  expectFirst() {
    const [first] = this.player.getConfig().handlers;
    // Should it fail, `provide` says so.
    if (!this.definition && first && 'loadHandler' in first) first.loadHandler().catch(() => {});
  }

  /** The handler for the type, or nothing when none plays it or the load is over. */
  async provide(type: string, signal: AbortSignal): Promise<StreamHandler | undefined> {
    const choice = await chooseHandler(this.player.getConfig().handlers, type);
    if (!choice || signal.aborted) return undefined;
    const { definition } = choice;
    if (definition === this.definition) return this.current;

    const Handler =
      choice.Handler ??
      ('Handler' in definition ? definition.Handler : await definition.loadHandler());
    if (signal.aborted) return undefined;
    this.end();
    const handler = new Handler(this.player, definition.config);
    this.current = handler;
    this.definition = definition;
    this.prepare(handler);
    this.player.emit(EventTypes.HANDLER_CREATED, { handler });
    if (handler.getElement()) this.player.emit(EventTypes.HANDLER_ELEMENT_CREATED, { handler });
    return handler;
  }

  end() {
    if (!this.definition) return;
    const handler = this.current;
    this.player.emit(EventTypes.HANDLER_DESTROYING, { handler });
    if (handler.getElement()) this.player.emit(EventTypes.HANDLER_ELEMENT_DESTROYING, { handler });
    handler.destroy();
    this.current = new FallbackHandler();
    this.definition = undefined;
  }
}
