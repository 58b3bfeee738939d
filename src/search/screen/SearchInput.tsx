/*
 * Draws the search field and hands what is typed straight to the caller, without keeping the text
 * itself. The one piece of state held here is whether the field has focus: `TextField` reports it,
 * and it comes back as the colour of the border. Writing direction and translated labels come from
 * hooks and settle which side holds the focus and what the field is called. Around the field, the
 * container, the guide and the view each take a share in steering the focus.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { deviceFlags } from '../../core/platform/deviceFlags';
import { Platform } from '../../core/platform/Platform';
import { FocusContainer } from '../../focus/FocusContainer';
import { FocusGuide } from '../../focus/FocusGuide';
import { NavigationDirection } from '../../focus/remoteKeys';
import { TRANSLATION_LABELS } from '../../i18n/labelKeys';
import { useIsRTL } from '../../i18n/RTLContext';
import { useLabels } from '../../i18n/useLabels';
import { IconName } from '../../icons/IconName';
import { KeyboardOverlayTypes } from '../../keyboard/contexts';
import { TextField } from '../../keyboard/TextField';
import { Styles } from '../../theme/styles';
import { SEARCH_PAGE_ID } from '../../theme/testIds';
import { theme } from '../../theme/theme';
import { SEARCH_INPUT_HEIGHT } from './constants';

const { SEARCH, SUGGESTED_RESULTS } = TRANSLATION_LABELS;
/**
 * Kept outside the component, so each drawing passes the same object.
 */
const ICON = { default: IconName.SEARCH, focused: IconName.SEARCH_FOCUSED };

type Props = {
  /** Told of the whole text at each change, and when it is confirmed; should keep its identity. */
  onSearch: (text: string) => void;
  focusKey: string;
  /** From then on focus is left to the viewer. */
  didFirstSearch?: boolean;
  initialValue?: string;
  /** What the results below were found with. */
  searchTerm?: string;
  placeholder?: string;
  /**
   * Zero counts as given, since the test is against undefined; left out, the width in `styles.box`
   * holds.
   */
  width?: number;
};

/** One line to type in, with the keyboard at the bottom so that results stay in sight. */
export function SearchInput({
  onSearch,
  focusKey,
  didFirstSearch = false,
  initialValue,
  searchTerm,
  placeholder: givenPlaceholder,
  width,
}: Props) {
  const isRTL = useIsRTL();
  const [isFocused, setIsFocused] = useState(false);
  const labels = useLabels([SEARCH, SUGGESTED_RESULTS]);
  // With `||` an empty placeholder gives way to the label too. If that label is missing as well,
  // the result is undefined, and so is the accessibility label while there is no search term.
  const placeholder = givenPlaceholder || labels[SEARCH]?.value;
  // The side where a line of text ends. The boundary of the container and the trap on the view
  // must name the same side, so change them together.
  const end = isRTL ? NavigationDirection.LEFT : NavigationDirection.RIGHT;
  // Later entries of `inputContainerStyle` win: a given width replaces that of the box, and focus
  // replaces the border colour alone.
  return (
    <FocusContainer isFocusBoundary focusBoundaryDirections={[end]} skipTTSOnBoundary>
      <FocusGuide autoFocus isEnabledForAndroid={!didFirstSearch}>
        <View trapFocusRight={!isRTL} trapFocusLeft={isRTL} style={styles.row}>
          <TextField
            focusKey={focusKey}
            initialValue={initialValue}
            forceFocus
            disableFocusedStyles
            disableZoom
            inputIcon={ICON}
            iconSize={Styles.ICON_SIZE_XXLARGE}
            keyboardOverlayType={KeyboardOverlayTypes.BOTTOM}
            onChangeText={onSearch}
            onValidation={onSearch}
            onFocusChange={setIsFocused}
            placeholder={placeholder}
            accessibilityLabel={
              searchTerm ? `${labels[SUGGESTED_RESULTS]?.value} - ${searchTerm}` : placeholder
            }
            testID={SEARCH_PAGE_ID.SEARCH_INPUT}
            numberOfLines={deviceFlags.isComcast ? 1 : undefined}
            inputContainerStyle={[
              styles.box,
              width !== undefined && { width },
              isFocused && styles.boxFocused,
            ]}
            inputStyle={styles.text}
          />
        </View>
      </FocusGuide>
    </FocusContainer>
  );
}

/**
 * Only the bottom border has a width, so a change of `borderColor` shows as a coloured line under
 * the text. With a device width of 1920 the box is 1516.8 wide on web-based platforms and 1651.2
 * elsewhere.
 */
const styles = StyleSheet.create({
  row: { alignItems: 'center', zIndex: 1 },
  box: {
    width: Styles.DEVICE_WIDTH * (Platform.isWebBased ? 0.79 : 0.86),
    height: SEARCH_INPUT_HEIGHT,
    // Televisions cut off the upper half of it.
    paddingTop: SEARCH_INPUT_HEIGHT / 2,
    backgroundColor: 'transparent',
    borderColor: 'rgba(255, 255, 255, 0.3)',
    borderWidth: 0,
    borderBottomWidth: Styles.BORDER,
  },
  boxFocused: { borderColor: theme.WHITE_COLOR },
  text: {
    width: '95%',
    fontFamily: theme.SECONDARY_FONT,
    fontSize: Styles.FONT_SIZE_X_BIGGER,
    textAlign: 'justify',
    borderWidth: 0,
  },
});
