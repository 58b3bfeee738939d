/*
 * Draws the focusable bar: track, filled part, break markers, preview picture, search badge, time
 * and knob. One percentage places all that follows the target, so these parts stay aligned. The
 * component holds no state and reports focus and clicks through its props. Its memo check ignores
 * new props while the overlay is hidden; the picture, badge and time read contexts of their own
 * and can still update by themselves.
 */
import { memo } from 'react';
import { type DimensionValue, StyleSheet, View } from 'react-native';
import { shallowEqual } from 'react-redux';
import { FocusableElement } from '../../../focus/FocusableElement';
import { FocusKeys } from '../../../focus/focusKeys';
import { em } from '../../../theme/em';
import { Styles } from '../../../theme/styles';
import { theme } from '../../../theme/theme';
import { styles as shared } from '../styles';
import { getStickySide } from './positions';
import { TimelineThumbnail } from './TimelineThumbnail';
import { MediaNavIndicator, TimeElapsed } from './TimeTexts';

type Props = {
  /**
   * Not used for drawing, just by the comparison below. When it turns true again, the bar catches
   * up with all props that changed meanwhile.
   */
  showOverlay: boolean;
  /** Of what has been played. */
  width: string;
  color: string;
  markers: DimensionValue[];
  /** Also without focus. */
  isTimeShown: boolean;
  isSearching: boolean;
  onFocusChange: (isFocused: boolean) => void;
  /**
   * Gets the raw event; the parent works out which share of the bar was pressed.
   */
  onSeekbarClicked: (event?: unknown) => void;
};

/** While nobody sees it, the bar stays as it is. */
const isSameToTheEye = (before: Props, after: Props) =>
  !after.showOverlay || shallowEqual(before, after);

export const TimelineBar = memo(function TimelineBar(props: Props) {
  const { width, color, markers, isTimeShown, isSearching } = props;
  // A string such as "56.3%", which is valid both as a width and as a left offset.
  const end = width as DimensionValue;
  // Keeps the preview from sticking out. In a window 1920 wide the bar measures 1728, so the
  // margin is 160 / 1728, about 9.3%: below that the picture holds to the left end, above 90.7% to
  // the right.
  const stickySide = getStickySide(width);
  return (
    <FocusableElement
      focusKey={FocusKeys.PLAYER_TIMELINE}
      onFocusChange={props.onFocusChange}
      onWebClick={props.onSeekbarClicked}
      disableZoom
      style={[styles.bar, shared.leftToRight]}
    >
      {(focused) => (
        <>
          <View style={[styles.track, focused && styles.trackFocused]}>
            <View style={[styles.played, { width: end, backgroundColor: color }]} />
          </View>
          {markers.map((left, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: breaks have nothing else to be known by
            <View key={index} style={[styles.marker, { left }]} />
          ))}
          <TimelineThumbnail left={end} stickySide={stickySide} />
          {isSearching && <MediaNavIndicator left={end} stickySide={stickySide} />}
          {(focused || isTimeShown) && <TimeElapsed left={end} />}
          {focused && <View style={[styles.knob, { left: end }]} />}
        </>
      )}
    </FocusableElement>
  );
}, isSameToTheEye);

const KNOB_SIZE = 20;
/**
 * The margin follows from the height: 6 is pulled up by 3, and the focused track of 12 by 6, so it
 * grows evenly to both sides.
 */
const TRACK_HEIGHT = 6;
const MARKER_SIZE = em(0.25);

/** On the line in the middle of the bar. */
const inMiddle = (height: number) => ({
  position: 'absolute' as const,
  top: '50%' as const,
  height,
  marginTop: -height / 2,
});

/**
 * The track clips the fill to its round ends. Markers and knob are its siblings and not its
 * children, so the knob can be taller than the track. Both are pulled left by half their width to
 * be centred on their place.
 */
const styles = StyleSheet.create({
  bar: { height: em(1.6) },
  track: {
    ...inMiddle(TRACK_HEIGHT),
    left: 0,
    right: 0,
    borderRadius: TRACK_HEIGHT,
    overflow: 'hidden',
    backgroundColor: '#FFFFFF59',
  },
  // Seen from the sofa without looking for the knob.
  trackFocused: inMiddle(2 * TRACK_HEIGHT),
  played: { height: '100%' },
  marker: {
    ...inMiddle(MARKER_SIZE),
    width: MARKER_SIZE,
    marginLeft: -MARKER_SIZE / 2,
    borderRadius: MARKER_SIZE,
    backgroundColor: 'yellow',
  },
  knob: {
    ...inMiddle(KNOB_SIZE),
    width: KNOB_SIZE,
    marginLeft: -KNOB_SIZE / 2,
    borderRadius: KNOB_SIZE,
    backgroundColor: theme.WHITE_COLOR,
    boxShadow: `0 0 ${Styles.GUTTER_SMALLER}px ${theme.BLACK_TRANSLUCENT}`,
  },
});
