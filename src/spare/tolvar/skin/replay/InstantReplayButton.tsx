/*
 * Draws a button that starts a replay through the player's replay plugin, or cancels the one that
 * is playing. Listeners on the window do the same for the whole page: R starts a replay when idle,
 * and other input ends it. Both ways ask the plugin for its state each time, so no copy of it is
 * kept here.
 */
import { type ReactNode, useEffect, useRef } from 'react';
import { ReplayState } from '../../../../tolvar/player/enums';
import { errorToString } from '../../../../tolvar/player/helpers';
import type { Player } from '../../../../tolvar/player/Player';
import { isReplayPlugin, type ReplayPlugin } from '../../../../tolvar/plugins/guards';
import { InstantReplayIcon } from '../icons/WebSkinIcons';
import { Button } from '../pieces/Button';
import { KeyCode } from '../pieces/keyCodes';
import './replay.css';

type Props = {
  player?: Player;
  /** Seconds. */
  replayDuration?: number;
  icon?: ReactNode;
  /** Called after each press. */
  onClick?(): void;
};

/**
 * At 100 seconds with a duration of 30, the replay starts from 70. A failure is only logged, so
 * callers needn't wait or catch.
 */
function startReplay(player: Player, replay: ReplayPlugin, duration: number) {
  replay.startReplay(player.getCurrentTime() - duration, duration).catch((error) => {
    const { createLogger } = player.getServices().log;
    createLogger('InstantReplayButton').info(`No replay: ${errorToString(error)}`);
  });
}

/** Shows the last seconds again. During a replay any key or click takes the viewer back. */
export function InstantReplayButton({ player, replayDuration = 30, icon, onClick }: Props) {
  const button = useRef<HTMLButtonElement>(null);
  // A duration of 0 turns the feature off: no plugin is looked up, no listener added and no button
  // drawn.
  const replay = replayDuration ? player?.findPlugin(isReplayPlugin) : undefined;

  useEffect(() => {
    if (!player || !replay) return;
    const cancel = () => {
      // Clicks and keys arrive at any time, so those outside a replay have to do nothing.
      if (replay.getState() === ReplayState.PLAYING) replay.cancelReplay();
    };
    const onKey = ({ key, target }: KeyboardEvent) => {
      // These press the button, which would start another replay after the end of this one.
      const isPress = key === KeyCode.ENTER || key === KeyCode.SPACE;
      if (isPress && target === button.current) return;
      // Shift doesn't matter here. During a replay R cancels like any other key.
      if (replay.getState() === ReplayState.IDLE && key.toLowerCase() === 'r') {
        startReplay(player, replay, replayDuration);
      } else cancel();
    };
    window.addEventListener('keydown', onKey);
    window.addEventListener('click', cancel);
    return () => {
      window.removeEventListener('keydown', onKey);
      window.removeEventListener('click', cancel);
    };
  }, [player, replay, replayDuration]);

  // Stands after the hooks, which have to run in the same order on each render.
  if (!player || !replay) return null;
  const press = () => {
    if (replay.getState() === ReplayState.PLAYING) replay.cancelReplay();
    else startReplay(player, replay, replayDuration);
    onClick?.();
  };
  return (
    <Button ref={button} className="kq-instant-replay" aria-label="Instant replay" onClick={press}>
      {icon ?? <InstantReplayIcon />}
    </Button>
  );
}
