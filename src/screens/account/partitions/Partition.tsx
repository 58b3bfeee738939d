import { Image, StyleSheet, Text, View } from 'react-native';
import { Platform } from '../../../core/platform/Platform';
import type { PartitionOption } from '../../../data/user/partitions/types';
import { FocusableElement } from '../../../focus/FocusableElement';
import { FocusKeys } from '../../../focus/focusKeys';
import { Icon } from '../../../icons/Icon';
import { IconName } from '../../../icons/IconName';
import { em } from '../../../theme/em';
import { getSourceImage } from '../../../theme/images';
import { Styles } from '../../../theme/styles';
import { theme } from '../../../theme/theme';
import { FocusIndicator } from '../../../ui/components/cards/FocusIndicator';

type Props = {
  partition: PartitionOption;
  isSelected: boolean;
  /** Several may be chosen, and there is room for this one. */
  canBeAdded: boolean;
  /** Too many are chosen already. */
  isFull: boolean;
  canBePressed: boolean;
  forceFocus: boolean;
  onPress: (value: string) => void;
};

/** One of the things to choose from: its logo, its name, and a tick when it is chosen. */
export function Partition(props: Props) {
  const { partition, isSelected, canBeAdded, isFull, canBePressed, forceFocus, onPress } = props;
  const { value, displayName, selectionLogoUri, selectionHighlightColour: highlight } = partition;
  return (
    <FocusableElement
      focusKey={`${FocusKeys.PARTITIONS}-${value}`}
      testID="partition-item"
      accessibilityLabel={displayName}
      isFocusRestorable={false}
      forceFocus={forceFocus}
      onEnterPress={() => onPress(value)}
      style={styles.wrapper}
    >
      {(focused) => {
        const isLit = isSelected || (focused && !Platform.isWebBased);
        const fill = isLit && canBePressed ? highlight : undefined;
        return (
          <FocusIndicator
            focused={focused}
            color={theme.PRIMARY_COLOR}
            disableZoom={Platform.isWebBased}
            style={styles.frame}
          >
            <View style={[styles.tile, { backgroundColor: fill }, isFull && styles.dimmed]}>
              {selectionLogoUri && (
                <Image
                  source={getSourceImage(selectionLogoUri, LOGO_SIZE, LOGO_SIZE)}
                  resizeMode="contain"
                  style={styles.logo}
                />
              )}
              <Text numberOfLines={2} style={[styles.label, fill ? styles.labelOnFill : undefined]}>
                {displayName}
              </Text>
              {(isSelected || (focused && canBeAdded)) && (
                <View style={[styles.tick, isSelected && styles.ticked]}>
                  {isSelected && (
                    <Icon
                      name={IconName.TICK}
                      width={TICK_SIZE}
                      height={TICK_SIZE}
                      fill={theme.BLACK_COLOR}
                      viewBox="-4 -5 24 24"
                    />
                  )}
                </View>
              )}
            </View>
          </FocusIndicator>
        );
      }}
    </FocusableElement>
  );
}

const SIDE = Styles.CARD_WIDTH_SMALLER;
const LOGO_SIZE = Math.round(SIDE / 2);
const TICK_SIZE = em(1.3);
const TICK_CIRCLE_SIZE = em(1.5);

const styles = StyleSheet.create({
  wrapper: { width: SIDE * 1.05 + em(1) },
  frame: { borderWidth: Styles.BORDER_BIG, borderColor: 'transparent', alignSelf: 'flex-start' },
  tile: {
    width: SIDE,
    height: SIDE * 1.15,
    borderRadius: Styles.BORDER_RADIUS,
    padding: Styles.GUTTER_SMALL,
    alignItems: 'center',
    justifyContent: 'center',
  },
  dimmed: { opacity: 0.5 },
  logo: { width: LOGO_SIZE, height: LOGO_SIZE, marginBottom: Styles.GUTTER_SMALL },
  label: {
    color: theme.BLACK_COLOR,
    fontFamily: theme.SECONDARY_FONT,
    fontSize: Styles.FONT_SIZE,
    textAlign: 'center',
  },
  labelOnFill: { color: theme.WHITE_COLOR },
  tick: {
    position: 'absolute',
    top: Styles.GUTTER_SMALL,
    end: Styles.GUTTER_SMALL,
    width: TICK_CIRCLE_SIZE,
    height: TICK_CIRCLE_SIZE,
    borderRadius: TICK_CIRCLE_SIZE / 2,
    borderWidth: 1,
    borderColor: theme.WHITE_COLOR,
    alignItems: 'center',
    justifyContent: 'center',
  },
  ticked: { backgroundColor: theme.WHITE_COLOR },
});
