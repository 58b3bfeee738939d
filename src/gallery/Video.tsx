/*
 * Fetches a film or a live channel and shows it in the native video player, with every event that
 * comes back kept as a line of text. Video picks the item from the page's address, fetchFilm
 * gathers the details, the stream and the related items into one object, and the player is
 * rendered only once that object is there. The event lines are put on the surrounding View, where
 * they can be read from outside. For a channel, a separately registered component is named as the
 * band at the bottom.
 */
import { useEffect, useState } from 'react';
import { AppRegistry, Modal, Pressable, StyleSheet, Text, View } from 'react-native';
import { $realm } from '../core/realm';
import { NativeVideo } from '../device/video/NativeVideo';
import type { NativeVideoProps, NativeVideoSource } from '../device/video/types';
import { getPlayerLabels } from '../playback/native-player/playerLabels';
import { Styles } from '../theme/styles';
import { theme } from '../theme/theme';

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
  // Three requests follow one another. The second needs the playerUrlCallback from the first; the
  // third, for the related items, is the same for film and channel.
  const path = isLive ? `event/${CHANNEL}` : `vod/${FILM}`;
  const item = await fetchJson(`/api/v2/${path}?includePlaybackDetails=URL`);
  const { hls, skipMarkers } = await fetchJson(item.playerUrlCallback);
  // Takes one stream or a list of them: a single object becomes [object], a list [a, b] stays as
  // it is, and the first is used either way.
  const [stream] = [hls].flat();
  const { followingVods } = await fetchJson('/api/v4/vod/1206/adjacent?size=8');
  return {
    item,
    related: followingVods,
    source: {
      id: String(item.id),
      uri: stream.url,
      live: isLive,
      plugins: isLive
        ? {
            bottom: {
              name: BAND,
              height: 300,
              initialProps: { componentId: BAND, type: 'bottom' },
            },
          }
        : {},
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

/**
 * The plugin's name and componentId in fetchFilm and the registration below share this key. It may
 * stand after fetchFilm because that function runs only when the whole module has loaded.
 */
const BAND = 'GALLERY_BAND';

/** Stands for the part of the app that live channels have at the bottom of the player. */
const Band = () => (
  <View style={styles.band}>
    {['One', 'Two', 'Three'].map((name) => (
      <Pressable key={name} style={styles.channel} dataSet={{ focusKey: `BAND-${name}` }}>
        <Text style={styles.channelName}>{name}</Text>
      </Pressable>
    ))}
  </View>
);
// Done as the module loads, so the name is known before a player can ask for the band.
AppRegistry.registerComponent(BAND, () => Band);

/**
 * Each name becomes both a prop of the player and the start of a line in the record, so it has to
 * be spelled as the prop is.
 */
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
  // Made once, by the initial function of useState, so the player gets the same callbacks on each
  // render although every event causes one. Adding through a function keeps events that arrive
  // close together. A line is the bare name, such as onEnd, or the name followed by its payload as
  // JSON.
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
  // The marker times were turned from milliseconds to seconds in fetchFilm, 5000 becoming 5, so
  // the source goes in here as it is.
  const player: NativeVideoProps = {
    ...listeners,
    source: film.source,
    live: film.source.live,
    metadata: { title: film.item.title },
    buttons: { annotations: true, epg: true, favourite: true },
    relatedVideos: { items: film.related, headIndex: 0 },
    translations: getPlayerLabels(false),
    colorProgressBar: theme.PRIMARY_COLOR,
    labelFontName: $realm.data.theme.fonts.primaryName,
  };
  return (
    <Modal>
      <View style={styles.screen} dataSet={{ events: events.join('\n') }} testID="video-page">
        <NativeVideo {...player} />
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  band: { flexDirection: 'row', padding: Styles.GUTTER_BIGGER },
  channel: {
    width: Styles.CARD_WIDTH,
    marginEnd: Styles.GUTTER,
    justifyContent: 'center',
    alignItems: 'center',
    backgroundColor: theme.DARK_GREY_COLOR,
  },
  channelName: { color: theme.TEXT_COLOR, fontSize: Styles.FONT_SIZE_BIG },
});
