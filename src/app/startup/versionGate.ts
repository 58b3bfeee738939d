import { appVersionInfo } from '../../core/platform/appVersion';
import { Platform } from '../../core/platform/Platform';
import { $realm } from '../../core/realm';

/** Negative, zero or positive as the first dotted version is older, the same or newer. */
function compareVersions(first: string, second: string): number {
  const numbersOf = (version: string) =>
    version.split('.').map((part) => Number.parseInt(part, 10) || 0);
  const [a, b] = [numbersOf(first), numbersOf(second)];
  for (let index = 0; index < Math.max(a.length, b.length); index += 1) {
    const difference = (a[index] ?? 0) - (b[index] ?? 0);
    if (difference) return difference;
  }
  return 0;
}

function getDeviceName(): string {
  if (Platform.isFireTV) return 'FIRE_TV';
  return Platform.isAndroidTV ? 'ANDROID_TV' : 'TVOS';
}

/** Whether the tenant still serves this version of the app. */
export function isVersionSupported(): boolean {
  if (__DEV__ || !$realm.dataRaw) return true;
  const required = $realm.dataRaw.appSettings?.[getDeviceName()]?.supportedVersion;
  return !required || compareVersions(required, appVersionInfo.appVersionPublic) <= 0;
}
