/*
 * Draws a pressable box that shows a field's text and leaves the typing to an overlay keyboard.
 * The text lives in the state of useValue, which reports it through onChangeText and lends it to
 * the owner by a ref. A press runs open from useKeyboard, which hands the overlay the current text
 * and callbacks that write back into that same state. While the overlay that it opened is up, the
 * field gives up forceFocus, and it closes the overlay if it unmounts or its page loses focus.
 */
import { NavigationContext } from '@react-navigation/native';
import {
  memo,
  type Ref,
  useContext,
  useEffect,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import {
  type KeyboardTypeOptions,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { FocusableElement } from '../focus/FocusableElement';
import { FocusKeys } from '../focus/focusKeys';
import { Icon } from '../icons/Icon';
import type { IconName } from '../icons/IconName';
import { em } from '../theme/em';
import { Styles } from '../theme/styles';
import { theme } from '../theme/theme';
import { FocusIndicator } from '../ui/components/cards/FocusIndicator';
import { Text } from '../ui/components/Text';
import { prepareKeyboard } from './AppKeyboardOverlay';
// Drawn elsewhere, and there as soon as a field is pressed.
import './CustomKeyboard';
import { type KeyboardOverlayType, KeyboardOverlayTypes, useKeyboardOverlay } from './contexts';
import { getInputPreviewText } from './inputPreview';

/** What the owner of a field can do with it. */
export type TextInputHandle = {
  /**
   * Gives the text of the last render: right after setValue('a') it still returns the former text.
   * Undefined while there is neither an initial value nor an entered one.
   */
  getValue: () => string | undefined;
  setValue: (text: string) => void;
  clearValue: () => void;
  /**
   * Goes back to the current initialValue; without one the value becomes undefined, and
   * onChangeText hears nothing of it.
   */
  resetValue: () => void;
};

export type TVTextInputProps = {
  ref?: Ref<TextInputHandle>;
  /**
   * Fills the field on the first render; a later change leaves the text alone and alters just what
   * resetValue goes back to.
   */
  initialValue?: string;
  /** Told of the first value and of each new one; should keep its identity. */
  onChangeText: (text: string) => void;
  /** Told what the keyboard submits. */
  onValidation?: (text: string) => void;
  /**
   * Runs also when disabledKeyboard keeps the keyboard shut.
   */
  onPress?: () => void;
  onKeyboardOpened?: () => void;
  onFocusChange?: (focused: boolean) => void;
  placeholder?: string;
  /** Above the box. */
  label?: string;
  /** In the box, before the value. */
  innerLabel?: string;
  /**
   * Goes to the outer and the inner label alike.
   */
  labelStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  inputContainerStyle?: StyleProp<ViewStyle>;
  inputStyle?: StyleProp<TextStyle>;
  /** In place of the inner label. */
  inputIcon?: { default: IconName; focused: IconName };
  iconSize?: number;
  keyboardType?: KeyboardTypeOptions;
  keyboardOverlayType?: KeyboardOverlayType;
  secureTextEntry?: boolean;
  numberOfLines?: number;
  /** The owner's, to which the field adds its own. */
  focusKey?: string;
  forceFocus?: boolean;
  disabled?: boolean;
  disabledKeyboard?: boolean;
  /**
   * Keeps the box and its words in their unfocused colours; an inputIcon still changes with the
   * focus.
   */
  disableFocusedStyles?: boolean;
  disableZoom?: boolean;
  accessibilityLabel?: string;
  /**
   * Draws just an empty container, while the value, its reports and the ref go on working.
   */
  isSilent?: boolean;
  testID?: string;
};

type LabelProps = { label?: string; labelStyle?: StyleProp<TextStyle> };

const ExternalLabel = ({ label, labelStyle }: LabelProps) =>
  label ? (
    <Text subheading style={[styles.externalLabel, labelStyle]}>
      {label}
    </Text>
  ) : null;

const InternalLabel = ({ focused, label, labelStyle }: LabelProps & { focused: boolean }) =>
  label ? (
    <Text
      subheading
      style={[styles.value, styles.internalLabel, focused && styles.valueFocused, labelStyle]}
    >
      {label}
    </Text>
  ) : null;

function useValue({ ref, initialValue, onChangeText }: TVTextInputProps) {
  const [value, setValue] = useState(initialValue);
  // The handle below is rebuilt only when initialValue changes, so it reads the text through this
  // ref; reading value there would return an old text.
  const latest = useRef(value);
  latest.current = value;
  // Runs after the first render and whenever the text or the callback changes, so a callback made
  // anew in each render would be called each time. An empty string is reported, undefined is not.
  useEffect(() => {
    if (value !== undefined) onChangeText(value);
  }, [value, onChangeText]);
  useImperativeHandle(
    ref,
    () => ({
      getValue: () => latest.current,
      setValue,
      clearValue: () => setValue(''),
      resetValue: () => setValue(initialValue),
    }),
    [initialValue],
  );
  return [value, setValue] as const;
}

/** Opens the keyboard for a field, which doesn't pull the focus out of it meanwhile. */
function useKeyboard(props: TVTextInputProps, value = '', setValue: (text: string) => void) {
  const navigation = useContext(NavigationContext);
  const { isKeyboardOverlayOpen, openKeyboardOverlay, closeKeyboardOverlay } = useKeyboardOverlay();
  // True in the field whose press opened the overlay. Other fields see the same
  // isKeyboardOverlayOpen, but must not close an overlay that isn't theirs.
  const [isOpener, setIsOpener] = useState(false);
  // Lets the cleanup below see whether the overlay is open when it runs, not when it was made.
  const isOpen = useRef(false);
  isOpen.current = isKeyboardOverlayOpen;
  // Whoever closes the overlay doesn't tell the field, so it notices here. Set while rendering,
  // this makes React render again before the stale state reaches the screen.
  if (isOpener && !isKeyboardOverlayOpen) setIsOpener(false);
  useEffect(() => {
    // What is missing is loaded again when the keyboard opens.
    prepareKeyboard().catch(() => {});
  }, []);
  // Nobody would hear what is typed once the field, or the page that it stands on, has gone.
  useEffect(() => {
    if (!isOpener) return undefined;
    // Without a navigation context there is no blur to hear, and the cleanup alone closes the
    // overlay.
    const stopListening = navigation?.addListener('blur', closeKeyboardOverlay);
    return () => {
      stopListening?.();
      // After an ordinary close this is false already and nothing happens; on unmounting with the
      // overlay up it is still true.
      if (isOpen.current) closeKeyboardOverlay();
    };
  }, [isOpener, navigation, closeKeyboardOverlay]);

  const open = () => {
    const { innerLabel, label, placeholder, keyboardOverlayType } = props;
    // A bottom overlay leaves the field in view, so it gets setValue to keep the text up to date;
    // with the other type the text changes on submit.
    const isBottom = keyboardOverlayType === KeyboardOverlayTypes.BOTTOM;
    openKeyboardOverlay({
      navigation,
      initialValue: value,
      inputType: props.keyboardType,
      overlayType: keyboardOverlayType,
      placeholder: placeholder || label || innerLabel,
      onChange: isBottom ? setValue : undefined,
      // onValidation gets the text itself, as the new state can't be read before the next render.
      // The props are those of the render in which the field was pressed.
      onSubmit: (text) => {
        setValue(text);
        props.onValidation?.(text);
      },
      secureTextEntry: props.secureTextEntry,
    });
    props.onKeyboardOpened?.();
    // Rendered together with the opening of the overlay: a render with this set and no overlay
    // open would reset it at once.
    setIsOpener(true);
  };
  return { open, forceFocus: Boolean(props.forceFocus) && !isOpener };
}

/** A box that shows its text, and opens the keyboard when pressed. */
export const TVTextInput = memo(function TVTextInput(props: TVTextInputProps) {
  const { inputIcon, label, innerLabel, labelStyle, placeholder, secureTextEntry } = props;
  const [value, setValue] = useValue(props);
  const { open, forceFocus } = useKeyboard(props, value, setValue);
  // A label "Email" under the owner's key "login" gives login, the TEXT_INPUT key and Email,
  // joined by hyphens. Fields with the same words need different focusKeys, or they end up with
  // one key.
  const ownKey = `${FocusKeys.TEXT_INPUT}-${label || innerLabel || placeholder || 'FIELD'}`;
  // In a secret field "ab" shows as two dots; an empty value shows the placeholder there too.
  const shownText = getInputPreviewText(value, placeholder, secureTextEntry);

  const handlePress = () => {
    if (!props.disabledKeyboard) open();
    props.onPress?.();
  };
  // A secret's accessibility label is what the box shows, so the text itself isn't read out. The
  // owner's styles come last in their lists and win.
  const renderBox = (focused: boolean) => {
    const isLit = focused && !props.disableFocusedStyles;
    return (
      <FocusIndicator
        focused={focused}
        hasBorder={false}
        disableZoom={props.disableZoom}
        style={[styles.box, isLit && styles.boxFocused, props.inputContainerStyle]}
      >
        {inputIcon ? (
          <Icon
            name={focused ? inputIcon.focused : inputIcon.default}
            width={props.iconSize}
            style={styles.icon}
          />
        ) : (
          <InternalLabel focused={isLit} label={innerLabel} labelStyle={labelStyle} />
        )}
        <Text
          subheading
          numberOfLines={props.numberOfLines ?? 1}
          ellipsizeMode="tail"
          accessibilityLabel={secureTextEntry ? shownText : value}
          style={[
            styles.value,
            isLit && styles.valueFocused,
            !value && styles.placeholder,
            props.inputStyle,
          ]}
        >
          {shownText}
        </Text>
      </FocusIndicator>
    );
  };

  // Stands after the hooks, since React needs the same hooks in the same order in each render.
  if (props.isSilent) return <View style={props.containerStyle} testID={props.testID} />;
  return (
    <View style={[styles.field, props.containerStyle]} testID={props.testID}>
      <ExternalLabel label={label} labelStyle={labelStyle} />
      <FocusableElement
        focusKey={props.focusKey ? `${props.focusKey}-${ownKey}` : ownKey}
        forceFocus={forceFocus}
        onEnterPress={handlePress}
        onFocusChange={props.onFocusChange}
        disabled={props.disabled}
        disableZoom={props.disableZoom}
        style={styles.element}
        enableParallax={false}
        accessibilityLabel={props.accessibilityLabel}
      >
        {renderBox}
      </FocusableElement>
    </View>
  );
});

const WHITE_GLASS = 'rgba(255, 255, 255, 0.95)';
const FAINT = 0.65;

const styles = StyleSheet.create({
  // What can be focused is as wide as the box, wherever the owner puts it.
  field: { alignItems: 'flex-start' },
  element: { maxWidth: '100%' },
  externalLabel: {
    width: '100%',
    marginBottom: Styles.GUTTER,
    fontFamily: theme.SECONDARY_FONT,
    textAlign: 'left',
  },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    width: Styles.INPUT_FIELD_WIDTH,
    height: em(3),
    paddingHorizontal: Styles.PADDING,
    borderWidth: Styles.BORDER_SMALL,
    borderColor: theme.WHITE_COLOR,
    borderRadius: Styles.BORDER_RADIUS_BIG,
    backgroundColor: theme.DARK_GREY_COLOR,
  },
  boxFocused: { backgroundColor: WHITE_GLASS },
  icon: { alignSelf: 'center', marginHorizontal: Styles.GUTTER_SMALL },
  value: { flexShrink: 1, paddingBottom: 0, color: theme.WHITE_COLOR, fontSize: Styles.FONT_SIZE },
  valueFocused: { color: theme.BLACK_COLOR },
  placeholder: { opacity: FAINT },
  internalLabel: { opacity: FAINT, flexShrink: 0, marginEnd: Styles.GUTTER_SMALL },
});
