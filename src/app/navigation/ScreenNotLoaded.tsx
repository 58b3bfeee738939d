import { StyleSheet, View } from 'react-native';
import { ERROR_DESCRIPTION_LABELS, ERROR_TITLE_LABELS } from '../../data/overlay/model';
import { BUTTON_LABELS } from '../../i18n/labelKeys';
import { Error as ErrorView } from '../../ui/components/ErrorView';

/** In place of a screen whose script could not be fetched. */
export const ScreenNotLoaded = ({ retry }: { retry: () => void }) => (
  <View style={styles.screen}>
    <ErrorView
      title={ERROR_TITLE_LABELS.DEFAULT_ERROR_MESSAGE}
      subtitle={ERROR_DESCRIPTION_LABELS.DEFAULT_ERROR_MESSAGE}
      buttons={[{ text: BUTTON_LABELS.TRY_AGAIN, onPress: retry }]}
    />
  </View>
);

const styles = StyleSheet.create({ screen: { flex: 1 } });
