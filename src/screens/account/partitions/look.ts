/*
 * Turns a holder's optional look settings into the sizes and style objects that the choice is
 * drawn with. Small helpers settle the side and font size per mode, and both the tile builders and
 * the height sums go through them, so what is drawn and what is calculated agree. One builder
 * serves tiles in a grid, another rows in a column, and both give the same set of keys, so that
 * the drawing code can use either. The last builder covers the header, texts and buttons around
 * them. All of it is pure: the same input gives the same styles.
 */
import type { TextStyle, ViewStyle } from 'react-native';
import { theme } from '../../../theme/theme';

/** One option in a line, its name beside its logo; or tiles in rows. */
export const PartitionMode = { COLUMN: 'COLUMN', GRID: 'GRID' } as const;
/**
 * Shares its name with the object above, so one import serves as both the value and the type.
 */
export type PartitionMode = (typeof PartitionMode)[keyof typeof PartitionMode];

export const PARTITION_COLORS = {
  WHITE: '#FFFFFF',
  BLACK: '#000000',
  GREY: '#d0d0d0',
  RED: '#b60e0e',
} as const;

/**
 * Used wherever the holder gives no value, and added up for the heights. By default a row takes 40
 * + 35 = 75 and a tab 18 + 35 = 53, so an open section with three options is 3 * 75 + 53 = 278
 * high, or 338 while the loader's 60 is added.
 */
export const PARTITION_DEFAULT_SIZES = {
  /** The side of an option. */
  partition: { small: 40, big: 260 },
  font: { column: 18, grid: 20 },
  margins: { partitionGrid: 30, mobileTab: 35 },
  icon: 25,
  loaderSize: 60,
} as const;

/** How its holder wants the choice to look; what is left out has a size of its own. */
export type PartitionStyle = {
  textColor?: string;
  primaryFont?: string;
  secondaryFont?: string;
  primaryColor?: string;
  titleFontSize?: number;
  descriptionFontSize?: number;
  titleMargin?: number;
  textTransform?: TextStyle['textTransform'];
  /** The buttons below a column stand side by side. */
  forceSideButtons?: boolean;
  /** The side of an option. */
  size?: number;
  partitionFontSize?: number;
  marginHorizontal?: number;
  paddingHorizontal?: number;
  paddingVertical?: number;
  tickOffset?: number;
  tickOutlineSize?: number;
  tickPadding?: number;
};

const { partition, font, margins, loaderSize } = PARTITION_DEFAULT_SIZES;

/**
 * A given size wins in either mode; a size of 0 counts as given, since only null or undefined
 * falls through. In a grid the default 260 with 30 on both sides takes 320, so a width of 1920
 * holds 6 tiles, while 500 would hold one and is raised to 2.
 */
export const getSide = (mode: PartitionMode, { size }: PartitionStyle) =>
  size ?? (mode === PartitionMode.COLUMN ? partition.small : partition.big);

/**
 * Also enters the height of a tab, so a larger font makes closed and open sections taller.
 */
export const getFontSize = (mode: PartitionMode, { partitionFontSize }: PartitionStyle) =>
  partitionFontSize ?? (mode === PartitionMode.COLUMN ? font.column : font.grid);

/** As many tiles in a row as have room. */
export const getColumnCount = (width: number, style: PartitionStyle) =>
  Math.max(2, Math.floor(width / (getSide(PartitionMode.GRID, style) + 2 * margins.partitionGrid)));

/** The height of an option in a column. */
export const getRowHeight = (style: PartitionStyle) =>
  getSide(PartitionMode.COLUMN, style) + margins.mobileTab;

/** The height of a closed section: its tab with the frame of its focus. */
export const getTabHeight = (style: PartitionStyle) =>
  getFontSize(PartitionMode.COLUMN, style) + margins.mobileTab;

/** The height of an open section with so many options. */
export const calculateColumnListSize = (
  optionCount: number,
  isMoreComing: boolean,
  style: PartitionStyle,
) => getRowHeight(style) * optionCount + getTabHeight(style) + (isMoreComing ? loaderSize : 0);

type TileState = {
  isSelected: boolean;
  /** Filled with the option's own colour. */
  fill?: string;
  /** Too many are chosen already. */
  isFull: boolean;
};

/**
 * Both builders return exactly these parts, which keeps them interchangeable for whoever draws an
 * option.
 */
type TileStyles = Record<'frame' | 'box' | 'content' | 'logo' | 'tick', ViewStyle> & {
  label: TextStyle;
};

/**
 * Half the side as radius makes the square round; the centring is for a mark inside it.
 */
const circle = (size: number): ViewStyle => ({
  width: size,
  height: size,
  borderRadius: size / 2,
  alignItems: 'center',
  justifyContent: 'center',
});

