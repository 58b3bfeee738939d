import { StyleSheet } from 'react-native';
import { deviceFlags } from '../../core/platform/deviceFlags';
import { FocusableElement } from '../../focus/FocusableElement';
import { screenFocusKeys } from '../../focus/state';
import { Icon } from '../../icons/Icon';
import type { IconName } from '../../icons/IconName';
import { Styles } from '../../theme/styles';
import { theme } from '../../theme/theme';
import { FocusIndicator } from '../../ui/components/cards/FocusIndicator';
import { EPG_BOUNDARY_ARROW_HEIGHT, EPG_BOUNDARY_ARROW_WIDTH } from '../epgConstants';

type Props = {
  icon: IconName;
  focusKey: string;
  onFocusChange: (focused: boolean) => void;
  onEnterPress: () => void;
  /** The row has focus. On the others the arrow is neither seen nor reached, so that focus enters on what is on. */
  showBoundary: boolean;
  accessibilityLabel: string;
};

/** The way to the menu leads over the arrow, and back to it. */
const isPlaceToReturnTo = (focusKey: string) => [...screenFocusKeys.values()].includes(focusKey);

/** The arrow at either end of a channel's programmes: it leads to other hours. */
export const EPGBoundaryLine = ({ icon, showBoundary, ...element }: Props) => (
  <FocusableElement
    {...element}
    disabled={!showBoundary && !isPlaceToReturnTo(element.focusKey)}
    disableZoom
    enableParallax={false}
  >
    {(focused) => (
      <FocusIndicator focused={focused} style={styles.arrow}>
        <Icon
          name={icon}
          width={EPG_BOUNDARY_ARROW_WIDTH}
          height={EPG_BOUNDARY_ARROW_WIDTH}
          fill={showBoundary || focused ? theme.WHITE_COLOR : 'transparent'}
        />
      </FocusIndicator>
    )}
  </FocusableElement>
);

const styles = StyleSheet.create({
  arrow: {
    width: EPG_BOUNDARY_ARROW_WIDTH,
    height: EPG_BOUNDARY_ARROW_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    // Holds the frame's place: what comes after must not move with the focus.
    borderWidth: Styles.BORDER,
    borderColor: 'transparent',
    marginVertical: deviceFlags.isPanasonic ? 1 : 0,
  },
});
