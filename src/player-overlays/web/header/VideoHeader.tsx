/*
 * The upper part of the player: title, subtitle and live status at the start side, and a row of
 * buttons at the other. VideoHeader decides by content type, trailer flag and tenant settings
 * which parts apply, while most buttons hide themselves when they have nothing to offer. Texts
 * come in as props, and the live status reads the player time in a component of its own, so its
 * frequent updates do not render the whole memoised header again.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { deviceFlags } from '../../../core/platform/deviceFlags';
import { Platform } from '../../../core/platform/Platform';
import { useRealmSettings } from '../../../core/realm/settingsContext';
import type { EContentType } from '../../../data/content/enums';
import { isContentTypeLive } from '../../../data/content/predicates';
import { allBoundariesExcept, FocusContainer } from '../../../focus/FocusContainer';
import { FocusKeys } from '../../../focus/focusKeys';
import { NavigationDirection } from '../../../focus/remoteKeys';
import { TTS_LABELS } from '../../../i18n/labelKeys';
import { useTranslate } from '../../../i18n/TranslationContext';
import { Icon } from '../../../icons/Icon';
import { IconName } from '../../../icons/IconName';
import { Styles } from '../../../theme/styles';
import { theme } from '../../../theme/theme';
import { usePlayerTimeContext } from '../../../tolvar/container/usePlayerContext';
import { useVideoContext } from '../../../tolvar/screen/VideoContextWeb';
import { Text } from '../../../ui/components/Text';
import { Calendar, Description } from './GuideButtons';
import { AddToWatchlist, Annotations, Favourite, SubEvents } from './HeaderButtons';
import { LanguageSelection } from './LanguageSelection';

/** Whether a live picture is that of this moment. */
function VideoHeaderIconAndLabel() {
  const { translate } = useTranslate();
  const { atLiveEdge } = usePlayerTimeContext();
  // Behind the live edge, the words change and the dot disappears. The capitals are made by the
  // rules of the platform's language, which matters for instance in Turkish, where a small i
  // becomes a dotted capital.
  const label = translate(atLiveEdge ? TTS_LABELS.PLAYING_LIVE : TTS_LABELS.NOW_PLAYING);
  return (
    <>
      {atLiveEdge && (
        <Icon
          name={IconName.LIVE_DOT}
          width={Styles.ICON_SIZE}
          height={Styles.ICON_SIZE}
          fill={theme.GO_LIVE_DOT_COLOR}
          style={styles.dot}
        />
      )}
      <Text style={styles.live}>{label.toLocaleUpperCase(Platform.lang)}</Text>
    </>
  );
}

type Props = {
  /**
   * May be missing, in which case the heading is empty. A missing or empty subtitle leaves no line
   * at all.
   */
  title?: string;
  subTitle?: string;
  contentType?: EContentType;
  /** When it is on. */
  timeString: string;
};

/**
 * Down is the one open direction, as the timeline and the transport buttons lie below. Built once,
 * outside the component, so the container receives the same value at each render.
 */
const BOUNDARIES = allBoundariesExcept(NavigationDirection.DOWN);

/** What plays, and what else there is to it. */
export const VideoHeader = memo(function VideoHeader(props: Props) {
  const { title, subTitle, contentType, timeString } = props;
  const { isTrailer } = useVideoContext();
  const { watchlistsEnabled } = useRealmSettings();
  // Decides two things: the line with live status and times is for live content only, and the
  // button to keep a video is for everything else except trailers.
  const isLive = isContentTypeLive(contentType);
  // Holds a component, not an element, and needs the capital letter for JSX to treat it as one. A
  // tenant has either watchlists or favourites in this place, not both.
  const Keep = watchlistsEnabled ? AddToWatchlist : Favourite;
  return (
    <View style={styles.header}>
      <View style={styles.texts}>
        {isLive && (
          <View style={styles.line}>
            <VideoHeaderIconAndLabel />
            <Text style={styles.times}>{timeString}</Text>
          </View>
        )}
        <Text
          heading
          numberOfLines={2}
          applyReducedFontRatio={deviceFlags.isComcast}
          style={{ textTransform: theme.TEXT_TRANSFORM }}
        >
          {title}
        </Text>
        {subTitle ? (
          <Text subheading numberOfLines={1} ellipsizeMode="tail">
            {subTitle}
          </Text>
        ) : null}
      </View>
      <FocusContainer
        focusKey={FocusKeys.PLAYER_HEADER_CONTROLS}
        isFocusBoundary
        focusBoundaryDirections={BOUNDARIES}
        webStyles={styles.rest}
      >
        <View style={styles.buttons}>
          <Annotations />
          <SubEvents />
          <LanguageSelection />
          {!isLive && !isTrailer && <Keep />}
          <Description />
          <Calendar />
        </View>
      </FocusContainer>
    </View>
  );
});

/**
 * Texts take at most 70% of the width and the buttons fill what is left. Because the row is
 * reversed, the order in the JSX runs from the end side: in a left-to-right layout with all
 * buttons present, the viewer sees Calendar, Description, the keep button, LanguageSelection,
 * SubEvents and Annotations from left to right. A button added first in the JSX therefore lands at
 * the outer edge.
 */
const styles = StyleSheet.create({
  header: { flexDirection: 'row' },
  texts: { maxWidth: '70%' },
  rest: { flex: 1 },
  line: { flexDirection: 'row', alignItems: 'center', marginBottom: Styles.GUTTER_SMALLER },
  dot: { marginEnd: Styles.GUTTER_SMALL },
  live: { color: theme.WHITE_COLOR, fontSize: Styles.FONT_SIZE_BIG },
  times: {
    marginStart: Styles.GUTTER,
    color: theme.TEXT_COLOR,
    fontFamily: theme.SECONDARY_FONT,
    fontSize: Styles.FONT_SIZE_BIG,
  },
  // The first one stands at the end, so that focus comes from the start side to what is always there.
  buttons: {
    flexDirection: 'row-reverse',
    alignItems: 'flex-start',
    columnGap: Styles.GUTTER_SMALLER,
  },
});
