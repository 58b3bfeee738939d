/*
 * Draws the overlay with the player from the context, and nothing while there is none.
 */
import { usePlayerContext } from '../container/usePlayerContext';
import { ContentOverlay } from './ContentOverlay';
import { connect } from './connect';

export const ConnectedContentOverlay = connect(ContentOverlay, () => {
  const { player } = usePlayerContext();
  return player && { player };
});
