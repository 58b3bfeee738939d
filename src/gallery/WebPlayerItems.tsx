/*
 * Opens one of four sample items in the real player service and shows beside the picture what the
 * player reports. Choosing an item changes the state, which runs the effect: it asks for the
 * video, builds a player, and destroys that player when the choice changes or the component
 * unmounts. Reports arrive by two paths: listeners add words to a growing list, while each time
 * update replaces a snapshot of ads, preview image and times. The buttons act on the player last
 * stored in state.
 */
import { useEffect, useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { Platform } from '../core/platform/Platform';
import { $realm } from '../core/realm';
import { EContentType } from '../data/content/enums';
import { getVideoStream, getVideos } from '../data/playback/playable';
import { formatTime } from '../device/formatTime';
import { getEnv, pubnubConfig } from '../live/config';
import { LOCAL_VIDEO_ID } from '../playback/helpers/playerConstants';
import { Styles } from '../theme/styles';
import { theme } from '../theme/theme';
import type { Player } from '../tolvar/player/Player';
import type { Logo } from '../tolvar/player/types';
import { updateEpgPlugin } from '../tolvar/plugins/epg/updateEpgPlugin';
import { type AdState, isAdPlugin, isBifPlugin } from '../tolvar/plugins/guards';
import { TolvarVideoPlayerConfiguration } from '../tolvar/screen/TolvarVideoPlayerConfiguration';
import { TolvarVideoPlayerService } from '../tolvar/screen/TolvarVideoPlayerService';
import { Actions } from './Actions';

/**
 * `minutesAgo` holds the start and the end of a programme, counted back from the moment of
 * opening, so the larger number comes first.
 */
type Item = { id: number; isLive?: boolean; minutesAgo?: [number, number] };

/** Items of the sample service. */
const ITEMS: Record<string, Item> = {
  Film: { id: 1001 },
  'With ads': { id: 1092 },
  Channel: { id: 2001, isLive: true },
  'Programme that is over': { id: 2001, isLive: true, minutesAgo: [3, 1] },
};

/** Makes a player for the item as the app's screen does. */
async function open({ id, isLive = false, minutesAgo }: Item, tell: (text: string) => void) {
  // The request takes a list, but a single id goes in and only the first answer is used; an empty
  // answer becomes an error that the component shows as text.
  const [video] = await getVideos([{ params: { eventId: id } }], isLive);
  if (!video) throw new Error('The service knows no such item');
  const { eventInfo: item, requestedAt, logoOptions } = video;
  const { hls, dash, ads } = getVideoStream(video, 'HLS');
  const service = new TolvarVideoPlayerService(new TolvarVideoPlayerConfiguration());
  // The service is configured before the player is made, and the same `ads` value goes into both
  // calls.
  await service.configure('viewer', undefined, item.thumbnailsPreview, { ads });
  // For [3, 1] opened at 12:00 this gives 11:57 and 11:59. Without `minutesAgo` the list is empty
  // and both bounds are undefined.
  const [startOfProgramme, endOfProgramme] = (minutesAgo ?? []).map(
    (minutes) => new Date(Date.now() - minutes * 60_000),
  );
  const player = await service.initializeVideoPlayer({
    ...{ id, isLive, hls, dash, ads, startOfProgramme, endOfProgramme },
    title: item.title,
    type: isLive ? EContentType.LIVE : EContentType.VOD,
    thumbnailsPreview: item.thumbnailsPreview,
    sourcesRequestedAt: requestedAt,
    adsConfiguration: item.adsConfiguration,
    logoOptions: logoOptions as Logo,
    correlationId: 'gallery',
    realm: 'zop.parvel',
    listenerProps: {
      // These callbacks turn player events into short words for the list. `onTimeUpdate` stays
      // empty because the component listens to the player's own `timeupdate` event instead.
      onVideoEnded: () => tell('ended'),
      onReady: () => tell('ready'),
      onTimeUpdate: () => {},
      setLoading: (isLoading) => tell(isLoading ? 'loading' : 'loaded'),
      setIsPlayingBreak: (isPlaying) => tell(isPlaying ? 'break' : 'film'),
      setIconClickFallbackImage: ({ altText }) => tell(`icon "${altText}"`),
    },
  });
  // This needs the finished player, so it comes last. It can tell of a programme before the caller
  // has received the player; the "then" part is left out when no next programme is given.
  updateEpgPlugin(
    player,
    ({ now, next }) => tell(`on: "${now?.title}"${next ? `, then "${next.title}"` : ''}`),
    Platform.locale(),
    item.programmingInfo,
    pubnubConfig.subscribeKey,
    $realm.data.name ?? '',
    getEnv(),
  );
  return player;
}

/**
 * Takes one snapshot for the readouts. A player without an ad or preview plugin gives undefined
 * for that part, and the component then leaves it blank.
 */
function describe(player: Player) {
  const { start, end } = player.getSeekableRange();
  const ads = player.findPlugin(isAdPlugin)?.getAdState();
  const content = player.getServices().interceptor.runInterceptors;
  // This is stream time; the preview lookup and the "content" figure use it only after conversion
  // to content time.
  const time = player.getCurrentTime();
  return {
    ads,
    picture: player.findPlugin(isBifPlugin)?.getImage(content('STREAM_TIME_TO_CONTENT_TIME', time)),
    time: `${formatTime(time)} of ${formatTime(start)} to ${formatTime(end)}, content ${formatTime(
      content('STREAM_TIME_TO_CONTENT_TIME', time),
    )}`,
  };
}

/**
 * The clip index counts from zero: index 0 with a count of 2 reads "Ad 1 of 2". Outside a break,
 * or while its status is absent, the text is "No ad".
 */
const describeAds = ({ isPlayingBreak, isBreakSkippable, breakStatus }: AdState) =>
  isPlayingBreak && breakStatus
    ? `Ad ${breakStatus.breakClipIndex + 1} of ${breakStatus.breakClipCount}, ${
        isBreakSkippable ? 'skippable' : `skippable in ${breakStatus.whenSkippable}`
      }`
    : 'No ad';

/** What the web player does with the service's own items: ads, previews, limits, the programme guide. */
export function WebPlayerItems() {
  const [name, setName] = useState('Film');
  const [player, setPlayer] = useState<Player>();
  const [told, setTold] = useState<string[]>([]);
  const [now, setNow] = useState<ReturnType<typeof describe>>();

  useEffect(() => {
    let isGone = false;
    // Appends through an updater function, since the player's callbacks outlive the render that
    // made them and would otherwise add to an old list.
    const tell = (text: string) => setTold((before) => [...before, text]);
    const opening = open(ITEMS[name] as Item, tell);
    opening
      .then((made) => {
        // Opening takes several awaits, so the choice may have changed meanwhile; a late player
        // must not replace the one for the current item.
        if (isGone) return;
        setPlayer(made);
        made.on('timeupdate', () => setNow(describe(made)));
        made.on('error', (_, { message }) => tell(message));
      })
      .catch((error) => tell(String(error)));
    return () => {
      isGone = true;
      setTold([]);
      // Waiting on the same promise also destroys a player that finishes opening after the cleanup
      // ran. The empty catch is enough because the chain above has already reported a failed
      // opening.
      opening.then((made) => made.destroy()).catch(() => {});
    };
  }, [name]);

  const actions: Record<string, () => void> = {
    '10 s back': () => player?.seekTo(player.getCurrentTime() - 10),
    'To the start': () => player?.seekTo(player.getSeekableRange().start),
    '10 s on': () => player?.seekTo(player.getCurrentTime() + 10),
    'Skip ad': () => player?.findPlugin(isAdPlugin)?.skipCurrentAd(),
  };
  // The items join the same row of buttons, so an item named like one of the actions above would
  // replace it.
  for (const item of Object.keys(ITEMS)) actions[item] = () => setName(item);

  // The `told` data attribute carries every word since the item was chosen, while the visible line
  // shows only the last twelve.
  return (
    <View testID="web-player-items" dataSet={{ told: told.join(' ') }}>
      <View nativeID={LOCAL_VIDEO_ID} style={styles.screen} />
      <Actions focusKey="WEB_PLAYER" rows={[actions]} />
      <Text style={styles.text}>{now?.time}</Text>
      <Text style={styles.text}>{now?.ads && describeAds(now.ads)}</Text>
      <Text style={styles.text}>{told.slice(-12).join(', ')}</Text>
      {now?.picture && <Image source={{ uri: now.picture }} style={styles.picture} />}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { width: '70%', aspectRatio: 16 / 9, backgroundColor: theme.BLACK_COLOR },
  text: { color: theme.TEXT_COLOR, fontSize: Styles.FONT_SIZE },
  picture: { width: 320, height: 180 },
});
