import { type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { noop } from '../../../core/values';
import { TextToSpeech } from '../../../focus/textToSpeech';
import { Icon } from '../../../icons/Icon';
import { IconName } from '../../../icons/IconName';
import { Styles } from '../../../theme/styles';
import { WATCHLIST_PAGE_ID } from '../../../theme/testIds';
import { BackgroundColor } from '../../../ui/components/button/BaseButton';
import { Button } from '../../../ui/components/button/Button';
import { Text } from '../../../ui/components/Text';

type Props = {
  /** A text, or one that is drawn already. */
  message: ReactNode;
};

/** Says that there is nothing yet. Focus rests here, on something that is never seen. */
export function NoContentPage({ message }: Props) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: spoken once, when it is first shown
  useEffect(() => {
    if (typeof message === 'string') TextToSpeech.speak(message);
  }, []);
  return (
    <View style={styles.page} testID={WATCHLIST_PAGE_ID.WATCHLIST_NO_CONTENT_MESSAGE}>
      <Icon name={IconName.WATCHLIST_ADD} />
      {typeof message === 'string' ? <Text style={styles.message}>{message}</Text> : message}
      <Button
        iconOnly
        forceFocus
        backgroundColor={BackgroundColor.TRANSPARENT_NO_FOCUS_COLOR}
        onPress={noop}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { alignItems: 'center' },
  message: { marginTop: Styles.GUTTER },
});
