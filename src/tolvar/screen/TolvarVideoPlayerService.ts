/*
 * Makes one player and connects it with the app in two calls: configure finalizes the
 * configuration and creates the Player, then initializeVideoPlayer attaches listeners, adds
 * plug-ins that the item needs and starts the load. The request carries the stream addresses the
 * page already holds, as resolved data with an expiry, together with start position, captions and
 * analytics data. Player events come back through VideoListeners, with times given both in stream
 * and in content seconds. Failures around preview pictures and ad icons are caught and logged.
 */
import { removeProtectedData } from '../../analytics/removeProtectedData';
import { $http, API_URL_V4 } from '../../core/http/instances';
import { addBreadcrumb } from '../../core/log/crashReporting';
import { deviceFlags } from '../../core/platform/deviceFlags';
import { $storage } from '../../core/storage';
import { EContentType } from '../../data/content/enums';
import type { Id } from '../../data/content/types';
import { LOCAL_VIDEO_ID } from '../../playback/helpers/playerConstants';
import { getLanguageNamePlayerFormat } from '../../playback/session/trackLanguages';
import { plugin } from '../player/config';
import {
  AutoplayOptions,
  EventTypes,
  InterceptorTypes,
  SourceTypes,
  TextTrackKinds,
} from '../player/enums';
import { Player } from '../player/Player';
import type { Logo, MediaInfo, ResolvableSource } from '../player/types';
import { type Advert, YospaceSsaiEvents } from '../plugins/ads/yospace';
import { EPGPlugin, type EPGPluginConfiguration } from '../plugins/epg/EPGPlugin';
import { isBifPlugin, isYospaceSsaiPlugin } from '../plugins/guards';
import { NuvraVcidPlugin } from '../plugins/vcid/NuvraVcidPlugin';
import { NUVRA_RESOLVABLE_SOURCE, type SourceData, type Streams } from './sourceResolver';
import type {
  AdInformation,
  TolvarVideoPlayerConfiguration,
} from './TolvarVideoPlayerConfiguration';
import { type AdImage, getWhyThisAdImage } from './whyThisAd';

/** Milliseconds for which the addresses that the page was given are good. */
const SOURCE_LIFETIME = 5000;

/** What the player tells its screen. Times are seconds. */
export type VideoListeners = {
  onVideoEnded(): void;
  /**
   * The same moment twice: currentTime counts in the stream with its ads, contentTime is what the
   * interceptors make of it.
   */
  onTimeUpdate(currentTime: number, contentTime: number): void;
  onReady(): void;
  setLoading(isLoading: boolean): void;
  setIsPlayingBreak(isPlaying: boolean): void;
  setIconClickFallbackImage(image: AdImage): void;
};

/** What is played, from where, and who hears of it. */
export type VideoMedia = Pick<Streams, 'ads' | 'hls' | 'dash'> & {
  id: Id;
  title?: string;
  type: string;
  isLive?: boolean;
  listenerProps: VideoListeners;
  thumbnailsPreview?: string;
  subtitles?: { lang: string; url: string }[];
  /** Seconds without ads, or a moment of a live stream. */
  startFrom?: number | Date;
  startOfProgramme?: Date;
  endOfProgramme?: Date;
  /** The heartbeat's name for this playback. */
  correlationId: string;
  realm: string;
  /** Milliseconds since the epoch. */
  sourcesRequestedAt?: number;
  adsConfiguration?: unknown;
  logoOptions?: Logo;
};

/** Stands between the player and the app: makes it for one item, and tells the screen what it does. */
export class TolvarVideoPlayerService {
  /**
   * Unset until configure has run, so initializeVideoPlayer needs that first; destroy allows for
   * the gap.
   */
  private player!: Player;
  private id!: Id;
  private type!: string;

  constructor(private configuration: TolvarVideoPlayerConfiguration) {}

  getConfiguration = () => this.configuration;

  getUser = async () => (await $storage.getDecodedToken()).sub;

  async configure(
    userId?: string,
    analyticsKey?: string,
    thumbnailsUrl?: string,
    adsInfo?: AdInformation,
  ): Promise<void> {
    // Has to be awaited: until it ends, getConfiguration has nothing to give, or still the record
    // of an earlier call.
    await this.configuration.finalize(userId, analyticsKey, thumbnailsUrl, adsInfo);
    this.player = new Player(LOCAL_VIDEO_ID, this.configuration.getConfiguration());
  }

