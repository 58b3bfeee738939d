/**
 * React Native for television in a browser: all of react-native-web, with what it leaves empty made
 * real. Types come from the real package, which callers compile against.
 */
import './start';
import {
  Pressable as WebPressable,
  TextInput as WebTextInput,
  TouchableHighlight as WebTouchableHighlight,
  TouchableNativeFeedback as WebTouchableNativeFeedback,
  TouchableOpacity as WebTouchableOpacity,
  TouchableWithoutFeedback as WebTouchableWithoutFeedback,
  UIManager as WebUIManager,
  View as WebView,
} from 'react-native-web';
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
export { FlatList } from './FlatList';
export { I18nManager } from './I18nManager';
export { Image, ImageBackground } from './Image';
export { LayoutAnimation } from './LayoutAnimation';
export { Linking } from './Linking';
export { Platform } from './Platform';
export { TVEventHandler, useTVEventHandler } from './remote';
export { ScrollView } from './ScrollView';
export { StyleSheet } from './StyleSheet';
export { Text } from './Text';
export { TurboModuleRegistry } from './TurboModuleRegistry';
export { TVFocusGuideView } from './TVFocusGuideView';

// Named one by one, so that what the app does not use is left out of it.
// In the web build the app's own focus engine and the browser do what these add.
export const {
  Pressable,
  TouchableHighlight,
  TouchableNativeFeedback,
  TouchableOpacity,
  TouchableWithoutFeedback,
} = isTelevision
  ? touchables
  : {
      Pressable: WebPressable,
      TouchableHighlight: WebTouchableHighlight,
      TouchableNativeFeedback: WebTouchableNativeFeedback,
      TouchableOpacity: WebTouchableOpacity,
      TouchableWithoutFeedback: WebTouchableWithoutFeedback,
    };
export const TextInput = isTelevision ? TelevisionTextInput : WebTextInput;
export const View = isTelevision ? TelevisionView : WebView;

export const UIManager = isTelevision
  ? { ...WebUIManager, setDpadEnabled: setArrowHandling }
  : WebUIManager;

/** A view's handle is its element, as `nextFocusUp` and its like take it. */
export const findNodeHandle = (view: unknown) => view ?? null;
