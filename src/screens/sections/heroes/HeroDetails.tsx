/*
 * Stacks the words and pictures of one hero: channel logo, title image or title, 4K icon, tagline
 * and description. The display settings decide whether title and description show, and a title
 * image takes the title's place. Both pictures go through one helper that fixes the height and
 * derives the width from the aspect ratio. Line limits are worked out from the same props before
 * drawing, by one rule for inline heroes and another for the rest.
 */
import { memo, type ReactNode } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { View } from 'react-native';
import { glide } from '../../../device/motion';
import { Icon } from '../../../icons/Icon';
import { IconName } from '../../../icons/IconName';
import { getActiveSceneName } from '../../../navigation/navigationService';
import { STACK_NAMES } from '../../../navigation/routeConstants';
import { isLowResolution } from '../../../theme/em';
import { getSourceImage } from '../../../theme/images';
import { Styles } from '../../../theme/styles';
import { HERO_SLIDE_ID } from '../../../theme/testIds';
import { AccessibilityLabels } from '../../../ui/components/accessibilityLabels';
import { ProgressiveImage } from '../../../ui/components/ProgressiveImage';
import { Text } from '../../../ui/components/Text';
import { useImageAspectRatio } from '../../../ui/useImageAspectRatio';
import { useVisibleContainerWidth } from '../../../ui/useVisibleContainerWidth';
import { HeroDisplayMode } from './heroConstants';
import { getInlineNumberOfLines } from './heroLayout';
import { HERO_BODY_WIDTH, styles } from './heroStyles';
import type { HeroItem } from './heroTypes';

const TITLE_LINES = 2;
/**
 * Holds outside inline mode only; `hasLittleRoom` swaps it for the lower limit below.
 */
const DESCRIPTION_LINES = 5;
const DESCRIPTION_LINES_UNDER_IMAGE = 2;
const DESCRIPTION_FADE_MS = 400;

type Props = Pick<
  HeroItem,
  'title' | 'titleImage' | 'channelLogo' | 'description' | 'tagline' | 'heroComponentsDisplay'
> & {
  /**
   * Enough by itself to have the component drawn, even with no title and no description.
   */
  rightSideText?: ReactNode;
  /**
   * Goes to the title and the description, not to the tagline or the text on the right.
   */
  heroTextAlignment?: StyleProp<TextStyle>;
  /** Of logo, title image and tagline. */
  heroTitleImageAlignment?: StyleProp<ViewStyle>;
  heroContainerAlignment?: StyleProp<ViewStyle>;
  /**
   * Text alignment and `textStyles` come after these and win where they set the same property.
   */
  descriptionStyles?: StyleProp<TextStyle>;
  textStyles?: StyleProp<TextStyle>;
  /**
   * Last in the title's style list, so these win over `textStyles`.
   */
  titleStyles?: StyleProp<TextStyle>;
  /** The description fades in. */
  withAnimation?: boolean;
  isFourKContent?: boolean;
  /**
   * Sets the width to the visible width less a gutter and lifts the maximum width. It comes last
   * in the style list, so it wins over the limits of the inline and poster styles.
   */
  fullWidth?: boolean;
  isInline?: boolean;
  /**
   * Caps the width in either mode, but changes the line limits only together with `isInline`.
   */
  isPosterSized?: boolean;
};

type PictureProps = {
  url: string;
  height: number;
  /**
   * Without it the width follows from height and ratio alone.
   */
  maxWidth?: number;
  style: StyleProp<ViewStyle>;
};

/** A picture of a fixed height; its place is kept until its width is known. */
function PictureOfHeight({
  url,
  height,
  maxWidth = Number.POSITIVE_INFINITY,
  style,
}: PictureProps) {
  const source = getSourceImage(url, 'AUTO', height);
  // With height 100 and ratio 3 the width is 300; a `maxWidth` of 200 makes the box 200 by 100,
  // and `contain` fits the picture inside it undistorted. Until there is a ratio only the outer
  // view is drawn, so the caller's `style` must carry the height that keeps the place.
  const ratio = useImageAspectRatio(source.uri);
  return (
    <View style={style}>
      {ratio ? (
        <ProgressiveImage
          source={source}
          hidePlaceholder
          resizeMode="contain"
          width={Math.min(height * ratio, maxWidth)}
          height={height}
        />
      ) : null}
    </View>
  );
}

/** On small screens a title image and a long description would push the buttons out. */
function hasLittleRoom(titleImage?: string | null) {
  // Read while drawing and not subscribed to, so a change of route does not by itself bring a new
  // limit.
  const route = getActiveSceneName();
  const isSection = route !== STACK_NAMES.Playlist && route !== STACK_NAMES.VideoPlayer;
  return isLowResolution && Boolean(titleImage) && isSection;
}

