/*
 * Draws one season tab from its props and keeps no state of its own; without a title it serves as
 * a placeholder while the seasons load.
 */
import { View } from 'react-native';
import { Text } from '../../../ui/components/Text';
import { styles } from '../bucket/styles';

type Props = {
  focused: boolean;
  /** Of the season that the page is about. */
  isActiveTab: boolean;
  title?: string;
  isWebRTL?: boolean;
};

/**
 * Focus goes before the active state: a tab with both takes the focused text, yet keeps its active
 * border, which is chosen apart.
 */
function getTextStyle(focused: boolean, isActiveTab: boolean) {
  if (focused) return styles.tabFocusedText;
  return isActiveTab ? styles.tabActiveText : styles.textStyles;
}

export const ComposedTab = ({ focused, isActiveTab, title, isWebRTL = false }: Props) => (
  <View style={[styles.tab, focused && styles.tabFocused]}>
    <View style={isActiveTab && styles.tabActiveBorder}>
      <Text
        numberOfLines={isWebRTL ? 1 : undefined}
        ellipsizeMode="tail"
        style={[getTextStyle(focused, isActiveTab), isWebRTL && styles.webRTLtextStyles]}
      >
        {title}
      </Text>
    </View>
  </View>
);
