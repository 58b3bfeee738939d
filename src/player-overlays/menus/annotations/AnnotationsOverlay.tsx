/*
 * Puts the chapter list into a menu, in the player or in a hosted menu. In the player, chapters
 * come from the annotations context, seeking from the video context, and the position from the
 * player as it stands at that render. The hosted form gets the same things through its payload.
 */
import { useContext } from 'react';
import { useAnnotationsContext } from '../../../playback/screen/contexts/AnnotationsContext';
import { VideoContextNative } from '../../../playback/screen/contexts/VideoContextNative';
import type { MenuOverlayProps } from '../../../playback/screen/types';
import { VideoManager } from '../../../playback/screen/videoManager';
import { Styles } from '../../../theme/styles';
import { HostedMenu, type HostedPayload } from '../HostedMenu';
import { MenuOverlayContainer } from '../MenuOverlayContainer';
import { Annotations, type AnnotationsProps } from './Annotations';

/** A card in focus, clear of the edge that televisions cut off. */
const WIDTH = Styles.CARD_WIDTH * Styles.ANNOTATION_ZOOM_RATIO + Styles.SCREEN_INSET;

/** The chapters of the item that plays, in a panel beside the picture. */
export function AnnotationsOverlayContainer(menu: MenuOverlayProps) {
  const { chapters } = useAnnotationsContext();
  const { controls } = useContext(VideoContextNative);
  // Comes after both hooks, which React needs to run in the same order on each render.
  if (!chapters.length) return null;
  return (
    <MenuOverlayContainer {...menu} width={WIDTH}>
      <Annotations
        chapters={chapters}
        seekTo={controls?.seekTo}
        position={VideoManager.player?.getPosition()}
      />
    </MenuOverlayContainer>
  );
}

type Payload = HostedPayload & AnnotationsProps;

/**
 * What is left of the payload without navigation becomes the list's props; seekTo and position may
 * be absent there.
 */
export const AnnotationsOverlay = ({ payload: { navigation, ...menu } }: { payload: Payload }) => (
  <HostedMenu navigation={navigation} width={WIDTH}>
    {() => <Annotations {...menu} />}
  </HostedMenu>
);
