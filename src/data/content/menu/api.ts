import { DependencyManager } from '../../../core/DependencyManager';
import { parsedAnswer } from '../../../core/http/answers';
import type { LegacyMenuItem, MenuTargetPlatform, NavigationMenu } from './types';

const http = () => DependencyManager.instance.httpService;

export const MenuApi = {
  get: (deviceType: MenuTargetPlatform) =>
    parsedAnswer<{ menus?: NavigationMenu[] }>(
      http().get(`${http().baseUrl}/navigation/menu/${deviceType}`),
    ),
  getLegacy: () => parsedAnswer<LegacyMenuItem[]>(http().get(`${http().baseUrl}/menu-items`)),
};
