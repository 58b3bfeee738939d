import { testPreset } from './testing';

type Permission = 'granted' | 'denied' | 'unavailable';

const { answer = 'granted' } = testPreset<{ answer: Permission }>('trackingPermission');

/** Asks the viewer, once, whether apps may follow them; only some televisions do. */
export const requestTrackingPermission = async (): Promise<Permission> => answer;
