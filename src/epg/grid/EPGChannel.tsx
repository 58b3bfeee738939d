/*
 * Draws a channel's row: its logo, an arrow to earlier hours, the programmes in sight and an arrow
 * to later ones. EPGChannel keeps the row's focus state, which shows the arrows, marks the logo
 * and is reported to the page. The cells are left to the memoised Programmes, which gets none of
 * that state and so is not drawn again when it changes. Programmes places each cell by its start
 * time, or shows one offline card when nothing in sight can take focus. A press on a cell goes
 * through `press`, which chooses between the card handler, the live channel and playback.
 */
import { memo, useEffect, useMemo, useRef, useState } from 'react';
import { View } from 'react-native';
import { $realm } from '../../core/realm';
import { AccessTypes, EContentType } from '../../data/content/enums';
import type { Id } from '../../data/content/types';
import type { EPGProgrammeItem } from '../../data/guide/types';
import { FocusableElement } from '../../focus/FocusableElement';
import { FocusContainer } from '../../focus/FocusContainer';
import { FocusKeys } from '../../focus/focusKeys';
import { HALF_HOUR, isCurrentTimeBetween } from '../../i18n/dates';
import { TRANSLATION_LABELS } from '../../i18n/labelKeys';
import { useTranslate } from '../../i18n/TranslationContext';
import { IconName } from '../../icons/IconName';
import { playVideoHandler } from '../../navigation/playbackFlow';
import { customisation } from '../../theme/customisation';
import { Text } from '../../ui/components/Text';
import { EPG_TIMESLOT_WIDTH } from '../epgConstants';
import { type EPGGridRow, getEPGFocusKey } from '../epgSectionUtils';
import { getCardWidth, isProgrammePlayable, type navigateToLiveChannel } from '../epgTimeUtils';
import { styles } from './channelStyles';
import { EPGBoundaryLine } from './EPGBoundaryLine';
import { EPGChannelLogo, isEPGWithinBucket } from './EPGChannelLogo';
import { EPGEvent } from './EPGEvent';
import { EPGLiveIndicator } from './EPGLiveIndicator';
import { EPGOfflineCard } from './EPGOfflineCard';
import { getProgrammesInSight, SHORTEST_IN_SIGHT } from './prepareProgrammes';
import { TimeSelectHandlerAction } from './timeSelect';
import type { EPGPressPayload } from './useEPGBucket';
import { useGuideColor } from './useGuideColor';

const {
  EPG_CHANNEL,
  EPG_CHANNEL_LEFT_BOUNDARY,
  EPG_CHANNEL_NO_MESSAGE,
  EPG_CHANNEL_PROGRAMME,
  EPG_CHANNEL_RIGHT_BOUNDARY,
} = FocusKeys;

type Props = {
  /** With its programmes prepared for the hours in sight. */
  channel: EPGGridRow;
  bucketId: string;
  section: string;
  /**
   * Strings that Date.parse can read, the start first.
   */
  visibleTimeRange: [start: string, end: string];
  liveIndicatorPosition?: number;
  /** The first programme takes focus when the row is drawn. */
  forceInitialFocus: boolean;
  isHeroDirectlyAbove: boolean;
  handlePressEPGCard: (payload: EPGPressPayload, channelId: Id) => void;
  navigateToLiveChannel: typeof navigateToLiveChannel;
  handleFocusBoundaryPress: (action: TimeSelectHandlerAction) => void;
  /**
   * Called with true when the row gains focus, and never with false.
   */
  onRowFocusChange: (focused: boolean) => void;
};

/**
 * Leaves out the props that Programmes has no use for. EPGChannel takes the same four names off
 * before it spreads the rest, so keep both lists alike: a prop too many, such as a live position
 * that moves on, would redraw every cell.
 */
type AreaProps = Omit<
  Props,
  'liveIndicatorPosition' | 'isHeroDirectlyAbove' | 'handleFocusBoundaryPress' | 'onRowFocusChange'
>;

