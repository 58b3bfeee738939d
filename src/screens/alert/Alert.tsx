/*
 * Draws an alert as a page of its own, with a heading and message or a markdown text, followed by
 * its buttons. Label keys are translated here unless finished text was handed over. Button presses
 * and the back key meet in `pressButton`, which leaves the page and runs the button's action. An
 * alert without buttons gets an OK that goes back.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Platform } from '../../core/platform/Platform';
import { BackPressComponent } from '../../focus/BackPressComponent';
import { FocusContainer } from '../../focus/FocusContainer';
import { FocusKeys } from '../../focus/focusKeys';
import { ALERTS } from '../../i18n/labelKeys';
import { useTranslate } from '../../i18n/TranslationContext';
import { LazyComponent } from '../../icons/LazyComponent';
import { goBack } from '../../navigation/navigationService';
import type { AlertButton, AlertParams } from '../../navigation/showAlert';
import { Styles } from '../../theme/styles';
import { GENERIC_TEST_ID } from '../../theme/testIds';
import { theme } from '../../theme/theme';
import { BackgroundColor } from '../../ui/components/button/BaseButton';
import { Button } from '../../ui/components/button/Button';
import { Text } from '../../ui/components/Text';
import { ScrollingText } from './ScrollingText';

/** As `showAlert` hands it over: button texts ready, title and subtitle still label keys. */
export type AlertProps = Partial<AlertParams>;

/**
 * The import runs inside a function and the component is drawn only for `markdown`, so plain
 * alerts don't need the module.
 */
const Markdown = LazyComponent<{ children: string }>(
  async () => (await import('./Markdown')).Markdown,
);

function pressButton({ dismissAlert, onPress }: AlertButton) {
  // Leaves before the action runs. In the other order, an action that navigates or opens a further
  // alert would have its new page closed by `goBack`. A button without `dismissAlert` leaves the
  // alert standing unless its action closes it.
  if (dismissAlert) goBack();
  onPress?.();
}

/** Back on a message with one button alone is that button; a question it leaves without an answer. */
function pressBack(buttons: AlertButton[]): boolean {
  // No button or two and more give false and press nothing; exactly one is pressed and gives true.
  // That button's own `dismissAlert` then decides whether the alert closes.
  const [first, second] = buttons;
  if (!first || second) return false;
  pressButton(first);
  return true;
}

/** The app's own alert: a page with a message and its buttons, and no way past them. */
export function Alert({
  title,
  subtitle,
  tokens,
  translatedTitle,
  translatedSubTitle,
  markdown,
  buttons = [],
  errorCode,
  onClose,
}: AlertProps) {
  // The effect does nothing but return `onClose` as its cleanup, so it runs when the alert goes
  // away, by whichever route. It also runs when the prop changes to another function, so callers
  // should keep it stable while the alert is open.
  useEffect(() => onClose, [onClose]);
  const { translate } = useTranslate();
  // `??` keeps an empty `translatedTitle` as an empty heading, whereas `||` in the next line lets
  // an empty `translatedSubTitle` fall back to the label key. With neither, the message is empty
  // and its element is left out.
  const heading = translatedTitle ?? (title ? translate(title, tokens) : '');
  const message = translatedSubTitle || (subtitle ? translate(subtitle, tokens) : '');
  // Each button speaks the whole alert before its own text, since focus lands on a button and not
  // on the message. Empty parts drop out: "Delete?", no message and "Cancel" give "Delete? -
  // Cancel".
  const toSpeech = (text: string) => [heading, message, text].filter(Boolean).join(' - ');
  const ok = translate(ALERTS.OK);

  // Button texts serve as React keys, test ids and parts of the focus keys, so they must differ
  // within one alert. The first button takes the focus, which makes the order of `buttons` matter:
  // in the removal question of a watchlist that is Delete.
  return (
    <View style={styles.page}>
      <BackPressComponent callback={() => pressBack(buttons)} />
      <FocusContainer isFocusBoundary>
        <View style={styles.content}>
          {markdown ? (
            <ScrollingText>
              <Markdown>{markdown}</Markdown>
            </ScrollingText>
          ) : (
            <>
              <Text heading style={styles.heading}>
                {heading}
              </Text>
              {message !== '' && (
                <Text subheading style={styles.message} testID={GENERIC_TEST_ID.ALERT_MESSAGE}>
                  {message}
                </Text>
              )}
            </>
          )}
          <View style={styles.buttons}>
            {buttons.map((button, index) => (
              <Button
                key={button.text}
                text={button.text}
                toUpperCase
                testID={button.text}
                focusKey={`${FocusKeys.ALERT_BUTTON}_${button.text}`}
                forceFocus={index === 0}
                hasTVPreferredFocus={index === 0}
                accessibilityLabel={toSpeech(button.text)}
                backgroundColor={BackgroundColor.SECONDARY}
                onPress={() => pressButton(button)}
              />
            ))}
            {buttons.length === 0 && (
              <Button
                size="small"
                text={ok}
                toUpperCase
                focusKey={`${FocusKeys.ALERT_BUTTON}_OK`}
                accessibilityLabel={toSpeech(ok)}
                backgroundColor={BackgroundColor.SECONDARY}
                onPress={goBack}
              />
            )}
          </View>
        </View>
      </FocusContainer>
      {errorCode && Platform.isWebBased && (
        <View style={styles.code}>
          <Text style={styles.codeText}>{errorCode}</Text>
        </View>
      )}
    </View>
  );
}

/**
 * The error code is positioned absolutely at the bottom, so it doesn't push the centred content
 * upwards.
 */
const styles = StyleSheet.create({
  page: {
    flex: 1,
    justifyContent: 'center',
    alignItems: 'center',
    marginTop: Platform.isWebBased ? Styles.GUTTER_BIG : 0,
  },
  // A long text leaves room for the buttons.
  content: { alignItems: 'center', flexShrink: 1, maxHeight: '100%' },
  heading: { marginTop: Styles.GUTTER_BIG, color: theme.WHITE_COLOR, textAlign: 'center' },
  message: { marginTop: Styles.GUTTER_SMALL, color: theme.WHITE_COLOR, textAlign: 'center' },
  buttons: {
    marginTop: Styles.GUTTER_BIG,
    width: Styles.LARGE_BUTTON_WIDTH,
    gap: Styles.GUTTER,
  },
  code: { position: 'absolute', bottom: 0, width: '100%', marginBottom: Styles.GUTTER },
  codeText: { marginBottom: Styles.GUTTER, textAlign: 'center' },
});
