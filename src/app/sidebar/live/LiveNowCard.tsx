/*
 * Draws a card of the live list: picture, badges, titles and the progress of the current
 * programme. Pressing it opens the channel, and focus near the end of the list asks for more
 * items. The card also tells the system which way leads back to the sidebar's first tab.
 */
import { memo, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { DisplayLiveBadge } from '../../../data/content/enums';
import type { ContentItem } from '../../../data/content/types';
import { LiveBadge } from '../../../epg/cards/LiveBadge';
import { navigateToLiveChannel } from '../../../epg/epgTimeUtils';
import { FocusableElement } from '../../../focus/FocusableElement';
import { FocusKeys } from '../../../focus/focusKeys';
import { useIsRTL } from '../../../i18n/RTLContext';
import { assets } from '../../../theme/assets/assets';
import { getSourceImage } from '../../../theme/images';
import { Styles } from '../../../theme/styles';
import { theme } from '../../../theme/theme';
import { AudioOnlyBadge } from '../../../ui/components/cards/badges';
import { CardFrame } from '../../../ui/components/cards/FocusIndicator';
import { ImageBackground } from '../../../ui/components/ImageBackground';
import { ProgressIndicator } from '../../../ui/components/ProgressIndicator';
import { Text } from '../../../ui/components/Text';
import { SIDEBAR_FIRST_TAB_KEY, useNodeContext } from '../NodeContext';
import { getItemTimeProperties } from './timeProperties';

/**
 * Begins with the sidebar's prefix, which SidebarWrapper looks for before it opens; focus on a
 * card therefore counts as focus in the sidebar.
 */
export const LIVE_NOW_LIST_KEY = `${FocusKeys.SIDE_NAV_BAR}${FocusKeys.LIVE_NOW_PLAYLIST_VIDEO_CARD}`;

/**
 * The item's id tells the cards apart, so an id may occur only once in the list.
 */
export const getLiveNowCardKey = ({ id }: ContentItem) => `${LIVE_NOW_LIST_KEY}-${id}`;

type Props = {
  item: ContentItem;
  index: number;
  /** How many cards the list has. */
  dataLength: number;
  /**
   * Should keep its identity between drawings, because the card is memoised and a new function
   * would redraw it.
   */
  fetchNext: () => void;
};

/** Cards left below the focused one when the next page is asked for. */
const ITEMS_AHEAD = 4;

function Progress({ item }: { item: ContentItem }) {
  // Without both times there is no bar at all. Otherwise progress is the time since the start in
  // milliseconds: a programme that began 15 minutes ago gives 900000. It is worked out while
  // drawing, with no timer, so the bar moves on only when the card is drawn again.
  const { startTime, endTime, programmeDuration, programmeStartDate } = getItemTimeProperties(item);
  if (!startTime || !endTime) return null;
  return (
    <View style={styles.progress}>
      <Text style={styles.time}>{startTime}</Text>
      <ProgressIndicator
        duration={programmeDuration}
        watchProgress={Date.now() - programmeStartDate}
        containerStyle={styles.track}
      />
      <Text style={styles.time}>{endTime}</Text>
    </View>
  );
}

/** A live event and what is on there now. */
export const LiveNowCard = memo(function LiveNowCard({
  item,
  index,
  dataLength,
  fetchNext,
}: Props) {
  const isRTL = useIsRTL();
  const firstTab = useNodeContext().getNode(SIDEBAR_FIRST_TAB_KEY);
  const programme = item.programmingInfo?.currentProgramme;
  // The current programme's picture comes first; the event's own is used if that is missing or
  // empty.
  const pictureUrl = programme?.thumbnailUrl || item.thumbnailUrl;
  // Keeps the same source object while the address is unchanged, so a mere change of focus doesn't
  // hand the image a new one.
  const source = useMemo(() => getSourceImage(pictureUrl), [pictureUrl]);
  // The sidebar is on the left, or on the right in right-to-left languages, so the name of the
  // property depends on the direction.
  const wayBack = { [isRTL ? 'nextFocusRight' : 'nextFocusLeft']: firstTab } as object;

  // Opening the channel can fail after the press has been handled; the rejection is caught here,
  // and the viewer stays where they are.
  const play = () => {
    navigateToLiveChannel({ content: item }).catch((error) =>
      console.warn('The live event could not be opened', error),
    );
  };
  return (
    <View style={styles.card}>
      <FocusableElement
        {...wayBack}
        focusKey={getLiveNowCardKey(item)}
        accessibilityLabel={[item.title, programme?.episode || programme?.programme].join(' ')}
        forceFocus={index === 0}
        disableZoom
        onEnterPress={play}
        onFocusChange={() => {
          // With 20 cards the limit is 20 - 4 = 16, so the cards with index 16 to 19 ask for more.
          // In a list of four or fewer, every card does. The call is repeated with each change of
          // focus among them, so fetchNext has to put up with being called while a page is on its
          // way or none is left.
          if (index >= dataLength - ITEMS_AHEAD) fetchNext();
        }}
      >
        {(focused) => (
          // All in one, so that the list moves on until the times are in sight too.
          <View style={styles.content}>
            <View style={styles.row}>
              <CardFrame focused={focused}>
                <ImageBackground
                  source={source}
                  width={Styles.CARD_WIDTH_SMALL}
                  height={Styles.CARD_HEIGHT_SMALL}
                  placeholder={assets.videoPlaceholder}
                  showPlaceholder
                >
                  {item.audioOnly && <AudioOnlyBadge />}
                  {item.displayLiveBadge === DisplayLiveBadge.DISPLAY && (
                    <LiveBadge isLiveNow offset={Styles.PADDING_SMALL} />
                  )}
                </ImageBackground>
              </CardFrame>
              <View style={styles.texts}>
                <Text subheading numberOfLines={2} style={styles.text}>
                  {item.title}
                </Text>
                <Text
                  subheading
                  numberOfLines={2}
                  style={[styles.text, { fontFamily: theme.PRIMARY_FONT }]}
                >
                  {programme?.episode || programme?.programme}
                </Text>
              </View>
            </View>
            <Progress item={item} />
          </View>
        )}
      </FocusableElement>
    </View>
  );
});

/**
 * The texts take the width beside the picture, while the progress row is as wide as the picture
 * and its track fills what the two times leave.
 */
const styles = StyleSheet.create({
  card: { width: Styles.LIVE_NOW_CARD_WIDTH },
  content: { paddingVertical: Styles.GUTTER },
  row: { flexDirection: 'row', alignItems: 'center' },
  texts: { flex: 1, paddingStart: Styles.GUTTER_BIG },
  text: { color: theme.WHITE_COLOR },
  progress: {
    width: Styles.CARD_WIDTH_SMALL,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Styles.GUTTER_SMALL,
    paddingTop: Styles.GUTTER_MEDIUM,
  },
  time: { color: theme.WHITE_COLOR, fontSize: Styles.FONT_SIZE_SMALL },
  track: {
    flex: 1,
    width: 'auto',
    backgroundColor: theme.GREY_COLOR,
    borderRadius: Styles.BORDER_RADIUS_BIG,
  },
});
