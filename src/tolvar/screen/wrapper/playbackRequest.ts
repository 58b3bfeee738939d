import { $realm } from '../../../core/realm';
import type { Logo } from '../../player/types';
import type { VideoListeners, VideoMedia } from '../TolvarVideoPlayerService';
import { getProgrammeBoundaries } from './programmeBoundaries';
import type { WrapperProps } from './types';

/** What the player's configuration must know of the ads that may come. */
export const getAdsInfo = ({ video, isLive, ads, hls, dash }: WrapperProps) => ({
  ads: ads ?? hls?.ads ?? dash?.ads,
  descriptionUrl: `https://${$realm.data.domains?.[0]}/${isLive ? 'live' : 'video'}/${video.id}`,
});

function getStart({ video, customStart }: WrapperProps, startOfProgramme: Date) {
  if (!customStart) return undefined;
  return video.watchProgress ? new Date(video.watchProgress) : startOfProgramme;
}

/** All that the service needs to play the page's item. */
export function getMedia(
  props: WrapperProps,
  listenerProps: VideoListeners,
  correlationId: string,
  realm: string,
): VideoMedia {
  const { video, pastProgramme } = props;
  const { startOfProgramme, endOfProgramme, isLiveProgramme } = getProgrammeBoundaries(props);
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
    startFrom: startOfProgramme && isLiveProgramme ? getStart(props, startOfProgramme) : undefined,
    sourcesRequestedAt: props.streamUrlRequestedAt,
    correlationId,
    realm,
    ads: props.ads,
    adsConfiguration: video.adsConfiguration,
    logoOptions: (props.logoOptions ?? undefined) as Logo | undefined,
    isLive: props.isLive,
  };
}
