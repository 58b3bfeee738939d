/*
 * Shows a channel's programmes under a row of day tabs, in a panel over half the screen. The
 * selected tab lives in useEPGSidebarData: a press on another tab changes it, the hook fetches
 * that day, and the programmes come back through the same hook. While a fetch runs the loader
 * stands in for the list, which is mounted anew afterwards. Focus moves between tabs and list only
 * vertically: the tabs leave the way down open, the list the way up.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Id } from '../../../data/content/types';
import { ExternalEPGTabs } from '../../../data/guide/externalEpg';
import type { ExternalEPGItem } from '../../../data/guide/types';
import { FocusContainer } from '../../../focus/FocusContainer';
import { FocusGuide } from '../../../focus/FocusGuide';
import { FocusKeys, SCALE_SIZE } from '../../../focus/focusKeys';
import { NavigationDirection } from '../../../focus/remoteKeys';
import { getLocalisedTime } from '../../../i18n/dates';
import { useTranslate } from '../../../i18n/TranslationContext';
import { slugify } from '../../../live/slugify';
import { Styles } from '../../../theme/styles';
import { theme } from '../../../theme/theme';
import { BackgroundColor } from '../../../ui/components/button/BaseButton';
import { Button } from '../../../ui/components/button/Button';
import { Loader } from '../../../ui/components/Loader';
import { MenuList } from '../MenuList';
import { EPGContentRow } from './EPGContentRow';
import { useEPGSidebarData } from './useEPGSidebarData';

type MenuProps = {
  selectedMenuItem: ExternalEPGTabs;
  onSelectMenuItem: (tab: ExternalEPGTabs) => void;
};

/**
 * DOWN is left out on purpose of reaching the list; with it here, focus could not leave the tabs.
 * The traps on the view inside name the same three sides and have to change along with these.
 */
const BOUNDARIES = [NavigationDirection.LEFT, NavigationDirection.RIGHT, NavigationDirection.UP];

type TabProps = {
  tab: ExternalEPGTabs;
  isSelected: boolean;
  onSelect: MenuProps['onSelectMenuItem'];
};

/**
 * Focus and selection are separate: focus enlarges the label, selection colours the bar below, so
 * a viewer can move over the tabs without changing the day. A press on the selected tab stops at
 * `isSelected ||` and selects nothing. TODAY asks for focus at the start, and is also the tab that
 * the hook starts with.
 */
function EPGMenuButton({ tab, isSelected, onSelect }: TabProps) {
  const { translate } = useTranslate();
  const [isFocused, setIsFocused] = useState(false);
  return (
    <View style={styles.tab}>
      <Button
        focusKey={`${FocusKeys.EPG_HEADER_TAB}-${tab}`}
        label={tab}
        accessibilityLabel={translate(tab)}
        backgroundColor={BackgroundColor.TRANSPARENT_NO_FOCUS_COLOR}
        justifyPosition="alignCenter"
        textStyle={isFocused ? styles.inFocus : styles.resting}
        forceFocus={tab === ExternalEPGTabs.TODAY}
        isFocusRestorable={false}
        onFocusChange={setIsFocused}
        onPress={() => isSelected || onSelect(tab)}
      />
      <View style={[styles.bar, isSelected && styles.selectedBar]} />
    </View>
  );
}

/**
 * Takes its tabs from the enum's values, in their order, so a member added there appears here as
 * well and needs a label to translate.
 */
function EPGMenu({ selectedMenuItem, onSelectMenuItem }: MenuProps) {
  return (
    <FocusGuide autoFocus isEnabledForAndroid>
      <FocusContainer
        focusKey={FocusKeys.EPG_SIDEBAR}
        isFocusBoundary
        focusBoundaryDirections={BOUNDARIES}
      >
        <View trapFocusLeft trapFocusRight trapFocusUp style={styles.tabs}>
          {Object.values(ExternalEPGTabs).map((tab) => (
            <EPGMenuButton
              key={tab}
              tab={tab}
              isSelected={tab === selectedMenuItem}
              onSelect={onSelectMenuItem}
            />
          ))}
        </View>
      </FocusContainer>
    </FocusGuide>
  );
}

/**
 * The start time tells repeats apart: "News" at 1000 and at 5000 end in -1000 and -5000.
 */
const getKey = ({ title, startTime }: ExternalEPGItem) =>
  `${FocusKeys.EPG_CARD}-${slugify(title)}-${startTime}`;

/**
 * Time first, then title and description. A missing description becomes an empty string, so that
 * "undefined" is not read out.
 */
const getSpokenLabel = ({ title, description, startTime }: ExternalEPGItem) =>
  `${getLocalisedTime(startTime)}, ${title}. ${description ?? ''}`;

type Props = { channelId?: Id; epgId?: Id };

/** Three days of a channel, to read. */
export function EPGSidebar({ channelId, epgId }: Props) {
  // With both ids given, channelId wins and epgId goes unused.
  const data = useEPGSidebarData({ channelId, epgId });
  return (
    <View style={styles.panel}>
      <EPGMenu
        selectedMenuItem={data.selectedMenuItem}
        onSelectMenuItem={data.setSelectedMenuItem}
      />
      {data.isFetching || !data.programmes.length ? (
        <Loader />
      ) : (
        <FocusContainer focusKey={FocusKeys.EPG_OVERLAY_LIST}>
          <View trapFocusLeft trapFocusRight trapFocusDown style={styles.list}>
            <MenuList
              rows={data.programmes}
              getKey={getKey}
              getSpokenLabel={getSpokenLabel}
              gap={Styles.GUTTER}
              renderRow={(event, isFocused) => <EPGContentRow event={event} focused={isFocused} />}
            />
          </View>
        </FocusContainer>
      )}
    </View>
  );
}

/**
 * The bar keeps its height while transparent, so selecting a tab moves nothing. The list has a
 * fixed share of the screen, 918 of a height of 1080, and leaves the rest to the tabs and padding.
 */
const styles = StyleSheet.create({
  panel: {
    width: Styles.DEVICE_WIDTH / 2,
    height: Styles.DEVICE_HEIGHT,
    padding: Styles.GUTTER_BIG,
    backgroundColor: theme.BLACK_TRANSLUCENT_DARK,
  },
  tabs: { flexDirection: 'row', columnGap: Styles.GUTTER_BIG, marginBottom: Styles.GUTTER },
  tab: { alignItems: 'center' },
  inFocus: { color: theme.WHITE_COLOR, transform: [{ scale: SCALE_SIZE }] },
  resting: { opacity: 0.8 },
  bar: { width: '100%', height: Styles.BORDER, backgroundColor: 'transparent' },
  selectedBar: { backgroundColor: theme.PRIMARY_COLOR },
  list: { height: Styles.DEVICE_HEIGHT * 0.85 },
});
