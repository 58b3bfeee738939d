import { useSyncExternalStore } from 'react';
import { getActiveRoute } from '../../app/navigation/navigationService';
import { navigatorRef } from '../../app/navigation/navigatorRef';
import { STACK_NAMES } from '../../app/navigation/routeConstants';

const listen = (onChange: () => void) => navigatorRef.addListener('state', onChange);
const read = () => getActiveRoute()?.name === STACK_NAMES.VideoPlayer;

/** Whether no other page covers the player, for roots that a device may draw over all pages. */
export const useIsPlayerInFront = () => useSyncExternalStore(listen, read);
