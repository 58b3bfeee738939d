import type { Id } from '../../data/content/types';
import { getVideoStream, getVideos } from '../../data/playback/playable';
import { addConfig } from '../player/config';
import type { ResolvableSource, ResolvedSource } from '../player/types';

export const NUVRA_RESOLVABLE_SOURCE = 'NUVRA_RESOLVABLE_SOURCE';

const CONTENT_TYPES = { HLS: 'application/vnd.apple.mpegurl', DASH: 'application/dash+xml' };

/** Where an item's streams are, as the page asked for it. */
export type Streams = Pick<Parameters<typeof getVideoStream>[0], 'ads' | 'hls' | 'dash'> & {
  metadata?: { adsConfiguration?: unknown };
};
type StreamInfo = { value: Streams; allowedUses: number; expiry: Date };
export type SourceData = { isLive: boolean; resolvedData?: { streamInfo: StreamInfo } };

const uses = new WeakMap<StreamInfo, number>();

/** What the page has asked for already, as long as it is fresh. */
function take(info?: StreamInfo): Streams | undefined {
  if (!info) return undefined;
  const used = uses.get(info) ?? 0;
  const isFresh = Date.now() < info.expiry.getTime();
  if (!isFresh || used >= info.allowedUses) return undefined;
  uses.set(info, used + 1);
  return info.value;
}

async function ask(eventId: Id, isLive: boolean): Promise<Streams> {
  const [video] = await getVideos([{ params: { eventId } }], isLive);
  return { ...video, metadata: { adsConfiguration: video?.eventInfo.adsConfiguration } };
}

async function resolve({ id, customData }: ResolvableSource): Promise<ResolvedSource> {
  const { isLive, resolvedData } = customData as SourceData;
  const streams = take(resolvedData?.streamInfo) ?? (await ask(id, isLive));
  const { streamUrl, streamType, hls, dash } = getVideoStream(streams, 'HLS');
  if (!streamUrl) throw new Error('The item has no stream');
  const entry = streamType === 'HLS' ? hls : dash;
  return {
    url: streamUrl,
    contentType: CONTENT_TYPES[streamType],
    ads: entry?.ads ?? streams.ads,
    adsConfiguration: streams.metadata?.adsConfiguration,
  };
}

/**
 * Finds the streams of the platform's items. Their addresses are signed for a short while, so each
 * load beyond the first asks for new ones.
 */
export const addNuvraSourceResolver = () =>
  addConfig({ sourceResolvers: [{ resolutionType: NUVRA_RESOLVABLE_SOURCE, resolve }] });
