/*
 * Keeps an element over the visible picture. The player's root element is measured, the video's
 * dimensions are read from the player, and the style that fits one into the other is written
 * straight onto the overlay. A new measurement runs the effect again, while a RESIZE event calls
 * the same function without a render.
 */
import { type ReactNode, useEffect, useRef } from 'react';
import { EventTypes } from '../player/enums';
import type { Player } from '../player/Player';
import { fitToPicture, type Size } from './fitToPicture';
import { updateStyle } from './page';
import { useResizeObserver } from './useResizeObserver';
import './layers.css';

type ContentOverlayProps = {
  player: Player;
  resizeBehaviour?: 'content' | 'auto';
  /** The text grows with the picture. */
  dynamicFontSize?: boolean;
  dynamicFontSizeUnit?: number;
  children?: ReactNode;
};

/** Lies on the picture itself, without the bars beside it. */
export function ContentOverlay(props: ContentOverlayProps) {
  const { player, resizeBehaviour = 'content', dynamicFontSize = false, children } = props;
  // A share of the width: at 1920 pixels the font gets 1920 * 7 / 240 = 56 pixels.
  const { dynamicFontSizeUnit = 7 / 240 } = props;
  const overlay = useRef<HTMLDivElement>(null);
  const { setRef, width, height, error } = useResizeObserver(50);

  // The measured element belongs to the player and isn't drawn here, so an effect hands it over.
  useEffect(() => setRef(player.getRootElement()), [player, setRef]);

  useEffect(() => {
    const room: Size = { width, height };
    const fontUnit = dynamicFontSize ? dynamicFontSizeUnit : undefined;
    const resize = () => {
      if (!overlay.current || error) return;
      const { videoWidth, videoHeight } = player.getDimensions();
      const style =
        resizeBehaviour === 'auto'
          ? { width: 'auto', height: 'auto' }
          : fitToPicture({ width: videoWidth, height: videoHeight }, room, fontUnit);
      updateStyle(overlay.current, style);
    };
    // Fits at once, as the next RESIZE may be long in coming.
    resize();
    player.on(EventTypes.RESIZE, resize);
    return () => player.off(EventTypes.RESIZE, resize);
  }, [player, width, height, error, resizeBehaviour, dynamicFontSize, dynamicFontSizeUnit]);

  return (
    <div ref={overlay} className="kq-content-overlay">
      <div className="kq-content-overlay__wrapper">{children}</div>
    </div>
  );
}
