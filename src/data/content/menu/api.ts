/*
 * Asks the navigation service for the menus of a platform, or the older service for its list of
 * entries, each through parsedAnswer.
 */
import { parsedAnswer } from '../../../core/http/answers';
import { http } from '../../../core/http/api';
import type { LegacyMenuItem, MenuTargetPlatform, NavigationMenu } from './types';

export const MenuApi = {
  // MOBILE_WEB ends the path as MOBILE-WEB.
  get: (deviceType: MenuTargetPlatform) =>
    parsedAnswer<{ menus?: NavigationMenu[] }>(
      http().get(`${http().baseUrl}/navigation/menu/${deviceType}`),
    ),
  getLegacy: () => parsedAnswer<LegacyMenuItem[]>(http().get(`${http().baseUrl}/menu-items`)),
};