function getLineLimits({ isInline, isPosterSized, description, titleImage }: Props) {
  // Inline heroes take both limits from the table in `heroLayout` and skip the check for small
  // screens.
  if (isInline) return getInlineNumberOfLines(description, isPosterSized);
  return {
    title: TITLE_LINES,
    description: hasLittleRoom(titleImage) ? DESCRIPTION_LINES_UNDER_IMAGE : DESCRIPTION_LINES,
  };
}

/** What a hero says: logo, title, tagline and description. */
export const HeroDetails = memo(function HeroDetails(props: Props) {
  const { title, titleImage, channelLogo, tagline, rightSideText, heroComponentsDisplay } = props;
  const { heroTextAlignment, heroTitleImageAlignment, textStyles, withAnimation } = props;
  // Has to stay above the early return, because hooks must run in the same order on each render.
  const { visibleWidth } = useVisibleContainerWidth();
  if (!props.description && !title && !rightSideText) return null;

  const { showTitle, showDescription } = heroComponentsDisplay ?? {};
  // Only `ENABLED` shows a text, so missing display settings hide both title and description.
  const hasTitle = showTitle === HeroDisplayMode.ENABLED && !titleImage && Boolean(title);
  // A description of nothing but spaces is trimmed away and draws no text. With `withAnimation`
  // its box is drawn all the same at opacity 0, which keeps the room and gives the fade a state to
  // start from.
  const description =
    showDescription === HeroDisplayMode.ENABLED ? props.description?.trim() : undefined;
  const lines = getLineLimits(props);
  return (
    <View
      style={[
        styles.heroDetailsContainer,
        props.heroContainerAlignment,
        props.isInline && styles.inlineDetailsContainer,
        props.isPosterSized && styles.posterMaxWidth,
        props.fullWidth && { width: visibleWidth - Styles.GUTTER_BIGGER, maxWidth: 'auto' },
      ]}
    >
      {channelLogo ? (
        <PictureOfHeight
          url={channelLogo}
          height={Styles.CHANNEL_LOGO}
          style={[styles.channelLogoContainer, heroTitleImageAlignment]}
        />
      ) : null}
      {titleImage ? (
        <PictureOfHeight
          url={titleImage}
          height={Styles.TITLE_IMAGE_HEIGHT}
          maxWidth={HERO_BODY_WIDTH}
          style={[styles.titleImageContainer, heroTitleImageAlignment]}
        />
      ) : null}
      {(hasTitle || rightSideText) && (
        <View style={[styles.titleRow, { maxWidth: visibleWidth }]}>
          {hasTitle && (
            <Text
              heading
              numberOfLines={lines.title}
              testID={HERO_SLIDE_ID.TITLE}
              style={[
                styles.title,
                rightSideText ? styles.titleBesideText : undefined,
                heroTextAlignment,
                textStyles,
                props.titleStyles,
              ]}
            >
              {title}
            </Text>
          )}
          {rightSideText ? (
            <Text
              accessibilityLabel={AccessibilityLabels.LIVE_EVENTS_COUNT}
              style={styles.rightSideText}
            >
              {rightSideText}
            </Text>
          ) : null}
        </View>
      )}
      {props.isFourKContent && (
        <View style={styles.fullWidthRow}>
          <Icon
            name={IconName.FOUR_K}
            width={Styles.ICON_SIZE_XLARGE}
            height={Styles.ICON_SIZE_XLARGE}
          />
        </View>
      )}
      {tagline ? (
        <View style={[styles.tagRow, heroTitleImageAlignment]}>
          <View style={styles.tagContainer}>
            <Text style={styles.taglineText}>{tagline}</Text>
          </View>
        </View>
      ) : null}
      {description || withAnimation ? (
        <View
          style={[
            styles.fullWidthRow,
            withAnimation && [
              styles.descriptionContainer,
              fading,
              { opacity: description ? 1 : 0 },
            ],
          ]}
        >
          {description ? (
            <Text
              subheading
              numberOfLines={lines.description}
              testID={HERO_SLIDE_ID.DESCRIPTION}
              style={[styles.description, props.descriptionStyles, heroTextAlignment, textStyles]}
            >
              {description}
            </Text>
          ) : null}
        </View>
      ) : null}
    </View>
  );
});

/**
 * May stand below the component because it is read only while drawing, after the module has
 * loaded. It is made once and shared by all heroes.
 */
const fading = glide('opacity', DESCRIPTION_FADE_MS);
