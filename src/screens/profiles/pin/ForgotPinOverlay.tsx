/*
 * Shows a loader until the promise in the payload resolves, then one of two messages with a button
 * that closes the overlay. The request is already under way when this opens: `usePinOverlay`
 * starts it and hands over the promise, so nothing is sent from here. `message` is the only state,
 * and unset means still waiting.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FocusKeys } from '../../../focus/focusKeys';
import { ALERTS, ERROR_TITLE_LABELS, TTS_LABELS } from '../../../i18n/labelKeys';
import { useTranslate } from '../../../i18n/TranslationContext';
import { Styles } from '../../../theme/styles';
import { BackgroundColor } from '../../../ui/components/button/BaseButton';
import { Button } from '../../../ui/components/button/Button';
import { Loader } from '../../../ui/components/Loader';
import { Text } from '../../../ui/components/Text';
import { useCloseOverlay } from '../../../ui/overlays/useCloseOverlay';
import type { OverlayNavigation } from '../../../ui/overlays/useOverlayBackKey';

type Payload = {
  navigation?: OverlayNavigation;
  focusKeyOnClose?: string;
  /** Whether the way to a new PIN is in the viewer's mail. */
  isSent: Promise<boolean>;
};

/** Tells what became of the mail for a new PIN. */
export function ForgotPinOverlay({ payload }: { payload: Payload }) {
  const { navigation, focusKeyOnClose, isSent } = payload;
  const { translate } = useTranslate();
  const close = useCloseOverlay(navigation, focusKeyOnClose);
  const [message, setMessage] = useState<string>();

  // A promise can't be cancelled, so the cleanup lowers a flag instead. An answer that comes after
  // unmounting, or from an earlier promise once `isSent` has changed, is then ignored.
  useEffect(() => {
    let isShown = true;
    isSent.then((isDone) => {
      if (!isShown) return;
      setMessage(
        isDone ? TTS_LABELS.FORGOT_PIN_EMAIL_SENT : ERROR_TITLE_LABELS.DEFAULT_ERROR_MESSAGE,
      );
    });
    return () => {
      isShown = false;
    };
  }, [isSent]);

  // The state holds a label key, which is translated on each render.
  if (!message) return <Loader />;
  return (
    <View style={styles.column}>
      <Text heading style={styles.message}>
        {translate(message)}
      </Text>
      <Button
        label={ALERTS.OK}
        focusKey={FocusKeys.OVERLAY_GENERIC_ACTION}
        forceFocus
        isFocusRestorable={false}
        backgroundColor={BackgroundColor.PRIMARY}
        onPress={close}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  column: { alignItems: 'center' },
  message: { textAlign: 'center', marginBottom: Styles.GUTTER_BIG },
});
