import { type ComponentType, useState } from 'react';
import { AppRegistry, ScrollView, StyleSheet, Text, View } from 'react-native';
import { Provider } from 'react-redux';
import { Overlay } from '../app/overlays/Overlay';
import { DM } from '../app/startup/dependencyManager';
import { configureStore } from '../app/store/configureStore';
import { DependencyManager } from '../core/DependencyManager';
import { $realm } from '../core/realm';
import { SettingsContext } from '../core/realm/settingsContext';
import { FocusableElement } from '../focus/FocusableElement';
import { FocusContainer } from '../focus/FocusContainer';
import { FocusContextWrapper } from '../focus/FocusContext';
import builtInTranslations from '../i18n/builtInTranslations.json';
import { LabelsContext } from '../i18n/LabelsContext';
import { $translation } from '../i18n/translationService';
import { Styles } from '../theme/styles';
import { theme } from '../theme/theme';
import { OverlayContextWrapper } from '../ui/overlays/OverlayContext';

/** Every other file here shows one kind of component: the one it exports under its own name. */
const modules = import.meta.glob<Record<string, ComponentType>>(['./*.tsx', '!./entry.tsx']);
const names = Object.keys(modules).map((path) => path.replace(/^\.\/|\.tsx$/g, ''));

const asked = new URL(globalThis.location.href).searchParams.get('show');

function Menu({ onChoose }: { onChoose: (name: string) => void }) {
  return (
    <FocusContainer focusKey="MENU">
      <View style={styles.menu}>
        {names.map((name, index) => (
          <FocusableElement
            key={name}
            focusKey={`MENU-${name}`}
            forceFocus={index === 0 && !asked}
            onEnterPress={() => onChoose(name)}
            style={styles.entry}
          >
            {(focused) => <Text style={[styles.name, focused && styles.nameFocused]}>{name}</Text>}
          </FocusableElement>
        ))}
      </View>
    </FocusContainer>
  );
}

function Gallery() {
  const [name, setName] = useState(asked ?? names[0] ?? '');
  const [shown, setShown] = useState<{ name: string; Section: ComponentType }>();
  if (name !== shown?.name) {
    modules[`./${name}.tsx`]?.().then((module) => {
      const Section = module[name] ?? module.default;
      if (Section) setShown({ name, Section });
    });
  }
  return (
    <View style={styles.page}>
      <Menu onChoose={setName} />
      <ScrollView style={styles.section}>{shown && <shown.Section />}</ScrollView>
    </View>
  );
}

DependencyManager.init(DM);
const store = configureStore();
$translation.applyFallback(builtInTranslations);
/** A tenant with a choice of languages. */
const settings = {
  ...$realm.dataRaw,
  realmLanguages: ['en-US', 'fr-FR', 'de-DE', 'ar-AE', 'zh-CN'].map((locale) => {
    const [language = '', region = ''] = locale.split('-');
    return { language, region };
  }),
};
const words = { activeLocale: 'en_US', labels: $translation.labels };

const App = () => (
  <Provider store={store}>
    <SettingsContext.Provider value={settings}>
      <LabelsContext.Provider value={words}>
        <FocusContextWrapper>
          <OverlayContextWrapper>
            <Gallery />
            <Overlay />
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
  menu: { width: Styles.SIDEBAR_EXPANDED, padding: Styles.GUTTER },
  entry: { alignSelf: 'flex-start' },
  name: {
    color: theme.TEXT_COLOR,
    fontSize: Styles.FONT_SIZE_SMALL,
    // All names are in sight: what a layer over the page can't cover would stay in reach.
    paddingVertical: Styles.GUTTER_SMALLER,
    paddingHorizontal: Styles.GUTTER_SMALL,
    borderRadius: Styles.GUTTER_SMALL,
  },
  nameFocused: { color: theme.BLACK_COLOR, backgroundColor: theme.WHITE_COLOR },
  section: { flex: 1, padding: Styles.GUTTER },
});
