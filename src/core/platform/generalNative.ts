/*
 * Picks, by the operating system that React Native names, how to end the app and colour its
 * window. The choice is made once at loading. Web builds share one entry and branch again by
 * television family when the app is ended.
 */
import { BackHandler, Platform as NativePlatform } from 'react-native';
import {
  closeWindow,
  exitApp,
  exitTizenApplication,
  exitVizioApplication,
  goBack,
  setWindowColour,
} from '../../device/lifecycle';
import { deviceFlags } from './deviceFlags';
import { fireboltExit } from './firebolt';

/**
 * The families close in different ways; a browser that is none of them can just go one step back.
 */
function exitWebApp() {
  if (deviceFlags.isWebOs || deviceFlags.isXbox || deviceFlags.isVidaa) closeWindow();
  else if (deviceFlags.isTizen) exitTizenApplication();
  else if (deviceFlags.isVizio) exitVizioApplication();
  else if (deviceFlags.isComcast) fireboltExit();
  else goBack();
}

/**
 * Gives back a function, so the warning appears when the action is used and not while the table is
 * built.
 */
const notImplemented = (name: string) => () =>
  console.warn(`ZOPGeneralNative.${name} not implemented`);

type GeneralNative = { exitApp(): void; setBackgroundColor(colour: string): void };

/**
 * Typed as possibly undefined, so a system without an entry has to be handled; it gets two
 * functions that warn.
 */
const MODULES: Record<string, GeneralNative | undefined> = {
  ios: { exitApp, setBackgroundColor: setWindowColour },
  android: {
    // Wrapped so that `exitApp` is looked up and called on `BackHandler` itself when the app ends.
    exitApp: () => BackHandler.exitApp(),
    setBackgroundColor: notImplemented('setBackgroundColor'),
  },
  web: { exitApp: exitWebApp, setBackgroundColor: setWindowColour },
};

/** Ends the app and colours its window in the way of each system. */
export const ZOPGeneralNative = {
  Module: MODULES[NativePlatform.OS] ?? {
    exitApp: notImplemented('exitApp'),
    setBackgroundColor: notImplemented('setBackgroundColor'),
  },
};
