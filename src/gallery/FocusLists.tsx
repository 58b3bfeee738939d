/*
 * Shows a vertical list of 12 rows, each holding a horizontal list of 20 cards, inside one screen
 * container. The inner lists report presses and requests for more items to one array, which a test
 * reads through its control. `fetchNext` only notes that it was called, so no list ever grows.
 */
import { StyleSheet, Text, View } from 'react-native';
import { EContentType } from '../data/content/enums';
import type { ContentItem } from '../data/content/types';
import { registerTestControl } from '../device/testing';
import { FlatListWebCompatible } from '../focus/FlatListWebCompatible';
import { ScreenContainer } from '../focus/ScreenContainer';
import { ROUTE_NAMES } from '../navigation/routeConstants';
import { Styles } from '../theme/styles';
import { theme } from '../theme/theme';

/** What the lists have asked for. */
const reports: string[] = [];
// Hands out the array itself and empties nothing, so a test has to tell new reports from old ones.
registerTestControl('focusLists', { read: () => reports });

/**
 * Counts from 0: `itemsOf('card', 20)` gives `card0` to `card19`.
 */
const itemsOf = (name: string, count: number): ContentItem[] =>
  Array.from({ length: count }, (_, index) => ({
    id: `${name}${index}`,
    type: EContentType.VOD,
    title: `${name}${index}`,
  }));

const ROWS = itemsOf('row', 12);
const CARDS = itemsOf('card', 20);

/**
 * The rows share the same cards, so `press card4` doesn't say in which row; the row's title goes
 * to the list as `focusKeyItemType`. `forceFocus` compares by identity and would fail for a copy
 * of the first row.
 */
const Row = ({ row }: { row: ContentItem }) => (
  <View>
    <Text style={styles.name}>{row.title}</Text>
    <FlatListWebCompatible
      horizontal
      data={CARDS}
      focusKeyItemType={row.title}
      forceFocus={row === ROWS[0]}
      canPaginate
      fetchNext={() => reports.push(`next of ${row.title}`)}
      onEnterPress={({ title }) =>
        () =>
          reports.push(`press ${title}`)
        }
      renderItem={({ item, focused }) => (
        <View style={[styles.card, focused && styles.cardFocused]}>
          <Text style={styles.name}>{item.title}</Text>
        </View>
      )}
    />
  </View>
);

/** A screen whose list holds rows, each a list of its own. */
export const FocusLists = () => (
  <ScreenContainer screenName={ROUTE_NAMES.Home} hasSidebar>
    <FlatListWebCompatible
      data={ROWS}
      isVerticalParent
      shouldScroll
      renderItem={({ item }) => <Row row={item} />}
    />
  </ScreenContainer>
);

const styles = StyleSheet.create({
  name: { color: theme.TEXT_COLOR, fontSize: Styles.FONT_SIZE },
  card: {
    width: Styles.CARD_WIDTH / 2,
    height: Styles.CARD_HEIGHT / 2,
    margin: Styles.GUTTER_SMALL,
    backgroundColor: theme.DARK_GREY_COLOR,
  },
  cardFocused: { backgroundColor: theme.PRIMARY_COLOR },
});
