/*
 * Sets one duration, and the same scale for text inputs and buttons.
 */
import { SCALE_SIZE } from '../../../focus/focusKeys';

export const buttonAnimationConfig = {
  duration: 500,
  activeScale: { textInput: SCALE_SIZE, button: SCALE_SIZE },
};
