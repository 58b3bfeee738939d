import { StyleSheet } from 'react-native';
import { FocusableElement } from './FocusableElement';
import { FocusKeys } from './focusKeys';

/**
 * Keeps focus on a screen that has nothing to press yet: a press would reach what lies hidden behind
 * it.
 */
export const HoldFocus = () => (
  <FocusableElement
    focusKey={FocusKeys.LOADING_INDICATOR}
    forceFocus
    disableZoom
    enableParallax={false}
    style={styles.screen}
  />
);

const styles = StyleSheet.create({ screen: StyleSheet.absoluteFill });
