/*
 * Compares two fighters in rows: the red value, a label, the blue value. Tables of sections say
 * which keys are shown, in which order and in which style, and one renderer goes through them for
 * both sides. Each value is looked up by group and key, formatted by the rule of its group and
 * isolated from the direction of the text around it. A missing record is replaced by one of the
 * same shape, so the rows look the same before and after the figures arrive.
 */
import { Image, StyleSheet, View } from 'react-native';
import { FightCorner, FighterStatKey as Key } from '../../data/fighterProfile/enums';
import type { FighterStatsRecord } from '../../data/fighterProfile/transform';
import { useTranslate } from '../../i18n/TranslationContext';
import { assets } from '../../theme/assets/assets';
import { em } from '../../theme/em';
import { getSourceImage } from '../../theme/images';
import { Styles } from '../../theme/styles';
import { theme } from '../../theme/theme';
import { Text } from '../../ui/components/Text';
import {
  convertTextToUppercase,
  getFightDate,
  getFightStat,
  getMeasure,
  getSideText,
} from './fighterStatsTexts';

/**
 * The height asked of the image source, with the width left to it; on the screen a photo is as
 * high as the block of figures.
 */
const PHOTO_HEIGHT = 800;
/** Smaller figures can't be read from a sofa. */
const LEAST_FONT_SIZE = Styles.DEVICE_HEIGHT / 45;
/**
 * A least height, not a fixed one: the card may grow beyond it.
 */
const fighterStatsContainerHeight = Styles.DEVICE_HEIGHT * 0.536;

/** Keeps the height of a row in which neither fighter has anything. */
const BLANK = '\u00A0';

/** Among Arabic words, figures such as 5' 5" would turn round. */
const inOwnDirection = (text: string) => `\u2068${text}\u2069`;

/** For a fighter nothing is known of, or not yet. */
const UNKNOWN = {
  headerData: { firstName: '-', lastName: '-', record: '-', streak: '-' },
  lastFight: { date: '-', result: '-', opponent: '-' },
  data: {},
  stats: {},
};

/** The names are known before the figures come, and when they never do. */
function getUnknown(name = '') {
  // The first word is the first name and the rest the last name: "A B C" gives "A" and "B C".
  // Filtering drops the empty parts that double spaces leave, and a part that is missing becomes a
  // dash.
  const [firstName = '-', ...others] = name.split(' ').filter(Boolean);
  const headerData = { ...UNKNOWN.headerData, firstName, lastName: others.join(' ') || '-' };
  return { ...UNKNOWN, headerData };
}

type Value = string | number | number[] | undefined;
type Group = keyof typeof UNKNOWN;
/**
 * Keys are rows from top to bottom; small lists those in the smaller font, and grey names the one
 * in the duller colour.
 */
type Section = { group: Group; keys: string[]; small: string[]; grey?: string };

const TEXTS: Section[] = [
  {
    group: 'headerData',
    keys: [Key.FIRST_NAME, Key.LAST_NAME, Key.RECORD, Key.STREAK],
    small: [Key.RECORD, Key.STREAK],
    grey: Key.STREAK,
  },
  {
    group: 'lastFight',
    keys: [Key.LAST_FIGHT_DATE, Key.RESULT, Key.LAST_OPPONENT],
    small: [Key.LAST_FIGHT_DATE, Key.RESULT],
    grey: Key.LAST_FIGHT_DATE,
  },
];

/** Short enough to leave room for the photos beside them. */
const FIGURES: Section[] = [
  { group: 'data', keys: [Key.AGE, Key.WEIGHT, Key.HEIGHT, Key.REACH], small: [] },
  {
    group: 'stats',
    keys: [Key.WINS_BY_KO, Key.SIG_STRIKES, Key.WINS_BY_SUB, Key.TAKEDOWNS],
    small: [],
  },
];

/** What stands between the two values. */
function getLabel(group: Group, key: string) {
  // Names need no label. The three rows of the last fight share one, placed on the middle row; the
  // figures use their key as the label to translate.
  if (group === 'headerData') return '';
  if (group === 'lastFight') return key === Key.RESULT ? 'lastFight' : '';
  return key;
}

/**
 * Without a photo each corner gets a placeholder of its own.
 */
const getImageSrc = (url: string | undefined, corner: string) => {
  if (url) return getSourceImage(url, 'AUTO', PHOTO_HEIGHT);
  return corner === FightCorner.RED ? assets.profilePlaceholderRed : assets.profilePlaceholderBlue;
};

