/*
 * Stacks the zones in a fixed order and scrolls by focus alone, since scrolling by hand is
 * switched off. Built elements pass through `takesRoom`, then `drawElement` wraps them for focus.
 * Layout events record where zones and elements stand, and a focus change names the pair to bring
 * to the top; both meet in the state of `useScroll`.
 */
import { type ComponentRef, useRef, useState } from 'react';
import { type LayoutChangeEvent, type ScrollView, View } from 'react-native';
import type { ViewElement } from '../../../data/content/view/types';
import { FocusContainer } from '../../../focus/FocusContainer';
import { FocusGuide } from '../../../focus/FocusGuide';
import { getActiveRoute } from '../../../navigation/navigationService';
import type { BuiltElement, LayoutProps } from '../../engine/types';
import { ScrollableView } from '../ScrollableView';
import { styles } from '../styles';

const HEAD_ZONE = 'A';
const CONTENT_ZONES = ['header', 'list', 'content'];

/** They lead focus through their cards themselves. */
const LISTS: readonly string[] = ['bucket', 'series'];

type Attributes = { items?: unknown[]; actions?: unknown };
type Drawn = NonNullable<BuiltElement>;

/**
 * A built element carries its source in the `data` prop, which is how the layout learns its type
 * and attributes.
 */
const getData = ({ props }: Drawn) => props.data as ViewElement;

/**
 * Drops what would leave an empty wrapper behind: null, elements hidden on TV, and buckets without
 * items. Other types stay even when their items are empty.
 */
function takesRoom(element: BuiltElement): element is Drawn {
  if (!element) return false;
  const { $type, attributes, style } = getData(element);
  const { items } = attributes as Attributes;
  if ((style?.tv as { display?: string } | undefined)?.display === 'none') return false;
  return $type !== 'bucket' || !!items?.length;
}

/** Keeps the element with focus at the top, also when the page comes back from behind another. */
function useScroll() {
  const scroller = useRef<ComponentRef<typeof ScrollView>>(null);
  // The initialiser runs once, so the map and the goal last as long as the component, and changing
  // them causes no render.
  const [operations] = useState(() => {
    const tops = new Map<string, number>();
    let goal: string[] = [];
    const scroll = () => {
      // Each top is relative to its parent, hence the sum: a zone at 600 and an element at 250
      // within it give 850. One not yet measured counts as 0.
      const y = goal.reduce((sum, key) => sum + (tops.get(key) ?? 0), 0);
      scroller.current?.scrollTo({ y, animated: false });
    };
    return {
      /** Takes the element's zone and the element itself. */
      scrollTo(...keys: string[]) {
        goal = keys;
        scroll();
      },
      keepTop:
        (key: string) =>
        ({ nativeEvent }: LayoutChangeEvent) => {
          const { width, y } = nativeEvent.layout;
          // Behind another page nothing has a size or a place, and what is known stays.
          if (!width) return;
          tops.set(key, y);
          // Content above may grow after focus has landed, so a new place for the goal scrolls
          // again.
          if (goal.includes(key)) scroll();
        },
    };
  });
  return { scroller, ...operations };
}

/** Details of one item: its hero at the top, below it what belongs to it. */
export function DefaultLayout({ zone }: LayoutProps) {
  // Read once, so the focus keys stay the same when another route becomes active.
  const [routeKey] = useState(() => getActiveRoute()?.key ?? '');
  const { scroller, scrollTo, keepTop } = useScroll();

  const drawElement = (element: Drawn, name: string) => {
    const { $type, attributes } = getData(element);
    const focusKey = `${routeKey}-ComposedPage-Zone-${name}-${element.key}`;
    // Text blocks take no focus and are not measured, so they are never a scroll goal.
    if ($type === 'textBlock') {
      return (
        <View key={element.key} style={[styles.zoneWrapper, styles.textBlockWrapper]}>
          {element}
        </View>
      );
    }
    const leadsPage = name === HEAD_ZONE && !(attributes as Attributes).actions;
    return (
      <View key={element.key} style={styles.zoneWrapper} onLayout={keepTop(focusKey)}>
        <FocusGuide autoFocus isEnabledForAndroid={!LISTS.includes($type)}>
          <FocusContainer
            focusKey={focusKey}
            shouldStealFocus={leadsPage}
            isFocusBoundary={leadsPage}
            onFocusChange={(hasFocus) => {
              // Losing focus leaves the goal alone, so later layout events still return to the
              // last focused element.
              if (hasFocus) scrollTo(name, focusKey);
            }}
          >
            {element}
          </FocusContainer>
        </FocusGuide>
      </View>
    );
  };
  // The zone is measured under its bare name, the same key that `scrollTo` receives first.
  const drawZone = (name: string) => (
    <View key={name} onLayout={keepTop(name)}>
      {zone(name)
        .filter(takesRoom)
        .map((element) => drawElement(element, name))}
    </View>
  );

  return (
    <ScrollableView
      key={routeKey}
      scrollRef={scroller}
      scrollEnabled={false}
      style={styles.container}
      contentContainerStyle={styles.defaultContainer}
    >
      <FocusContainer isFocusBoundary>
        {drawZone(HEAD_ZONE)}
        {CONTENT_ZONES.map(drawZone)}
        <View style={styles.sidebarZone}>{drawZone('sidebar')}</View>
      </FocusContainer>
    </ScrollableView>
  );
}
