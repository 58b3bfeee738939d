/*
 * Draws a single option as a tile in a grid or a line in a column. It keeps no choice of its own:
 * the holder says what is selected, full or pressable, and a press only reports the option's value
 * back. The mode picks the style builder, and both builders take the same arguments, so one tree
 * of views serves both looks. The only state is in Logo, which fades its picture in.
 */
import { type ReactNode, useState } from 'react';
import { Image, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Platform } from '../../../core/platform/Platform';
import type { PartitionOption } from '../../../data/user/partitions/types';
import { glide } from '../../../device/motion';
import { FocusableElement } from '../../../focus/FocusableElement';
import { FocusKeys } from '../../../focus/focusKeys';
import { Icon } from '../../../icons/Icon';
import { IconName } from '../../../icons/IconName';
import { getSourceImage } from '../../../theme/images';
import { Styles } from '../../../theme/styles';
import { theme } from '../../../theme/theme';
import { FocusIndicator } from '../../../ui/components/cards/FocusIndicator';
import {
  buildColumnStyles,
  buildGridStyles,
  getSide,
  PARTITION_DEFAULT_SIZES,
  PartitionMode,
  type PartitionStyle,
} from './look';

export type PartitionProps = {
  partition: PartitionOption;
  isSelected: boolean;
  /** Several may be chosen, and there is room for this one. */
  canBeAdded: boolean;
  /** Too many are chosen already. */
  isFull: boolean;
  /**
   * Read only for the highlight colour here; a press reaches onPress whatever this says.
   */
  canBePressed: boolean;
  forceFocus?: boolean;
  /** Out of the remote's reach. */
  disabled?: boolean;
  /**
   * Gets the value of the option, not its display name.
   */
  onPress: (value: string) => void;
  onFocusChange?: (isFocused: boolean) => void;
  mode: PartitionMode;
  style: PartitionStyle;
  /**
   * Takes the place of the default tile or line style instead of adding to it, so the margin of a
   * tile is lost unless it is given again.
   */
  wrapperStyle?: StyleProp<ViewStyle>;
  getTickIcon?: (width: number, height: number) => ReactNode;
  /**
   * May return null or undefined for a logo it doesn't draw; Logo is then used.
   */
  getImage?: (logoUri: string) => ReactNode;
};

const FADE_MS = 500;

/**
 * Stays at opacity 0 until the image has loaded, yet takes its full size from the start, so the
 * name beside it doesn't jump. An image that fails to load leaves that room empty.
 */
function Logo({ uri, size }: { uri: string; size: number }) {
  const [hasLoaded, setHasLoaded] = useState(false);
  return (
    <View style={[fading, !hasLoaded && styles.hidden]}>
      <Image
        source={getSourceImage(uri, size, size)}
        resizeMode="contain"
        onLoad={() => setHasLoaded(true)}
        style={{ width: size, height: size }}
      />
    </View>
  );
}

export const getTick = (width: number, height: number) => (
  <Icon name={IconName.TICK} width={width} height={height} fill={theme.BLACK_COLOR} />
);

/** One of the things to choose from: its logo, its name, and a tick when it is chosen. */
export function Partition(props: PartitionProps) {
  const { partition, isSelected, canBeAdded, isFull, canBePressed, onPress, mode, style } = props;
  const { getTickIcon = getTick, getImage } = props;
  const { value, displayName, selectionLogoUri, selectionHighlightColour: highlight } = partition;
  const isColumn = mode === PartitionMode.COLUMN;
  const side = getSide(mode, style);
  // A line gives the logo its whole side, a tile only half of it: a side of 75 gives 37.5, rounded
  // to 38.
  const logoSide = isColumn ? side : Math.round(side / 2);
  const { icon } = PARTITION_DEFAULT_SIZES;
  return (
    <FocusableElement
      focusKey={`${FocusKeys.PARTITIONS}-${value}`}
      testID="partition-item"
      accessibilityLabel={displayName}
      isFocusRestorable={false}
      forceFocus={props.forceFocus}
      disabled={props.disabled}
      onEnterPress={() => onPress(value)}
      onFocusChange={props.onFocusChange}
      disableZoom={isColumn}
      style={props.wrapperStyle ?? (isColumn ? styles.line : styles.tile)}
    >
      {(focused) => {
        // On web-based platforms focus alone doesn't light an option, only being selected does.
        // Elsewhere either is enough.
        const isLit = isSelected || (focused && !Platform.isWebBased);
        // With no fill the builder gets undefined, which happens for an unlit option, for one that
        // can't be pressed and for one without a highlight colour.
        const fill = isLit && canBePressed ? highlight : undefined;
        const buildTileStyles = isColumn ? buildColumnStyles : buildGridStyles;
        const look = buildTileStyles({ isSelected, fill, isFull }, style);
        return (
          <FocusIndicator
            focused={focused}
            color={theme.PRIMARY_COLOR}
            disableZoom={isColumn || Platform.isWebBased}
            style={[styles.frame, look.frame]}
          >
            <View style={look.box}>
              <View style={look.content}>
                {selectionLogoUri && (
                  <View style={look.logo}>
                    {getImage?.(selectionLogoUri) ?? (
                      <Logo uri={selectionLogoUri} size={logoSide} />
                    )}
                  </View>
                )}
                <Text numberOfLines={isColumn ? 1 : 2} style={look.label}>
                  {displayName}
                </Text>
              </View>
              {(isSelected || (focused && canBeAdded)) && (
                <View style={look.tick}>{isSelected && getTickIcon(icon, icon)}</View>
              )}
            </View>
          </FocusIndicator>
        );
      }}
    </FocusableElement>
  );
}

/**
 * Made once for all logos. It stands below the components that use it, which works because they
 * read it only when they render.
 */
const fading = glide('opacity', FADE_MS);

const styles = StyleSheet.create({
  tile: { margin: 15 },
  line: { width: '100%' },
  frame: { borderWidth: Styles.BORDER_BIG, borderColor: 'transparent' },
  hidden: { opacity: 0 },
});
