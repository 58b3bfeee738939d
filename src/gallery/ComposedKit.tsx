/*
 * Renders one of the composed fixtures through a `PageManager` and the kit's theme, with buttons
 * that change the fixture or take a new copy of it. The address is read once, at load, and sets
 * language, direction and first fixture. Actions handed to the manager pass through a wrapped
 * `handleAction`, which adds them to the log and then lets the manager handle them. Its handlers
 * open the filter or sort panel by way of state that reaches the elements through the context.
 */
import { useMemo, useState } from 'react';
import { I18nManager, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { PageManager } from '../composed/engine/PageManager';
import type { LayoutProps } from '../composed/engine/types';
import { getPageAddress, openPage } from '../device/page';
import { Button } from '../plenar/components/Button/Button';
import { ComponentsContextProvider, type FilterState } from '../plenar/context/ComponentsContext';
import { ActionType } from '../plenar/elements';
import { ThemeProvider } from '../plenar/ThemeProvider';
import { composedFixtures } from './composedFixtures';
import { useKitLook } from './useKitLook';

const asked = new URL(getPageAddress()).searchParams;
const language = asked.get('lang') ?? 'en';

// The direction of a device holds from its next start on.
const direction = asked.get('dir');
// The comparison keeps the page from opening again at every start: `dir=rtl` does nothing once the
// device is right-to-left, and without `dir` the direction is left alone.
if (direction && (direction === 'rtl') !== I18nManager.isRTL) {
  I18nManager.forceRTL(direction === 'rtl');
  openPage(getPageAddress());
}

const Column = ({ zone }: LayoutProps) => <View style={styles.column}>{zone('A')}</View>;

type Panel = 'filter' | 'sort';

/**
 * A page that the service composed, as the kit alone draws it. The address chooses: fixture,
 * viewport, dir and lang. What the page asks for is written down below it.
 */
export function ComposedKit() {
  const [fixture, setFixture] = useState(asked.get('fixture') ?? 'texts');
  // Its value is shown nowhere. Going from 0 to 1 only makes the memo below clone the same fixture
  // into new objects.
  const [copy, setCopy] = useState(0);
  const [log, setLog] = useState<string[]>([]);
  // One value serves both panels, so opening one closes the other.
  const [panel, setPanel] = useState<Panel>();
  const [filterState, setFilterState] = useState<FilterState>();
  const { height } = useWindowDimensions();

  // Built once, so its closures are those of the first render: they may call state setters but
  // mustn't read state.
  const manager = useMemo(() => {
    const page = new PageManager(undefined, language);
    page.registerLayout({ name: 'kit', component: Column, zones: ['A'] });
    page.setHandlers({
      [ActionType.TOGGLE_FILTER]: () => setPanel('filter'),
      [ActionType.TOGGLE_SORT]: () => setPanel('sort'),
    });
    // Bound before the method is replaced; taken afterwards, `handle` would be the wrapper and
    // call itself without end.
    const handle = page.handleAction.bind(page);
    page.handleAction = (action) => {
      setLog((lines) => [...lines, JSON.stringify(action)]);
      return handle(action);
    };
    return page;
  }, []);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each copy is a view that was fetched anew
  const view = useMemo(
    () => ({ elements: structuredClone(composedFixtures[fixture]) }),
    [fixture, copy],
  );
  const context = {
    filterState,
    setFilterState,
    shouldShowFilterPanel: panel === 'filter',
    shouldShowSortPanel: panel === 'sort',
    closePanels: () => setPanel(undefined),
  };
  return (
    <ThemeProvider theme={useKitLook()}>
      <View style={styles.choice}>
        {Object.keys(composedFixtures).map((name) => (
          <Button
            key={name}
            text={name}
            type="secondary"
            isSmall
            isActive={name === fixture}
            onPress={() => setFixture(name)}
          />
        ))}
        <Button text="Fetch again" isSmall onPress={() => setCopy(copy + 1)} />
      </View>
      <ComponentsContextProvider value={context}>
        <View style={[styles.page, { height: height * PAGE_HEIGHT }]}>
          {manager.render('kit', view)}
        </View>
      </ComponentsContextProvider>
      <Text testID="kit-log" style={styles.log}>
        {log.join('\n')}
      </Text>
    </ThemeProvider>
  );
}

/**
 * Share of the window's height: 1080 gives a page of 864.
 */
const PAGE_HEIGHT = 0.8;

const styles = StyleSheet.create({
  choice: { flexDirection: 'row', gap: 20, marginBottom: 20 },
  // Panels slide over what is written below.
  page: { zIndex: 1 },
  column: { flex: 1, gap: 20 },
  log: { color: 'white', fontSize: 24 },
});