  /** For whoever leaves before the item is asked for, perhaps before there is a player. */
  destroy = async () => this.player?.destroy();

  /** Ends when the item is asked for: what comes of it is told by the player's events. */
  async initializeVideoPlayer(media: VideoMedia): Promise<Player> {
    const { player } = this;
    // Kept with the type for getResolvableSource, which reads both when the request is made.
    this.id = media.id;
    this.type = media.type;
    const userId = await this.getUser();
    // Attached before the load, so that its first events are heard.
    this.addVideoListeners(media.listenerProps);
    // Must precede createRequest, which sends the programme's limits only if it finds the 'lsr'
    // plug-in.
    await this.limitToProgramme(media);
    if (media.isLive) this.followGuide();
    player.getPluginByType(NuvraVcidPlugin)?.setContentId(media.id);
    const request = this.createRequest(media, userId);
    player.load(request).catch(() => {
      // The error event says it.
    });
    // Not awaited: the pictures arrive when they can, and loadBifs catches its own failures.
    this.loadBifs(media.thumbnailsPreview);
    return player;
  }

  private followGuide() {
    const config: EPGPluginConfiguration = {
      http: $http,
      url: `${API_URL_V4}/epg`,
      endingDistance: 5000,
      onError: () => {
        throw new Error('EPGPlugin is not available!');
      },
    };
    this.player.addPlugin(plugin({ name: 'epg', Plugin: EPGPlugin, config }));
  }

  /** Some tenants don't limit what is on air, but who chose a programme that is over must get it. */
  private async limitToProgramme({ endOfProgramme }: VideoMedia) {
    // An end that equals the present moment counts as over; with no end nothing is added.
    const isOver = endOfProgramme && endOfProgramme.getTime() <= Date.now();
    // Where the tenant's settings already brought 'lsr' in, a second one is not added.
    if (!isOver || this.player.getPluginByName('lsr')) return;
    const { LimitSeekableRangePlugin } = await import(
      '../plugins/seekable-range/LimitSeekableRangePlugin'
    );
    this.player.addPlugin(plugin({ name: 'lsr', Plugin: LimitSeekableRangePlugin }));
  }

  private createRequest(media: VideoMedia, userId?: string): MediaInfo {
    const { ads, hls, dash, logoOptions, startOfProgramme: start, endOfProgramme: end } = media;
    const data = removeProtectedData({
      video_id: String(media.id),
      video_title: media.title,
      video_stream_type: media.type === EContentType.LIVE ? 'live' : 'on-demand',
      viewer_user_id: userId,
      sub_property_id: media.realm,
      custom_1: media.correlationId,
      experiment_name: 'zarvi',
    });
    // Needs the plug-in and at least one bound. With a start alone, end goes along as undefined;
    // with neither, the field is left out of customData.
    const isLimited = this.player.getPluginByName('lsr') && (start || end);
    return {
      autoplay: AutoplayOptions.YES,
      source: this.getResolvableSource(
        { ads, hls, dash },
        media.sourcesRequestedAt,
        media.adsConfiguration,
      ),
      textTracks: (media.subtitles ?? []).map(({ lang, url }) => ({
        label: getLanguageNamePlayerFormat(lang),
        lang,
        src: url,
        kind: TextTrackKinds.SUBTITLES,
      })),
      customData: {
        mux: { data },
        ...(isLimited && { seekableRangeLimits: { start, end } }),
      },
      startFrom: this.getStart(media),
      ...(logoOptions && { metadata: { logo: logoOptions } }),
    };
  }

  private getStart({ startFrom, ads }: VideoMedia) {
    if (deviceFlags.isPlaystation4) return undefined;
    // A Date, for a live stream, or a missing start goes through unchanged; a number is content
    // time and is converted below.
    if (typeof startFrom !== 'number') return startFrom;
    // The stream isn't loaded yet at this point, so the plug-in is given the ads from the media
    // before content time is turned into stream time.
    this.player.findPlugin(isYospaceSsaiPlugin)?.setAds(ads);
    const { interceptor } = this.player.getServices();
    return interceptor.runInterceptors(InterceptorTypes.CONTENT_TIME_TO_STREAM_TIME, startFrom);
  }

