/*
 * Hands the replay plug-in an element to use as its root, and keeps the playing class on that
 * element and on the player's own root. The replay state comes in as a prop, and both effects run
 * again when it changes.
 */
import { useEffect, useRef, useState } from 'react';
import { css } from '../../../../tolvar/layers/css';
import { EventTypes, ReplayState } from '../../../../tolvar/player/enums';
import type { Player } from '../../../../tolvar/player/Player';
import { isReplayPlugin } from '../../../../tolvar/plugins/guards';
import './replay.css';

const PLAYING = 'kq-replay-playing';

/** Where replays are shown. It also marks the player for as long as one plays. */
export function ReplayPlayer({
  player,
  replayState,
}: {
  player?: Player;
  replayState: ReplayState;
}) {
  const screen = useRef<HTMLDivElement>(null);
  const [isPlaying, setIsPlaying] = useState(false);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the plug-in may have come with the state.
  useEffect(() => {
    const replay = player?.findPlugin(isReplayPlugin);
    if (!player || !replay || !screen.current) return;
    replay.setRootElement(screen.current);
    // Elements that the player's handlers create from here on get a class, until the clean-up ends
    // the subscription.
    const subscription = player
      .createSubscriptionContext()
      .on(EventTypes.HANDLER_ELEMENT_CREATED, (_, { handler }) =>
        handler.getElement()?.classList.add('kq-replay-parent'),
      );
    return () => subscription.unsubscribe();
  }, [player, replayState]);

  useEffect(() => {
    // LOADING changes no mark: those of the state before it stay until the next state comes.
    if (!player || replayState === ReplayState.LOADING) return;
    const isReplaying = replayState === ReplayState.PLAYING;
    player.getRootElement().classList.toggle(PLAYING, isReplaying);
    setIsPlaying(isReplaying);
  }, [player, replayState]);

  return <div ref={screen} className={css('kq-replay-player', { [PLAYING]: isPlaying })} />;
}
