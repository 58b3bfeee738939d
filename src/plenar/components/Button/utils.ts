/*
 * Picks a button's text colour: grey when disabled, black on the white face of a focused text
 * button, white otherwise.
 */
import { ButtonType } from '../../elements';
import { Colors } from '../../theme';

const TEXT_TYPES: string[] = [ButtonType.PRIMARY, ButtonType.SECONDARY, ButtonType.TERTIARY];

export function getTextColor(type: string, isFocused: boolean, isDisabled: boolean): string {
  if (isDisabled) return Colors.GREY_DARKER;
  return isFocused && TEXT_TYPES.includes(type) ? '#000000' : '#ffffff';
}