  /** Takes along what the page knows of the streams; it is good for one load and a short while. */
  getResolvableSource(
    streams: Streams,
    sourcesRequestedAt = 0,
    adsConfiguration?: unknown,
  ): ResolvableSource {
    // The addresses expire 5000 milliseconds after they were asked for: requested at 1,000,000,
    // they end at 1,005,000. Without a request time the sum is 5000, a moment long past. The type
    // and id used here are those of the last initializeVideoPlayer, so that has to run first.
    const customData: SourceData = {
      isLive: this.type === EContentType.LIVE,
      resolvedData: {
        streamInfo: {
          value: { ...streams, metadata: { adsConfiguration } },
          allowedUses: 1,
          expiry: new Date(sourcesRequestedAt + SOURCE_LIFETIME),
        },
      },
    };
    return {
      sourceType: SourceTypes.RESOLVABLE,
      id: String(this.id),
      resolutionType: NUVRA_RESOLVABLE_SOURCE,
      customData,
    };
  }

  addVideoListeners(listeners: VideoListeners) {
    const { player } = this;
    const { interceptor } = player.getServices();
    // Returns the handler rather than calling it, so each event carries its own flag and name into
    // the breadcrumb.
    const showLoading = (isLoading: boolean, event: string) => () =>
      this.updateLoaderState(isLoading, event, listeners);

    player.on(EventTypes.WAITING, showLoading(true, 'onPlayerWaiting'));
    player.on(EventTypes.PLAYING, showLoading(false, 'onPlayerPlaying'));
    player.on(EventTypes.PAUSE, showLoading(false, 'onPlayerPause'));
    player.on(EventTypes.ENDED, () => listeners.onVideoEnded());
    player.on(EventTypes.READY, () => listeners.onReady());
    // Shared by the clock and by seeking, so both report stream and content time alike.
    const tellTime = (time: number) => {
      const { STREAM_TIME_TO_CONTENT_TIME } = InterceptorTypes;
      listeners.onTimeUpdate(time, interceptor.runInterceptors(STREAM_TIME_TO_CONTENT_TIME, time));
    };
    player.on(EventTypes.TIME_UPDATE, () => tellTime(player.getCurrentTime()));
    // A leap that fails was meant all the same: the next try begins there.
    player.on(EventTypes.SEEKING, (_, { seekingTo }) => tellTime(seekingTo));

    // Without the plug-in the two subscriptions are skipped, and the callbacks for breaks and
    // icons are never called.
    const ads = player.findPlugin(isYospaceSsaiPlugin);
    // An event without the field counts as the end of a break.
    ads?.on(YospaceSsaiEvents.IS_PLAYING_BREAK_CHANGED, (_, { isPlayingBreak = false }) =>
      listeners.setIsPlayingBreak(isPlayingBreak),
    );
    ads?.on(YospaceSsaiEvents.AD_START, (_, { advert }) => this.onAdStart(advert, listeners));
  }

  private onAdStart(advert: Advert, listeners: VideoListeners) {
    // An advert whose image can't be worked out is logged here, so the error doesn't travel back
    // into the plug-in's event dispatch.
    try {
      listeners.setIconClickFallbackImage(getWhyThisAdImage(advert));
    } catch (error) {
      console.warn('Failed to handle onAdStart', error);
    }
  }

  updateLoaderState(loading: boolean, eventName: string, listeners: VideoListeners) {
    addBreadcrumb({
      category: 'Tolvar',
      level: 'info',
      message: `Listeners: ${eventName} event setting loading spinner value to ${loading}.`,
    });
    listeners.setLoading(loading);
  }

  /** The pictures of the timeline; the video plays without them. */
  async loadBifs(url?: string): Promise<void> {
    if (!url) return;
    try {
      // The plug-in is there if configure was given a thumbnails address, so the item's address
      // has to go to both calls.
      const plugin = this.player.findPlugin(isBifPlugin);
      if (!plugin) throw new Error('BifPlugin is not available!');
      const answer = await fetch(url);
      // Throws the response itself, so the warning below shows its status.
      if (!answer.ok) throw answer;
      plugin.loadBif(await answer.arrayBuffer());
    } catch (error) {
      console.warn('Failed to process BIF', error);
    }
  }
}
