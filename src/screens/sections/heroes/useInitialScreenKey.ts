import { useState } from 'react';
import { getActiveSceneId } from '../../../navigation/navigationService';

/** The key of the route that was in front when the caller was first drawn. */
export const useInitialScreenKey = (): string => useState(() => getActiveSceneId() ?? '')[0];
