/*
 * Shows one of two things for a guide: a bar while its bucket in the store is fetching further
 * programmes, otherwise a translated message of one line. The choice follows the store, so the
 * message takes the bar's place when the fetch ends.
 */
import { StyleSheet, View } from 'react-native';
import { deviceFlags } from '../../core/platform/deviceFlags';
import { ContentSelectors } from '../../data/content/selectors';
import { pulse } from '../../device/motion';
import { TRANSLATION_LABELS } from '../../i18n/labelKeys';
import { useTranslate } from '../../i18n/TranslationContext';
import { useStore } from '../../store/useStore';
import { Styles } from '../../theme/styles';
import { Text } from '../../ui/components/Text';

const HALF_PULSE_MS = 800;

/** Says that nothing is on, or, as long as the service is asked for these hours, that more comes. */
export function ProgrammesMissing({ bucketId, testID }: { bucketId: string; testID?: string }) {
  const { translate } = useTranslate();
  // A bucket that the store does not know counts as not loading, so the message shows.
  const isLoading = useStore((state) =>
    Boolean(ContentSelectors.getBucketById(state, bucketId)?.isFetchingNextProgrammes),
  );
  if (isLoading) return <View style={[styles.line, loading]} />;
  return (
    <Text numberOfLines={1} testID={testID}>
      {translate(TRANSLATION_LABELS.NO_PROGRAMME_GUIDE)}
    </Text>
  );
}

/**
 * Picked once when the module loads, not per render: a low-powered device gets a steady bar
 * instead of a pulse.
 */
const loading = deviceFlags.isLowPoweredDevice ? { opacity: 0.5 } : pulse(0.2, 0.6, HALF_PULSE_MS);

const styles = StyleSheet.create({
  line: {
    width: '60%',
    maxWidth: Styles.CARD_WIDTH_SMALL,
    height: Styles.FONT_SIZE,
    borderRadius: Styles.BORDER_RADIUS,
    backgroundColor: 'rgba(255, 255, 255, 0.4)',
  },
});
