import { shouldUseNativeKeyboard } from './contexts';
import { NativeTextInput } from './NativeTextInput';
import { TextInput } from './TextInput';

/** The one text field of the app. */
export const TextField = shouldUseNativeKeyboard ? NativeTextInput : TextInput;
