import { Platform } from '../../../core/platform/Platform';
import { $realm } from '../../../core/realm';
import { getEnv, pubnubConfig } from '../../../live/config';
import {
  getFirstPlace,
  getResumePosition,
  getStart,
} from '../../../playback/session/resumePosition';
import type { Player } from '../../player/Player';
import type { Logo } from '../../player/types';
import type { ProgrammingInformation } from '../../plugins/epg/programmes';
import { updateEpgPlugin } from '../../plugins/epg/updateEpgPlugin';
import type { VideoListeners, VideoMedia } from '../TolvarVideoPlayerService';
import type { EpgState } from '../VideoContextWeb';
import { getProgrammeBoundaries } from './programmeBoundaries';
import type { WrapperProps } from './types';

/** What the player's configuration must know of the ads that may come. */
export const getAdsInfo = ({ video, isLive, ads, hls, dash }: WrapperProps) => ({
  ads: ads ?? hls?.ads ?? dash?.ads,
  descriptionUrl: `https://${$realm.data.domains?.[0]}/${isLive ? 'live' : 'video'}/${video.id}`,
});

/** Where playback begins: of a recording that is known once the stream is there. */
export function getBeginning(props: WrapperProps, streamDuration?: number) {
  const { video, isLive, customStart, leftAt } = props;
  const { startOfProgramme, isLiveProgramme } = getProgrammeBoundaries(props);
  return getFirstPlace({
    video,
    isLive,
    start: getStart(isLive, customStart),
    leftAt,
    stored: getResumePosition(video, streamDuration),
    programmeStart: isLiveProgramme ? startOfProgramme?.getTime() : undefined,
  });
}

/** Tells what is on, for as long as the channel plays. */
export function followGuide(
  player: Player,
  { programmingInfo }: WrapperProps['video'],
  onChange: (state: EpgState) => void,
) {
  if (!programmingInfo) return;
  const { realm = '' } = $realm.dataRaw;
  const { subscribeKey } = pubnubConfig;
  const info = programmingInfo as ProgrammingInformation;
  updateEpgPlugin(player, onChange, Platform.locale(), info, subscribeKey, realm, getEnv());
}

/** All that the service needs to play the page's item. */
export function getMedia(
  props: WrapperProps,
  listenerProps: VideoListeners,
  correlationId: string,
  realm: string,
): VideoMedia {
  const { video, pastProgramme } = props;
  const { startOfProgramme, endOfProgramme } = getProgrammeBoundaries(props);
  const moment = props.isLive ? getBeginning(props) : undefined;
  return {
    id: video.id,
    title: pastProgramme ? pastProgramme.programme || pastProgramme.episode : video.title,
    type: video.type,
    hls: props.hls,
    dash: props.dash,
    listenerProps,
    thumbnailsPreview: video.thumbnailsPreview,
    subtitles: video.subtitles?.map(({ lang = '', url }) => ({ lang, url })),
    startOfProgramme,
    endOfProgramme,
    // On demand the position is sought once the player is ready.
    startFrom: moment ? new Date(moment) : undefined,
    sourcesRequestedAt: props.streamUrlRequestedAt,
    correlationId,
    realm,
    ads: props.ads,
    adsConfiguration: video.adsConfiguration,
    logoOptions: (props.logoOptions ?? undefined) as Logo | undefined,
    isLive: props.isLive,
  };
}