function press(props: AreaProps, programme: EPGProgrammeItem): void {
  const { channel, section } = props;
  // Judged at the press and not when the cell was drawn, as a programme may have begun or ended in
  // between.
  const isOnAir = isCurrentTimeBetween(programme.startDate, programme.endDate);
  const payload = {
    content: {
      id: channel.eventId as Id,
      type: EContentType.LIVE,
      pastProgramme: isOnAir ? undefined : programme,
      channelId: channel.id,
    },
    adConfig: { iuLevelFour: section },
  };
  // With the flag off, every press goes to the card handler whatever the time. With it on, what is
  // on air opens the live channel, and another programme plays only if isProgrammePlayable accepts
  // its start and the channel has a liveEventId. Any other press does nothing.
  if (!$realm.isEpgPlaybackContentStatusEnabled) props.handlePressEPGCard(payload, channel.id);
  else if (isOnAir) props.navigateToLiveChannel(payload);
  else if (isProgrammePlayable(programme.startDate) && channel.liveEventId)
    playVideoHandler(payload);
}

/** The programmes in sight. Focus that moves among them draws none of the others. */
const Programmes = memo(function Programmes(props: AreaProps) {
  const { channel, bucketId, visibleTimeRange, forceInitialFocus } = props;
  const { translate } = useTranslate();
  // Set in an effect, so the first render that asks for focus still forces it and later ones do
  // not, even if the prop stays true. It is not cleared until the row is mounted anew.
  const hadInitialFocus = useRef(false);
  useEffect(() => {
    if (forceInitialFocus) hadInitialFocus.current = true;
  }, [forceInitialFocus]);
  const forceFocus = forceInitialFocus && !hadInitialFocus.current;

  // The mapped array is new on each render, so the memo below depends on the two numbers instead.
  const [from, to] = visibleTimeRange.map(Date.parse) as [number, number];
  const programmes = useMemo(
    () => getProgrammesInSight(channel.programmes ?? [], from, to),
    [channel.programmes, from, to],
  );
  const [first] = programmes;
  // Gaps count as reachable only where the customisation lets them take focus.
  const isReachable = ({ placeholder }: EPGProgrammeItem) =>
    !placeholder || customisation.focusableEPGPlaceholder;
  // May differ from `first`. With hours 10 to 12 in sight, a gap from 10 to 11 and a programme
  // from 11 to 13, `first` is the gap, from which the space before it is measured, and `entry` is
  // the programme, which gets forced focus.
  const entry = programmes.find(isReachable);
  // Focus must find its way into every row, as that alone brings the arrows to other hours.
  if (!first || !entry) {
    return (
      <EPGOfflineCard
        bucketId={bucketId}
        focusKey={getEPGFocusKey(EPG_CHANNEL_NO_MESSAGE, bucketId, channel.id)}
        width={getCardWidth(from, to, visibleTimeRange)}
        forceFocus={forceFocus}
      />
    );
  }

  // Time in the window before the first programme. With a window from 10:00, a start at 11:00
  // leaves an hour for the notice, while an earlier start than 10:00 gives a negative gap. Gaps
  // shorter than SHORTEST_IN_SIGHT get no notice.
  const gap = first.startDate - from;
  return (
    <>
      {gap >= SHORTEST_IN_SIGHT && (
        <View
          style={[
            styles.noProgrammeGuide,
            customisation.horizontalCard && styles.offlineWrapper,
            { width: getCardWidth(from, first.startDate, visibleTimeRange) },
          ]}
        >
          <Text numberOfLines={1} style={styles.offlineTag}>
            {translate(TRANSLATION_LABELS.NO_PROGRAMME_GUIDE)}
          </Text>
        </View>
      )}
      {programmes.map((programme) => {
        // What is left in `texts` goes to the cell as it is, while `placeholder` is held back and
        // `live` is passed under another name.
        const { id, startDate, endDate, placeholder, live, ...texts } = programme;
        // Distance from the window's edge in half-hour slots. With a window from 10:00, a start at
        // 11:00 gives 2 slots, so 2 * EPG_TIMESLOT_WIDTH. A start at 9:45 is held at 0, or the
        // cell would begin outside the row.
        const start = (Math.max(0, startDate - from) / HALF_HOUR) * EPG_TIMESLOT_WIDTH;
        const style = [styles.programmeContainer, { start }, placeholder && styles.placeholder];
        // Handed to FocusableElement as its child function, so the focused flag reaches the cell
        // without passing through state in Programmes.
        const renderCell = (isFocused: boolean) => (
          <EPGEvent
            {...texts}
            id={id}
            startDate={startDate}
            endDate={endDate}
            bucketId={bucketId}
            isLiveContent={live}
            isFocused={isFocused}
            visibleTimeRange={visibleTimeRange}
          />
        );
        // A plain View carries no focus key, so the gap is seen but focus passes it by.
        if (!isReachable(programme)) {
          return (
            <View key={id} style={style}>
              {renderCell(false)}
            </View>
          );
        }
        // Gaps share one constant in place of an id, and the end date in the key tells two gaps of
        // a channel apart.
        const keyId = placeholder ? EPG_CHANNEL_NO_MESSAGE : id;
        return (
          <FocusableElement
            key={id}
            focusKey={getEPGFocusKey(EPG_CHANNEL_PROGRAMME, bucketId, channel.id, keyId, endDate)}
            forceFocus={forceFocus && programme === entry}
            onEnterPress={() => press(props, programme)}
            disableZoom
            enableParallax={false}
            style={style}
          >
            {renderCell}
          </FocusableElement>
        );
      })}
    </>
  );
});

