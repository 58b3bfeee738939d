/*
 * Chooses the badges of a card from the type and state of its item and places them by reading
 * direction. Texts such as a length, a count or a start time go through TextBadge, which draws
 * nothing without text, so the helpers here may return an empty result. An upcoming release takes
 * the place of the corner text, while a live item shows its start time instead of that text.
 */
import { Platform } from '../../../core/platform/Platform';
import { EContentType, VideoStates } from '../../../data/content/enums';
import {
  isContentLive,
  isContentSectionLink,
  isContentUltraHd,
  isContentVod,
  isContentVodSeason,
} from '../../../data/content/predicates';
import type { ContentItem } from '../../../data/content/types';
import { getDateTimeShort, getDuration } from '../../../i18n/dates';
import { TRANSLATION_LABELS } from '../../../i18n/labelKeys';
import { useIsRTL } from '../../../i18n/RTLContext';
import { useTranslate } from '../../../i18n/TranslationContext';
import { IconName } from '../../../icons/IconName';
import { SEASON_CARD_ID, VOD_CARD_ID } from '../../../theme/testIds';
import { useIsLiveNow } from '../../useIsLiveNow';
import { AudioOnlyBadge, CardBadge, PREMIERE_BADGE_STYLE, TextBadge } from './badges';
import { getCountText } from './countText';
import { ReleaseBadge, useUpcomingRelease } from './releaseBadge';

export type VideoCardBadgesProps = {
  data: ContentItem;
  isDurationEnabled?: boolean;
  showEpisodeNumber?: boolean;
  isRelatedContentInPlayer?: boolean;
};

type Translate = ReturnType<typeof useTranslate>['translate'];

/** When an event begins. Of a locked one nobody tells that it has. */
function StartBadge({ data: { state, startDate = 0 } }: { data: ContentItem }) {
  const hasBegun = useIsLiveNow(startDate, Infinity);
  // An upcoming event shows its date by its state alone, a locked one only until its start. Locked
  // and starting tomorrow gives the date, locked and begun yesterday gives nothing. A missing
  // startDate becomes 0 and shows no date either.
  const isYetToStart =
    state === VideoStates.LIVE_UPCOMING || (state === VideoStates.LOCKED && !hasBegun);
  return <TextBadge text={isYetToStart && startDate ? getDateTimeShort(startDate) : undefined} />;
}

/** How long it is or how much of it there is: what a card says in its corner. */
function getCornerText(
  { data, isDurationEnabled = true, ...options }: VideoCardBadgesProps,
  translate: Translate,
): { text?: string; testID?: string } {
  // Comes before the test for a video and ignores isDurationEnabled. A missing count is shown as
  // 0.
  if (isContentVodSeason(data)) {
    const text = getCountText(data.episodeCount ?? 0, EContentType.VOD_SEASON, 'vodCount');
    return { text, testID: SEASON_CARD_ID.VOD_COUNT_BADGE };
  }
  if (!isContentVod(data)) return {};
  // Once this branch is taken the episode number is not considered, even if the duration is
  // missing and the text stays empty. A duration of 3600 gives 1:00:00.
  if (isDurationEnabled && (data.state || options.isRelatedContentInPlayer)) {
    const text = data.duration ? getDuration(data.duration) : undefined;
    return { text, testID: VOD_CARD_ID.DURATION };
  }
  // Reached when the length is switched off, or when the item has no state and is not related
  // content in the player. Season 2 with episode 5 gives S2:E5.
  if (!options.showEpisodeNumber || !data.episodeInformation) return {};
  const { seasonNumber, episodeNumber } = data.episodeInformation;
  return { text: translate('seasonAndEpisodeNumber', { seasonNumber, episodeNumber }) };
}

export function VideoCardBadges(props: VideoCardBadgesProps) {
  const { data } = props;
  const { translate } = useTranslate();
  const isRTL = useIsRTL();
  // A season hands over its list of releases, everything else the item itself.
  const release = useUpcomingRelease(isContentVodSeason(data) ? data.upcomingReleases : data);
  const isSectionLink = isContentSectionLink(data);
  const isLiveNow = !isSectionLink && data.state === VideoStates.LIVE_STARTED;
  const isUltraHd = !isSectionLink && isContentUltraHd(data);
  // The live badge and the start time share a corner but don't meet: LIVE_STARTED makes StartBadge
  // empty.
  return (
    <>
      {release && <ReleaseBadge release={release} />}
      {isLiveNow && <CardBadge iconName={IconName.LIVE} isTopLeft={isRTL} />}
      {data.premiereRelease && !isLiveNow && (
        <CardBadge
          iconName={IconName.PREMIERE}
          isTopLeft={!isRTL}
          backgroundStyle={PREMIERE_BADGE_STYLE}
        />
      )}
      {data.audioOnly && <AudioOnlyBadge />}
      {isContentLive(data) && <StartBadge data={data} />}
      {!release && !isContentLive(data) && <TextBadge {...getCornerText(props, translate)} />}
      {isUltraHd && (
        <CardBadge
          iconName={IconName.TEXT}
          text={translate(TRANSLATION_LABELS.ULTRA_HD)}
          isTopLeft={!isRTL || Platform.isTVOS}
        />
      )}
    </>
  );
}