/**
 * With the default side of 260 the box is 1.15 * 260 = 299 high and the logo 130 wide. A fill
 * turns the label white, whatever text colour the holder chose. The box as a whole fades when no
 * more can be chosen.
 */
export function buildGridStyles(
  { isSelected, fill, isFull }: TileState,
  style: PartitionStyle,
): TileStyles {
  const side = getSide(PartitionMode.GRID, style);
  const logoSide = Math.round(side / 2);
  // These defaults replace undefined alone, so a holder can pass 0 to remove an offset or padding.
  const { tickOffset = 15, tickOutlineSize = 35, paddingHorizontal = 30 } = style;
  return {
    frame: { alignSelf: 'flex-start' },
    box: {
      width: side,
      height: 1.15 * side,
      borderRadius: 3,
      paddingHorizontal,
      paddingVertical: style.paddingVertical ?? 20,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: fill ?? 'transparent',
      opacity: isFull ? 0.5 : 1,
    },
    content: { alignItems: 'center', maxWidth: '100%' },
    logo: { width: logoSide, height: logoSide, marginBottom: 12 },
    label: {
      color: fill ? PARTITION_COLORS.WHITE : (style.textColor ?? PARTITION_COLORS.BLACK),
      fontFamily: style.secondaryFont,
      fontSize: getFontSize(PartitionMode.GRID, style),
      textAlign: 'center',
    },
    tick: {
      ...circle(tickOutlineSize),
      position: 'absolute',
      top: tickOffset,
      end: tickOffset,
      borderWidth: isSelected ? 0 : 1,
      borderColor: PARTITION_COLORS.WHITE,
      backgroundColor: isSelected ? PARTITION_COLORS.WHITE : 'transparent',
    },
  };
}

/**
 * The frame takes its height from the same helper as the list's height sum; changing one without
 * the other would cut rows off or leave a gap. The option's own fill is not used here: a bold
 * label and a coloured tick show the choice. Fading is put on the content, so the tick keeps its
 * full strength.
 */
export function buildColumnStyles(
  { isSelected, isFull }: TileState,
  style: PartitionStyle,
): TileStyles {
  const side = getSide(PartitionMode.COLUMN, style);
  return {
    frame: { height: getRowHeight(style), justifyContent: 'center' },
    box: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      paddingHorizontal: 15,
    },
    content: {
      flexDirection: 'row',
      alignItems: 'center',
      flexShrink: 1,
      opacity: isFull ? 0.5 : 1,
    },
    logo: { width: side, height: side, marginEnd: 20 },
    label: {
      flexShrink: 1,
      color: style.textColor ?? PARTITION_COLORS.BLACK,
      fontFamily: style.secondaryFont,
      fontSize: getFontSize(PartitionMode.COLUMN, style),
      fontWeight: isSelected ? 'bold' : 'normal',
    },
    tick: {
      ...circle(PARTITION_DEFAULT_SIZES.icon),
      backgroundColor: isSelected ? style.primaryColor : 'transparent',
    },
  };
}

/** The page around the options. */
export function buildStyles(mode: PartitionMode, isEditingMode: boolean, style: PartitionStyle) {
  const isColumn = mode === PartitionMode.COLUMN;
  // Stacked buttons are laid out in reverse, so the first one in the markup ends up at the bottom.
  // Side by side they keep their order, and their margins switch from vertical to horizontal.
  const areButtonsStacked = isColumn && !style.forceSideButtons;
  // Shared by title and description, so one margin setting moves both.
  const text: TextStyle = {
    color: style.textColor ?? theme.BLACK_COLOR,
    textAlign: 'center',
    marginBottom: style.titleMargin ?? 20,
  };
  const header: ViewStyle = isColumn
    ? {
        borderBottomWidth: 1,
        borderBottomColor: PARTITION_COLORS.GREY,
        paddingTop: 20,
        marginBottom: 30,
      }
    : {};
  const footer: ViewStyle = {
    width: '100%',
    marginTop: 20,
    paddingBottom: 20,
    flexDirection: areButtonsStacked ? 'column-reverse' : 'row',
    justifyContent: isEditingMode ? 'flex-start' : 'center',
    alignItems: isEditingMode ? 'flex-start' : 'center',
  };
  return {
    header,
    title: {
      ...text,
      fontFamily: style.primaryFont,
      fontSize: style.titleFontSize ?? (isColumn ? 22 : 32),
      textTransform: style.textTransform ?? 'uppercase',
    } satisfies TextStyle,
    description: {
      ...text,
      fontFamily: style.secondaryFont,
      fontSize: style.descriptionFontSize ?? (isColumn ? 16 : 22),
    } satisfies TextStyle,
    footer,
    button: (areButtonsStacked
      ? { marginVertical: 10 }
      : { marginHorizontal: 15 }) satisfies ViewStyle,
  };
}
