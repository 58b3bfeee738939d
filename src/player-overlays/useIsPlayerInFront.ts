import { useSyncExternalStore } from 'react';
import { getActiveRoute } from '../navigation/navigationService';
import { navigatorRef } from '../navigation/navigatorRef';
import { STACK_NAMES } from '../navigation/routeConstants';

const listen = (onChange: () => void) => navigatorRef.addListener('state', onChange);
const read = () => getActiveRoute()?.name === STACK_NAMES.VideoPlayer;

/** Whether no other page covers the player, for roots that a device may draw over all pages. */
export const useIsPlayerInFront = () => useSyncExternalStore(listen, read);
