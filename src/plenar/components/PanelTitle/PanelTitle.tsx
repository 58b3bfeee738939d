/*
 * Sets a title and a closing button at opposite edges of a row. The button sits in a navigation
 * wrapper, which can be swapped, and the press handler is given to the wrapper and the button
 * alike.
 */
import type { ComponentType, ReactElement, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { HoverWrapper } from '../../context/HoverWrapper';
import { ButtonType } from '../../elements';
import { Colors } from '../../theme';
import { Button } from '../Button/Button';
import { Close } from '../icons/icons';
import { asText } from '../TextBlock/asText';

const CROSS_SIZE = 23;

type ButtonProps = { isActive?: boolean; onPress?: () => void };

/** Closes a panel. */
const ButtonWrapper = ({ isActive = false, onPress }: ButtonProps) => (
  <Button
    type={ButtonType.ICON_SECONDARY}
    isActive={isActive}
    onPress={onPress}
    icon={
      <Close width={CROSS_SIZE} height={CROSS_SIZE} fill={isActive ? Colors.BLACK : Colors.GREY} />
    }
  />
);

/**
 * The child accepts isActive because it is the wrapper that can add it. None is passed here, so
 * without the wrapper's help the button keeps its inactive look and grey cross.
 */
type WrapperProps = {
  children: ReactElement<{ isActive?: boolean }>;
  onPress?: () => void;
  [other: string]: unknown;
};

type Props = {
  title?: ReactNode;
  onPress?: () => void;
  /** Tells the button whether it is looked at. */
  navigationWrapper?: ComponentType<WrapperProps>;
  [other: string]: unknown;
};

/**
 * Props not named here, such as those a panel passes as closeProps, end up on the wrapper and not
 * on the button.
 */
export const PanelTitle = ({
  title,
  onPress,
  navigationWrapper: NavigationWrapper = HoverWrapper,
  ...others
}: Props) => (
  <View style={styles.row}>
    <View style={styles.title}>{asText(title)}</View>
    <NavigationWrapper {...others} onPress={onPress}>
      <ButtonWrapper onPress={onPress} />
    </NavigationWrapper>
  </View>
);

/**
 * The title may shrink, so a long one leaves the button its place.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 60,
    paddingHorizontal: 20,
  },
  title: { flexShrink: 1 },
});
