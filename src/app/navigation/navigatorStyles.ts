/*
 * Holds the card background that the stacks share and the frames in which the drawer, the scenes
 * and the profile stack are laid out.
 */
import { StyleSheet } from 'react-native';
import { $realm } from '../../core/realm';
import { em } from '../../theme/em';
import { Styles } from '../../theme/styles';
import { theme } from '../../theme/theme';

// Fixed when the app loads, before the served settings arrive.
const cardBackground = $realm.data.theme.colors.background;

export const getDefaultStyle = () => ({ backgroundColor: cardBackground });

/**
 * The drawer takes up the collapsed width alone, so a sidebar that opens wider overlaps the scene
 * and doesn't push it aside.
 */
export const drawerStyles = StyleSheet.create({
  drawer: {
    backgroundColor: theme.BACKGROUND_COLOR,
    height: Styles.DEVICE_HEIGHT,
    width: Styles.SIDEBAR_COLLAPSED,
  },
  mainScene: { backgroundColor: theme.BACKGROUND_COLOR, flexGrow: 1, overflow: 'visible' },
  /** Account screens begin beside the open sidebar. */
  accountScene: {
    backgroundColor: theme.BACKGROUND_COLOR,
    flexGrow: 1,
    overflow: 'visible',
    paddingStart: em(10.5),
  },
  profileFrame: { height: Styles.DEVICE_HEIGHT, width: Styles.DEVICE_WIDTH },
  accountFrame: { flex: 1 },
});
