import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { createItems } from '../../demo/catalogue/items';
import type { ItemType } from '../../demo/catalogue/types';
import { getBaseVideoCardProps } from '../app/services/appUtils/images';
import { PlaylistImageTypes } from '../data/content/enums';
import { transformBucketToVideoInfo } from '../data/content/transformers';
import type { ContentItem } from '../data/content/types';
import { FocusableElement } from '../focus/FocusableElement';
import { FocusContainer } from '../focus/FocusContainer';
import builtInTranslations from '../i18n/builtInTranslations.json';
import { LabelsContext } from '../i18n/LabelsContext';
import { $translation } from '../i18n/translationService';
import { LiveVideoCard } from '../ui/components/cards/LiveVideoCard';
import { PlaylistCard } from '../ui/components/cards/PlaylistCard';
import { SectionCard } from '../ui/components/cards/SectionCard';
import { VideoCard } from '../ui/components/cards/VideoCard';
import { Text } from '../ui/components/Text';
import { Styles } from '../ui/theme/styles';

$translation.applyFallback(builtInTranslations);

const startedAt = Date.now();
const catalogue = createItems(startedAt);

/** An item as a row hands it to its card. */
function take(type: ItemType, id: number, changes: Partial<ContentItem> = {}): ContentItem {
  const item = catalogue.item(type, id, { origin: '', now: startedAt });
  return transformBucketToVideoInfo({ ...(item as unknown as ContentItem), ...changes });
}

type Draw = (focused: boolean) => ReactNode;

const video =
  (data: ContentItem, options: Partial<Parameters<typeof VideoCard>[0]> = {}): Draw =>
  (focused) => (
    <VideoCard
      {...getBaseVideoCardProps(options.isPoster)}
      data={data}
      focused={focused}
      {...options}
    />
  );
const playlist =
  (data: ContentItem, options: Partial<Parameters<typeof PlaylistCard>[0]> = {}): Draw =>
  (focused) => <PlaylistCard data={data} focused={focused} {...options} />;

const ROWS: Record<string, Record<string, Draw>> = {
  Videos: {
    'Ultra HD': video(take('VOD', 1001)),
    'A quarter watched': video(take('VOD', 1002, { watchProgress: 900, duration: 3600 })),
    Locked: video(take('VOD', 1006)),
    'Granted on sign-in': video(take('VOD', 1007)),
    'Not available here': video(take('VOD', 1079)),
    Episode: video(take('VOD', 1411), { isDurationEnabled: false, showEpisodeNumber: true }),
    'Titles hidden, locked': video(take('VOD', 1006), { isMetadataHidden: true }),
    'No picture': video(
      take('VOD', 1003, { thumbnailUrl: '', coverUrl: '', titleUrl: '', posterUrl: '' }),
    ),
  },
  'Live events and seasons': {
    'On air': video(take('LIVE', 2001)),
    Upcoming: video(take('LIVE', 2021)),
    'Shown elsewhere': video(take('LIVE', 2022)),
    'Audio only': video(take('LIVE', 2023)),
    Season: video(take('VOD_SEASON', 71)),
    'Next episode tomorrow': video(take('VOD_SEASON', 850)),
  },
  Posters: {
    Poster: video(take('VOD', 1013), { isPoster: true }),
    'Poster, locked': video(take('VOD', 1006), { isPoster: true }),
    'Playlist as poster': playlist(take('PLAYLIST', 302), {
      isPoster: true,
      isMetadataHidden: true,
      playlistImageType: PlaylistImageTypes.POSTER,
    }),
  },
  'Playlists and series': {
    Playlist: playlist(take('PLAYLIST', 42)),
    'Title picture': playlist(take('PLAYLIST', 300), {
      playlistImageType: PlaylistImageTypes.TITLE,
    }),
    Series: playlist(take('VOD_SERIES', 7)),
    'Series to come': playlist(take('VOD_SERIES', 9)),
    Landscape: playlist(take('PLAYLIST', 304), {
      isPlaylistStyle: false,
      isPlaylistLandscape: true,
    }),
  },
  'Section links': {
    'With title': (focused) => <SectionCard data={take('SECTION_LINK', 901)} focused={focused} />,
    'Titles hidden': (focused) => (
      <SectionCard data={take('SECTION_LINK', 902)} focused={focused} isMetadataHidden />
    ),
  },
  'Channels in the player': {
    Channel: (focused) => (
      <LiveVideoCard {...getBaseVideoCardProps()} data={take('LIVE', 2002)} isFocused={focused} />
    ),
  },
};

/** Every card in every state it can be in, with the items of the sample service. */
export function Cards() {
  return (
    <LabelsContext.Provider value={{ activeLocale: 'en_US', labels: $translation.labels }}>
      {Object.entries(ROWS).map(([title, cards]) => (
        <FocusContainer key={title} focusKey={`CARDS-${title}`}>
          <Text subheading>{title}</Text>
          <View style={styles.row}>
            {Object.entries(cards).map(([name, draw]) => (
              <FocusableElement key={name} focusKey={`CARD-${name}`}>
                {(focused) => (
                  <View style={styles.card}>
                    {draw(focused)}
                    <Text applyReducedFontRatio>{name}</Text>
                  </View>
                )}
              </FocusableElement>
            ))}
          </View>
        </FocusContainer>
      ))}
    </LabelsContext.Provider>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', marginBottom: Styles.GUTTER },
  card: { marginEnd: Styles.GUTTER_SMALLER, marginBottom: Styles.GUTTER_SMALL },
});
