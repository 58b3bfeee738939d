/*
 * Draws one preference as a captioned button, with a switch inside it if it can be toggled. The
 * hook yields a ref for the button and destinations for an empty focus guide next to it, so that
 * focus entering the guide's area is led to the button. The button holds no toggle state of its
 * own: `onPress` reports the press, and the caller passes a new `isToggled`.
 */
import { StyleSheet, View } from 'react-native';
import { FocusableElement } from '../../../focus/FocusableElement';
import { FocusGuide, useFocusGuideDestinationRef } from '../../../focus/FocusGuide';
import { useTranslate } from '../../../i18n/TranslationContext';
import { Styles } from '../../../theme/styles';
import { theme } from '../../../theme/theme';
import { Text } from '../../../ui/components/Text';
import { ToggleIndicator } from './ToggleIndicator';

type Props = {
  /** A label key. */
  label: string;
  onPress: () => void;
  focusKey: string;
  isToggleable?: boolean;
  /**
   * Has an effect only together with `isToggleable`; without that no switch is drawn.
   */
  isToggled?: boolean;
  /** Receives the view that focus is led to. */
  focusRef?: (view: object | null) => void;
  forceFocus?: boolean;
};

export function PreferencesButton({
  label,
  onPress,
  focusKey,
  isToggleable = false,
  isToggled = false,
  focusRef,
  forceFocus,
}: Props) {
  const { translate } = useTranslate();
  // The caller's `focusRef` goes through the hook, so one ref on the element serves both the guide
  // here and a guide further out, such as the one in `Preferences`.
  const { destinations, ref } = useFocusGuideDestinationRef(focusRef);
  const caption = translate(label);
  return (
    <View style={styles.row}>
      <FocusableElement
        focusKey={focusKey}
        focusableRef={ref}
        forceFocus={forceFocus}
        accessibilityLabel={caption}
        onEnterPress={onPress}
        style={styles.element}
      >
        {(focused) => (
          <View style={[styles.button, focused && styles.focusedButton]}>
            <Text style={[styles.caption, focused && styles.focusedCaption]}>{caption}</Text>
            {isToggleable && (
              <ToggleIndicator isToggled={isToggled} focusColor={theme.LIGHT_GREY_COLOR} />
            )}
          </View>
        )}
      </FocusableElement>
      <FocusGuide destinations={destinations} style={styles.guide} />
    </View>
  );
}

/**
 * Shared by the focusable element and the button drawn in it, so that their corners stay alike.
 */
const RADIUS = 10;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', borderWidth: 2, borderColor: 'transparent' },
  element: { borderRadius: RADIUS },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    // Captions of some languages need more.
    minWidth: Styles.LARGE_BUTTON_WIDTH,
    height: Styles.BUTTON_HEIGHT,
    paddingHorizontal: Styles.PADDING_SMALL,
    borderWidth: 1,
    borderRadius: RADIUS,
    borderColor: theme.WHITE_COLOR,
  },
  focusedButton: { backgroundColor: theme.WHITE_COLOR },
  caption: {
    color: theme.WHITE_COLOR,
    fontFamily: theme.SECONDARY_FONT,
    fontSize: Styles.FONT_SIZE,
  },
  focusedCaption: { color: theme.BLACK_COLOR },
  guide: {
    position: 'absolute',
    start: Styles.SIDEBAR_EXPANDED,
    width: '100%',
    height: Styles.DEVICE_HEIGHT,
  },
});
