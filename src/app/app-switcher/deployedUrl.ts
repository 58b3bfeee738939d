import { Environment } from '../../core/http/apiEnvironment';
import { PlatformId } from '../../core/platform/buildEnv';
import { pageOrigin } from '../../device/pageOrigin';

/** Where web builds are kept, and where developers reach a build of their own; a deployment puts its values here. */
const BUILDS_HOST = `${pageOrigin}/builds`;
const DEVELOPMENT_BUILDS_HOST = `${pageOrigin}/builds-development`;
const TUNNEL_DOMAIN = '.tunnel.parvel.test';
const LOCAL_PORT = 19006;

type Build = {
  platform: string;
  realm: string;
  environment: Environment | 'uat';
  isUATBuild?: boolean;
  isAppSwitcher?: boolean;
  isPRBuild?: boolean;
  isProduction?: boolean;
  prNumber?: string;
};

function getFolder({ environment, isUATBuild, isAppSwitcher, isPRBuild, prNumber = '' }: Build) {
  if (isAppSwitcher) return 'pr/1/';
  if (isPRBuild) return `pr/${prNumber}/`;
  return isUATBuild || environment === 'uat' ? 'uat/' : '';
}

/** The address of a deployed web build, without its page. */
export function getDeployedAppBaseUrl(build: Build): string {
  const { platform, realm, environment, isProduction = false } = build;
  const host = environment === Environment.DEV ? DEVELOPMENT_BUILDS_HOST : BUILDS_HOST;
  const platformFolder = isProduction && platform === PlatformId.TIZEN ? 'tizen-pwa' : platform;
  return `${host}/${isProduction ? '' : 'nuvra-tv/'}${getFolder(build)}${platformFolder}/${realm}`;
}

/** The address of a build on a developer's machine: the name of a tunnel to it, or its own. */
export const getDeveloperUrl = (name: string) =>
  name.includes('-') ? `https://${name}${TUNNEL_DOMAIN}` : `http://${name}:${LOCAL_PORT}`;
