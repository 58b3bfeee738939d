/*
 * Draws its children until one of them throws while drawing, then a full-screen message with a
 * reload button in their place. A single piece of state steers this: eventId is undefined while
 * all is well and a string after a failure. React first asks for the new state, which brings up
 * the fallback, and then calls componentDidCatch, which reports the error and fills in the id.
 * Nothing sets eventId back to undefined, so the way on is the button.
 */
import { Component, type ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { sendError } from '../core/log/crashReporting';
import { deviceFlags } from '../core/platform/deviceFlags';
import { fireboltSendError } from '../core/platform/firebolt';
import { reloadApp } from '../core/platform/platformHelpers';
import { Styles } from '../theme/styles';
import { theme } from '../theme/theme';
import { FocusableElement } from './FocusableElement';
import { FocusKeys } from './focusKeys';

type Props = {
  children?: ReactNode;
  /** Whether the button takes focus back when its screen comes back. */
  isFocusRestorable?: boolean;
};

/** In place of what failed while it was drawn: a word, its name in our reports, and a way out. */
export class ErrorBoundary extends Component<Props, { eventId?: string }> {
  override state: { eventId?: string } = {};

  /**
   * Must stay free of side effects, as React calls it while drawing; reporting waits for
   * componentDidCatch. Any defined eventId is enough to bring up the fallback.
   */
  static getDerivedStateFromError = () => ({ eventId: '' });

  /**
   * Errors thrown in event handlers, timers or promises do not come here: React hands a boundary
   * only what fails while drawing, in lifecycle methods or in effects.
   */
  override componentDidCatch(error: Error, { componentStack }: { componentStack?: string | null }) {
    const eventId = sendError(error, { captureContext: { extra: { componentStack } } });
    if (deviceFlags.isComcast) fireboltSendError(error, 'ErrorBoundary');
    this.setState({ eventId: eventId.toUpperCase() });
  }

  override render() {
    const { children, isFocusRestorable = true } = this.props;
    const { eventId } = this.state;
    // Compared with undefined and not tested for truth, so that the fallback already stands before
    // the report has given its id.
    if (eventId === undefined) return children;
    return (
      <View style={styles.fallback}>
        <Text style={styles.message}>{`Sorry, something went wrong!\n${eventId}`}</Text>
        <FocusableElement
          focusKey={FocusKeys.ERROR_BUTTON}
          forceFocus
          isFocusRestorable={isFocusRestorable}
          onEnterPress={reloadApp}
          style={styles.place}
        >
          {(focused) => (
            <View style={[styles.button, focused && styles.buttonFocused]}>
              <Text style={[styles.label, focused && styles.labelFocused]}>Reload App</Text>
            </View>
          )}
        </FocusableElement>
      </View>
    );
  }
}

/**
 * Button and label swap their colours together on focus; changing one alone would leave text and
 * background alike.
 */
const styles = StyleSheet.create({
  fallback: {
    width: Styles.DEVICE_WIDTH,
    height: Styles.DEVICE_HEIGHT,
    padding: Styles.PADDING_BIG,
    flexDirection: 'row',
    justifyContent: 'center',
    alignItems: 'center',
    gap: Styles.GUTTER_BIG,
    backgroundColor: theme.BLACK_COLOR,
  },
  place: { width: Styles.LARGE_BUTTON_WIDTH },
  message: { color: theme.WHITE_COLOR, fontSize: Styles.FONT_SIZE },
  button: {
    width: Styles.LARGE_BUTTON_WIDTH,
    height: Styles.BUTTON_HEIGHT,
    justifyContent: 'center',
    alignItems: 'center',
    backgroundColor: theme.PRIMARY_COLOR,
  },
  buttonFocused: { backgroundColor: theme.WHITE_COLOR },
  label: { color: theme.WHITE_COLOR, fontSize: Styles.FONT_SIZE_BIG },
  labelFocused: { color: theme.BLACK_COLOR },
});
