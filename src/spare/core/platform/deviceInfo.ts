import { getModel, getSystemVersion } from '../../../device/deviceInfo';

export const deviceInfo = {
  getModel,
  getSystemVersion,
  /** Some televisions must be asked before anything is known of them; the start-up waits for it. */
  async init() {},
};
