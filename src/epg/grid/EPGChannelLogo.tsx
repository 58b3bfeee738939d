/*
 * Draws the channel's mark at the head of its row in one of two designs, chosen once by the
 * customisation when the module loads. Both show the logo, or the name if there is no usable
 * image, add a padlock when the channel is locked, and end in a gradient of the page's colour.
 * Neither keeps state: a failed image is reported through handleError, and the parent answers with
 * isBrokenImage.
 */
import { I18nManager, View } from 'react-native';
import type { ContentItem } from '../../data/content/types';
import { Icon } from '../../icons/Icon';
import { IconName } from '../../icons/IconName';
import { Color } from '../../theme/Color';
import { customisation } from '../../theme/customisation';
import { getSourceImage } from '../../theme/images';
import { Styles } from '../../theme/styles';
import { theme } from '../../theme/theme';
import { LinearGradient } from '../../ui/components/LinearGradient';
import { ProgressiveImage } from '../../ui/components/ProgressiveImage';
import { Text } from '../../ui/components/Text';
import { EPG_CHANNEL_HEIGHT, EPG_CHANNEL_LOGO_WIDTH } from '../epgConstants';
import { styles } from './channelStyles';

const STAR_SIZE = Styles.ICON_SIZE_SMALL;

type Props = {
  channel: Pick<ContentItem, 'name' | 'logoUrl' | 'secondaryLogoUrl' | 'brandColour'>;
  /** Of the page behind it. */
  backgroundColor: string;
  /** Any part of the channel's row has focus. */
  focused: boolean;
  /**
   * The parent has to set isBrokenImage in answer, since the failure is not remembered here.
   */
  handleError: () => void;
  isBrokenImage: boolean;
  /**
   * Shown as a star by the square design only.
   */
  isFavourite?: boolean;
  isLocked?: boolean;
  /** Stands in a row of a section. */
  isBucketizedEPG?: boolean;
};

/** Only items of a content row tell their type. */
export const isEPGWithinBucket = (channel: Partial<Pick<ContentItem, 'type'>>): boolean =>
  channel.type !== undefined;

/**
 * A channel without a name gets an empty card, which still holds the place of the logo.
 */
const NameCard = ({ name = '' }: { name?: string }) => (
  <View style={styles.titleCard}>
    <Text style={styles.titleText}>{name}</Text>
  </View>
);

/** Programmes slide out from under the logo's edge. */
function EdgeGradient({ color }: { color: string }) {
  // Runs from the full colour next to the logo to none where the programmes appear.
  const colors = Color.gradientFrom(color, [1, 0]);
  // The points are fixed from left to right and do not turn with the layout. For right-to-left
  // languages the colours are swapped instead, which keeps the full colour on the logo's side.
  const [start, end] = [
    { x: 0, y: 0 },
    { x: 1, y: 0 },
  ];
  return (
    <LinearGradient
      colors={I18nManager.isRTL ? colors.reverse() : colors}
      start={start}
      end={end}
      style={styles.gradient}
    />
  );
}

const Padlock = ({ name }: { name?: string }) => (
  <View style={styles.padlockContainer} testID={`${name}-lock`}>
    <Icon name={IconName.LOCK} width={Styles.ICON_SIZE} height={Styles.ICON_SIZE} />
  </View>
);

function WideLogo(props: Props) {
  const { channel, isBrokenImage, isLocked, handleError, backgroundColor } = props;
  const { name, logoUrl } = channel;
  // Applied to the image alone, not to the padlock or to a name that stands in for the logo.
  const opacity = isLocked ? Styles.EPG_LOCKED_OPACITY : Styles.EPG_BASE_OPACITY;
  return (
    <View style={styles.wrapper} testID={name}>
      <View style={{ backgroundColor }}>
        {logoUrl && !isBrokenImage ? (
          <ProgressiveImage
            source={getSourceImage(logoUrl, EPG_CHANNEL_LOGO_WIDTH, 'AUTO')}
            width={EPG_CHANNEL_LOGO_WIDTH}
            height={EPG_CHANNEL_HEIGHT}
            resizeMode="contain"
            containerStyles={{ opacity }}
            hidePlaceholder
            onError={handleError}
          />
        ) : (
          <NameCard name={name} />
        )}
        {isLocked && <Padlock name={name} />}
      </View>
      <EdgeGradient color={props.backgroundColor} />
    </View>
  );
}

function SquareLogo(props: Props) {
  const { channel, focused, isBrokenImage, isFavourite, isLocked, isBucketizedEPG } = props;
  // The empty default lets the name be split below, where the card takes only the first word: "One
  // Two" is shown as "One".
  const { name = '', logoUrl, secondaryLogoUrl, brandColour } = channel;
  // The second logo serves only when the first address is absent or empty. If the first fails to
  // load, isBrokenImage rules out both and the name is shown.
  const url = logoUrl || secondaryLogoUrl;
  // The one number is both the size asked of the image source and the size drawn, so the two stay
  // in step.
  const side = isBucketizedEPG ? Styles.ICON_SIZE_XXXLARGE : Styles.ICON_SIZE_LARGE;
  const opacity = isLocked ? Styles.EPG_LOCKED_OPACITY : Styles.EPG_BASE_OPACITY;
  // Slightly see-through, while the edge gradient starts from the colour as it was given.
  const backgroundColor = Color.withOpacity(props.backgroundColor, 0.9);
  return (
    <View style={[styles.categorizedWrapper, { backgroundColor }]} testID={name}>
      <View
        style={[
          styles.opacityOverlay,
          focused && brandColour ? { backgroundColor: brandColour } : null,
        ]}
      />
      {url && !isBrokenImage ? (
        <ProgressiveImage
          source={getSourceImage(url, side, side)}
          width={side}
          height={side}
          containerStyles={{ opacity }}
          hidePlaceholder
          onError={props.handleError}
        />
      ) : (
        <NameCard name={name.split(' ')[0]} />
      )}
      {isLocked && <Padlock name={name} />}
      <EdgeGradient color={props.backgroundColor} />
      {isFavourite && (
        <Icon
          name={IconName.STAR}
          width={STAR_SIZE}
          height={STAR_SIZE}
          fill={theme.WHITE_COLOR}
          style={styles.starIcon}
        />
      )}
    </View>
  );
}

/** Whose programmes a row shows. */
export const EPGChannelLogo = customisation.horizontalCard ? SquareLogo : WideLogo;