/** A channel with what it shows in the hours in sight. */
export const EPGChannel = memo(function EPGChannel(props: Props) {
  const { liveIndicatorPosition, isHeroDirectlyAbove, ...others } = props;
  const { handleFocusBoundaryPress, onRowFocusChange, ...area } = others;
  const { channel, bucketId } = props;
  const { translate } = useTranslate();
  const backgroundColor = useGuideColor(props.section);
  // Never set back, so after a failed image the name stands in until the row is mounted anew.
  const [isBrokenImage, setIsBrokenImage] = useState(false);
  // The container's focus covers the programmes alone. The arrows stand outside it and share the
  // second flag, and either flag keeps the row focused, so the arrows stay shown when focus steps
  // from a card onto one of them.
  const [isAreaFocused, setIsAreaFocused] = useState(false);
  const [isArrowFocused, setIsArrowFocused] = useState(false);
  const focused = isAreaFocused || isArrowFocused;
  // Runs after drawing, when the row gains focus, and again if the callback changes while it has
  // it. Steps between cells of the same row do not repeat the report.
  useEffect(() => {
    if (focused) onRowFocusChange(true);
  }, [focused, onRowFocusChange]);

  const isLocked = channel.accessLevel === AccessTypes.DENIED;
  const arrow = { showBoundary: focused, onFocusChange: setIsArrowFocused };
  return (
    <View
      style={[
        styles.rowWrap,
        isLocked && styles.locked,
        channel.epgChannelNumber === 1 && !isHeroDirectlyAbove && styles.firstRow,
      ]}
    >
      {liveIndicatorPosition ? (
        <EPGLiveIndicator liveIndicatorPosition={liveIndicatorPosition} />
      ) : null}
      <EPGChannelLogo
        channel={channel}
        backgroundColor={backgroundColor}
        focused={focused}
        handleError={() => setIsBrokenImage(true)}
        isBrokenImage={isBrokenImage}
        isBucketizedEPG
        isFavourite={isEPGWithinBucket(channel) && channel.favourite}
        isLocked={isLocked}
      />
      <EPGBoundaryLine
        {...arrow}
        icon={IconName.LEFT_ARROW}
        focusKey={getEPGFocusKey(EPG_CHANNEL_LEFT_BOUNDARY, bucketId, channel.id)}
        onEnterPress={() => handleFocusBoundaryPress(TimeSelectHandlerAction.PREV)}
        accessibilityLabel={translate(TRANSLATION_LABELS.EPG_GO_BACK)}
      />
      <FocusContainer
        focusKey={`${EPG_CHANNEL}-${channel.id}`}
        // Up and down stay at the same time of day.
        saveLastFocusedChild={false}
        onFocusChange={setIsAreaFocused}
        webStyles={styles.programmeCardContainer}
      >
        <View style={styles.programmeCardContainer}>
          <Programmes {...area} />
        </View>
      </FocusContainer>
      <EPGBoundaryLine
        {...arrow}
        icon={IconName.RIGHT_ARROW}
        focusKey={getEPGFocusKey(EPG_CHANNEL_RIGHT_BOUNDARY, bucketId, channel.id)}
        onEnterPress={() => handleFocusBoundaryPress(TimeSelectHandlerAction.NEXT)}
        accessibilityLabel={translate(TRANSLATION_LABELS.EPG_GO_FORWARD)}
      />
    </View>
  );
});
