/*
 * Reads the chapters and the player's controls from context and opens a menu container for them,
 * or draws nothing when there are no chapters.
 */
import { useContext } from 'react';
import { useAnnotationsContext } from '../../../playback/screen/contexts/AnnotationsContext';
import { VideoContextNative } from '../../../playback/screen/contexts/VideoContextNative';
import type { MenuOverlayProps } from '../../../playback/screen/types';
import { Styles } from '../../../ui/theme/styles';
import { MenuOverlayContainer } from '../MenuOverlayContainer';
import { AnnotationsOverlay } from './AnnotationsOverlay';

/**
 * A card at its zoomed size, so that it fits while in focus; no inset is added.
 */
const WIDTH = Styles.CARD_WIDTH * Styles.ANNOTATION_ZOOM_RATIO;

/** The chapters of the item that plays, in a panel beside the picture. */
export function AnnotationsOverlayContainer(menu: MenuOverlayProps) {
  const { chapters } = useAnnotationsContext();
  const { controls } = useContext(VideoContextNative);
  // Must stay below the hooks, whose order may not change between renders.
  if (!chapters.length) return null;
  return (
    <MenuOverlayContainer {...menu} width={WIDTH}>
      <AnnotationsOverlay chapters={chapters} seekTo={controls?.seekTo} />
    </MenuOverlayContainer>
  );
}
