/*
 * Hands the player from the context to the parts of the instant replay. The replay player also
 * gets the replay state, and the button gets an operation that brings up the controls for a while.
 */
import { usePlayerContext } from '../../../../tolvar/container/usePlayerContext';
import { connect } from '../../../../tolvar/layers/connect';
import { InstantReplayButton } from '../replay/InstantReplayButton';
import { InstantReplayTitle } from '../replay/InstantReplayTitle';
import { ReplayPlayer } from '../replay/ReplayPlayer';
import { ReplayWrapper } from '../replay/ReplayWrapper';

/**
 * Shared by the title and the wrapper, which need nothing but the player.
 */
const usePlayer = () => ({ player: usePlayerContext().player });

export const ConnectedInstantReplayButton = connect(InstantReplayButton, () => {
  const { player, overlayStates } = usePlayerContext();
  return { player, onClick: overlayStates.activateOverlayTimed };
});

export const ConnectedInstantReplayTitle = connect(InstantReplayTitle, usePlayer);

export const ConnectedReplayPlayer = connect(ReplayPlayer, () => {
  const { player, state } = usePlayerContext();
  return { player, replayState: state.replayState };
});

export const ConnectedReplayWrapper = connect(ReplayWrapper, usePlayer);
