/*
 * Draws the tile that follows the profiles and leads to creating another: a plus sign in a circle
 * with a caption below. It reports its index on gaining focus, as the profile tiles do, so the
 * list can treat it as one more position. A press is left wholly to the owner.
 */
import { StyleSheet, View } from 'react-native';
import { FocusableElement } from '../../../focus/FocusableElement';
import { FocusGuide } from '../../../focus/FocusGuide';
import { FocusKeys } from '../../../focus/focusKeys';
import { TRANSLATION_LABELS } from '../../../i18n/labelKeys';
import { useTranslate } from '../../../i18n/TranslationContext';
import { Icon } from '../../../icons/Icon';
import { IconName } from '../../../icons/IconName';
import { Styles } from '../../../theme/styles';
import { theme } from '../../../theme/theme';
import { Text } from '../../../ui/components/Text';
import { EDIT_BUTTON_SIZE } from '../switching/EditButton';
import { AVATAR_SIZE } from '../switching/ProfileAvatar';

/**
 * The index is the tile's own place in the row, and onFocus hears of it only when focus arrives,
 * not when it leaves.
 */
type Props = { onPress: () => void; index: number; onFocus: (index: number) => void };

/** The way to one more profile. */
export function CreateProfile({ onPress, index, onFocus }: Props) {
  const { translate } = useTranslate();
  // Serves both as the visible caption and as the spoken label, so the two cannot differ.
  const caption = translate(TRANSLATION_LABELS.CREATE_PROFILE);
  // The whole column is dimmed at rest and gets its full opacity in focus.
  return (
    <FocusGuide autoFocus isEnabledForAndroid>
      <FocusableElement
        focusKey={FocusKeys.CREATE_PROFILE_AVATAR}
        accessibilityLabel={caption}
        onFocusChange={(isFocused) => isFocused && onFocus(index)}
        onEnterPress={onPress}
        style={styles.tile}
      >
        {(focused) => (
          <View style={[styles.column, !focused && styles.resting]}>
            <View style={styles.circle}>
              <Icon
                name={IconName.ADD}
                width={AVATAR_SIZE}
                height={AVATAR_SIZE}
                fill={theme.WHITE_COLOR}
              />
            </View>
            <Text heading numberOfLines={1} style={styles.caption}>
              {caption}
            </Text>
          </View>
        )}
      </FocusableElement>
    </FocusGuide>
  );
}

/**
 * ProfileTile puts the same small gutter between avatar and edit button, so a change of that gap
 * has to be made in both places. The circle's radius is half its side, which keeps it round at
 * whatever avatar size.
 */
const styles = StyleSheet.create({
  // As high as the profiles beside it, which have their edit button below.
  tile: { marginBottom: EDIT_BUTTON_SIZE + Styles.GUTTER_SMALL },
  column: { alignItems: 'center' },
  resting: { opacity: 0.4 },
  circle: {
    width: AVATAR_SIZE,
    height: AVATAR_SIZE,
    borderRadius: AVATAR_SIZE / 2,
    backgroundColor: theme.DARK_GREY_COLOR,
  },
  caption: { textAlign: 'center' },
});
