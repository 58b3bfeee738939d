/*
 * Draws one profile as a centred column, the picture above the name, with an optional dot and an
 * optional tag laid over the picture. It keeps no state: the caller says what has focus, and that
 * one flag fades or brightens the picture and name and picks the tag's colour. Dot and tag are
 * positioned absolutely, so neither moves the picture or the name when it appears.
 */
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/TranslationContext';
import { em } from '../../../theme/em';
import { Styles } from '../../../theme/styles';
import { theme } from '../../../theme/theme';
import { Text } from '../../../ui/components/Text';

type Props = {
  imageSource: ImageSourcePropType;
  name: string;
  focused: boolean;
  /** The key of what the tag over the picture says. */
  label?: string;
  /** Marks the profile of the session. */
  isActive?: boolean;
};

/** A profile's picture, its name and what sets it apart. */
export function ProfileAvatar({ imageSource, name, focused, label, isActive = false }: Props) {
  const { translate } = useTranslate();
  // Without focus the picture and the name drop to 0.4 opacity, while the dot and the tag keep
  // their full strength. With focus this is false, which a style array ignores.
  const fade = !focused && styles.resting;
  return (
    <View style={styles.column}>
      <Image source={imageSource} style={[styles.picture, fade]} />
      {isActive && <View style={styles.mark} />}
      {label && (
        <View style={[styles.tag, focused && styles.focusedTag]}>
          <Text subheading numberOfLines={1} style={styles.tagText}>
            {translate(label)}
          </Text>
        </View>
      )}
      <Text heading numberOfLines={1} ellipsizeMode="tail" style={[styles.name, fade]}>
        {name}
      </Text>
    </View>
  );
}

/**
 * The tag's least width and corners and the name's greatest width are derived from this, so they
 * follow when it changes.
 */
export const AVATAR_SIZE = em(10);
const MARK_SIZE = em(1);
const MARK_BORDER = 2;
/**
 * Counted from the top of the column: against a picture of em(10), the tag begins over its lowest
 * part.
 */
const TAG_TOP = em(8.8);
const TAG_COLOR = '#717171';

const styles = StyleSheet.create({
  column: { alignItems: 'center' },
  picture: { width: AVATAR_SIZE, height: AVATAR_SIZE },
  resting: { opacity: 0.4 },
  mark: {
    position: 'absolute',
    top: -MARK_SIZE / 2,
    width: MARK_SIZE,
    height: MARK_SIZE,
    borderRadius: MARK_SIZE / 2,
    borderWidth: MARK_BORDER,
    borderColor: theme.WHITE_COLOR,
    backgroundColor: theme.GREEN_COLOR,
  },
  tag: {
    position: 'absolute',
    top: TAG_TOP,
    minWidth: AVATAR_SIZE / 2.5,
    paddingHorizontal: Styles.PADDING_SMALL,
    borderRadius: AVATAR_SIZE / 5,
    alignItems: 'center',
    backgroundColor: TAG_COLOR,
  },
  focusedTag: { backgroundColor: theme.WHITE_COLOR },
  tagText: { color: theme.BLACK_COLOR, paddingBottom: 0 },
  name: { maxWidth: AVATAR_SIZE + 2 * Styles.GUTTER_BIG, textAlign: 'center' },
});
