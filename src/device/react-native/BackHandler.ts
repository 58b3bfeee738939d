import { exitApp } from '../lifecycle';

type BackPressHandler = () => boolean | null | undefined;

const handlers: BackPressHandler[] = [];

export const BackHandler = {
  exitApp,
  addEventListener(_event: 'hardwareBackPress', handler: BackPressHandler) {
    handlers.push(handler);
    return {
      remove() {
        const index = handlers.lastIndexOf(handler);
        if (index >= 0) handlers.splice(index, 1);
      },
    };
  },
};

/** Asks the newest handler first; tells whether one of them took the press. */
export const pressBack = () => [...handlers].reverse().some((handler) => handler() === true);
