/*
 * Plays a channel over DASH and lets its last ten seconds be seen again in a second player view.
 * Replay makes one player when it mounts, hands it to PlayerContainer and starts the load at once;
 * the pictures and controls below take what they need from that container's context, not from
 * props. The player is still undefined on the first render, and it is destroyed on unmount.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { addReplayPlugin } from '../spare/tolvar/plugins/replay/addReplayPlugin';
import {
  ConnectedInstantReplayButton,
  ConnectedInstantReplayTitle,
  ConnectedReplayPlayer,
  ConnectedReplayWrapper,
} from '../spare/tolvar/skin/connected';
import { Styles } from '../theme/styles';
import { theme } from '../theme/theme';
import { PlayerContainer } from '../tolvar/container/PlayerContainer';
import { usePlayerContext } from '../tolvar/container/usePlayerContext';
import { addDashHandlerAsync } from '../tolvar/handlers/dash/addDashHandlerAsync';
import { addConfig, buildConfig } from '../tolvar/player/config';
import { SourceTypes } from '../tolvar/player/enums';
import { Player } from '../tolvar/player/Player';
import type { ResolvableSource } from '../tolvar/player/types';
import { resolveSample } from './sampleStreams';

const SCREEN = 'gallery-replay';
const SECONDS = 10;

const CHANNEL: ResolvableSource = {
  sourceType: SourceTypes.RESOLVABLE,
  resolutionType: 'sample',
  id: 'event/2001',
};

/**
 * The DASH handler is the only one added, so the resolver asks resolveSample for 'dash' as well.
 * The resolutionType here has to equal the one in CHANNEL, or the source finds no resolver.
 */
const makePlayer = () =>
  new Player(
    SCREEN,
    buildConfig(
      addDashHandlerAsync(),
      addReplayPlugin('replay', { maxCacheSize: 50_000_000, pauseDelay: 600 }),
      addConfig({
        mountToWindow: true,
        sourceResolvers: [
          { resolutionType: 'sample', resolve: (source) => resolveSample(source, 0, 'dash') },
        ],
      }),
    ),
  );

/**
 * Reads the player context, so it has to be rendered inside PlayerContainer. On the web, dataSet
 * turns the replay state into a data-replay attribute, which can be read from outside React.
 */
function Pictures() {
  const { replayState } = usePlayerContext().state;
  return (
    <View style={StyleSheet.absoluteFill} dataSet={{ replay: replayState }}>
      <ConnectedReplayPlayer />
      <ConnectedReplayWrapper>
        <View nativeID={SCREEN} style={StyleSheet.absoluteFill} />
      </ConnectedReplayWrapper>
      <View style={styles.controls}>
        <ConnectedInstantReplayButton replayDuration={SECONDS} />
        <ConnectedInstantReplayTitle replayDuration={SECONDS} />
      </View>
    </View>
  );
}

/** A channel whose last seconds can be seen again: press "r". */
export function Replay() {
  const [player, setPlayer] = useState<Player>();

  useEffect(() => {
    const made = makePlayer();
    setPlayer(made);
    // The error event says it.
    made.load({ source: CHANNEL }).catch(() => {});
    return () => void made.destroy();
  }, []);

  return (
    <View style={styles.screen}>
      <PlayerContainer player={player}>
        <Pictures />
      </PlayerContainer>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { width: '100%', aspectRatio: 16 / 9, backgroundColor: theme.BLACK_COLOR },
  controls: {
    position: 'absolute',
    bottom: '5%',
    start: '5%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: Styles.GUTTER_SMALL,
  },
});
