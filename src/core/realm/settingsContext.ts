import { createContext, useContext } from 'react';
import { $realm } from '.';
import type { RealmSettings } from './types';

/** The tenant's settings as they were served. */
export const SettingsContext = createContext<RealmSettings | null>(null);

export const useRealmSettings = (): RealmSettings => useContext(SettingsContext) ?? $realm.dataRaw;
