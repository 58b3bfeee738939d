/*
 * Wraps the web library's text field so that focus set by the remote can reach it, with the
 * caller's ref handed to `useHost`.
 */
import type { ComponentType, Ref } from 'react';
import type { TextInputProps as NativeTextInputProps } from 'react-native';
import { TextInput as WebTextInput } from 'react-native-web';
import { focusableData, type TVProps } from './tvProps';
import { useHost, usePreferredFocus } from './useHost';

type TextInputProps = NativeTextInputProps & TVProps & { ref?: Ref<HTMLElement> };

const WebInput = WebTextInput as unknown as ComponentType<TextInputProps>;

/** The browser's text field, within reach of the remote. */
export function TextInput({ ref, autoFocus, hasTVPreferredFocus, ...props }: TextInputProps) {
  const { host, setHost } = useHost(ref);
  // Both wishes are taken out of `props`, so the field itself never receives `autoFocus`; either
  // one is enough here.
  usePreferredFocus(host, autoFocus || hasTVPreferredFocus);
  // Only an explicit false counts: a field with neither prop set is focusable.
  const isFocusable = props.editable !== false && props.focusable !== false;
  return (
    <WebInput
      {...props}
      ref={setHost}
      dataSet={isFocusable ? focusableData(props) : props.dataSet}
    />
  );
}
