import { hasId, MUX_PLUGIN_ID } from '../../../../tolvar/plugins/guards';
import type { MuxPlugin } from '../../../../tolvar/plugins/mux/MuxPlugin';

export const isMuxPlugin = hasId<MuxPlugin>(MUX_PLUGIN_ID);
