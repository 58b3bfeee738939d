/*
 * Shows the favourites screen in four ways, made of two layouts with and without editing, and
 * prints the last saved changes as JSON below it. Buttons at the top switch the way, and the
 * address can choose the first one. The steps component gets its buttons, arrow and styles from
 * here, and its changes pass through a wrapper around the real save function.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { PartitionChanges } from '../data/user/partitions/types';
import { getPageAddress } from '../device/page';
import { ScreenContainer } from '../focus/ScreenContainer';
import { Icon } from '../icons/Icon';
import { IconName } from '../icons/IconName';
import { ROUTE_NAMES } from '../navigation/routeConstants';
import { PartitionMode, type PartitionStyle } from '../screens/account/partitions/look';
import { PartitionSteps } from '../screens/account/partitions/PartitionSteps';
import { savePartitions } from '../screens/account/partitions/savePartitions';
import { em } from '../theme/em';
import { Styles } from '../theme/styles';
import { theme } from '../theme/theme';
import { Button } from '../ui/components/button/Button';

const { COLUMN, GRID } = PartitionMode;

/**
 * The names are the button labels and also the values that the address may carry, so renaming one
 * changes which addresses work.
 */
const WAYS = {
  Steps: { mode: GRID },
  'Steps in a column': { mode: COLUMN },
  Editing: { mode: GRID, isEditingMode: true },
  'Editing in a column': { mode: COLUMN, isEditingMode: true },
} as const;
type Way = keyof typeof WAYS;

/**
 * Read once when the module loads. In a query a plus sign stands for a space, so
 * ?way=Steps+in+a+column gives "Steps in a column".
 */
const asked = new URL(getPageAddress()).searchParams.get('way');
/**
 * Accepts nothing but a known name; an absent or unknown one gives undefined, and the component
 * then starts with Steps.
 */
const askedWay = (Object.keys(WAYS) as Way[]).find((name) => name === asked);

/**
 * The two focus keys are fixed, so one back button and one forward button can be on the page at a
 * time.
 */
const getButton = (text: string, onPress: () => void, isBack: boolean, isDisabled: boolean) => (
  <Button
    text={text}
    focusKey={isBack ? 'PARTITIONS_BACK' : 'PARTITIONS_ON'}
    backgroundColor="secondary"
    disabled={isDisabled}
    onPress={onPress}
  />
);
const getArrowIcon = () => (
  <Icon name={IconName.CHEVRON_DOWN} width={em(1)} height={em(1)} fill={theme.TEXT_COLOR} />
);

/**
 * Favourites chosen step by step, or edited and saved at once; for a viewer who has signed in.
 * The address may choose the `way`.
 */
export function Partitions() {
  const [way, setWay] = useState<Way>(askedWay ?? 'Steps');
  const [saved, setSaved] = useState('');
  // Shows the changes once they are saved, then runs the callback of the steps, if there is one.
  const submitPartitions = (changes: PartitionChanges, onSaved?: () => void) =>
    savePartitions(changes, {
      onSaved() {
        setSaved(JSON.stringify(changes));
        onSaved?.();
      },
    });
  // The way is the key of the steps, so switching mounts them afresh and drops choices made in the
  // previous way. The saved text lives outside them and stays.
  return (
    <ScreenContainer screenName={ROUTE_NAMES.Partitions} hasSidebar>
      <View style={styles.ways}>
        {(Object.keys(WAYS) as Way[]).map((name) => (
          <Button key={name} text={name} focusKey={`WAY-${name}`} onPress={() => setWay(name)} />
        ))}
      </View>
      <View style={styles.page}>
        <PartitionSteps
          key={way}
          {...WAYS[way]}
          style={WAYS[way].mode === COLUMN ? COLUMN_STYLE : STYLE}
          submitPartitions={submitPartitions}
          getButton={getButton}
          getArrowIcon={getArrowIcon}
        />
      </View>
      <Text testID="saved" style={styles.saved}>
        {saved}
      </Text>
    </ScreenContainer>
  );
}

const STYLE: PartitionStyle = {
  textColor: theme.TEXT_COLOR,
  primaryFont: theme.PRIMARY_FONT,
  secondaryFont: theme.SECONDARY_FONT,
  primaryColor: theme.PRIMARY_COLOR,
  partitionFontSize: Styles.FONT_SIZE,
  descriptionFontSize: Styles.FONT_SIZE,
  titleMargin: Styles.GUTTER_SMALL,
  size: Styles.CARD_WIDTH_SMALLER,
};
/**
 * Takes everything from the style above, but replaces the size and adds a title size.
 */
const COLUMN_STYLE: PartitionStyle = { ...STYLE, size: em(2), titleFontSize: em(1.25) };

/** Beside the gallery's menu. */
const WIDTH = Styles.DEVICE_WIDTH - Styles.SIDEBAR_EXPANDED - 2 * Styles.GUTTER;

const styles = StyleSheet.create({
  ways: { flexDirection: 'row' },
  page: { width: WIDTH, height: 0.8 * Styles.DEVICE_HEIGHT, paddingTop: Styles.GUTTER },
  saved: { width: WIDTH, color: theme.TEXT_COLOR, fontSize: Styles.FONT_SIZE },
});
