/**
 * React Native for television in a browser: all of react-native-web, with what it leaves empty made
 * real. Types come from the real package, which callers compile against.
 */
import './start';
import * as Web from 'react-native-web';
import { setArrowHandling } from './keys';
import { isTelevision } from './Platform';
import { TextInput as TelevisionTextInput } from './TextInput';
import * as touchables from './touchables';
import { View as TelevisionView } from './View';

export * from 'react-native-web';
export { Alert } from './Alert';
export { Animated } from './Animated';
export { AppRegistry } from './AppRegistry';
export { AppState } from './AppState';
export { BackHandler } from './BackHandler';
export { I18nManager } from './I18nManager';
export { LayoutAnimation } from './LayoutAnimation';
export { Linking } from './Linking';
export { Platform } from './Platform';
export { TVEventHandler, useTVEventHandler } from './remote';
export { TurboModuleRegistry } from './TurboModuleRegistry';
export { TVFocusGuideView } from './TVFocusGuideView';

// In the web build the app's own focus engine and the browser do what these add.
export const {
  Pressable,
  TouchableHighlight,
  TouchableNativeFeedback,
  TouchableOpacity,
  TouchableWithoutFeedback,
} = isTelevision ? touchables : Web;
export const TextInput = isTelevision ? TelevisionTextInput : Web.TextInput;
export const View = isTelevision ? TelevisionView : Web.View;

export const UIManager = isTelevision
  ? { ...Web.UIManager, setDpadEnabled: setArrowHandling }
  : Web.UIManager;

/** A view's handle is its element, as `nextFocusUp` and its like take it. */
export const findNodeHandle = (view: unknown) => view ?? null;
