/*
 * Shows an error with its title, message and buttons, and reads it aloud. The code in the payload
 * selects the label keys, which are translated here and serve both the screen and the speech.
 * Buttons and the return of the network end in the same close function, unless the caller supplies
 * its own way back.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { ERROR_CODES } from '../../data/overlay/model';
import { tryAgain } from '../../device/tryAgain';
import { FocusContainer } from '../../focus/FocusContainer';
import { TRAP_FOCUS_ALL_DIRECTIONS } from '../../focus/focusKeys';
import { TextToSpeech } from '../../focus/textToSpeech';
import { BUTTON_LABELS, TRANSLATION_LABELS } from '../../i18n/labelKeys';
import { useTranslate } from '../../i18n/TranslationContext';
import { getDefaultRoute, navigateToDefaultRoute } from '../../navigation/navigationService';
import { STACK_NAMES } from '../../navigation/routeConstants';
import { getOverlayMessage, getOverlayTitle } from '../../store/overlaySelectors';
import { useAppLifecycleMonitors } from '../../store/useAppLifecycleMonitors';
import { Styles } from '../../theme/styles';
import { theme } from '../../theme/theme';
import { Button } from '../components/button/Button';
import { Text } from '../components/Text';
import { useCloseOverlay } from './useCloseOverlay';
import type { OverlayNavigation } from './useOverlayBackKey';

export type ErrorPayload = {
  code?: ERROR_CODES;
  goBackButton?: boolean;
  /** In place of the way to the first section. */
  goBackCallback?: () => unknown;
  /**
   * Shown unless it is false, like goBackButton.
   */
  closeButton?: boolean;
  onRetry?: () => void;
  /** Shown as a technical line. */
  metadata?: { error?: string };
  focusKeyOnClose?: string;
  navigation?: OverlayNavigation;
};

/**
 * Yields label keys, not finished texts; the component translates them.
 */
const parsePayload = (code?: ERROR_CODES) => ({
  title: getOverlayTitle(code),
  message: getOverlayMessage(code),
});

/**
 * Looks up the default route at the moment of the press, not when the module loads.
 */
const onPressBack = () => navigateToDefaultRoute(STACK_NAMES.Main, getDefaultRoute());

/** Says what went wrong, and how to go on. */
export function ErrorOverlay({ payload }: { payload: ErrorPayload }) {
  // The defaults apply to undefined alone, so an explicit false hides a button.
  const {
    code,
    goBackButton = true,
    closeButton = true,
    goBackCallback,
    metadata,
    onRetry,
  } = payload;
  const { translate } = useTranslate();
  const close = useCloseOverlay(payload.navigation, payload.focusKeyOnClose);
  const { hasAppJustBecomeConnected } = useAppLifecycleMonitors();

  const labels = parsePayload(code);
  const title = translate(labels.title);
  const message = translate(labels.message);
  // Depends on the translated strings, so a render with the same texts does not repeat the speech,
  // while a new code or language does speak again. Cancelling first stops what was being read
  // before.
  useEffect(() => {
    TextToSpeech.cancel();
    TextToSpeech.speak(`${title}. ${message}`, undefined, { readFirst: true, forceRead: true });
  }, [title, message]);

  // A given callback replaces both steps below: the overlay is then neither closed nor navigated
  // away from here. Without one, closing comes before navigating.
  const goBack = () => {
    if (goBackCallback) return goBackCallback();
    close();
    return onPressBack();
  };

  // Only the offline error closes by itself. Others stay open when the connection returns, as it
  // does not settle them.
  const isOnlineAgain = hasAppJustBecomeConnected && code === ERROR_CODES.OFFLINE;
  // biome-ignore lint/correctness/useExhaustiveDependencies: closes once, when the network is back
  useEffect(() => {
    if (isOnlineAgain) close();
  }, [isOnlineAgain]);

  // With the default buttons Close forces the focus. Passing onRetry moves it to the retry button,
  // and hiding Close without a retry leaves it to Go back. The technical line appears whenever
  // metadata is given, and ends after the colon if it has no error.
  return (
    <View style={styles.column}>
      <Text style={styles.title}>{title}</Text>
      <Text style={styles.message}>{message}</Text>
      {(goBackButton || closeButton) && (
        <FocusContainer isFocusBoundary>
          <View {...TRAP_FOCUS_ALL_DIRECTIONS} style={styles.buttons}>
            {goBackButton && (
              <Button
                label={TRANSLATION_LABELS.GO_BACK}
                onPress={goBack}
                forceFocus={!closeButton}
                isFocusRestorable={false}
              />
            )}
            {onRetry && (
              <Button
                label={BUTTON_LABELS.TRY_AGAIN}
                onPress={() => tryAgain(onRetry)}
                forceFocus
                isFocusRestorable={false}
              />
            )}
            {closeButton && (
              <Button
                label={TRANSLATION_LABELS.CLOSE}
                onPress={close}
                forceFocus={!onRetry}
                isFocusRestorable={false}
              />
            )}
          </View>
        </FocusContainer>
      )}
      {metadata && <Text>{`ERR : ${metadata.error ?? ''}`}</Text>}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { width: '60%' },
  title: {
    color: theme.TEXT_COLOR,
    fontSize: Styles.FONT_SIZE_TITLE,
    fontFamily: theme.PRIMARY_FONT,
    marginBottom: Styles.GUTTER,
  },
  message: {
    color: theme.TEXT_COLOR,
    fontSize: Styles.FONT_SIZE_BIGGER,
    fontFamily: theme.SECONDARY_FONT,
    marginBottom: Styles.GUTTER_LARGE,
  },
  buttons: { flexDirection: 'row', gap: Styles.GUTTER },
});
