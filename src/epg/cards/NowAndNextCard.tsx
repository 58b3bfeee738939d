/*
 * Picks the running and the following programme out of a channel's list and hands their texts,
 * times and picture to the card in `epgcards`. The choice is made against the clock on each
 * render. As `memo` skips renders with unchanged props, a hook has to bring about the one that is
 * due when a programme ends. Sizes that depend on the device are worked out once, when the module
 * loads.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { deviceFlags } from '../../core/platform/deviceFlags';
import { Platform } from '../../core/platform/Platform';
import { AccessTypes } from '../../data/content/enums';
import type { ContentItem } from '../../data/content/types';
import { getLocalisedTime } from '../../i18n/dates';
import { EPG_NOW_AND_NEXT_LABELS } from '../../i18n/labelKeys';
import { useLabels } from '../../i18n/useLabels';
import { ANDROID_EM_MULTIPLIER, isLowResolution } from '../../theme/em';
import { Styles } from '../../theme/styles';
import { theme } from '../../theme/theme';
import { CardFrame } from '../../ui/components/cards/FocusIndicator';
import { useIsLiveNow } from '../../ui/useIsLiveNow';
import { ContentLock } from './ContentLock';
import { NowAndNextCard as Card } from './epgcards/NowAndNextCard';

/**
 * The order matters: a Fire TV gets 2 even if it counts as Android TV too, and so does any device
 * of low resolution.
 */
function getImageResolutionMultiplier(): number {
  if (deviceFlags.isFireTV || isLowResolution) return 2;
  return Platform.isAndroidTV ? 1.75 : 1;
}

/**
 * The two named devices come before the resolution, so that it can't change their value. Android
 * of low resolution doesn't get 1.3 but goes on to the last value.
 */
function getFontSizeMultiplier(): number {
  if (deviceFlags.isPanasonic) return 1;
  if (deviceFlags.isXbox) return 1.4;
  return isLowResolution && !Platform.isAndroid ? 1.3 : 1.5 * ANDROID_EM_MULTIPLIER;
}

/**
 * Both are read once for all cards, so the device flags have to be settled before this module is
 * loaded.
 */
const imageResolutionMultiplier = getImageResolutionMultiplier();
const fontSizeMultiplier = getFontSizeMultiplier();
const hoverStyles = { borderWidth: Styles.BORDER, borderRadius: Styles.BORDER_RADIUS_BIG };
/**
 * One element shared by all locked cards, so its identity stays the same from render to render.
 */
const lock = <ContentLock isNowAndNext />;

type Props = {
  /** A channel of the guide. */
  content: ContentItem;
  isFocused?: boolean;
  /**
   * Left out, it follows from the channel's access level; an explicit `false` shows even a denied
   * channel without the lock.
   */
  isLocked?: boolean;
  /** Whether its row is on screen: only then is the programme's picture asked for. */
  isInView?: boolean;
  /** Rows tell each card its place; this one looks the same anywhere. */
  index?: number;
  isLastCard?: boolean;
};

/** A channel in a row of a section: what is on now, and what comes next. */
export const NowAndNextCard = memo(function NowAndNextCard({
  content: { programmes = [], logoUrl, accessLevel },
  isFocused = false,
  isLocked = accessLevel === AccessTypes.DENIED,
  isInView = false,
}: Props) {
  const labels = useLabels([EPG_NOW_AND_NEXT_LABELS.NOW, EPG_NOW_AND_NEXT_LABELS.NEXT]);
  // Live messages add what comes next; what has ended stays in the list.
  const time = Date.now();
  // Takes the first two that haven't ended, so the list has to be in order of time. With ends at
  // 10:00, 11:00 and 12:00, at 10:30 the second is `now` and the third `next`. An end equal to the
  // present moment counts as over. The negated comparison keeps a programme without an end date,
  // which `endDate > time` would drop.
  const [now, next] = programmes.filter(({ endDate }) => !(endDate <= time));
  // Draws the card anew when the programme ends.
  useIsLiveNow(now?.startDate ?? 0, now?.endDate ?? 0);
  // A locked card gives up the channel's logo for the padlock. The texts prefer the episode and
  // fall back to the programme where it is missing or empty. Scale 1 keeps the card's size in
  // focus, where the frame around it and `hoverStyles` mark it.
  return (
    <View style={styles.box}>
      <CardFrame focused={isFocused}>
        <Card
          imageUrl={isInView ? now?.thumbnailUrl : undefined}
          iconUrl={isLocked ? undefined : logoUrl}
          nowLabel={labels.now.value}
          nowText={now?.episode || now?.programme}
          nextLabel={labels.next.value}
          nextText={next?.episode || next?.programme}
          nextTime={next && getLocalisedTime(next.startDate)}
          cardWidth={Platform.isWebBased ? Styles.CARD_WIDTH_WIDE : Styles.CARD_WIDTH_WIDE_NOW_NEXT}
          imageWidth={Styles.CARD_WIDTH}
          iconWidth={Styles.HERO_THUMBNAIL_WIDTH}
          imageResolutionMultiplier={imageResolutionMultiplier}
          fontSizeMultiplier={fontSizeMultiplier}
          backgroundColor={theme.BACKGROUND_COLOR}
          headerColor={theme.PRIMARY_COLOR}
          textColor={theme.WHITE_COLOR}
          timeColor={theme.GREY_COLOR}
          focusStyles={hoverStyles}
          cardAnimationScale={1}
          isFocused={isFocused}
          CardLockIcon={isLocked ? lock : undefined}
          CardBadge={isLocked ? lock : undefined}
        />
      </CardFrame>
    </View>
  );
});

const styles = StyleSheet.create({ box: { marginHorizontal: Styles.GUTTER_SMALLEST } });
