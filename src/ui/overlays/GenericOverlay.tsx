/*
 * Draws a message overlay from its payload: a heading, an optional description, a close button
 * and, if the payload brings one, an action button. Pressing the action runs `act`, which takes
 * `progress` from idle to working and on to done or failed, and that one state decides which
 * texts, buttons and colours are drawn. The close button, the back key and `closeOnSuccess` all
 * end in the same function from `useCloseOverlay`.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FocusKeys } from '../../focus/focusKeys';
import { ALERTS, ERROR_DESCRIPTION_LABELS } from '../../i18n/labelKeys';
import { useTranslate } from '../../i18n/TranslationContext';
import { Styles } from '../../theme/styles';
import { theme } from '../../theme/theme';
import { BackgroundColor } from '../components/button/BaseButton';
import { Button } from '../components/button/Button';
import { Loader } from '../components/Loader';
import { Text } from '../components/Text';
import { useCloseOverlay } from './useCloseOverlay';
import type { OverlayNavigation } from './useOverlayBackKey';

type Payload = {
  /** A label key; all other texts are shown as they come. */
  label?: string;
  description?: string;
  closeLabel?: string;
  /**
   * What it resolves to is ignored: resolving counts as success, even with false, and only a throw
   * or a rejection as failure.
   */
  action?: () => Promise<unknown>;
  /**
   * The action button needs this and `action` together; with just one of them the overlay has the
   * close button alone.
   */
  actionButtonLabel?: string;
  closeOnSuccess?: boolean;
  /**
   * Takes the heading's place once the action is done. If it is missing or empty, the heading
   * stays with the translated label.
   */
  successLabel?: string;
  navigation?: OverlayNavigation;
};

type Progress = 'idle' | 'working' | 'done' | 'failed';

/** A message with one action at most. */
export function GenericOverlay({ payload }: { payload: Payload }) {
  const { label, description, closeLabel, action, actionButtonLabel, closeOnSuccess } = payload;
  const { translate } = useTranslate();
  const close = useCloseOverlay(payload.navigation);
  const [progress, setProgress] = useState<Progress>('idle');
  const hasFailed = progress === 'failed';
  const hasAction = Boolean(action && actionButtonLabel);
  // Both ends are final: the action isn't offered again, and the close button that remains takes
  // the focus.
  const isOver = hasFailed || progress === 'done';

  const act = async () => {
    setProgress('working');
    try {
      await action?.();
      setProgress('done');
      // The viewer may have left with the back key while the action ran. The back key is given up
      // by then, so this call does nothing and an overlay opened since stays.
      if (closeOnSuccess) close();
    } catch {
      setProgress('failed');
    }
  };

  const error = translate(ERROR_DESCRIPTION_LABELS.DEFAULT_ERROR_MESSAGE);
  const success = progress === 'done' ? payload.successLabel : undefined;
  return (
    <View style={styles.column}>
      <Text heading style={styles.text}>
        {hasFailed ? error : success || (label && translate(label))}
      </Text>
      {description && <Text style={styles.text}>{hasFailed ? error : description}</Text>}
      <View style={styles.buttons}>
        {progress === 'working' ? (
          <Loader />
        ) : (
          <>
            {hasAction && !isOver && (
              <Button
                focusKey={FocusKeys.OVERLAY_GENERIC_MESSAGE}
                text={actionButtonLabel}
                onPress={act}
                forceFocus
                isFocusRestorable={false}
                backgroundColor={BackgroundColor.PRIMARY}
              />
            )}
            <Button
              focusKey={FocusKeys.OVERLAY_GENERIC_ACTION}
              text={closeLabel || translate(ALERTS.OK)}
              onPress={close}
              forceFocus={!hasAction || isOver}
              isFocusRestorable={false}
              backgroundColor={
                hasAction && !hasFailed ? BackgroundColor.SECONDARY : BackgroundColor.PRIMARY
              }
            />
          </>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { flexShrink: 1, justifyContent: 'center', alignItems: 'center' },
  text: {
    color: theme.WHITE_COLOR,
    textAlign: 'center',
    marginBottom: Styles.GUTTER,
    marginHorizontal: Styles.GUTTER_LARGER,
  },
  // As high with the loader as with the buttons.
  buttons: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    justifyContent: 'center',
    gap: Styles.GUTTER,
    minHeight: Styles.BUTTON_HEIGHT + Styles.GUTTER,
  },
});
