/*
 * Draws a row of dots, one for each hero, with the active one in the primary colour. It holds no
 * state and takes no input: the parent's `activeSlideIndex` decides.
 */
import { StyleSheet, View } from 'react-native';
import { Platform } from '../../../core/platform/Platform';
import { Styles } from '../../../theme/styles';
import { HERO_SLIDE_ID } from '../../../theme/testIds';
import { theme } from '../../../theme/theme';
import type { HeroItem } from './heroTypes';

/**
 * The test id carries position and state, so the first dot of an active first slide ends in
 * `-0-active`.
 */
function HeroDot({ isActiveSlide, index }: { isActiveSlide: boolean; index: number }) {
  const backgroundColor = isActiveSlide ? theme.PRIMARY_COLOR : theme.GREY_COLOR;
  return (
    <View
      style={styles.holder}
      testID={`${HERO_SLIDE_ID.INDICATOR}-${index}-${isActiveSlide ? 'active' : 'inactive'}`}
    >
      <View style={[styles.dot, { backgroundColor }]} />
    </View>
  );
}

type Props = { heroes?: readonly HeroItem[]; activeSlideIndex: number };

/** Tells how many heroes there are and which one is shown. */
export function ThumbnailNavigationHero({ heroes = [], activeSlideIndex }: Props) {
  // No heroes, no row; a single hero still gets its dot.
  if (!heroes.length) return null;
  return (
    <View style={styles.row} testID={HERO_SLIDE_ID.NAVIGATION}>
      {heroes.map(({ heroId }, index) => (
        <HeroDot key={heroId} index={index} isActiveSlide={index === activeSlideIndex} />
      ))}
    </View>
  );
}

/**
 * The holder carries the spacing, and half the size as radius makes the dot round.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    justifyContent: 'center',
    minHeight: Styles.GUTTER,
    paddingHorizontal: Platform.isWebBased ? Styles.GUTTER_BIGGER : Styles.GUTTER_SMALL,
  },
  holder: { alignItems: 'center', justifyContent: 'center', marginHorizontal: Styles.GUTTER_SMALL },
  dot: {
    width: Styles.HERO_DOT_SIZE,
    height: Styles.HERO_DOT_SIZE,
    borderRadius: Styles.HERO_DOT_SIZE / 2,
  },
});
