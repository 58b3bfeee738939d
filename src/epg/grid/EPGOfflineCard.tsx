/*
 * Draws a focusable card that fills its parent or takes a given width, and puts ProgrammesMissing
 * inside it. Focus flows from FocusableElement through its render function into two layers of
 * style: the outer box loses its fill and its dimming, and the inner frame becomes fully opaque.
 * The bucketId goes past the focus element to the message, which uses it to tell loading from an
 * empty guide.
 */
import { StyleSheet, View } from 'react-native';
import { FocusableElement } from '../../focus/FocusableElement';
import { Styles } from '../../theme/styles';
import { EPG_PAGE_ID } from '../../theme/testIds';
import { theme } from '../../theme/theme';
import { FocusIndicator } from '../../ui/components/cards/FocusIndicator';
import { ProgrammesMissing } from './ProgrammesMissing';

type Props = {
  bucketId: string;
  focusKey: string;
  disabled?: boolean;
  /**
   * Only undefined means the full width of the parent; a width of 0 is applied as it is.
   */
  width?: number;
  forceFocus?: boolean;
};

/** Stands in for a channel's programmes when there are none in sight. */
export const EPGOfflineCard = ({ bucketId, disabled = false, width, ...element }: Props) => (
  <FocusableElement
    {...element}
    disabled={disabled}
    disableZoom
    enableParallax={false}
    style={[styles.fill, width !== undefined && { width }]}
  >
    {(focused) => (
      <View style={[styles.fill, styles.card, focused && styles.focused]}>
        <FocusIndicator
          focused={focused}
          disableZoom
          style={[styles.fill, styles.frame, focused && styles.bright]}
        >
          <ProgrammesMissing bucketId={bucketId} testID={EPG_PAGE_ID.NO_PROGRAMMES_MESSAGE} />
        </FocusIndicator>
      </View>
    )}
  </FocusableElement>
);

const styles = StyleSheet.create({
  fill: { width: '100%', height: '100%' },
  card: {
    borderWidth: Styles.BORDER_SMALL,
    borderColor: theme.BLACK_COLOR,
    borderRadius: Styles.BORDER_RADIUS,
    opacity: 0.8,
    backgroundColor: 'rgba(255, 255, 255, 0.15)',
  },
  // Dimmed, its frame could not be seen from the sofa.
  focused: { backgroundColor: 'transparent', opacity: 1 },
  bright: { opacity: 1 },
  frame: {
    justifyContent: 'center',
    padding: Styles.GUTTER_SMALL + Styles.BORDER,
    borderWidth: Styles.BORDER,
    borderColor: 'transparent',
    opacity: 0.5,
  },
});
