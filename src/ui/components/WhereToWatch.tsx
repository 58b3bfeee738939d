/*
 * Draws a translated lead-in followed by a logo or name for each broadcaster that has one, in a
 * row or a column. Logos are tried first; a failed one sets state that redraws the whole list as
 * names.
 */
import { memo, useState } from 'react';
import {
  Image,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { TRANSLATION_LABELS } from '../../i18n/labelKeys';
import { useTranslate } from '../../i18n/TranslationContext';
import { em } from '../../theme/em';
import { getSourceImage } from '../../theme/images';
import { Styles } from '../../theme/styles';
import { theme } from '../../theme/theme';

/**
 * The object and the type below share a name, so callers import one thing for both the values and
 * the type.
 */
export const BroadcasterPosition = { HORIZONTAL: 'horizontal', VERTICAL: 'vertical' } as const;
export type BroadcasterPosition = (typeof BroadcasterPosition)[keyof typeof BroadcasterPosition];

type Props = {
  localBroadcasters?: { name?: string; logo?: string }[];
  position?: BroadcasterPosition;
  /**
   * Also passed to `getSourceImage`, so the address asked for depends on it.
   */
  imageWidth?: number;
  /**
   * Cannot change the width, as `imageWidth` is applied after it.
   */
  imageStyle?: StyleProp<ImageStyle>;
  textStyle?: StyleProp<TextStyle>;
  /** Of broadcasters without a logo. */
  nameStyle?: StyleProp<TextStyle>;
  wrapperStyle?: StyleProp<ViewStyle>;
};

const LOGO_WIDTH = em(4.5);

/** Names the broadcasters that show an event where we may not. */
export const WhereToWatch = memo(function WhereToWatch({
  localBroadcasters = [],
  position = BroadcasterPosition.VERTICAL,
  imageWidth = LOGO_WIDTH,
  imageStyle,
  textStyle,
  nameStyle,
  wrapperStyle,
}: Props) {
  const { translate } = useTranslate();
  // Names beside logos look like a mistake, so one missing logo turns all into names.
  const [hasBrokenLogo, setHasBrokenLogo] = useState(false);
  const isRow = position === BroadcasterPosition.HORIZONTAL;
  return (
    <View style={[styles.wrapper, isRow && styles.row, wrapperStyle]}>
      <Text style={[styles.text, isRow && styles.beforeNext, textStyle]}>
        {translate(TRANSLATION_LABELS.AVAILABLE_ON)}
      </Text>
      {localBroadcasters.map(({ name, logo }) => {
        // With two logos of which the second fails, the next render shows both names. The state is
        // not set back while the component stays mounted.
        if (logo && !hasBrokenLogo) {
          return (
            <Image
              key={logo}
              source={getSourceImage(logo, imageWidth, 'AUTO')}
              style={[styles.logo, imageStyle, { width: imageWidth }]}
              resizeMode="contain"
              resizeMethod="scale"
              accessibilityLabel={name}
              onError={() => setHasBrokenLogo(true)}
            />
          );
        }
        // Reached without a logo, or after one has failed. An entry that has no name either draws
        // nothing.
        return name ? (
          <Text
            key={name}
            style={[styles.text, isRow ? styles.beforeNext : styles.stackedName, nameStyle]}
          >
            {name}
          </Text>
        ) : null;
      })}
    </View>
  );
});

/**
 * The margins differ by layout: in a row an item keeps its distance from the next, in a column a
 * name has space all round.
 */
const styles = StyleSheet.create({
  wrapper: { alignItems: 'center', justifyContent: 'center' },
  row: { flexDirection: 'row' },
  text: { color: theme.WHITE_COLOR, fontFamily: theme.PRIMARY_FONT, fontSize: Styles.FONT_SIZE },
  beforeNext: { marginEnd: Styles.GUTTER },
  stackedName: { margin: Styles.GUTTER_SMALL },
  logo: { width: LOGO_WIDTH, height: em(2.5) },
});
