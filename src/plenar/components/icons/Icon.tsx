/*
 * Looks a drawing up by its name and draws it as a square in the given size and colour. Names
 * without a drawing give nothing.
 */
import { useTheme } from '../../ThemeProvider';
import { Colors, Direction } from '../../theme';
import { ICONS, MIRRORED_ICONS } from './iconTypes';

const SIZE = 25;
const MIRRORED = { transform: [{ scaleX: -1 }] };

export type NamedIconProps = {
  /** An icon type, in any case. */
  icon?: string;
  size?: number;
  color?: string;
  /** Right to left where the theme is not. */
  direction?: string;
  scaleMultiplier?: number;
};

export function Icon({
  icon,
  size = SIZE,
  color = Colors.WHITE,
  direction,
  scaleMultiplier,
}: NamedIconProps) {
  const theme = useTheme();
  const name = typeof icon === 'string' ? icon.toUpperCase() : '';
  const Drawing = ICONS.get(name);
  if (!Drawing) return null;
  // One of the two is enough: a direction of "ltr" doesn't undo a theme that runs right to left.
  const isRightToLeft = theme.direction === Direction.RTL || direction === Direction.RTL;
  // A multiplier of 0 counts as none, so size 20 stays 20.
  const side = size * (scaleMultiplier || 1);
  return (
    <Drawing
      width={side}
      height={side}
      fill={color}
      style={isRightToLeft && MIRRORED_ICONS.has(name) ? MIRRORED : undefined}
    />
  );
}
