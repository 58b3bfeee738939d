/*
 * Shows one item as a hero with what applies to the viewer below it: the buttons, other places to
 * watch, a countdown to the start, or a line saying that it is not available. The choice follows
 * from a few flags that are worked out from the props on each render; the component keeps no
 * state. An item that can't be played now is also read aloud, by an effect that relies on the same
 * flags. Both countdowns report their end through onCountdownTimeElapsed.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { ONLINE_PLAYBACK_STATUS } from '../../../../data/content/enums';
import { isContentUltraHd } from '../../../../data/content/predicates';
import type { ContentItem } from '../../../../data/content/types';
import { FocusContainer } from '../../../../focus/FocusContainer';
import { FocusKeys } from '../../../../focus/focusKeys';
import { HoldFocus } from '../../../../focus/HoldFocus';
import { NavigationDirection } from '../../../../focus/remoteKeys';
import { TextToSpeech } from '../../../../focus/textToSpeech';
import {
  getDateTimeLong,
  getLocalisedDateTime,
  getMomentLocale,
  getTimezoneOffsetInMs,
} from '../../../../i18n/dates';
import { useTranslate } from '../../../../i18n/TranslationContext';
import { getResumePosition } from '../../../../playback/session/resumePosition';
import { Styles } from '../../../../theme/styles';
import { Countdown } from '../../../../ui/components/Countdown';
import { Text } from '../../../../ui/components/Text';
import { BroadcasterPosition, WhereToWatch } from '../../../../ui/components/WhereToWatch';
import { Hero } from '../../../sections/heroes/Hero';
import { HeroDisplayMode, HorizontalAlignment } from '../../../sections/heroes/heroConstants';
import type { HeroItem } from '../../../sections/heroes/heroTypes';
import { HeroButtons } from './HeroButtons';
import type { VideoDetailsProps } from './types';

const NEXT_VIDEO_IN_MS = 6000;

/**
 * A moment in epoch milliseconds, not a length: asked at 1,000,000 it gives 1,006,000. Countdown
 * takes it as a startDate, just as it takes that of an event.
 */
const getCountdownSeconds = () => Date.now() + NEXT_VIDEO_IN_MS;

const { ENABLED } = HeroDisplayMode;

/** An item as the heroes of the sections are. */
const getHeroData = (
  { thumbnailUrl: imageUrl, title, description }: ContentItem,
  isCentred: boolean,
): HeroItem => ({
  heroId: 0,
  enabled: true,
  title,
  description,
  background: {
    imageUrl,
    gradientTop: false,
    gradientRight: false,
    gradientBottom: true,
    gradientLeft: true,
  },
  heroComponentsDisplay: { showPrimaryCta: ENABLED, showTitle: ENABLED, showDescription: ENABLED },
  textAlignment: isCentred ? HorizontalAlignment.CENTER : undefined,
});

/**
 * With the description "Round one" this gives "Final, Round one. " and then the date. Without a
 * description or a date only "Final, " is left.
 */
function getSpokenDetails({ title, description }: ContentItem, startDate?: number) {
  const date = startDate
    ? getDateTimeLong(startDate, getMomentLocale(), getTimezoneOffsetInMs())
    : '';
  return `${title}, ${description ? `${description}. ` : ''}${date}`;
}

/** All that is said about an item, with what the viewer can do or has to wait for. */
export function VideoDetailsHero(props: VideoDetailsProps) {
  const { video, streamUrl, isGeoBlocked, showHeroButtons, onCountdownTimeElapsed } = props;
  const { translate } = useTranslate();
  const isLive = props.isLive();
  // A recording gets no start date here even if it carries one, so none is spoken and no countdown
  // to it appears.
  const startDate = isLive ? video.startDate : undefined;
  // Either reason blocks the item, but only the geo-block leads to the broadcasters below; the
  // other ends in the plain line of text.
  const isBlocked = isGeoBlocked || video.onlinePlayback === ONLINE_PLAYBACK_STATUS.NOT_AVAILABLE;
  // A live item needs both its live flag and a stream. For a recording, a stream or a place to
  // resume from is enough.
  const isPlayable = isLive
    ? Boolean(video.live && streamUrl)
    : Boolean(streamUrl || getResumePosition(video));
  const isAvailable = isPlayable && !isBlocked;
  const broadcasters = (isLive && video.localBroadcasters) || [];
  const hasButtons = isAvailable && showHeroButtons;

  // biome-ignore lint/correctness/useExhaustiveDependencies: said again when one of these changes
  useEffect(() => {
    // What can be played is not read out here. Otherwise older speech is cancelled first, so that
    // the new details don't mix with it.
    if (isAvailable) return;
    TextToSpeech.cancel();
    TextToSpeech.speak(getSpokenDetails(video, startDate));
  }, [isAvailable, video.title, video.description, startDate]);

  // The first three blocks inside the hero exclude each other: buttons need an item that is
  // available and hence not blocked, and the third needs one that is neither. If it is available
  // while showHeroButtons is false, none of them appears. The countdown to the next video depends
  // on its own flag alone and can join any of them.
  return (
    <FocusContainer
      focusKey={FocusKeys.VIDEO_DETAILS_HERO}
      // Then a list beside it leads here from any height.
      isFocusBoundary
      focusBoundaryDirections={[NavigationDirection.UP, NavigationDirection.DOWN]}
      skipTTSOnBoundary
    >
      <Hero
        activeHero={getHeroData(video, isGeoBlocked)}
        containerStyle={styles.hero}
        isFourKContent={!isLive && isContentUltraHd(video)}
        hasDeepGradient
        shouldAddOffset
        shouldRenderHeroActions={!hasButtons}
        isGeoblocked={isGeoBlocked}
        fixedWidthDetails={!isGeoBlocked}
      >
        {hasButtons && (
          <View style={styles.below}>
            <HeroButtons {...props} />
          </View>
        )}
        {isGeoBlocked && (
          <View style={styles.elsewhere}>
            <HoldFocus />
            {startDate ? <Text>{getLocalisedDateTime(startDate)}</Text> : null}
            {broadcasters.length > 0 ? (
              <WhereToWatch
                localBroadcasters={broadcasters}
                position={BroadcasterPosition.HORIZONTAL}
                imageWidth={Styles.LOGO_WIDTH}
              />
            ) : (
              <Text>{translate('contentNotAvailable')}</Text>
            )}
          </View>
        )}
        {!isGeoBlocked &&
          !isAvailable &&
          (startDate && !isBlocked && !video.live ? (
            <Countdown
              startDate={startDate}
              onCountdownEnd={onCountdownTimeElapsed}
              containerStyle={styles.below}
            />
          ) : (
            <Text style={styles.below}>{translate('contentNotAvailable')}</Text>
          ))}
        {props.showCountDownToNextVideo && (
          <Countdown
            label="upNext"
            startDate={getCountdownSeconds()}
            onCountdownEnd={onCountdownTimeElapsed}
            containerStyle={styles.below}
          />
        )}
      </Hero>
    </FocusContainer>
  );
}

const styles = StyleSheet.create({
  // Without a sidebar beside it, a hero begins where televisions cut off.
  hero: { paddingStart: Styles.DEVICE_WIDTH * 0.03 },
  elsewhere: { alignItems: 'center', rowGap: Styles.GUTTER },
  below: { paddingHorizontal: 2 * Styles.GUTTER + Styles.GUTTER_SMALL },
});
