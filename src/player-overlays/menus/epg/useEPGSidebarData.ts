import { useEffect, useState } from 'react';
import { useDispatch } from 'react-redux';
import type { Id } from '../../../data/content/types';
import { EPGActions } from '../../../data/guide/epgActions';
import {
  ExternalEPGActions,
  ExternalEPGTabs,
  getFromToTs,
  mapChannelEPGProgrammeToProgramme,
} from '../../../data/guide/externalEpg';
import type { ExternalEPGItem } from '../../../data/guide/types';
import { useStore } from '../../../store/useStore';

const HORIZON_IN_MS = 259_200_000;
const SECOND = 1000;

type Source = { channelId?: Id; epgId?: Id };
type Window = { fromTs: number; toTs: number };

function getWindow(tab: ExternalEPGTabs, now = Date.now()): Window {
  const { fromTs, toTs } = getFromToTs(tab);
  return { fromTs, toTs: Math.min(toTs, now + HORIZON_IN_MS) };
}

/** An answer may belong to a tab that was left meanwhile: what touches the day is shown, no more. */
export const getProgrammesOf = (entries: readonly ExternalEPGItem[], { fromTs, toTs }: Window) =>
  entries.filter(
    ({ startTime, duration }) => startTime + (duration ?? 0) > fromTs && startTime < toTs,
  );

/** The programmes of one day, of the channel itself or of a table that stands apart from the guide. */
export function useEPGSidebarData({ channelId, epgId }: Source) {
  const dispatch = useDispatch();
  const [selectedMenuItem, setSelectedMenuItem] = useState<ExternalEPGTabs>(ExternalEPGTabs.TODAY);
  const [window, setWindow] = useState(() => getWindow(selectedMenuItem));
  const epg = useStore((state) => state.epg);
  const externalEPG = useStore((state) => state.externalEPG);

  useEffect(() => {
    const next = getWindow(selectedMenuItem);
    setWindow(next);
    const { fromTs, toTs } = next;
    if (channelId) {
      dispatch(EPGActions.fetchRequest({ from: fromTs, to: toTs, channel: channelId }));
    } else if (epgId) {
      dispatch(ExternalEPGActions.fetchRequest({ fromTs, toTs, epgId }));
    }
  }, [dispatch, channelId, epgId, selectedMenuItem]);

  const isFetching = channelId ? epg.isFetching : externalEPG.isFetching;
  const entries = channelId
    ? (epg.data[channelId]?.programmes ?? []).map((programme) => ({
        ...mapChannelEPGProgrammeToProgramme(programme),
        // As the guide and the player name it.
        title: programme.episode || programme.programme,
      }))
    : externalEPG.ids.flatMap((id) => {
        const entry = externalEPG.data[id];
        // These count in seconds.
        return entry ? { ...entry, duration: (entry.duration ?? 0) * SECOND } : [];
      });
  const programmes = isFetching ? [] : getProgrammesOf(entries, window);
  return { programmes, selectedMenuItem, setSelectedMenuItem, isFetching };
}
