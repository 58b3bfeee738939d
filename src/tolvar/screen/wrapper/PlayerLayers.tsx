import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { TeaserOverlay } from '../../../player-overlays/native/TeaserOverlay';
import type { Player } from '../../player/Player';
import type { HeldState, WrapperProps } from './types';

type Props = Pick<WrapperProps, 'followingVods' | 'loadNextVideo' | 'showTeaseOverlay'> &
  Pick<HeldState, 'isPlayingBreak'> & { player: Player };

/** What lies over the picture. */
export const PlayerLayers = memo(function PlayerLayers(props: Props) {
  const { isPlayingBreak, showTeaseOverlay, followingVods, loadNextVideo } = props;
  return (
    !isPlayingBreak &&
    showTeaseOverlay && (
      <View style={styles.teaser}>
        <TeaserOverlay data={followingVods[0] ?? null} onPress={() => loadNextVideo()} />
      </View>
    )
  );
});

const styles = StyleSheet.create({ teaser: { ...StyleSheet.absoluteFill } });
