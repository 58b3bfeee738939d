/*
 * Draws a sheet of labelled, focusable cards in titled rows, from items that one request to the
 * content service brings. The answer becomes a map; `getRows` reads it through a `take` function
 * and gives draw functions by row title and card name, which the component keeps in state. Each
 * draw function waits for a focus flag, handed in by the focusable element around it, so a card
 * changes its look with focus while the request isn't repeated. Until the answer is in, the sheet
 * is empty.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AccessTypes, PlaylistImageTypes } from '../data/content/enums';
import { transformBucketToVideoInfo } from '../data/content/transformers';
import type { ContentItem } from '../data/content/types';
import { FocusableElement } from '../focus/FocusableElement';
import { FocusContainer } from '../focus/FocusContainer';
import { Styles } from '../theme/styles';
import { getBaseVideoCardProps } from '../ui/cardImages';
import { LiveVideoCard } from '../ui/components/cards/LiveVideoCard';
import { PlaylistCard } from '../ui/components/cards/PlaylistCard';
import { SectionCard } from '../ui/components/cards/SectionCard';
import { VideoCard } from '../ui/components/cards/VideoCard';
import { Text } from '../ui/components/Text';

/** The items of the sample service's Home, by type and id. */
async function fetchItems(): Promise<Map<string, ContentItem>> {
  const answer = await fetch('/api/v4/content/home?bpp=20&rpp=50');
  // The cast only tells the compiler the shape; nothing checks the answer at run time.
  const { buckets } = (await answer.json()) as { buckets: { contentList: ContentItem[] }[] };
  const items = buckets.flatMap(({ contentList }) => contentList);
  // The type is part of the key, so `VOD 7` and `VOD_SERIES 7` stay apart. An item that stands in
  // several buckets is kept once, as its last copy.
  return new Map(items.map((item) => [`${item.type} ${item.id}`, item]));
}

type Draw = (focused: boolean) => ReactNode;

/**
 * Binds item and options first and takes the focus flag later. `isPoster` works twice: it picks
 * the base props and, being among the options, reaches the card too. Options are spread last, so
 * they win over a base prop of the same name.
 */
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

/**
 * Looks an item up by its map key; the changes replace fields of it for this one card.
 */
type Take = (key: string, changes?: Partial<ContentItem>) => ContentItem;

/**
 * Titles and names are labels, React keys and parts of focus keys at once. A card's focus key
 * holds its name without the row, so a name has to be unique over all rows. In `A quarter
 * watched`, 900 of 3600 makes the quarter. Cards made by `video` or `playlist` take their item
 * once, when this runs; the section links and the channel take theirs at every draw.
 */
const getRows = (take: Take): Record<string, Record<string, Draw>> => ({
  Videos: {
    'Ultra HD': video(take('VOD 1001')),
    'A quarter watched': video(take('VOD 1002', { watchProgress: 900, duration: 3600 })),
    Locked: video(take('VOD 1006')),
    'Granted on sign-in': video(take('VOD 1007')),
    'Not available here': video(take('VOD 1012', { accessLevel: AccessTypes.GEOBLOCKED })),
    Episode: video(
      take('VOD 1014', { episodeInformation: { seasonNumber: 2, episodeNumber: 5 } }),
      { isDurationEnabled: false, showEpisodeNumber: true },
    ),
    'Titles hidden, locked': video(take('VOD 1006'), { isMetadataHidden: true }),
    'No picture': video(
      take('VOD 1003', { thumbnailUrl: '', coverUrl: '', titleUrl: '', posterUrl: '' }),
    ),
  },
  'Live events and seasons': {
    'On air': video(take('LIVE 2001')),
    Upcoming: video(take('LIVE 2030')),
    'Premiere to come': video(
      take('LIVE 2031', { premiereRelease: take('LIVE 2026').premiereRelease }),
    ),
    'Shown elsewhere': video(take('LIVE 2022')),
    'Audio only': video(take('LIVE 2023')),
    Season: video(take('VOD_SEASON 74')),
    'Next episode tomorrow': video(take('VOD_SEASON 850')),
  },
  Posters: {
    Poster: video(take('VOD 1013'), { isPoster: true }),
    'Poster, locked': video(take('VOD 1006'), { isPoster: true }),
    'Playlist as poster': playlist(take('PLAYLIST 306'), {
      isPoster: true,
      isMetadataHidden: true,
      playlistImageType: PlaylistImageTypes.POSTER,
    }),
  },
  'Playlists and series': {
    Playlist: playlist(take('PLAYLIST 42')),
    'Title picture': playlist(take('PLAYLIST 300'), {
      playlistImageType: PlaylistImageTypes.TITLE,
      isPlaylistStyle: false,
      isPlaylistLandscape: true,
    }),
    Series: playlist(take('VOD_SERIES 7')),
    'Series to come': playlist(take('VOD_SERIES 9')),
    Landscape: playlist(take('PLAYLIST 304'), {
      isPlaylistStyle: false,
      isPlaylistLandscape: true,
    }),
  },
  'Section links': {
    'With title': (focused) => <SectionCard data={take('SECTION_LINK 901')} focused={focused} />,
    'Titles hidden': (focused) => (
      <SectionCard data={take('SECTION_LINK 902')} focused={focused} isMetadataHidden />
    ),
  },
  'Channels in the player': {
    'On now': (focused) => (
      <LiveVideoCard {...getBaseVideoCardProps()} data={take('LIVE 2002')} isFocused={focused} />
    ),
  },
});

/** Every card in every state it can be in, with the items of the sample service. */
export function Cards() {
  const [rows, setRows] = useState<ReturnType<typeof getRows>>({});
  useEffect(() => {
    // `take` copies an item before it applies changes, so `VOD 1006`, which three cards use, is
    // the same for each of them.
    fetchItems().then((items) => {
      // As a row hands them to its cards.
      const take: Take = (key, changes) =>
        transformBucketToVideoInfo({ ...(items.get(key) as ContentItem), ...changes });
      setRows(getRows(take));
    });
  }, []);
  return (
    <>
      {Object.entries(rows).map(([title, cards]) => (
        <FocusContainer key={title} focusKey={`CARDS-${title}`}>
          <Text subheading>{title}</Text>
          <View style={styles.row}>
            {Object.entries(cards).map(([name, draw]) => (
              <FocusableElement key={name} focusKey={`CARD-${name}`} disableZoom>
                {(focused) => (
                  <View style={styles.card}>
                    {draw(focused)}
                    <Text applyReducedFontRatio style={styles.name}>
                      {name}
                    </Text>
                  </View>
                )}
              </FocusableElement>
            ))}
          </View>
        </FocusContainer>
      ))}
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', marginBottom: Styles.GUTTER },
  card: { padding: Styles.GUTTER_SMALL },
  name: { marginTop: Styles.GUTTER_SMALL },
});
