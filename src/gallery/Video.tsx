import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { NativeVideo } from '../device/video/NativeVideo';
import type { NativeVideoProps, NativeVideoSource } from '../device/video/types';
import builtInTranslations from '../i18n/builtInTranslations.json';
import { $translation } from '../i18n/translationService';
import { getPlayerLabels } from '../playback/native-player/playerLabels';
import { theme } from '../ui/theme/theme';

$translation.applyFallback(builtInTranslations);

const FILM = 1001;
const CHANNEL = 2001;

const fetchJson = async (address: string) => (await fetch(address)).json();

type Film = {
  item: { id: number; title: string };
  source: NativeVideoSource;
  related: { id: number; type: string }[];
};

/** "?item=channel" on the page's address shows a live channel instead of the film. */
async function fetchFilm(isLive: boolean): Promise<Film> {
  const path = isLive ? `event/${CHANNEL}` : `vod/${FILM}`;
  const item = await fetchJson(`/api/v2/${path}?includePlaybackDetails=URL`);
  const { hls, skipMarkers } = await fetchJson(item.playerUrlCallback);
  const [stream] = [hls].flat();
  const season = await fetchJson('/api/v4/playlist/300');
  return {
    item,
    related: season.videos ?? season.contentList ?? [],
    source: {
      id: String(item.id),
      uri: stream.url,
      live: isLive,
      selectedSubtitleTrack: 'en',
      preferredAudioTracks: ['en_US'],
      subtitles: stream.subtitles?.map(({ language, url }: Record<string, string>) => ({
        language,
        type: 'text/vtt',
        uri: url,
      })),
      skipMarkers: skipMarkers?.map((marker: Record<string, number>) => ({
        startTime: (marker.startTimeMs ?? 0) / 1000,
        stopTime: (marker.stopTimeMs ?? 0) / 1000,
        type: marker.skipMarkerType,
      })),
    },
  };
}

const EVENTS = [
  'onLoad',
  'onEnd',
  'onError',
  'onBuffer',
  'onReadyForDisplay',
  'onPlaybackRateChange',
  'onVideoAboutToEnd',
  'onAudioTrackChanged',
  'onSubtitleTrackChanged',
  'onFavouriteButtonClick',
  'onRelatedVideoClicked',
] as const;

/** The player on its own, with all its buttons, over a film of the sample service. */
export function Video() {
  const [film, setFilm] = useState<Film>();
  const [events, setEvents] = useState<string[]>([]);
  const [listeners] = useState(() =>
    Object.fromEntries(
      EVENTS.map((name) => [
        name,
        (event?: object) =>
          setEvents((before) => [...before, event ? `${name} ${JSON.stringify(event)}` : name]),
      ]),
    ),
  );

  useEffect(() => {
    const isLive = globalThis.location.search.includes('item=channel');
    fetchFilm(isLive).then(setFilm);
  }, []);

  if (!film) return null;
  const player: NativeVideoProps = {
    ...listeners,
    source: film.source,
    live: film.source.live,
    metadata: { title: film.item.title },
    buttons: { annotations: true, epg: true, favourite: true },
    relatedVideos: { items: film.related, headIndex: 0 },
    translations: getPlayerLabels(false),
    colorProgressBar: theme.PRIMARY_COLOR,
  };
  return (
    <View style={styles.screen} dataSet={{ events: events.join('\n') }} testID="video-page">
      <NativeVideo {...player} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { position: 'fixed' as 'absolute', top: 0, left: 0, right: 0, bottom: 0 },
});
