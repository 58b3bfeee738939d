import { getUserAgent } from '../../device/userAgent';
import { deviceFlags } from './deviceFlags';

const lowestSupportedVersion = '3.0';

const OLD_USER_AGENTS = [
  'Mozilla/5.0 (SMART-TV; LINUX; Tizen 3.0) AppleWebKit/538.1 (KHTML, like Gecko) Version/3.0 TV Safari/538.1',
  'Mozilla/5.0 (SMART-TV; LINUX; Tizen 4.0) AppleWebKit/537.36 (KHTML, like Gecko) Version/4.0 TV Safari/537.36',
];

/** "Tizen 5" gives "5.0.0", "Tizen 3.0" gives "3.0.0". */
export function getVersion(userAgent: string) {
  const [, major, minor = '0'] = /Tizen (\d+)(?:\.(\d+))?/.exec(userAgent) ?? [];
  return major && `${major}.${minor}.0`;
}

/** Whether this television is new enough. One that does not name its version is not. */
export function getIsHardwareSupported(
  isTizen = deviceFlags.isTizen,
  userAgent = getUserAgent(),
): boolean {
  if (!isTizen) return true;
  const version = getVersion(userAgent);
  return !!version && Number.parseFloat(version) >= Number.parseFloat(lowestSupportedVersion);
}

/** One of two exact models; `deviceFlags.isOldTizen` means something else. */
export const isOldTizen = () => deviceFlags.isTizen && OLD_USER_AGENTS.includes(getUserAgent());
