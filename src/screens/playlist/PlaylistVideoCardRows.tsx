/*
 * Shows a collection's videos as a focusable column that loads more through fetchNext. Entries
 * that are not videos are filtered out first, and the rest go to FlatListWebCompatible, which
 * draws a PlaylistVideoCard for each item it renders. Focus, paging and presses are left to that
 * list; this component supplies the data, the focus keys and the measures.
 */
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Platform } from '../../core/platform/Platform';
import { isContentVod } from '../../data/content/predicates';
import type { ContentItem } from '../../data/content/types';
import { FlatListWebCompatible } from '../../focus/FlatListWebCompatible';
import { FocusContainer } from '../../focus/FocusContainer';
import { FocusGuide } from '../../focus/FocusGuide';
import { FocusKeys } from '../../focus/focusKeys';
import { Styles } from '../../theme/styles';
import { PlaylistVideoCard } from './PlaylistVideoCard';

type Props = {
  playlistTitle: string;
  videos?: ContentItem[];
  /**
   * Speaks of the collection, not of the cards: if 20 entries arrive and 18 are videos, 18 cards
   * appear and there may still be more to fetch.
   */
  canPaginate: boolean;
  fetchNext: () => void;
  /**
   * Called with the item first; the function it returns is the one to run on the press.
   */
  onEnterPress: (item: ContentItem) => () => void;
};

const Header = () => <View style={styles.header} />;

/** Keeps the last card off the edge, which televisions cut off. */
const Footer = () => <View style={styles.footer} />;

/** The videos of a collection, one below the other. */
export function PlaylistVideoCardRows({
  playlistTitle,
  videos,
  canPaginate,
  fetchNext,
  onEnterPress,
}: Props) {
  // Whatever else stands in the collection has no card here, and nothing to focus.
  const shown = useMemo(() => videos?.filter(isContentVod), [videos]);
  // Draws nothing while the videos are unknown. An empty array passes this check and gives a list
  // with header and footer alone.
  if (!shown) return null;
  return (
    <FocusContainer focusKey={FocusKeys.PLAYLIST}>
      <FocusGuide autoFocus>
        <FlatListWebCompatible
          data={shown}
          renderItem={({ item, focused }) => <PlaylistVideoCard data={item} focused={focused} />}
          focusKeyItemType={FocusKeys.PLAYLIST_VIDEO_CARD}
          listTitle={playlistTitle}
          forceFocus
          disableZoom
          canPaginate={canPaginate}
          fetchNext={fetchNext}
          onEnterPress={onEnterPress}
          ListHeaderComponent={Header}
          ListFooterComponent={Footer}
          cardStyle={styles.card}
          style={styles.list}
          contentContainerStyle={styles.content}
        />
      </FocusGuide>
    </FocusContainer>
  );
}

const { DEVICE_HEIGHT, DEVICE_WIDTH, GUTTER, GUTTER_BIG } = Styles;

/**
 * On a screen 1080 high the header keeps 162 free above the first card and the footer 54 below the
 * last. The content's 0.52 on tvOS and 0.5 elsewhere match the hero's width in Playlist, so the
 * two columns fit side by side.
 */
const styles = StyleSheet.create({
  header: { height: DEVICE_HEIGHT * 0.15 },
  footer: { height: DEVICE_HEIGHT * 0.05 },
  list: { height: DEVICE_HEIGHT },
  content: { width: DEVICE_WIDTH * (Platform.isTVOS ? 0.52 : 0.5), alignItems: 'center' },
  card: { marginVertical: GUTTER / 2, marginHorizontal: GUTTER, paddingEnd: GUTTER_BIG },
});
