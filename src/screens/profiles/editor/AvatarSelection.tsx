/*
 * Lets the user pick a profile picture from a horizontal row. The pictures come from the realm's
 * settings, and the current one is moved to the front, where the focus starts. Focusing an option
 * reports its index to useFocusScroll, which moves the row; pressing it hands the address to the
 * callback from the route and closes the screen. The address also serves as list key and focus
 * key, so the settings must not offer the same one twice.
 */
import { FlatList, StyleSheet, View } from 'react-native';
import { useRealmSettings } from '../../../core/realm/settingsContext';
import { FocusableElement } from '../../../focus/FocusableElement';
import { FocusContainer } from '../../../focus/FocusContainer';
import { ScreenContainer } from '../../../focus/ScreenContainer';
import { useFocusScroll } from '../../../focus/useFocusScroll';
import { TRANSLATION_LABELS } from '../../../i18n/labelKeys';
import { useTranslate } from '../../../i18n/TranslationContext';
import { goBack } from '../../../navigation/navigationService';
import { ROUTE_NAMES } from '../../../navigation/routeConstants';
import { withMappedNavigationProps } from '../../../navigation/withMappedNavigationProps';
import { getSourceImage } from '../../../theme/images';
import { Styles } from '../../../theme/styles';
import { Text } from '../../../ui/components/Text';
import { ProfileAvatar } from '../switching/ProfileAvatar';

type OptionProps = {
  /** The picture's address. */
  source: string;
  onEnterPress: () => void;
  index: number;
  /**
   * Called on gaining the focus, not on losing it, so the row scrolls once per move.
   */
  onFocus: (index: number) => void;
  isActiveAvatar: boolean;
  accessibilityLabel: string;
};

/**
 * The first option takes the focus when the row appears, which is the current picture if there is
 * one. The spoken label counts from 1: index 2 is read as the heading followed by 3.
 */
function AvatarOption(props: OptionProps) {
  const { source, onEnterPress, index, onFocus, isActiveAvatar, accessibilityLabel } = props;
  return (
    <FocusableElement
      focusKey={source}
      forceFocus={index === 0}
      enableParallax={false}
      accessibilityLabel={`${accessibilityLabel} ${index + 1}`}
      onFocusChange={(isFocused) => isFocused && onFocus(index)}
      onEnterPress={onEnterPress}
    >
      {(focused) => (
        <ProfileAvatar
          focused={focused}
          imageSource={getSourceImage(source)}
          name=""
          label={isActiveAvatar ? TRANSLATION_LABELS.ACTIVE : undefined}
        />
      )}
    </FocusableElement>
  );
}

/**
 * Stands between two pictures, not at the ends; there the row's own padding keeps the distance.
 */
const Seperator = () => <View style={styles.gap} />;

type Props = {
  /** Takes the address of the chosen picture. */
  onEnterPress: (avatar: string) => void;
  currentAvatar?: string;
};

/** The pictures that a profile can have, with its own in front. */
function AvatarSelectionScreen({ onEnterPress, currentAvatar }: Props) {
  const { translate } = useTranslate();
  // Settings without a profile configuration give an empty list, so at most the current picture is
  // shown.
  const offered = useRealmSettings().profileConfiguration?.avatars ?? [];
  const others = offered.filter((avatar) => avatar !== currentAvatar);
  // With a, b and c on offer and b in use, the row reads b, a, c. Without a current picture it
  // stays a, b, c. A current picture that is no longer on offer still comes first, because it is
  // added and not looked up.
  const avatars = currentAvatar ? [currentAvatar, ...others] : others;
  const { listProps, scrollTo } = useFocusScroll<string>({
    dataLength: avatars.length,
    viewPosition: 0.2,
  });
  const heading = translate(TRANSLATION_LABELS.SELECT_AVATAR);
  // Builds the press handler for one picture. The choice is reported before goBack, so the editor
  // has been told of it by the time the screen closes. Pressing the active picture reports it as
  // well and leaves.
  const choose = (avatar: string) => () => {
    onEnterPress(avatar);
    goBack();
  };
  // Scrolling by hand is switched off: the row moves through scrollTo as the focus moves.
  return (
    <ScreenContainer screenName={ROUTE_NAMES.AvatarSelection}>
      <Text heading style={styles.heading}>
        {heading}
      </Text>
      <View style={styles.content}>
        <FocusContainer isFocusBoundary>
          <FlatList<string>
            {...listProps}
            horizontal
            scrollEnabled={false}
            showsHorizontalScrollIndicator={false}
            data={avatars}
            keyExtractor={(avatar) => avatar}
            ItemSeparatorComponent={Seperator}
            style={styles.list}
            contentContainerStyle={styles.row}
            renderItem={({ item, index }) => (
              <AvatarOption
                source={item}
                index={index}
                onFocus={scrollTo}
                isActiveAvatar={item === currentAvatar}
                accessibilityLabel={heading}
                onEnterPress={choose(item)}
              />
            )}
          />
        </FocusContainer>
      </View>
    </ScreenContainer>
  );
}

export const AvatarSelection = withMappedNavigationProps(AvatarSelectionScreen);

/**
 * The list must not grow, so that the content's 0.7 of the height can centre the row; on a screen
 * 1080 high that is 756.
 */
const styles = StyleSheet.create({
  heading: { margin: Styles.GUTTER_LARGE },
  content: { height: Styles.DEVICE_HEIGHT * 0.7, justifyContent: 'center' },
  list: { flexGrow: 0, width: Styles.DEVICE_WIDTH },
  row: { paddingHorizontal: Styles.GUTTER_LARGE },
  gap: { width: Styles.GUTTER_BIG },
});
