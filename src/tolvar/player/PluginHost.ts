import { registerTestControl } from '../../device/testing';
import type { PluginDefinition } from './config';
import type { Player } from './Player';
import type { Logger, Plugin } from './types';

/** The player's plug-ins, by the names that the configuration gives them. */
export class PluginHost {
  private plugins = new Map<string, Plugin>();

  constructor(
    private player: Player,
    private logger: Logger,
  ) {}

  /** Ends a former plug-in of that name. */
  add({ name, Plugin: PluginClass, config }: PluginDefinition): Plugin {
    this.end(name);
    const made = new PluginClass(this.player, config);
    this.plugins.set(name, made);
    if (this.player.getConfig().mountPluginsToWindow) {
      registerTestControl('webPlayerPlugins', Object.fromEntries(this.plugins));
    }
    return made;
  }

  /** A plug-in that can't be made is left out: the video plays without it. */
  addAll(definitions: readonly PluginDefinition[]) {
    for (const definition of definitions) {
      try {
        this.add(definition);
      } catch (error) {
        this.logger.error(`Plug-in "${definition.name}" could not be made`, error);
      }
    }
  }

  get(name: string) {
    return this.plugins.get(name);
  }

  all() {
    return [...this.plugins.values()];
  }

  endAll() {
    for (const name of [...this.plugins.keys()]) this.end(name);
  }

  private end(name: string) {
    const plugin = this.plugins.get(name);
    this.plugins.delete(name);
    try {
      plugin?.destroy?.();
    } catch (error) {
      this.logger.error(`Plug-in "${name}" could not be ended`, error);
    }
  }
}
