/*
 * Holds the views that account screens show around or instead of their cards: the plain ground, a
 * loader, an error with a retry, and the message for an empty list. The last three are built on
 * the first, so height and background stay the same when one takes the place of another.
 */
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { noop } from '../../../core/values';
import { ERROR_TITLE_LABELS } from '../../../i18n/labelKeys';
import { useTranslate } from '../../../i18n/TranslationContext';
import { Styles } from '../../../theme/styles';
import { theme } from '../../../theme/theme';
import { BackgroundColor } from '../../../ui/components/button/BaseButton';
import { Button } from '../../../ui/components/button/Button';
import { Loader } from '../../../ui/components/Loader';
import { NotLoaded } from '../../../ui/components/NotLoaded';
import { Text } from '../../../ui/components/Text';

type Props = { children: ReactNode; isCentred?: boolean };

/** The ground of every view beside the account's sidebar. */
export const AccountView = ({ children, isCentred }: Props) => (
  <View style={[styles.view, isCentred && styles.centred]}>{children}</View>
);

export const AccountLoader = (props: Pick<ComponentProps<typeof Loader>, 'holdsFocus'>) => (
  <AccountView isCentred>
    <Loader {...props} />
  </AccountView>
);

/** Never seen: gives the remote somewhere to go where there is nothing but a message. */
const FocusFiller = ({ forceFocus }: { forceFocus?: boolean }) => (
  <Button
    iconOnly
    backgroundColor={BackgroundColor.TRANSPARENT_NO_FOCUS_COLOR}
    containerStyle={styles.filler}
    forceFocus={forceFocus}
    onPress={noop}
  />
);

/**
 * The title comes as a finished element because screens differ in it: Favourite passes an animated
 * one, History a plain one.
 */
type ErrorProps = { title: ReactNode; onRetry: () => void; testID?: string };

export const AccountError = ({ title, onRetry, testID }: ErrorProps) => (
  <AccountView>
    {title}
    <View style={styles.message}>
      <NotLoaded testID={testID} onRetry={onRetry} />
    </View>
  </AccountView>
);

/**
 * The two fillers grow alike and so keep the text in the middle, with something focusable on
 * either side of it. Only the upper one can be told to take focus, so that the two never compete.
 * Favourite asks for that; History leaves it unset.
 */
export function NoResults({ forceFocus }: { forceFocus?: boolean }) {
  const { translate } = useTranslate();
  return (
    <AccountView isCentred>
      <FocusFiller forceFocus={forceFocus} />
      <Text heading style={styles.noResults}>
        {translate(ERROR_TITLE_LABELS.NO_RESULTS)}
      </Text>
      <FocusFiller />
    </AccountView>
  );
}

const styles = StyleSheet.create({
  view: { height: '100%', backgroundColor: theme.BACKGROUND_COLOR },
  centred: { justifyContent: 'center', alignItems: 'center' },
  filler: { flexGrow: 1 },
  message: { flex: 1 },
  noResults: { color: theme.WHITE_COLOR, marginBottom: Styles.GUTTER_SMALL },
});
