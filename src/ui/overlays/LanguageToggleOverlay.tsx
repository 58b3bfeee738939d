/*
 * Shows the realm's languages as a grid of buttons and switches the app to the one pressed.
 * `choose` marks the overlay as closing, which puts a loader in the list's place, then changes the
 * locale and hands `close` to the reset of the app. For a viewer who is logged in, the account's
 * preferences are written before the locale changes and put back if that change fails. A failure
 * on either path ends in the one catch of `choose`, which clears the flags, closes the overlay and
 * tells the viewer.
 */
import {
  NavigationContext,
  type NavigationProp,
  type ParamListBase,
} from '@react-navigation/native';
import { useMemo } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { localeId } from '../../core/localeId';
import { Platform } from '../../core/platform/Platform';
import { useRealmSettings } from '../../core/realm/settingsContext';
import type { RealmLanguage } from '../../core/realm/types';
import { $authentication } from '../../core/session';
import { AccountActions } from '../../data/user/account/actions';
import { AccountSelectors } from '../../data/user/account/selectors';
import type { AccountPreferences } from '../../data/user/account/types';
import { FocusContainer } from '../../focus/FocusContainer';
import { FocusKeys, TRAP_FOCUS_ALL_DIRECTIONS } from '../../focus/focusKeys';
import { spell } from '../../focus/textToSpeech';
import { TRANSLATION_LABELS } from '../../i18n/labelKeys';
import { languageToLocaleString } from '../../i18n/locale';
import { useTranslate } from '../../i18n/TranslationContext';
import { useLabels } from '../../i18n/useLabels';
import { CountryFlag } from '../../icons/CountryFlag';
import { useAppState } from '../../navigation/appState';
import { tell } from '../../navigation/tell';
import { getState } from '../../store';
import { em } from '../../theme/em';
import { Styles } from '../../theme/styles';
import { LANGUAGE_TOGGLE_OVERLAY_ID } from '../../theme/testIds';
import { theme } from '../../theme/theme';
import { BackgroundColor } from '../components/button/BaseButton';
import { Button } from '../components/button/Button';
import { Loader } from '../components/Loader';
import { Text } from '../components/Text';
import { useOverlay } from './OverlayContext';
import { useCloseOverlay } from './useCloseOverlay';

const SPEECH_IN_MS = 3000;
const LANGUAGE_OPTION_WIDTH = Styles.DEVICE_WIDTH / 10;
const FLAG_SIZE = em(3);
/**
 * An option takes its own width and a gutter on either side; what fits between the outer gutters
 * is rounded down. Were the device 1920 wide and the gutter 20, it would be 1880 / 232, so 8
 * columns.
 */
const COLUMNS = Math.floor(
  (Styles.DEVICE_WIDTH - 2 * Styles.GUTTER) / (LANGUAGE_OPTION_WIDTH + 2 * Styles.GUTTER),
);

/** The language in force comes first, and so has the focus. */
function orderLanguages(
  languages: readonly RealmLanguage[],
  { languageCode, region }: { languageCode: string; region?: string },
): RealmLanguage[] {
  // Language and region must both match: with 'en' and 'GB' in force, an 'en' entry without a
  // region is not the current one.
  const isCurrent = (entry: RealmLanguage) =>
    entry.language === languageCode && entry.region === region;
  // Filtering twice keeps the given order among the others: de, en, fr with en in force become en,
  // de, fr. If nothing matches, the list stays as it was and its first entry gets the focus.
  return [...languages.filter(isCurrent), ...languages.filter((entry) => !isCurrent(entry))];
}

type OptionProps = RealmLanguage & {
  forceFocus: boolean;
  onLanguageSelect: (locale: string) => void;
};

function LanguageToggleOption({ language, region, forceFocus, onLanguageSelect }: OptionProps) {
  // For speech only, while the button shows the language code in capitals. With 'pt' and 'BR' it
  // is the spelled language, a dash and the spelled region; without a region it is the language
  // alone.
  const label = `${spell(language)}${region ? `- ${spell(region)}` : ''}`;
  return (
    <Button
      text={language.toUpperCase()}
      focusKey={`${FocusKeys.LANGUAGE_TOGGLE_OVERLAY_LANGUAGE_ICON}-${language}-${region}`}
      forceFocus={forceFocus}
      isFocusRestorable={false}
      accessibilityLabel={label}
      ttsOnPress
      ttsOnPressDelay={SPEECH_IN_MS}
      backgroundColor={BackgroundColor.TRANSPARENT}
      style={styles.option}
      onPress={() => onLanguageSelect(localeId(language, region))}
    >
      {region && <CountryFlag region={region} size={FLAG_SIZE} />}
    </Button>
  );
}

type Navigation = NavigationProp<ParamListBase>;

