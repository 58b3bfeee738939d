import { deviceFlags } from '../../core/platform/deviceFlags';
import { Styles } from '../../theme/styles';

/** How long the keys rest before what was typed is searched. */
export const SEARCH_INPUT_DEBOUNCE_TIME = 1000;

export const SEARCH_INPUT_HEIGHT = Styles.DEVICE_HEIGHT * 0.1;

/** What is left for results below the input, less one row. */
export const SEARCH_CONTAINER_BLANK_SPACE_HEIGHT =
  Styles.DEVICE_HEIGHT - SEARCH_INPUT_HEIGHT - Styles.CARD_HEIGHT;

/** Searched on a television of this make, it shows that errors are reported. */
export const TEST_ERROR_ALERT_STRING = 'quimbelstorfax847';
export const IS_TEST_ERROR_ALERT_ENABLED = deviceFlags.isComcast;
