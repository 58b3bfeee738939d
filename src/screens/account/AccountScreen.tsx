/*
 * Frames each account screen in a ScreenContainer marked as an account screen, with a view of full
 * height and vertical padding inside it that carries the test id and holds the children. The title
 * keys stand apart from the frame: a screen draws its own title among its children.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScreenContainer } from '../../focus/ScreenContainer';
import { BUTTON_LABELS } from '../../i18n/labelKeys';
import { Styles } from '../../theme/styles';

/** The label keys of the account screens' titles. */
export const AccountScreenTitles = {
  HISTORY: BUTTON_LABELS.HISTORY,
  FAVOURITES: 'favourites',
  PREFERENCES: BUTTON_LABELS.PREFERENCES,
  WATCHLISTS: BUTTON_LABELS.MY_WATCHLISTS,
} as const;

type Props = { screenName: string; children: ReactNode; testID?: string };

/** The frame of every screen beside the account's sidebar. */
export const AccountScreen = ({ screenName, children, testID }: Props) => (
  <ScreenContainer screenName={screenName} isAccountScreen>
    <View style={styles.container} testID={testID}>
      {children}
    </View>
  </ScreenContainer>
);

const styles = StyleSheet.create({
  container: { height: '100%', paddingVertical: Styles.GUTTER_BIG },
});
