import {
  createContext,
  type ReactNode,
  useCallback,
  useContext,
  useEffect,
  useMemo,
  useState,
} from 'react';
import { getLanguageHeaderKey } from '../core/http/appSteps';
import { Platform } from '../core/platform/Platform';
import { $storage } from '../core/storage';
import { loadLocale } from './loadLocale';
import { languageToLocaleString } from './locale';
import { type LabelTable, Translation } from './Translation';
import { $translation, translate } from './translationService';

type TranslationRecord = {
  translations: LabelTable;
  translate: typeof translate;
  changeLocale: (locale: string) => Promise<void>;
  /** The locale last switched to; empty until the first switch. */
  locale: string;
  isUpdatingLocale: boolean;
  setIsUpdatingLocale: (isUpdating: boolean) => void;
};

const TranslationContext = createContext<TranslationRecord>({
  translations: {},
  translate,
  changeLocale: async () => {},
  locale: '',
  isUpdatingLocale: false,
  setIsUpdatingLocale: () => {},
});

export const useTranslate = () => useContext(TranslationContext);

type ProviderProps = {
  /** The current label table. */
  value: LabelTable;
  /** The signed-in viewer's account language. */
  userLanguage?: string;
  children?: ReactNode;
};

export function TranslationContextProvider({ value, userLanguage, children }: ProviderProps) {
  const [locale, setLocale] = useState('');
  const [isUpdatingLocale, setIsUpdatingLocale] = useState(false);

  const changeLocale = useCallback(async (next: string) => {
    const before = Platform.locale();
    // At once: the labels, and the first page that is asked for meanwhile, come in this language.
    Platform.setLocale(next);
    try {
      await loadLocale(next);
      await $translation.fetch(getLanguageHeaderKey());
    } catch (error) {
      // The dates follow the texts.
      Platform.setLocale(before);
      await loadLocale(before);
      throw error;
    }
    await $storage.set(Translation.KEY_SELECTED_LOCALE, next);
    setLocale(next);
  }, []);

  useEffect(() => {
    if (!userLanguage) return;
    changeLocale(languageToLocaleString(userLanguage)).catch((error) =>
      console.warn('The account language could not be applied', error),
    );
  }, [userLanguage, changeLocale]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new function for each language, so that what draws texts draws again
  const translateNow = useCallback<typeof translate>((...args) => translate(...args), [locale]);

  const record = useMemo(
    () => ({
      translations: value,
      translate: translateNow,
      changeLocale,
      locale,
      isUpdatingLocale,
      setIsUpdatingLocale,
    }),
    [value, translateNow, changeLocale, locale, isUpdatingLocale],
  );
  return <TranslationContext.Provider value={record}>{children}</TranslationContext.Provider>;
}
