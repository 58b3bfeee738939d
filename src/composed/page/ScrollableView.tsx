/*
 * Wraps a ScrollView that fills its parent and takes its ref as a plain prop. The caller's style
 * comes last, so it can override the flex.
 */
import type { ComponentProps, ComponentRef, Ref } from 'react';
import { ScrollView, type StyleProp, type ViewStyle } from 'react-native';

type Props = Omit<ComponentProps<typeof ScrollView>, 'ref' | 'style'> & {
  style?: StyleProp<ViewStyle>;
  /** Lets the owner scroll. */
  scrollRef?: Ref<ComponentRef<typeof ScrollView>>;
};

const filling: ViewStyle = { flex: 1 };

export const ScrollableView = ({ style, scrollRef, ...props }: Props) => (
  <ScrollView {...props} ref={scrollRef} style={[filling, style]} />
);
