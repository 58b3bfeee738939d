/*
 * Fills the screen with an apology, the error's id and two buttons, the first of which takes the
 * focus. It holds no state of its own: the id and both handlers come from the error boundary,
 * which takes this view away once a handler has cleared the error. Its wording is looked up by
 * label key.
 */
import { StyleSheet, View } from 'react-native';
import { FocusContainer } from '../../../focus/FocusContainer';
import { FocusKeys } from '../../../focus/focusKeys';
import { useLabels } from '../../../i18n/useLabels';
import { getActiveSceneId } from '../../../navigation/navigationService';
import { Styles } from '../../../theme/styles';
import { theme } from '../../../theme/theme';
import { AccessibilityLabels } from '../../../ui/components/accessibilityLabels';
import { BackgroundColor } from '../../../ui/components/button/BaseButton';
import { Button } from '../../../ui/components/button/Button';
import { Text } from '../../../ui/components/Text';

/**
 * The id is null on the first render, because the boundary sends its report only after this view
 * is shown.
 */
type Props = {
  /** What the viewer tells our support. */
  uniqueErrorId: string | null;
  /**
   * Doesn't reset the boundary directly: the reset is handed to the device's tryAgain as a
   * callback.
   */
  onTryAgain: () => void;
  onGoBack: () => void;
};

/**
 * Kept outside the component so that each render passes the same array; `as const` keeps the keys
 * as literal types.
 */
const LABELS = ['sorrySomethingWentWrong', 'uniqueErrorId', 'tryAgain', 'goBack'] as const;

/** In place of the player when it can't go on. */
export function VideoPlayerErrorFallback({ uniqueErrorId, onTryAgain, onGoBack }: Props) {
  const labels = useLabels(LABELS);
  // Prefixes both focus keys, so that the same button names under another scene id make different
  // keys.
  const sceneId = getActiveSceneId();
  return (
    <FocusContainer isFocusBoundary>
      <View style={styles.screen}>
        <Text heading style={styles.headline}>
          {labels.sorrySomethingWentWrong.value}
        </Text>
        <Text style={styles.text}>{`${labels.uniqueErrorId.value}:`}</Text>
        <Text style={[styles.text, styles.id]}>{uniqueErrorId}</Text>
        <View style={styles.buttons}>
          <Button
            forceFocus
            focusKey={`${sceneId}-${FocusKeys.HERO_ACTIONS_PRIMARY_BUTTON}`}
            text={labels.tryAgain.value.toUpperCase()}
            backgroundColor={BackgroundColor.PRIMARY}
            accessibilityLabel={AccessibilityLabels.HERO_BUTTON}
            onPress={onTryAgain}
            style={styles.button}
          />
          <Button
            focusKey={`${sceneId}-${FocusKeys.HERO_ACTIONS_SECONDARY_BUTTON}`}
            text={labels.goBack.value.toUpperCase()}
            backgroundColor={BackgroundColor.SECONDARY}
            accessibilityLabel={AccessibilityLabels.SECONDARY_HERO_BUTTON}
            onPress={onGoBack}
            style={styles.button}
          />
        </View>
      </View>
    </FocusContainer>
  );
}

/**
 * The screen takes the device's full width and height, since it stands where the player was. The
 * reserved height of the id's line stops the buttons from moving when the id arrives.
 */
const styles = StyleSheet.create({
  screen: {
    width: Styles.DEVICE_WIDTH,
    height: Styles.DEVICE_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: theme.BLACK_COLOR,
  },
  headline: {
    marginBottom: Styles.GUTTER_BIG,
    fontFamily: theme.PRIMARY_FONT,
    fontSize: Styles.FONT_SIZE_TITLE,
    textAlign: 'center',
  },
  text: { fontFamily: theme.PRIMARY_FONT },
  id: {
    // Its line is kept until there is an id.
    minHeight: Styles.FONT_SIZE * 2,
    letterSpacing: 2,
    textTransform: theme.TEXT_TRANSFORM,
  },
  button: { width: Styles.LARGE_BUTTON_WIDTH, justifyContent: 'center' },
  buttons: {
    width: '60%',
    flexDirection: 'row',
    justifyContent: 'space-between',
    marginTop: Styles.GUTTER_BIG,
  },
});
