/*
 * Shows the Home section as titled rows of cards that scroll sideways within a page that scrolls
 * down. Once mounted, the page registers the content sagas and asks for the section; the answer
 * comes back through the store, and a selector turns it into rows. Until then it draws whatever
 * rows the store already holds.
 */
import { useEffect } from 'react';
import { Image, ScrollView, StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { Provider, useSelector } from 'react-redux';
import { ContentActions } from '../data/content/actions';
import { ContentSection } from '../data/content/enums';
import { contentSagas } from '../data/content/sagas';
import { ContentSelectors } from '../data/content/selectors';
import type { ContentItem } from '../data/content/types';
import { memoiseLast } from '../data/core/memoiseLast';
import { DEFAULT_SECTION_LOAD_PROPS } from '../epg/data/epgSectionUtils';
import { getStore } from '../store';
import { injectGeneratorSaga } from '../store/injectors';
import type { RootState } from '../store/rootReducers';
import { Styles } from '../ui/theme/styles';
import { theme } from '../ui/theme/theme';

/**
 * useSelector re-renders when the result is a new reference, so rows are derived from the content
 * slice alone and changes elsewhere do not rebuild them. The cast hides that only this slice is
 * passed: a selector that read another would find undefined.
 */
const getRows = memoiseLast((content: RootState['content']) =>
  ContentSelectors.getSectionBucketsDenormalized({ content } as RootState, ContentSection.HOME),
);

/**
 * The picture falls back from thumbnail to cover only when the former is null or undefined.
 */
function Card({ item }: { item: ContentItem }) {
  return (
    <TouchableOpacity style={styles.card} tvParallaxProperties={{ enabled: true }}>
      <Image style={styles.picture} source={{ uri: item.thumbnailUrl ?? item.coverUrl ?? '' }} />
      <Text style={styles.title} numberOfLines={1}>
        {item.title}
      </Text>
    </TouchableOpacity>
  );
}

function Home() {
  const rows = useSelector((state: RootState) => getRows(state.content));
  useEffect(() => {
    // Must come before the dispatch: a saga does not see actions sent before it started, so the
    // request would go unanswered.
    injectGeneratorSaga('content', contentSagas);
    getStore()?.dispatch(
      ContentActions.fetchContentRequest({
        section: ContentSection.HOME,
        sectionProps: DEFAULT_SECTION_LOAD_PROPS,
      }),
    );
  }, []);
  // Card keys join type and id, so two items of different types that share the id 7 stay distinct
  // within a row.
  return (
    <ScrollView style={styles.page}>
      {rows.map((row) => (
        <View key={row.bucketId}>
          <Text style={styles.heading}>{row.rowTypeData?.title ?? row.name}</Text>
          <ScrollView horizontal>
            {row.contentList.map((item) => (
              <Card key={`${item.type}.${item.id}`} item={item} />
            ))}
          </ScrollView>
        </View>
      ))}
    </ScrollView>
  );
}

/** What the sample service's Home holds, row by row. */
export function FirstPage() {
  // Read during render without a subscription, so the store has to exist by then; its later
  // creation would not draw the page.
  const store = getStore();
  return (
    store && (
      <Provider store={store}>
        <Home />
      </Provider>
    )
  );
}

/**
 * marginEnd switches sides in right-to-left layouts, so the gap stays after the card.
 */
const styles = StyleSheet.create({
  page: { flex: 1, padding: Styles.GUTTER_LARGE, backgroundColor: theme.BACKGROUND_COLOR },
  heading: {
    color: theme.TITLE_COLOR,
    fontSize: Styles.FONT_SIZE_TITLE,
    marginVertical: Styles.GUTTER,
  },
  card: { width: Styles.CARD_WIDTH, marginEnd: Styles.GUTTER },
  picture: { width: Styles.CARD_WIDTH, height: Styles.CARD_HEIGHT, borderRadius: 8 },
  title: { color: theme.TITLE_COLOR, marginTop: Styles.GUTTER_SMALL },
});
