/*
 * Loads the chapters of the current item and shares them through a React context. The provider
 * fetches anew when titles or thumbnails change, and the cleanup empties the list first, so one
 * item's chapters don't linger under the next. Outside a provider, readers get an empty list.
 */
import { createContext, type ReactNode, useContext, useEffect, useMemo, useState } from 'react';
import { type ChapterCue, fetchChapters } from '../../../data/playback/annotations';
import type { StreamInfo } from '../../../data/playback/video/types';

type Annotations = { chapters: ChapterCue[] };

const NONE: Annotations = { chapters: [] };

export const AnnotationsContext = createContext(NONE);

export const useAnnotationsContext = () => useContext(AnnotationsContext);

type Props = { children: ReactNode; data?: Pick<StreamInfo, 'annotations'> | null };

/** Holds the chapters of the item on screen; a failed load is tried once more. */
export function AnnotationsContextProvider({ children, data }: Props) {
  const { titles, thumbnails } = data?.annotations ?? {};
  const [chapters, setChapters] = useState(NONE.chapters);

  useEffect(() => {
    let isCurrent = true;
    const load = () => fetchChapters({ titles, thumbnails });
    void (async () => {
      // Null or undefined counts as a failed load and leads to the second try, while an empty list
      // is an answer and isn't asked for again. The flag is checked after each wait, so a late
      // answer can't overwrite a newer item's chapters.
      const loaded = (await load()) ?? (isCurrent ? await load() : undefined);
      if (isCurrent && loaded?.length) setChapters(loaded);
    })();
    return () => {
      isCurrent = false;
      setChapters(NONE.chapters);
    };
  }, [titles, thumbnails]);

  const value = useMemo(() => ({ chapters }), [chapters]);
  return <AnnotationsContext.Provider value={value}>{children}</AnnotationsContext.Provider>;
}
