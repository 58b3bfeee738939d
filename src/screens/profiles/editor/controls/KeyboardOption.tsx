/*
 * Draws the text field for the name and hands what is typed straight to setText, even when
 * validateTextInput objects to it. An objection counts only when the field itself reports through
 * onValidation: then the alert gets the label key that came back and the field is set to the text
 * prop.
 */
import { useCallback, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { useLabels } from '../../../../i18n/useLabels';
import { TextField } from '../../../../keyboard/TextField';
import type { TextInputHandle } from '../../../../keyboard/TVTextInput';
import { getOptionKey } from './ProfileOption';
import { ROW_WIDTH } from './styles';

type Props = {
  /** A label key. */
  label: string;
  text: string;
  /** These two keep their identity: the field reports its value to each new one. */
  setText: (text: string) => void;
  validateTextInput: (text?: string) => string | undefined;
  showErrorAlert: (label: string) => void;
  forceFocus: boolean;
};

/** The name of the profile; one that won't do is refused, and the former one stays. */
export function KeyboardOption(props: Props) {
  const { label, text, setText, validateTextInput, showErrorAlert, forceFocus } = props;
  // Without an entry for the label, its key serves as the name.
  const { value: name } = useLabels([label])[label] ?? { value: label };
  const field = useRef<TextInputHandle>(null);

  // The result of the check is dropped here on purpose of flow: a name that is too short for a
  // moment, as '' is, still reaches setText.
  const handleChange = useCallback(
    (value: string) => {
      validateTextInput(value);
      setText(value);
    },
    [validateTextInput, setText],
  );
  // An undefined result means the value is accepted and nothing more happens.
  const handleValidation = (value: string) => {
    const error = validateTextInput(value);
    if (!error) return;
    showErrorAlert(error);
    field.current?.setValue(text);
    validateTextInput(text);
  };
  return (
    <TextField
      ref={field}
      disableZoom
      focusKey={getOptionKey(label)}
      forceFocus={forceFocus}
      initialValue={text}
      innerLabel={name}
      numberOfLines={1}
      accessibilityLabel={`${name} ${text}`}
      onChangeText={handleChange}
      onValidation={handleValidation}
      inputContainerStyle={styles.box}
    />
  );
}

const styles = StyleSheet.create({ box: { width: ROW_WIDTH } });