/** The tenant's languages to choose from; the app goes on with Home in the chosen one. */
export function LanguageToggleOverlay({ payload }: { payload: { navigation: Navigation } }) {
  const { navigation } = payload;
  const dispatch = useDispatch();
  const { realmLanguages } = useRealmSettings();
  const { changeLocale, setIsUpdatingLocale } = useTranslate();
  const { resetAppState } = useAppState();
  const { startClosingOverlay, isOverlayClosing } = useOverlay();
  const close = useCloseOverlay(navigation);
  const labels = useLabels([TRANSLATION_LABELS.SELECT_LANGUAGE]);
  // Fixed while the overlay is open, although the choice changes what is current.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the order of the moment it was opened
  const languages = useMemo(() => orderLanguages(realmLanguages, Platform.formattedLocale), []);

  /** Tells whether the account has taken them. */
  const keepForAccount = (languages: Partial<AccountPreferences>) =>
    new Promise<boolean>((resolve) => {
      // The promise settles when the callback is called, and takes the value given to it. Until
      // then `choose` waits and the loader stays.
      dispatch(AccountActions.updateUserPreferencesRequest({ ...languages, callback: resolve }));
    });

  /** The account comes first: its language is the next start's, and that is at once if texts turn round. */
  const changeForAccount = async (locale: string) => {
    // Read from the store at the moment of the choice, before the request below can change it:
    // these are the values to go back to.
    const { data } = AccountSelectors.getUserPreferencesState(getState());
    // An account without a language falls back to the platform's locale, whereas missing subtitle
    // and audio languages stay undefined.
    const { language = Platform.locale(), subTitleLanguage, audioLanguage } = data;
    const chosen = languageToLocaleString(locale);
    // Subtitles and audio follow the language of the texts, so all three get the same value and
    // all three have to be put back on failure.
    const isKept = await keepForAccount({
      language: chosen,
      subTitleLanguage: chosen,
      audioLanguage: chosen,
    });
    // Nothing has changed on the device yet, so there is nothing to put back. Throwing leads to
    // the catch in `choose`, the same as any other failure.
    if (!isKept) throw new Error('The account has not taken the language');
    try {
      await changeLocale(locale);
    } catch (error) {
      // Awaited, so that the viewer hears of the failure after the account has answered. Whatever
      // the answer is, the first error goes on to `choose`.
      await keepForAccount({ language, subTitleLanguage, audioLanguage });
      throw error;
    }
  };

  const choose = async (locale: string) => {
    // Comes before any waiting, so that the loader replaces the buttons and holds the focus while
    // the change is under way.
    startClosingOverlay(true);
    try {
      setIsUpdatingLocale(true);
      // Without a login there are no account preferences to keep, and the locale is changed
      // directly.
      await ($authentication.isLoggedIn ? changeForAccount : changeLocale)(locale);
      // `close` is handed over instead of being called here, which leaves the moment of closing to
      // the reset.
      resetAppState?.({
        navigation: navigation as Parameters<typeof resetAppState>[0]['navigation'],
        callbacks: { before: close },
      });
    } catch (error) {
      console.warn('The language could not be changed', error);
      setIsUpdatingLocale(false);
      // The flag is shared by all overlays, and `close` returns early if the back key has closed
      // this one already. Cleared here, it can't stay set for the next overlay.
      startClosingOverlay(false);
      close();
      tell({ translatedTitle: 'Failed to change language' });
    }
  };

  // Whatever is drawn below and reads the navigation from context gets the one from the payload,
  // the same that `close` uses for the back key.
  return (
    <NavigationContext.Provider value={navigation}>
      <View style={styles.screen}>
        <View style={styles.header}>
          <Text style={styles.title} testID={LANGUAGE_TOGGLE_OVERLAY_ID.TITLE}>
            {labels[TRANSLATION_LABELS.SELECT_LANGUAGE].value}
          </Text>
        </View>
        {isOverlayClosing ? (
          <Loader holdsFocus />
        ) : (
          <View {...TRAP_FOCUS_ALL_DIRECTIONS} style={styles.list}>
            <FocusContainer
              focusKey={FocusKeys.LANGUAGE_TOGGLE_OVERLAY_LANGUAGE_CONTAINER}
              isFocusBoundary
            >
              <FlatList
                data={languages}
                numColumns={COLUMNS}
                keyExtractor={({ language, region }) => `${language}-${region}`}
                columnWrapperStyle={styles.line}
                contentContainerStyle={styles.lines}
                renderItem={({ item, index }) => (
                  <LanguageToggleOption
                    {...item}
                    forceFocus={index === 0}
                    onLanguageSelect={choose}
                  />
                )}
              />
            </FocusContainer>
          </View>
        )}
      </View>
    </NavigationContext.Provider>
  );
}

const { DEVICE_HEIGHT, DEVICE_WIDTH, GUTTER, PADDING, PADDING_BIG } = Styles;

/**
 * The header's quarter and the list's three quarters add up to the height of the screen, so one
 * can't change without the other.
 */
const styles = StyleSheet.create({
  screen: { width: DEVICE_WIDTH, height: DEVICE_HEIGHT, paddingHorizontal: PADDING },
  header: { height: DEVICE_HEIGHT / 4, justifyContent: 'center' },
  title: {
    textAlign: 'center',
    color: theme.WHITE_COLOR,
    fontFamily: theme.PRIMARY_FONT,
    fontSize: Styles.FONT_SIZE_TITLE,
  },
  list: { height: (DEVICE_HEIGHT * 3) / 4, alignItems: 'center' },
  line: { justifyContent: 'center' },
  // Room for the focused one to grow.
  lines: { padding: Styles.GUTTER_SMALL },
  option: {
    flexDirection: 'column',
    gap: Styles.PADDING_SMALL,
    width: LANGUAGE_OPTION_WIDTH,
    height: 'auto',
    paddingVertical: PADDING_BIG,
    marginHorizontal: GUTTER,
  },
});
