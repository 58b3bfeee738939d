/*
 * Frames a sign-in form: a gradient as wide as the screen, with the heading, an optional
 * subheading and the form itself centred below each other. It keeps no state and knows nothing of
 * the fields, which come in as children. The focus and the sign-in are therefore left to the page
 * that uses it, such as LoginPage.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/TranslationContext';
import { Styles } from '../../../theme/styles';
import { AUTHORIZATION_PAGE_ID, GENERIC_TEST_ID } from '../../../theme/testIds';
import { theme } from '../../../theme/theme';
import { LinearGradient } from '../../../ui/components/LinearGradient';
import { Text } from '../../../ui/components/Text';
import { LANGUAGE_TOGGLE_HEIGHT } from './LoginLanguageToggle';

type Props = {
  /**
   * Finished text, drawn as given. The caller translates it, unlike the subheading, which is
   * translated and put in capitals here.
   */
  heading: string;
  /** A label key. */
  subheading?: string;
  /** Spoken for the heading. */
  accessibilityLabel?: string;
  children?: ReactNode;
};

/** The frame of a sign-in form: its heading over the form, on a darkening background. */
export function AuthenticationView({ heading, subheading, accessibilityLabel, children }: Props) {
  const { translate } = useTranslate();
  return (
    <View style={styles.frame} testID={GENERIC_TEST_ID.BIG_WRAPPER}>
      <LinearGradient
        colors={theme.BLACK_GRADIENT}
        style={styles.gradient}
        testID={GENERIC_TEST_ID.LINEAR_GRADIENT}
      >
        <Text
          heading
          style={[styles.heading, { textTransform: theme.TEXT_TRANSFORM }]}
          accessibilityLabel={accessibilityLabel}
          testID={GENERIC_TEST_ID.HEADER_TEXT}
        >
          {heading}
        </Text>
        {subheading && (
          <Text subheading testID={GENERIC_TEST_ID.SUB_HEADER_TEXT}>
            {translate(subheading).toUpperCase()}
          </Text>
        )}
        <View style={styles.form} testID={AUTHORIZATION_PAGE_ID.LOGIN_FORM}>
          {children}
        </View>
      </LinearGradient>
    </View>
  );
}

/**
 * The frame is lower than the screen by the height of the language toggle: of 1080 with a toggle
 * of 40, it takes 1040. The toggle's own row reads the same constant, so the two change together.
 * The gradient's flex then fills whatever height the frame has.
 */
const styles = StyleSheet.create({
  frame: {
    width: Styles.DEVICE_WIDTH,
    height: Styles.DEVICE_HEIGHT - LANGUAGE_TOGGLE_HEIGHT,
  },
  gradient: { flex: 1, alignItems: 'center' },
  heading: { fontSize: Styles.FONT_SIZE_X_BIGGER, marginBottom: Styles.GUTTER_LARGE },
  form: { alignItems: 'center' },
});
