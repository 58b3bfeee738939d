import {
  createContext,
  type ReactNode,
  useContext,
  useLayoutEffect,
  useMemo,
  useState,
} from 'react';
import type { ContentItem, Id } from '../../data/content/types';
import type { StreamInfo } from '../../data/playback/video/types';
import { AnnotationsContextProvider } from '../../playback/screen/contexts/AnnotationsContext';
import type { EpgProgramme } from '../../playback/session/liveProgramme';
import { TrackedStore, useTracked } from '../container/trackedStore';

/** The item that plays, with what only its playback answer carries. */
export type WebVideo = ContentItem & {
  /** Address of the file with the timeline's preview pictures. */
  thumbnailsPreview?: string;
  /** Caption files beside the stream. */
  subtitles?: { lang?: string; url: string }[];
  epgId?: string | null;
};

/** What is on air at the playing position, and near its end what follows. */
export type EpgState = { now: EpgProgramme | null; next?: EpgProgramme | null };

export type VideoContext = {
  /** Whole seconds of stream time: where playback is, or where the viewer is about to go. */
  targetTime: number | null;
  intendsToSeek: boolean;
  video: WebVideo | null;
  /** The controls are to be seen. */
  showOverlay: boolean;
  showPopupUi: boolean;
  /** 0 when there is no search. */
  searchSpeed: number;
  searchGoingForward: boolean;
  isLongPressSeeking: boolean;
  /** Addresses of the chapters' pictures and titles. */
  tracks: { thumbnails?: string; titles?: string };
  isPlaylist: boolean;
  /** Nearest first. */
  followingVods: ContentItem[];
  skipMarkers: NonNullable<StreamInfo['skipMarkers']>;
  epgState: EpgState | null;
  isTrailer: boolean;
  /** Without an id the first of those that follow. */
  loadNextVideo: (id?: Id) => unknown;
  loadPreviousVideo: () => unknown;
  /** With an id the page after that item; gives what was fetched. */
  getFollowingVods: (id?: Id) => Promise<ContentItem[]> | null;
  /** Plays another item in place, from its stored position or as usual. */
  playNewVideo: (isCustomStart?: boolean, id?: Id) => unknown;
  setTimelineSelection: (isSelected: boolean) => void;
  setShowPopupUi: (isShown: boolean) => void;
  togglePlayPause: () => void;
};

const nothing = () => null;

const DEFAULTS: VideoContext = {
  targetTime: null,
  intendsToSeek: false,
  video: null,
  showOverlay: false,
  showPopupUi: false,
  searchSpeed: 0,
  searchGoingForward: true,
  isLongPressSeeking: false,
  tracks: { thumbnails: '', titles: '' },
  isPlaylist: false,
  followingVods: [],
  skipMarkers: [],
  epgState: null,
  isTrailer: false,
  loadNextVideo: nothing,
  loadPreviousVideo: nothing,
  getFollowingVods: nothing,
  playNewVideo: nothing,
  setTimelineSelection: nothing,
  setShowPopupUi: nothing,
  togglePlayPause: nothing,
};

const VideoContextWeb = createContext(new TrackedStore(DEFAULTS));

/**
 * What the web player's screen offers to those drawn over its picture. They are drawn again when a
 * field changes that they read while they draw: take fields out at the top, and leave no rest.
 */
export const useVideoContext = () => useTracked(useContext(VideoContextWeb));

type Props = { value: VideoContext; children?: ReactNode };

/** The player makes a new record with each step of the clock, out of operations that stay the same. */
export function VideoContextWebProvider({ value, children }: Props) {
  const [store] = useState(() => new TrackedStore(value));
  useLayoutEffect(() => store.set(value), [store, value]);
  const { tracks, video } = value;
  const annotated = useMemo(() => ({ ...video, annotations: tracks }), [tracks, video]);
  return (
    <VideoContextWeb.Provider value={store}>
      <AnnotationsContextProvider data={annotated}>{children}</AnnotationsContextProvider>
    </VideoContextWeb.Provider>
  );
}
