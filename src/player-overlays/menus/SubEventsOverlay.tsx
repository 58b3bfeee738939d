import { StyleSheet, View } from 'react-native';
import { BUTTON_LABELS } from '../../i18n/labelKeys';
import { useTranslate } from '../../i18n/TranslationContext';
import type { MenuOverlayProps, SubEventOverlayContainerProps } from '../../playback/screen/types';
import { containerWidth, EventList } from '../../sports/fightCard/EventList';
import type { SubEvent } from '../../sports/fighterProfile/types';
import { Text } from '../../ui/components/Text';
import { Styles } from '../../ui/theme/styles';
import { MenuOverlayContainer } from './MenuOverlayContainer';

const WIDTH = containerWidth + Styles.GUTTER_XXLARGE;

/** The fight card of the evening, over its picture. */
export function SubEventsOverlayContainer({
  subEvents,
  ...menu
}: MenuOverlayProps & SubEventOverlayContainerProps) {
  const { translate } = useTranslate();
  if (!subEvents?.length) return null;
  return (
    <MenuOverlayContainer {...menu} width={WIDTH}>
      <View style={styles.panel}>
        <Text subheading>{translate(BUTTON_LABELS.SUBEVENTS)}</Text>
        <EventList
          data={subEvents as SubEvent[]}
          shouldStealFocus
          holdFocus
          outerStyle={styles.list}
        />
      </View>
    </MenuOverlayContainer>
  );
}

const styles = StyleSheet.create({
  panel: { height: Styles.DEVICE_HEIGHT, alignItems: 'center', paddingTop: Styles.GUTTER },
  list: { marginTop: Styles.GUTTER_BIGGER, paddingHorizontal: Styles.GUTTER },
});
