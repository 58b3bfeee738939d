import { Pressable, type StyleProp, type ViewStyle } from 'react-native';
import type { IconProps } from './IconFrame';
import { CheckboxBlank, CheckboxFilled } from './icons';

type Props = Omit<IconProps, 'onPress'> & {
  isChecked?: boolean;
  /** Called with the state that the press asks for; the caller keeps it. */
  onPress?: (isChecked: boolean) => void;
  containerStyle?: StyleProp<ViewStyle>;
};

export function Checkbox({ isChecked = false, onPress, containerStyle, ...icon }: Props) {
  const Box = isChecked ? CheckboxFilled : CheckboxBlank;
  return (
    <Pressable disabled={!onPress} onPress={() => onPress?.(!isChecked)} style={containerStyle}>
      <Box {...icon} />
    </Pressable>
  );
}
