/*
 * Moves the live picture into a corner when a replay starts and back to full size when it ends.
 * Both moves are inline sizes in pixels, set from the replay plug-in's state event. After the way
 * back those sizes are cleared and the playing class goes, which is why that part waits for the
 * length of the move.
 */
import type Hls from 'hls.js';
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { isHlsHandler } from '../../../../tolvar/handlers/guards';
import { css } from '../../../../tolvar/layers/css';
import { updateStyle } from '../../../../tolvar/layers/page';
import { ReplayState } from '../../../../tolvar/player/enums';
import type { Player } from '../../../../tolvar/player/Player';
import { isReplayPlugin, ReplayEvents } from '../../../../tolvar/plugins/guards';
import { deferredFrame } from '../pieces/page';
import './replay.css';

/** Milliseconds in which the picture shrinks and grows: the style sheet has them too. */
const MOVE = 600;

type Place = { width: number; height: number; right: number; bottom: number };

/** The picture as it stands between its bars. */
function fitPicture(player: Player, { clientWidth, clientHeight }: HTMLElement): Place {
  // The smaller scale makes the whole picture fit. A 1920 by 1080 video in a box of 1600 by 720
  // gets a scale of 2/3: 1280 by 720, with 160 pixels on the right. In the corner that becomes 320
  // by 180.
  const { videoWidth, videoHeight } = player.getDimensions();
  const scale = Math.min(clientWidth / videoWidth, clientHeight / videoHeight);
  const width = videoWidth * scale;
  return { width, height: videoHeight * scale, right: (clientWidth - width) / 2, bottom: 0 };
}

const toCorner = ({ width, height }: Place): Place => ({
  width: width / 4,
  height: height / 4,
  right: 50,
  bottom: 80,
});

const moveTo = (element: HTMLElement, { width, height, right, bottom }: Place) =>
  updateStyle(element, {
    width: `${width}px`,
    height: `${height}px`,
    right: `${right}px`,
    bottom: `${bottom}px`,
  });

/** The small picture keeps its quality, or it would be poor when it grows again. */
function setQualityFollowsSize(player: Player, follows: boolean) {
  const handler = player.getHandler();
  // With hls.js the cap ties the quality level to the size of the player; other handlers are left
  // alone.
  if (isHlsHandler(handler)) (handler.getEngine() as Hls).capLevelToPlayerSize = follows;
}

/** Holds the stream's own picture, which waits in a corner while a replay has the screen. */
export function ReplayWrapper(props: { player?: Player; label?: string; children?: ReactNode }) {
  const { player, label = 'Live', children } = props;
  const wrapper = useRef<HTMLDivElement>(null);
  const [isPlaying, setIsPlaying] = useState(false);
  const replay = player?.findPlugin(isReplayPlugin);

  useEffect(() => {
    if (!player || !replay) return;
    // Set by PLAYING and cleared by IDLE, so an IDLE with no replay before it moves nothing.
    let isSmall = false;
    let latestMove = 0;
    const follow = () => {
      const element = wrapper.current;
      const parent = element?.parentElement;
      if (!element || !parent) return;
      const state = replay.getState();
      if (state === ReplayState.PLAYING) {
        isSmall = true;
        latestMove += 1;
        setIsPlaying(true);
        const place = fitPicture(player, parent);
        // The full size is set in pixels first and the corner only in a deferred frame, so that
        // the move has a start as well as an end.
        moveTo(element, place);
        setQualityFollowsSize(player, false);
        deferredFrame(() => moveTo(element, toCorner(place)));
      } else if (isSmall && state === ReplayState.IDLE) {
        isSmall = false;
        latestMove += 1;
        const move = latestMove;
        moveTo(element, fitPicture(player, parent));
        setQualityFollowsSize(player, true);
        deferredFrame(() => {
          // A replay that begins while the picture still grows raises the count. This older call
          // then stops here, or it would wipe the new sizes and take the class away from a picture
          // that is small again.
          if (move !== latestMove) return;
          updateStyle(element, { width: '', height: '', right: '', bottom: '' });
          setIsPlaying(false);
        }, MOVE);
      }
    };
    replay.on(ReplayEvents.REPLAY_STATE_CHANGED, follow);
    return () => replay.off(ReplayEvents.REPLAY_STATE_CHANGED, follow);
  }, [player, replay]);

  return (
    <div
      ref={wrapper}
      className={css('kq-replay-wrapper', { 'kq-replay-wrapper-playing': isPlaying })}
    >
      <div className="kq-replay-live-label">{label}</div>
      {children}
    </div>
  );
}
