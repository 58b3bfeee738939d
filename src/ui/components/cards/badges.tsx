/*
 * Draws the small marks in the corners of a card. CardBadge does the placing and hands the content
 * to Icon; the release and audio badges first resolve their translated text and then go through
 * it. TextBadge stands apart, drawing a finished text in a pill of its own and choosing its side
 * from the reading direction.
 */
import { memo } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { TRANSLATION_LABELS } from '../../../i18n/labelKeys';
import { useIsRTL } from '../../../i18n/RTLContext';
import { useLabels } from '../../../i18n/useLabels';
import { Icon } from '../../../icons/Icon';
import { IconName } from '../../../icons/IconName';
import { Styles } from '../../../theme/styles';
import { theme } from '../../../theme/theme';
import { Text } from '../Text';

const PREMIERE_BADGE_COLOR = '#EE5600';

/**
 * With both flags set the top left wins, and with neither the badge goes to the top right. The
 * caller must take the reading direction into account, as getCorner does not.
 */
type CornerProps = { isTopLeft?: boolean; isBottomLeft?: boolean; style?: StyleProp<ViewStyle> };

type CardBadgeProps = CornerProps & {
  iconName: IconName;
  text?: string;
  backgroundStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  iconWidth?: number;
  iconHeight?: number;
};

function getCorner({ isTopLeft, isBottomLeft }: CornerProps) {
  if (isTopLeft) return styles.topLeft;
  return isBottomLeft ? styles.bottomLeft : styles.topRight;
}

/** An icon, or a short text in a pill, in a corner of a card. */
export const CardBadge = memo(function CardBadge(props: CardBadgeProps) {
  const { iconName, text, backgroundStyle, textStyle, iconWidth, iconHeight, style } = props;
  // A text badge without text, or with nothing but spaces, would leave an empty pill. Other icons
  // are drawn without text.
  if (iconName === IconName.TEXT && !text?.trim()) return null;
  // The wrapper takes the corner and style, while backgroundStyle goes to the icon inside it.
  return (
    <View style={[getCorner(props), style]}>
      <Icon
        name={iconName}
        text={text}
        style={backgroundStyle}
        textStyle={textStyle}
        width={iconWidth}
        height={iconHeight}
      />
    </View>
  );
});

/** A release that is planned, due or just out: a label key with its tokens. */
export type UpcomingRelease = { label: string; payload: { days?: string; title?: string } };

/**
 * Here label is a whole release, with its key and tokens, and not a string.
 */
type UpcomingLabelCardBadgeProps = CornerProps & {
  label: UpcomingRelease;
  iconName: IconName;
  backgroundStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
};

export const UpcomingLabelCardBadge = memo(function UpcomingLabelCardBadge({
  label: { label: key = '', payload },
  ...badge
}: UpcomingLabelCardBadgeProps) {
  const tokens = { days: payload.days, title: payload.title };
  // The tokens are filed under the same key as the label, so that they fill that label's gaps. A
  // label that isn't found leaves the text undefined, and the badge is then not drawn.
  const text = useLabels([key], { [key]: tokens })[key]?.value;
  // A release that is live or over has no text of its own, and its key is none.
  return <CardBadge {...badge} text={text === key ? undefined : text} />;
});

/**
 * Both hooks are called inside the JSX, which is allowed because nothing returns before them and
 * their order stays the same.
 */
export function AudioOnlyBadge() {
  const { AUDIO_ONLY_BADGE } = TRANSLATION_LABELS;
  return (
    <CardBadge
      // Opposite the live badge.
      isTopLeft={!useIsRTL()}
      iconName={IconName.MICROPHONE}
      text={useLabels([AUDIO_ONLY_BADGE])[AUDIO_ONLY_BADGE].value}
      iconWidth={Styles.ICON_SIZE_SMALLER}
      iconHeight={Styles.ICON_SIZE_SMALLER}
      backgroundStyle={styles.darkBackground}
    />
  );
}

/** A text that the card has composed, in the corner where a line of text ends. */
export const TextBadge = memo(function TextBadge({
  text,
  testID,
}: {
  /**
   * May be undefined or empty, so callers can spread a computed result without checking it first.
   */
  text?: string;
  testID?: string;
}) {
  // Read before the early return, so that the hook also runs when there is no text.
  const isRTL = useIsRTL();
  if (!text) return null;
  return (
    <Text style={[styles.pill, isRTL ? styles.atLeft : styles.atRight]} testID={testID}>
      {text}
    </Text>
  );
});

/**
 * The three corners are complete positions for the wrapper of CardBadge. The pill has a top but no
 * side, so it needs atLeft or atRight next to it.
 */
const styles = StyleSheet.create({
  topRight: {
    position: 'absolute',
    top: Styles.GUTTER_SMALL,
    right: Styles.GUTTER_SMALL,
    alignItems: 'flex-end',
  },
  topLeft: {
    position: 'absolute',
    top: Styles.GUTTER_SMALL,
    left: Styles.GUTTER_SMALL,
    alignItems: 'flex-start',
  },
  bottomLeft: {
    position: 'absolute',
    bottom: Styles.GUTTER_SMALL,
    left: Styles.GUTTER_SMALL,
    alignItems: 'flex-start',
  },
  atLeft: { left: Styles.GUTTER_SMALL },
  atRight: { right: Styles.GUTTER_SMALL },
  darkBackground: {
    flexDirection: 'row',
    alignItems: 'center',
    padding: Styles.PADDING_SMALLER,
    borderRadius: Styles.BORDER_RADIUS,
    backgroundColor: theme.BLACK_TRANSLUCENT_DARK,
    opacity: 1,
  },
  pill: {
    position: 'absolute',
    top: Styles.GUTTER_SMALL,
    paddingTop: Styles.PADDING_SMALLER,
    paddingBottom: Styles.PADDING_SMALLER,
    paddingHorizontal: Styles.PADDING_SMALL,
    borderRadius: Styles.BORDER_RADIUS,
    backgroundColor: theme.BLACK_TRANSLUCENT,
    color: theme.WHITE_COLOR,
    fontSize: Styles.FONT_SIZE_SMALLER,
    fontFamily: theme.SECONDARY_FONT_BOLD,
    fontWeight: 'bold',
  },
});

/**
 * Kept in a sheet of its own and exported, because the caller of CardBadge passes it in as
 * backgroundStyle.
 */
export const { PREMIERE_BADGE_STYLE } = StyleSheet.create({
  PREMIERE_BADGE_STYLE: { backgroundColor: PREMIERE_BADGE_COLOR },
});
