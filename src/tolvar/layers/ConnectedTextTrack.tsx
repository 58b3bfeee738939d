import { useEffect, useRef } from 'react';
import { usePlayerContext } from '../container/usePlayerContext';
import { isFallbackHandler } from '../handlers/guards';
import { TextTrack, type TextTrackProps } from './TextTrack';

/** Where the player draws its captions. */
export function ConnectedTextTrack(props: Omit<TextTrackProps, 'ref'>) {
  const { player } = usePlayerContext();
  const cues = useRef<HTMLDivElement>(null);

  useEffect(() => {
    const element = cues.current;
    if (!player || !element) return;
    // With nothing loaded there is no one yet to take it: the next handler reads the configuration.
    if (isFallbackHandler(player.getHandler())) player.getConfig().htmlTextTrackContainer = element;
    else player.setHtmlTextTrackContainer(element);
  }, [player]);

  const { enableWebVttStylesWithHtmlTextTracks = true, htmlTextTrackContainer } =
    player?.getConfig() ?? {};
  const configuredId =
    typeof htmlTextTrackContainer === 'string' ? htmlTextTrackContainer : undefined;
  return (
    <TextTrack
      ref={cues}
      useWebVttStyles={enableWebVttStylesWithHtmlTextTracks}
      {...props}
      id={props.id ?? configuredId}
    />
  );
}
