/*
 * Draws the viewer's id in a layer over the player's picture when a request for it arrives on a
 * PubNub channel. The constructor sets up the message manager and registers with showOnRequest,
 * which calls back with what to show, or with null to clear it. Requests are matched against the
 * current content id and whether the player is live, so setContentId has to follow a change of
 * item. A factory at the end wraps the class as a config fragment for the player.
 */
import { $realm } from '../../../core/realm';
import { AvailabilityState } from '../../../core/realm/enums';
import type { Id } from '../../../data/content/types';
import {
  type ShownVCID,
  showOnRequest,
  type VCIDPlace,
} from '../../../playback/vcid/showOnRequest';
import { VCIDManager } from '../../../playback/vcid/VCIDManager';
import { isMeantFor, VCIDVideoType } from '../../../playback/vcid/vcid';
import { Styles } from '../../../theme/styles';
import { theme } from '../../../theme/theme';
import { addConfig, plugin } from '../../player/config';
import type { Player } from '../../player/Player';
import type { Plugin } from '../../player/types';

export type VcidConfiguration = {
  /** The viewer's id. */
  exid?: string;
  pubNubApiKey: string;
  pubNubChannel: string;
};

/**
 * The layer is a flex row: alignItems moves the id vertically and justifyContent horizontally.
 * TOP_RIGHT is thus flex-start down and flex-end across. Every entry sets both, so nothing of the
 * last place remains when the id moves.
 */
const PLACES: Record<VCIDPlace, Partial<CSSStyleDeclaration>> = {
  CENTRE: { alignItems: 'center', justifyContent: 'center' },
  TOP_LEFT: { alignItems: 'flex-start', justifyContent: 'flex-start' },
  TOP_RIGHT: { alignItems: 'flex-start', justifyContent: 'flex-end' },
  BOTTOM_LEFT: { alignItems: 'flex-end', justifyContent: 'flex-start' },
  BOTTOM_RIGHT: { alignItems: 'flex-end', justifyContent: 'flex-end' },
};

/** Shows who is watching, over the picture, whenever the tenant asks for it. */
export class NuvraVcidPlugin implements Plugin {
  private contentId: Id = '';
  private layer?: HTMLElement;
  private end?: () => void;

  constructor(
    private player: Player,
    { exid, pubNubApiKey, pubNubChannel }: VcidConfiguration,
  ) {
    // Without the tenant's setting nothing is subscribed and end stays undefined, which destroy
    // allows for.
    if ($realm.data.settings.vcidInjection !== AvailabilityState.ENABLED) return;
    VCIDManager.setup({
      pubnubConfig: { subscribeKey: pubNubApiKey },
      channel: pubNubChannel,
    });
    this.end = showOnRequest(
      {
        // Reads the id and the type when called, so an id set after construction counts.
        isMeantFor: (message) => isMeantFor(message, this.contentId, this.getType()),
        getUserId: () => exid,
      },
      this.show,
    );
  }

  setContentId(id: Id) {
    this.contentId = id;
  }

  destroy() {
    this.end?.();
    this.end = undefined;
    this.show(null);
  }

  private getType = () => (this.player.getIsLive() ? VCIDVideoType.LIVE : VCIDVideoType.VOD);

  private show = (shown: ShownVCID | null) => {
    if (!shown) {
      this.layer?.remove();
      this.layer = undefined;
      return;
    }
    // Made on the first showing and reused until a null removes it.
    this.layer ??= this.createLayer();
    this.layer.textContent = shown.exid;
    Object.assign(this.layer.style, PLACES[shown.place]);
  };

  private createLayer() {
    const layer = document.createElement('div');
    layer.className = 'kq-vcid';
    Object.assign(layer.style, {
      position: 'absolute',
      // Older televisions don't know "inset".
      top: '0',
      left: '0',
      width: '100%',
      height: '100%',
      boxSizing: 'border-box',
      display: 'flex',
      padding: `${Styles.GUTTER_LARGER}px`,
      color: theme.WHITE_COLOR,
      fontFamily: theme.SECONDARY_FONT,
      fontSize: `${Styles.FONT_SIZE_BIG}px`,
      pointerEvents: 'none',
    });
    this.player.getRootElement().append(layer);
    return layer;
  }
}

export const addNuvraVcidPlugin = (name: string, config: VcidConfiguration) =>
  addConfig({ plugins: [plugin({ name, Plugin: NuvraVcidPlugin, config })] });
