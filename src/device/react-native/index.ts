/**
 * React Native for television in a browser: all of react-native-web, with what it leaves empty made
 * real. Types come from the real package, which callers compile against.
 */
export * from 'react-native-web';
export { AppState } from './AppState';
export { BackHandler } from './BackHandler';
export { I18nManager } from './I18nManager';
export { Linking } from './Linking';
export { Platform } from './Platform';
