import { createContext, useContext } from 'react';
import { $realm } from '../../core/realm';
import type { RealmSettings } from '../../core/realm/types';

/** The tenant's settings as they were served. */
export const SettingsContext = createContext<RealmSettings | null>(null);

export const useRealmSettings = (): RealmSettings => useContext(SettingsContext) ?? $realm.dataRaw;
