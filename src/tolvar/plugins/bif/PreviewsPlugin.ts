/*
 * Holds the pictures of one item at a time and finds the one for a content time. Each load request
 * of the player drops them, so the bytes must be handed over after it.
 */
import { PreviewPictures } from '../../../device/video/previews';
import { addConfig, plugin } from '../../player/config';
import { EventTypes } from '../../player/enums';
import type { Player } from '../../player/Player';
import { BIF_PLUGIN_ID, type BifPlugin } from '../guards';

/** The small pictures of the timeline. */
class PreviewsPlugin implements BifPlugin {
  private pictures?: PreviewPictures;

  constructor(player: Player) {
    player.on(EventTypes.LOAD_REQUEST, () => this.destroy());
  }

  getId = () => BIF_PLUGIN_ID;

  loadBif(bytes: ArrayBuffer) {
    this.destroy();
    this.pictures = new PreviewPictures(bytes);
  }

  getImage = (contentTime: number) => this.pictures?.getUrl(contentTime);

  /**
   * Emptying the field lets getImage give undefined afterwards and makes a repeated call harmless.
   */
  destroy() {
    this.pictures?.destroy();
    this.pictures = undefined;
  }
}

export const addBifPlugin = (name: string) =>
  addConfig({ plugins: [plugin({ name, Plugin: PreviewsPlugin })] });
