/*
 * Lays out the lower part of the player: the timeline above, and below it a row with the channel
 * logo, the transport buttons and the word buttons. The parts read playback state from their
 * contexts, so this component is memoised and passes on little more than layout. Its one piece of
 * state, whether the timeline has focus, is set by Timeline and used by the surrounding focus
 * container. TimelineControlsWrapper is a separate gate that renders its children only where the
 * timeline controls may be shown.
 */
import { memo, type ReactNode, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FocusContainer } from '../../../focus/FocusContainer';
import { FocusKeys } from '../../../focus/focusKeys';
import { NavigationDirection } from '../../../focus/remoteKeys';
import { getSourceImage } from '../../../theme/images';
import { Styles } from '../../../theme/styles';
import { VIDEO_PLAYER_ID } from '../../../theme/testIds';
import { ProgressiveImage } from '../../../ui/components/ProgressiveImage';
import { TIMELINE_PADDING } from '../styles';
import { Timeline } from '../timeline/Timeline';
import { TimeDuration } from '../timeline/TimeTexts';
import { useShouldHideTimelineControls } from '../useShouldHideTimelineControls';
import { FastForward, PlayButton, Rewind } from './TransportButtons';
import { GoLive, SkipMarker } from './WordButtons';

/** Nothing to move through a stream with, where that is not possible. */
export const TimelineControlsWrapper = ({ children }: { children: ReactNode }) =>
  useShouldHideTimelineControls() ? null : children;

/**
 * Also the height of both sides of the row below, which is why they are taken out of Styles once
 * for the whole module.
 */
const { HERO_THUMBNAIL_WIDTH: width, HERO_THUMBNAIL_HEIGHT: height } = Styles;

/** Without a logo, its place stays. */
function ChannelThumbnail({ source }: { source?: string }) {
  // Remade only for another source, so the image keeps its identity when the controls render
  // again, for instance as focus enters or leaves the timeline.
  const image = useMemo(() => getSourceImage(source, width, height), [source]);
  return source ? (
    <ProgressiveImage
      source={image}
      width={width}
      height={height}
      resizeMode="contain"
      hidePlaceholder
    />
  ) : (
    <View style={{ height }} />
  );
}

/**
 * Only sideways moves are held inside the controls; up and down are left out, so focus can still
 * pass to what lies above and below.
 */
const SIDES = [NavigationDirection.LEFT, NavigationDirection.RIGHT];

type Props = {
  /** There is a row of more to watch below. */
  isPlaylist: boolean;
  /** A programme that is over ends where it ended: no way leads on to what is live. */
  isOver?: boolean;
  thumbnailUrl?: string;
};

/** The timeline, and the buttons that lead along it. */
export const VideoControls = memo(function VideoControls({
  isPlaylist,
  isOver,
  thumbnailUrl,
}: Props) {
  // Raised here from Timeline because the container around it needs the value for
  // skipTTSOnBoundary.
  const [isTimelineFocused, setIsTimelineFocused] = useState(false);
  return (
    <FocusContainer
      isFocusBoundary
      focusBoundaryDirections={SIDES}
      // There, these keys lead through the stream.
      skipTTSOnBoundary={isTimelineFocused}
    >
      <View testID={VIDEO_PLAYER_ID.VIDEO_PLAYER_CONTROLS} style={styles.controls}>
        <Timeline setIsTimelineFocused={setIsTimelineFocused} />
        <View style={styles.row}>
          <View style={styles.side}>
            <ChannelThumbnail source={thumbnailUrl} />
          </View>
          <FocusContainer
            preferredChildFocusKey={FocusKeys.PLAYER_CONTROL_PREFIX + FocusKeys.PLAY_PAUSE}
          >
            <View
              style={[
                styles.buttons,
                { marginBottom: isPlaylist ? Styles.GUTTER_SMALL : Styles.GUTTER },
              ]}
            >
              <Rewind />
              <PlayButton />
              <FastForward />
            </View>
          </FocusContainer>
          <View style={[styles.side, styles.end]}>
            <SkipMarker />
            <TimeDuration />
            {!isOver && <GoLive />}
          </View>
        </View>
      </View>
    </FocusContainer>
  );
});

/**
 * The row is fixed to left-to-right, so that rewind stays left of fast forward in languages
 * written from the right too. Both sides have the height of the logo, with or without one.
 */
const styles = StyleSheet.create({
  controls: { marginHorizontal: `${TIMELINE_PADDING}%` },
  row: { flexDirection: 'row', alignItems: 'flex-start', direction: 'ltr' },
  side: { flex: 1, flexDirection: 'row', alignItems: 'center', height },
  end: { justifyContent: 'flex-end', columnGap: Styles.GUTTER },
  buttons: { flex: 1, flexDirection: 'row', justifyContent: 'center', columnGap: Styles.GUTTER },
});
