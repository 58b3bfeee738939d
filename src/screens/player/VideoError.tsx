import { StyleSheet, View } from 'react-native';
import { BUTTON_LABELS, ERROR_DESCRIPTION_LABELS, ERROR_TITLE_LABELS } from '../../i18n/labelKeys';
import { $translation } from '../../i18n/translationService';
import { goBack } from '../../navigation/navigationService';
import { Styles } from '../../theme/styles';
import { theme } from '../../theme/theme';
import { ErrorView } from '../../ui/components/ErrorView';
import { ItemPicture } from './ItemPicture';

/** Errors without words of their own get the usual ones. */
const getTitle = (error: unknown) =>
  typeof error === 'string' && Object.hasOwn($translation.labels, error)
    ? error
    : ERROR_TITLE_LABELS.DEFAULT_ERROR_MESSAGE;

type Props = {
  error?: unknown;
  imageUrl?: string;
  /** For what could not be had; what was refused will be refused again. */
  onRetry?: () => void;
};

/** In place of the player when there is nothing to play: the item's picture, and why. */
export const VideoError = ({ error, imageUrl, onRetry }: Props) => (
  <View style={styles.screen}>
    {imageUrl && <ItemPicture imageUrl={imageUrl} />}
    <ErrorView
      title={getTitle(error)}
      subtitle={
        onRetry
          ? ERROR_DESCRIPTION_LABELS.DEFAULT_ERROR_MESSAGE
          : ERROR_DESCRIPTION_LABELS.CONTENT_NOT_AVAILABLE
      }
      buttons={[
        onRetry
          ? { text: BUTTON_LABELS.TRY_AGAIN, onPress: onRetry }
          : { text: 'back', onPress: goBack },
      ]}
      style={styles.words}
      contentContainerStyles={styles.content}
    />
  </View>
);

const styles = StyleSheet.create({
  screen: {
    width: Styles.DEVICE_WIDTH,
    height: Styles.DEVICE_HEIGHT,
    justifyContent: 'center',
    backgroundColor: theme.BACKGROUND_COLOR,
  },
  // Where the details have their texts.
  words: { position: 'relative', width: '47.5%', backgroundColor: 'transparent' },
  content: { paddingStart: Styles.SCREEN_INSET },
});
