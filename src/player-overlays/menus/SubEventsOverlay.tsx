/*
 * Draws a list of sub-events in a full-height panel, for two kinds of host. The player's container
 * takes the list as a prop and draws nothing when it is missing or empty; the hosted menu takes it
 * from a payload together with the navigation. Both hand it to the same card and share one width,
 * so a change to either reaches both.
 */
import { StyleSheet, View } from 'react-native';
import type { ContentItem } from '../../data/content/types';
import type { SubEvent } from '../../data/fighterProfile/types';
import { BUTTON_LABELS } from '../../i18n/labelKeys';
import { useTranslate } from '../../i18n/TranslationContext';
import type { MenuOverlayProps, SubEventOverlayContainerProps } from '../../playback/screen/types';
import { containerWidth, EventList } from '../../sports/fightCard/EventList';
import { Styles } from '../../theme/styles';
import { Text } from '../../ui/components/Text';
import { HostedMenu, type HostedPayload } from './HostedMenu';
import { MenuOverlayContainer } from './MenuOverlayContainer';

/**
 * Built on the list's own width, so the panel follows when that changes.
 */
const WIDTH = containerWidth + Styles.GUTTER_XXLARGE;

/**
 * Without the undefined of the optional field: whoever draws the card settles absence first.
 */
type Fights = NonNullable<ContentItem['subEvents']>;

/**
 * Has no check for an empty list; SubEventsOverlayContainer makes one before it gets here.
 */
function FightCard({ fights }: { fights: Fights }) {
  const { translate } = useTranslate();
  return (
    <View style={styles.panel}>
      <Text subheading>{translate(BUTTON_LABELS.SUBEVENTS)}</Text>
      <EventList
        data={fights as SubEvent[]}
        shouldStealFocus
        holdFocus
        roomAbove={Styles.GUTTER_BIGGER}
        outerStyle={styles.list}
      />
    </View>
  );
}

/** The fight card of the evening, over its picture. */
export const SubEventsOverlayContainer = ({
  subEvents,
  ...menu
}: MenuOverlayProps & SubEventOverlayContainerProps) =>
  subEvents?.length ? (
    <MenuOverlayContainer {...menu} width={WIDTH}>
      <FightCard fights={subEvents} />
    </MenuOverlayContainer>
  ) : null;

type Payload = HostedPayload & { subEvents: Fights };

export const SubEventsOverlay = ({ payload: { navigation, subEvents } }: { payload: Payload }) => (
  <HostedMenu navigation={navigation} width={WIDTH}>
    {() => <FightCard fights={subEvents} />}
  </HostedMenu>
);

/**
 * The list drops its top margin, since the panel's padding and the heading already hold it off the
 * edge.
 */
const styles = StyleSheet.create({
  panel: { height: Styles.DEVICE_HEIGHT, alignItems: 'center', paddingTop: Styles.GUTTER },
  list: { marginTop: 0, paddingHorizontal: Styles.GUTTER },
});
