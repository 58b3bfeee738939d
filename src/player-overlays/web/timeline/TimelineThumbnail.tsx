/*
 * Shows a preview picture of the target above the bar, and supplies the placement that the search
 * badge shares. It renders nothing while previews are hidden or when no picture is found for the
 * time.
 */
import { memo } from 'react';
import { type DimensionValue, Image, StyleSheet } from 'react-native';
import { em } from '../../../theme/em';
import { theme } from '../../../theme/theme';
import { usePlayerContext } from '../../../tolvar/container/usePlayerContext';
import { useVideoContext } from '../../../tolvar/screen/VideoContextWeb';
import { useIsPreviewShown } from './useShownWhileSeeking';

/**
 * With a stickySide, left is ignored.
 */
export type PlaceProps = { left: DimensionValue; stickySide?: 'left' | 'right' };

/** Above a place on the bar, and never beyond its ends. */
export const getPreviewPlace = ({ left, stickySide }: PlaceProps) =>
  stickySide ? [styles.place, { [stickySide]: 0 }] : [styles.place, styles.centred, { left }];

/** The picture of the place that the viewer is heading for. */
export const TimelineThumbnail = memo(function TimelineThumbnail(place: PlaceProps) {
  const { targetTime } = useVideoContext();
  const { getBifImage } = usePlayerContext().controls;
  const isShown = useIsPreviewShown();
  // The target is passed as it is, in stream time, without the conversion that the bar needs.
  const uri = isShown ? getBifImage(targetTime ?? 0) : undefined;
  if (!uri) return null;
  return (
    <Image source={{ uri }} resizeMode="cover" style={[getPreviewPlace(place), styles.frame]} />
  );
});

/**
 * At 16:9 the width is about 324, so half of it is about 162. The sticky margin of the timeline
 * counts with 160 and has to follow a change here.
 */
const HEIGHT = 182;

const styles = StyleSheet.create({
  place: {
    position: 'absolute',
    // The time stands in between.
    bottom: em(3.2),
    height: HEIGHT,
    width: (HEIGHT * 16) / 9,
  },
  centred: { transform: [{ translateX: '-50%' }] },
  frame: { borderWidth: 1, borderColor: theme.WHITE_COLOR },
});
