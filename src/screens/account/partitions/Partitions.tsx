import { FlatList, StyleSheet, View } from 'react-native';
import { ERROR_DESCRIPTION_LABELS } from '../../../data/overlay/model';
import type { PartitionOption, PartitionType } from '../../../data/user/partitions/types';
import { FlatListWebCompatible } from '../../../focus/FlatListWebCompatible';
import { FocusGuide } from '../../../focus/FocusGuide';
import { FocusKeys } from '../../../focus/focusKeys';
import { useFocusScroll } from '../../../focus/useFocusScroll';
import { useTranslate } from '../../../i18n/TranslationContext';
import { em } from '../../../theme/em';
import { PARTITIONS_PAGE_CARDS_PER_ROW } from '../../../theme/grid';
import { Styles } from '../../../theme/styles';
import { theme } from '../../../theme/theme';
import { Loader } from '../../../ui/components/Loader';
import { Text } from '../../../ui/components/Text';
import { Partition } from './Partition';
import { PartitionTab } from './PartitionTab';
import { canAddMore, canBeSelected } from './selection';
import { usePartitions } from './usePartitions';

type TabsProps = { types: PartitionType[]; index: number; onSelect: (index: number) => void };

function PartitionTabs({ types, index: selectedIndex, onSelect }: TabsProps) {
  const { listProps, getFocusHandler } = useFocusScroll<PartitionType>({
    dataLength: types.length,
    viewPosition: 0.5,
  });
  return (
    <View style={styles.tabs}>
      <FlatList
        {...listProps}
        horizontal
        scrollEnabled={false}
        data={types}
        extraData={selectedIndex}
        keyExtractor={({ name }) => name}
        initialNumToRender={types.length}
        renderItem={({ item, index }) => (
          <PartitionTab
            partition={item}
            isSelected={index === selectedIndex}
            onPress={() => onSelect(index)}
            onFocusChange={getFocusHandler(index)}
          />
        )}
      />
    </View>
  );
}

function ErrorText() {
  const { translate } = useTranslate();
  return (
    <Text style={[styles.description, styles.error]}>
      {translate(ERROR_DESCRIPTION_LABELS.DEFAULT_ERROR_MESSAGE)}
    </Text>
  );
}

export function Partitions() {
  const { translate } = useTranslate();
  const { types, type, index, selected, hasError, hasLoaded, ...flow } = usePartitions();
  if (!type) {
    return (
      <View style={styles.centred}>
        {hasError && <ErrorText />}
        {!hasError && !hasLoaded && <Loader />}
      </View>
    );
  }

  const renderOption = (option: PartitionOption, place: number) => {
    const isSelected = selected.includes(option.value);
    const hasRoom = canAddMore(type, selected, option.value);
    return (
      <Partition
        partition={option}
        isSelected={isSelected}
        canBeAdded={type.maxOptions > 1 && hasRoom}
        isFull={!hasRoom}
        canBePressed={canBeSelected(type, selected, option.value)}
        forceFocus={place === 0}
        onPress={flow.press}
      />
    );
  };
  const { displayName } = type;
  return (
    <FocusGuide autoFocus isEnabledForAndroid>
      <View style={styles.content}>
        <Text style={styles.title}>
          {translate('selectYourPartitionTitle', { partitionName: displayName })}
        </Text>
        {hasError ? (
          <ErrorText />
        ) : (
          <Text style={styles.description}>
            {translate('selectYourPartitionDescription', {
              partitionName: displayName.toLowerCase(),
            })}
          </Text>
        )}
        <PartitionTabs types={types} index={index} onSelect={flow.selectType} />
        <View style={styles.grid}>
          <FlatListWebCompatible<PartitionOption>
            key={type.name}
            data={type.options.items}
            numColumns={PARTITIONS_PAGE_CARDS_PER_ROW}
            isVerticalParent
            shouldScroll
            canPaginate
            fetchNext={flow.fetchMoreOptions}
            focusKeyItemType={FocusKeys.PARTITIONS}
            keyExtractor={({ value }) => value}
            renderItem={({ item, index: place }) => renderOption(item, place)}
            contentContainerStyle={styles.options}
            ListFooterComponent={flow.isFetchingOptions ? <Loader /> : null}
          />
        </View>
      </View>
    </FocusGuide>
  );
}

const GRID_HEIGHT = 0.75 * Styles.DEVICE_HEIGHT;
const ERROR_COLOR = '#b60e0e';

const styles = StyleSheet.create({
  centred: {
    flex: 1,
    width: Styles.DEVICE_WIDTH - Styles.SIDEBAR_EXPANDED,
    alignItems: 'center',
    justifyContent: 'center',
  },
  content: {
    height: Styles.DEVICE_HEIGHT,
    width: Styles.DEVICE_WIDTH - Styles.SIDEBAR_EXPANDED,
    paddingHorizontal: Styles.GUTTER_BIG,
  },
  title: {
    color: theme.BLACK_COLOR,
    fontFamily: theme.PRIMARY_FONT,
    fontSize: em(1.25),
    textAlign: 'center',
    textTransform: 'uppercase',
    marginTop: Styles.GUTTER_BIG,
    marginBottom: Styles.GUTTER_SMALL,
  },
  description: {
    color: theme.BLACK_COLOR,
    fontFamily: theme.SECONDARY_FONT,
    fontSize: em(1),
    textAlign: 'center',
    marginBottom: Styles.GUTTER_SMALL,
  },
  error: { color: ERROR_COLOR },
  tabs: { height: em(3) },
  // Room for the frame of the focused option.
  options: { padding: Styles.GUTTER_SMALL },
  grid: { height: GRID_HEIGHT, overflow: 'hidden' },
});
