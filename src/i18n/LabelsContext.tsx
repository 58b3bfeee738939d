/*
 * Shares the active locale and its labels; without a provider, readers get no labels and a
 * do-nothing updater.
 */
import { createContext } from 'react';
import type { LabelTable } from './Translation';

type LabelsRecord = {
  activeLocale: string;
  labels: LabelTable;
  updateActiveLocale?: (locale: string) => void;
};

export const LabelsContext = createContext<LabelsRecord>({
  activeLocale: 'en_US',
  labels: {},
  updateActiveLocale: () => {},
});