type Props = {
  redCorner?: FighterStatsRecord;
  blueCorner?: FighterStatsRecord;
  /** Of the red corner and the blue one. */
  names?: (string | undefined)[];
};

/** Two fighters side by side, in numbers. */
export function FighterStats({ redCorner, blueCorner, names = [] }: Props) {
  const { translate } = useTranslate();
  // A whole record is swapped in, not single fields: a record that exists but lacks a value shows
  // what format makes of undefined.
  const red = redCorner ?? getUnknown(names[0]);
  const blue = blueCorner ?? getUnknown(names[1]);

  const format = (corner: typeof red, group: Group, key: string) => {
    // The groups differ in shape, so the cast allows a lookup by any key; one that is absent gives
    // undefined.
    const value = (corner[group] as Record<string, Value>)[key];
    switch (group) {
      case 'headerData':
        return convertTextToUppercase(key, value);
      case 'lastFight':
        // The date is turned into text first, as getFightDate tests and localises a string.
        return key === Key.LAST_FIGHT_DATE
          ? getFightDate(getSideText(key, value, translate))
          : getSideText(key, value, translate);
      // Here 0 becomes a dash, as no age, weight, height or reach is 0.
      case 'data':
        return getMeasure(value);
      // Here 0 stays "0", and only null or undefined becomes a dash.
      default:
        return getFightStat(value);
    }
  };
  // The blank is put in before the wrapping, since the direction marks would make even an empty
  // text count as filled.
  const getText = (...cell: Parameters<typeof format>) => inOwnDirection(format(...cell) || BLANK);

  const renderSection = ({ group, keys, small, grey }: Section) => (
    <View key={group} style={styles.section}>
      {keys.map((key) => {
        const label = getLabel(group, key);
        // Shared by both sides; the red one adds right alignment, so both values stand against the
        // label.
        const value = [
          styles.value,
          small.includes(key) && styles.small,
          key === grey && styles.grey,
        ];
        return (
          <View key={key} style={styles.row}>
            <Text style={[value, styles.left]}>{getText(red, group, key)}</Text>
            <Text style={[styles.label, group === 'headerData' && styles.noLabel]}>
              {label && translate(label)}
            </Text>
            <Text style={value}>{getText(blue, group, key)}</Text>
          </View>
        );
      })}
    </View>
  );

  // The photos fill the block of figures and come before them, so the figures are drawn on top.
  // Their addresses are read from the props, because the record for an unknown fighter has no
  // photo fields.
  return (
    <View style={styles.card}>
      {TEXTS.map(renderSection)}
      <View>
        <View style={styles.photos}>
          <Image
            source={getImageSrc(redCorner?.headerData.redCornerPhoto, FightCorner.RED)}
            resizeMode="contain"
            style={styles.photo}
          />
          <Image
            source={getImageSrc(blueCorner?.headerData.blueCornerPhoto, FightCorner.BLUE)}
            resizeMode="contain"
            style={styles.photo}
          />
        </View>
        {FIGURES.map(renderSection)}
      </View>
    </View>
  );
}

/**
 * Both values start at 20% of the row and grow alike, which keeps the label in the middle. For
 * names the label has no width, and its share goes to them.
 */
const styles = StyleSheet.create({
  /** The red corner is at the left in every language; long words make the card higher. */
  card: {
    direction: 'ltr',
    minHeight: fighterStatsContainerHeight,
    justifyContent: 'center',
    paddingVertical: Styles.GUTTER_SMALL,
    paddingHorizontal: Styles.GUTTER,
    borderRadius: Styles.BORDER_RADIUS_BIG,
    overflow: 'hidden',
  },
  photos: {
    ...StyleSheet.absoluteFill,
    flexDirection: 'row',
    justifyContent: 'space-between',
  },
  photo: { width: em(5), height: '100%', opacity: 0.7 },
  section: { width: '100%', marginBottom: em(0.4) },
  row: { flexDirection: 'row', alignItems: 'center', marginBottom: em(0.1) },
  value: {
    flexGrow: 1,
    flexBasis: '20%',
    color: theme.WHITE_COLOR,
    fontSize: Styles.FONT_SIZE,
    textAlign: 'left',
  },
  left: { textAlign: 'right' },
  small: { fontSize: LEAST_FONT_SIZE },
  grey: { color: theme.TEXT_COLOR },
  label: {
    width: '27%',
    marginHorizontal: Styles.GUTTER_SMALL,
    color: theme.TEXT_COLOR,
    fontSize: LEAST_FONT_SIZE,
    textAlign: 'center',
    textTransform: theme.TEXT_TRANSFORM,
  },
  noLabel: { width: 0 },
});
