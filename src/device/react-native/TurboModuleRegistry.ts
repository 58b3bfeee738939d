import { NativeModules } from 'react-native-web';

const modules: Record<string, object | undefined> = NativeModules;

/** A browser has hardly any native module; libraries ask whether theirs is there. */
export const TurboModuleRegistry = {
  get: (name: string) => modules[name] ?? null,
  getEnforcing(name: string) {
    const found = modules[name];
    if (!found) throw new Error(`The native module ${name} is not on this device`);
    return found;
  },
};
