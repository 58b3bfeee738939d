/*
 * Draws a card list, a filter panel and a sort panel from fixed descriptions, and prints the last
 * action they send. The page manager builds the three elements, and its action handler writes into
 * state instead of doing anything with the action. Which panel is open and what is filtered live
 * in this component and reach the elements through the components context. The two buttons at the
 * top open a panel, and closing goes through a context callback.
 */
import { useMemo, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { PageManager } from '../composed/engine/PageManager';
import type { ElementAction, ViewElement } from '../plenar/adapter';
import { Button } from '../plenar/components/Button/Button';
import { ComponentsContextProvider, type FilterState } from '../plenar/context/ComponentsContext';
import { ThemeProvider } from '../plenar/ThemeProvider';
import { useKitLook } from './useKitLook';

/**
 * Size 1 is the default; the title of the filter list passes 1.2.
 */
const textBlock = (text: string, size = 1) => ({
  $type: 'textBlock',
  attributes: { text },
  style: { size },
});

/**
 * The key is also the title, and each value is also its own label. Options repeat the key, so each
 * one tells which filter it belongs to.
 */
const filter = (filterKey: string, values: string[]) => ({
  $type: 'filter',
  attributes: {
    title: textBlock(filterKey),
    filterKey,
    options: values.map((value) => ({ filterKey, value, text: value })),
  },
});

const FILTERS: ViewElement = {
  $type: 'filterList',
  attributes: {
    title: textBlock('Filter', 1.2),
    filters: [
      filter('Kind', ['Film', 'Series', 'Live event']),
      filter('Genre', ['Drama', 'Nature', 'Food']),
    ],
    actions: {
      apply: { action: { type: 'apply' } },
      reset: { text: 'Clear', action: { type: 'reset' } },
    },
  },
};

const SORTS: ViewElement = {
  $type: 'sortList',
  attributes: {
    title: textBlock('Sort'),
    options: [
      { text: 'Newest first', field: 'date', direction: 'DESC', isActive: true },
      { text: 'Title', field: 'title', direction: 'ASC' },
    ],
    action: { type: 'sort' },
  },
};

/**
 * The id sets the picture, the title and the route: 1001 gives still/1001.jpg, "Video 1001" and
 * vod#1001.
 */
const card = (id: number, type: string, accessLevel: string) => ({
  $type: 'card',
  attributes: {
    type,
    header: [
      { $type: 'image', attributes: { source: `/images/original/still/${id}.jpg` } },
      { $type: 'imageOverlay', attributes: { accessLevel } },
    ],
    content: [textBlock(`Video ${id}`)],
    action: { type: 'route', data: { id: `vod#${id}` } },
  },
});

/**
 * Mixes two card types and two access levels, so the overlay on the picture can be compared.
 */
const CARDS: ViewElement = {
  $type: 'cardList',
  attributes: {
    type: 'grid',
    cards: [
      card(1001, 'vertical', 'GRANTED'),
      card(1002, 'vertical', 'GRANTED_ON_SIGN_IN'),
      card(1003, 'horizontal', 'GRANTED'),
    ],
    actions: { next: { text: 'More', action: { type: 'next' } } },
  },
};

export const PANELS = [CARDS, FILTERS, SORTS];

/** Cards, and the panels that narrow and order them. Below stands what was sent last. */
export function PlenarPanels() {
  const [filterState, setFilterState] = useState<FilterState>();
  // A single value for both panels, so opening one closes the other.
  const [panel, setPanel] = useState<'filter' | 'sort'>();
  const [sent, setSent] = useState<ElementAction>();
  // Keeps one manager for the life of the component. The handler is set before the manager is
  // first used to build, and the state setter never changes, so no dependency is needed.
  const manager = useMemo(() => {
    const page = new PageManager();
    page.handleAction = setSent;
    return page;
  }, []);
  // The flags are derived from the one panel value on each render, so they cannot both be true.
  const context = {
    filterState,
    setFilterState,
    shouldShowFilterPanel: panel === 'filter',
    shouldShowSortPanel: panel === 'sort',
    closePanels: () => setPanel(undefined),
  };
  return (
    <ThemeProvider theme={useKitLook()}>
      <ComponentsContextProvider value={context}>
        <View style={styles.buttons}>
          <Button text="Filter" onPress={() => setPanel('filter')} />
          <Button text="Sort" onPress={() => setPanel('sort')} />
        </View>
        {PANELS.map((element, index) => manager.build(element, { key: `elements[${index}]` }))}
        <Text style={styles.sent}>{JSON.stringify(sent)}</Text>
      </ComponentsContextProvider>
    </ThemeProvider>
  );
}

/**
 * Before the first action the sent value is undefined, JSON.stringify gives undefined, and the
 * text stays blank.
 */
const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: 20, marginBottom: 40 },
  sent: { color: 'white', fontSize: 24 },
});
