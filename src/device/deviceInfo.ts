/*
 * Answers questions about the device from one shared object of facts, made of defaults that a test
 * preset may override. The getters read that object at each call, so changes made later show at
 * once, though values a caller has already kept stay as they were.
 */
import { isTelevision } from './react-native/Platform';
import { registerTestControl, testPreset } from './testing';

type DeviceFacts = {
  /** Version of the installed app. */
  version: string;
  applicationName: string;
  bundleId: string;
  model: string;
  manufacturer: string;
  systemVersion: string;
  /** In bytes. */
  totalMemory: number;
  /** Resolves when the system has answered, which may be long after the start. */
  systemFeatures: string[] | Promise<string[]>;
};

/**
 * The preset is spread last and wins over the defaults. Memory defaults to 2 × 1024³ = 2147483648
 * bytes.
 */
const facts: DeviceFacts = {
  version: '3.3.0',
  applicationName: 'Parvel! TV',
  bundleId: 'test.parvel.tv',
  model: isTelevision ? 'Parvel Box' : 'unknown',
  manufacturer: isTelevision ? 'Parvel' : 'unknown',
  systemVersion: isTelevision ? '12' : 'unknown',
  totalMemory: 2 * 1024 ** 3,
  systemFeatures: [],
  ...testPreset<DeviceFacts>('deviceInfo'),
};

export const getVersion = () => facts.version;
export const getApplicationName = () => facts.applicationName;
export const getBundleId = () => facts.bundleId;
export const getModel = () => facts.model;
export const getManufacturer = () => facts.manufacturer;
export const getSystemVersion = () => facts.systemVersion;
export const getTotalMemory = () => facts.totalMemory;
/**
 * Awaiting works for a plain list and for a promise alike, so this waits as long as the system
 * takes to answer.
 */
export const hasSystemFeature = async (feature: string) =>
  (await facts.systemFeatures).includes(feature);

export function setDeviceFacts(changes: Partial<DeviceFacts>) {
  // Changed in place, because the test control holds this very object.
  Object.assign(facts, changes);
}

registerTestControl('deviceInfo', { facts, set: setDeviceFacts });
