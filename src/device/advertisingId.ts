import { registerTestControl, testPreset } from './testing';

type AdvertisingId = { advertisingId: string; isLimitAdTrackingEnabled: boolean };

let current: AdvertisingId = {
  advertisingId: '5f0c9a52-1d3e-4b7a-9c64-0e2d8b7f3a11',
  isLimitAdTrackingEnabled: false,
  ...testPreset<AdvertisingId>('advertisingId'),
};

/** The device's id for advertisers, and whether the viewer forbade its use. */
export const getAdvertisingId = async (): Promise<AdvertisingId> => current;

registerTestControl('advertisingId', {
  set: (changes: Partial<AdvertisingId>) => {
    current = { ...current, ...changes };
  },
});
