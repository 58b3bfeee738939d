import { createContext, useContext } from 'react';
import { $realm } from '.';
import type { RealmData } from './types';

/** The tenant's settings as the app reads them. */
export const RealmContext = createContext<RealmData>($realm.data);

export const useRealmData = (): RealmData => useContext(RealmContext);
