/*
 * Starts a web page that shows the app's components one at a time, with a focusable menu beside
 * the chosen one. Importing the module is enough to run it: it sets up services, store and labels,
 * then registers and runs the app. The address may name the first component; after that the menu
 * passes a name to the gallery, which loads the matching module and draws its component. The
 * providers around the gallery give the components the store, settings, labels, focus, overlays
 * and keyboard they may read.
 */
import { type ComponentType, useState } from 'react';
import { AppRegistry, FlatList, ScrollView, StyleSheet } from 'react-native';
import { Provider } from 'react-redux';
import { Overlay } from '../app/overlays/Overlay';
import { appServices } from '../app/startup/appServices';
import { configureStore } from '../app/store/configureStore';
import { DependencyManager } from '../core/DependencyManager';
import { $realm } from '../core/realm';
import { SettingsContext } from '../core/realm/settingsContext';
import { FocusableElement } from '../focus/FocusableElement';
import { FocusContainer } from '../focus/FocusContainer';
import { FocusContextWrapper } from '../focus/FocusContext';
import { LayerGround } from '../focus/LayerGround';
import { useFocusScroll } from '../focus/useFocusScroll';
import builtInTranslations from '../i18n/builtInTranslations.json';
import { LabelsContext } from '../i18n/LabelsContext';
import { $translation } from '../i18n/translationService';
import { AppKeyboardOverlay } from '../keyboard/AppKeyboardOverlay';
import { CustomKeyboardContextProvider } from '../keyboard/contexts';
import { Styles } from '../theme/styles';
import { theme } from '../theme/theme';
import { Text } from '../ui/components/Text';
import { OverlayContextWrapper } from '../ui/overlays/OverlayContext';

/** Every other file here shows one kind of component: the one it exports under its own name. */
const modules = import.meta.glob<Record<string, ComponentType>>([
  './*.tsx',
  '!./entry.tsx',
  '!./Actions.tsx',
]);
/**
 * Strips the leading "./" and the ending, so "./Cards.tsx" becomes "Cards". The gallery puts both
 * back to find the loader, so the two must stay in step.
 */
const names = Object.keys(modules).map((path) => path.replace(/^\.\/|\.tsx$/g, ''));

/** What the page opens with when its address names nothing. */
const FIRST = 'Cards';
/**
 * Null when the address has no `show` parameter. It is read once, and menu choices do not write it
 * back.
 */
const asked = new URL(globalThis.location.href).searchParams.get('show');

/**
 * Only the entry for the default component asks for focus at the start, and only when the address
 * names nothing.
 */
function Menu({ onChoose }: { onChoose: (name: string) => void }) {
  const { listProps, getFocusHandler } = useFocusScroll<string>({
    dataLength: names.length,
    viewPosition: 0.5,
  });
  return (
    <FocusContainer focusKey="MENU">
      <FlatList
        {...listProps}
        data={names}
        keyExtractor={(name) => name}
        showsVerticalScrollIndicator={false}
        style={styles.menu}
        renderItem={({ item: name, index }) => (
          <FocusableElement
            focusKey={`MENU-${name}`}
            forceFocus={name === FIRST && !asked}
            onFocusChange={getFocusHandler(index)}
            onEnterPress={() => onChoose(name)}
            style={styles.entry}
          >
            {(focused) => <Text style={[styles.name, focused && styles.nameFocused]}>{name}</Text>}
          </FocusableElement>
        )}
      />
    </FocusContainer>
  );
}

function Gallery() {
  const [name, setName] = useState(asked ?? FIRST);
  // Name and component are stored together, so the comparison below tells whether the drawn
  // section is still the chosen one. The object also keeps React from calling the component as a
  // state updater.
  const [shown, setShown] = useState<{ name: string; Section: ComponentType }>();
  // The old section stays on screen until the new module arrives. Renders in between may call the
  // loader again, which yields the same module. If a slower, earlier choice arrives last, its name
  // does not match and the current one is requested again. A name without a module loads nothing.
  if (name !== shown?.name) {
    modules[`./${name}.tsx`]?.().then((module) => {
      // The export named like the file wins, then the default export; with neither, the state
      // stays as it was.
      const Section = module[name] ?? module.default;
      if (Section) setShown({ name, Section });
    });
  }
  return (
    <LayerGround style={styles.page}>
      <Menu onChoose={setName} />
      <ScrollView style={styles.section}>{shown && <shown.Section />}</ScrollView>
    </LayerGround>
  );
}

DependencyManager.init(appServices);
const store = configureStore();
// Must come before `words` is built, which reads the label table once.
$translation.applyFallback(builtInTranslations);
/** A tenant with a choice of languages. */
const settings = {
  ...$realm.dataRaw,
  realmLanguages: ['en-US', 'fr-FR', 'de-DE', 'ar-AE', 'zh-CN'].map((locale) => {
    // "en-US" becomes language "en" and region "US". The empty defaults satisfy the type checker,
    // as every locale listed has both parts.
    const [language = '', region = ''] = locale.split('-');
    return { language, region };
  }),
};
/**
 * Has no `updateActiveLocale`: a provider's value replaces the context default whole, so readers
 * find it undefined here.
 */
const words = { activeLocale: 'en_US', labels: $translation.labels };

const App = () => (
  <Provider store={store}>
    <SettingsContext.Provider value={settings}>
      <LabelsContext.Provider value={words}>
        <FocusContextWrapper>
          <OverlayContextWrapper>
            <CustomKeyboardContextProvider>
              <Gallery />
              <Overlay />
              <AppKeyboardOverlay />
            </CustomKeyboardContextProvider>
          </OverlayContextWrapper>
        </FocusContextWrapper>
      </LabelsContext.Provider>
    </SettingsContext.Provider>
  </Provider>
);

AppRegistry.registerComponent('gallery', () => App);
AppRegistry.runApplication('gallery', {});

const styles = StyleSheet.create({
  page: { flex: 1, flexDirection: 'row', backgroundColor: theme.BACKGROUND_COLOR },
  menu: { width: Styles.SIDEBAR_EXPANDED, flexGrow: 0, padding: Styles.GUTTER },
  entry: { alignSelf: 'flex-start' },
  name: {
    fontSize: Styles.FONT_SIZE_SMALL,
    paddingVertical: Styles.GUTTER_SMALLER,
    paddingHorizontal: Styles.GUTTER_SMALL,
    borderRadius: Styles.GUTTER_SMALL,
  },
  nameFocused: { color: theme.BLACK_COLOR, backgroundColor: theme.WHITE_COLOR },
  section: { flex: 1, padding: Styles.GUTTER },
});
