/*
 * Splits the props of a button in two: what concerns focus, key presses and speech goes to
 * FocusableElement, and the rest, gathered in `looks`, goes to BaseButton. FocusableElement calls
 * its child function with the focus state, and that state picks the icon and sets both `isActive`
 * and `focused`. `disabled` and `disableZoom` go to both, so that behaviour and looks agree.
 */
import { type ComponentType, Fragment, type ReactNode } from 'react';
import { FocusableElement, type FocusableElementProps } from '../../../focus/FocusableElement';
import type { IconName } from '../../../icons/IconName';
import { BaseButton, type BaseButtonProps } from './BaseButton';

/**
 * Button takes each of these out by name; one added here alone would stay in `looks` and end up in
 * BaseButton.
 */
type FocusProps = Pick<
  FocusableElementProps,
  | 'focusKey'
  | 'testID'
  | 'onFocusChange'
  | 'forceFocus'
  | 'focusableRef'
  | 'disabled'
  | 'disableZoom'
  | 'accessibilityLabel'
  | 'nextFocusDown'
  | 'nextFocusLeft'
  | 'nextFocusRight'
  | 'nextFocusUp'
  | 'isFocusRestorable'
  | 'zoomRatio'
  | 'ttsOnPress'
  | 'ttsOnPressDelay'
  | 'forceTTS'
  | 'hasTVPreferredFocus'
>;

/**
 * Lets the wish for first focus come inside `viewProps` as well. The prop of Button itself wins,
 * even when it is false, as `??` passes over null and undefined only.
 */
type PreferredFocus = Pick<FocusableElementProps, 'hasTVPreferredFocus'>;

/**
 * `isActive` and `focused` are left out because Button derives them from focus; `testID` belongs
 * to the focusable element.
 */
export type ButtonProps = FocusProps &
  Omit<BaseButtonProps, 'isActive' | 'focused' | 'testID' | 'viewProps'> & {
    onPress: () => void;
    /** Of the element that holds the button's looks. */
    containerStyle?: FocusableElementProps['style'];
    /** In place of `icon` while focused. */
    focusedIcon?: IconName;
    /** Drawn around the button's looks. */
    buttonWrapper?: ComponentType<{ children?: ReactNode }>;
    viewProps?: BaseButtonProps['viewProps'] & PreferredFocus;
  };

/** Everything that does something when pressed, cards and tabs aside. */
export function Button({
  focusKey,
  testID,
  onPress,
  onFocusChange,
  forceFocus,
  focusableRef,
  disabled = false,
  disableZoom,
  accessibilityLabel,
  nextFocusDown,
  nextFocusLeft,
  nextFocusRight,
  nextFocusUp,
  isFocusRestorable,
  zoomRatio,
  containerStyle,
  ttsOnPress,
  ttsOnPressDelay,
  forceTTS,
  hasTVPreferredFocus,
  icon,
  focusedIcon,
  buttonWrapper: Wrapper = Fragment,
  ...looks
}: ButtonProps) {
  // In BaseButton the spread of `looks` comes first, so the icon and the states set after it win.
  // The default wrapper, Fragment, adds no view.
  return (
    <FocusableElement
      focusKey={focusKey}
      testID={testID}
      onEnterPress={() => onPress()}
      onFocusChange={onFocusChange}
      forceFocus={forceFocus}
      focusableRef={focusableRef}
      disabled={disabled}
      disableZoom={disableZoom}
      // The button zooms by itself.
      enableParallax={false}
      accessibilityLabel={accessibilityLabel}
      nextFocusDown={nextFocusDown}
      nextFocusLeft={nextFocusLeft}
      nextFocusRight={nextFocusRight}
      nextFocusUp={nextFocusUp}
      isFocusRestorable={isFocusRestorable}
      zoomRatio={zoomRatio}
      style={containerStyle}
      ttsOnPress={ttsOnPress}
      ttsOnPressDelay={ttsOnPressDelay}
      forceTTS={forceTTS}
      hasTVPreferredFocus={hasTVPreferredFocus ?? looks.viewProps?.hasTVPreferredFocus}
    >
      {(focused) => (
        <Wrapper>
          <BaseButton
            {...looks}
            icon={focused ? (focusedIcon ?? icon) : icon}
            isActive={focused}
            focused={focused}
            disabled={disabled}
            disableZoom={disableZoom}
          />
        </Wrapper>
      )}
    </FocusableElement>
  );
}
