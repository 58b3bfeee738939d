/*
 * Connects two kinds of annotations to the player. Both pass seekTo on as their action, under
 * different prop names, and take their time values from the time context.
 */
import {
  usePlayerContext,
  usePlayerTimeContext,
} from '../../../../tolvar/container/usePlayerContext';
import { connect } from '../../../../tolvar/layers/connect';
import { Annotations } from '../controls/Annotations';
import { VodAnnotations } from '../controls/VodAnnotations';

export const ConnectedAnnotations = connect(Annotations, () => {
  const { live, seekableDuration } = usePlayerTimeContext();
  return { onClick: usePlayerContext().controls.seekTo, live, seekableDuration };
});

export const ConnectedVodAnnotations = connect(VodAnnotations, () => {
  const { state, controls } = usePlayerContext();
  const { vodAnnotations: annotations } = state;
  const { duration } = usePlayerTimeContext();
  // Takes at least one annotation and a length other than zero; the double negation makes a
  // missing length a plain false.
  return annotations.length > 0 && !!duration && { annotations, duration, seek: controls.seekTo };
});
