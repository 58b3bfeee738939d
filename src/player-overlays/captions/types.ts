import type { Controls } from '../../tolvar/container/controls';
import type { Player } from '../../tolvar/player/Player';
import type { AudioTrack, TextTrack, TextTrackDisplaySettings } from '../../tolvar/player/types';
import type { HostedPayload } from '../menus/HostedMenu';

/** A choice of languages, and what to do with it. */
export type TrackChoice<Track> = {
  setTrack: (track?: Track) => void;
  getActiveTrack: () => Track | undefined;
  tracks: Track[];
};

/** What the overlays of languages and of caption styles are opened with; each hands it on to the other. */
export type LanguagePayload = HostedPayload & {
  audio: TrackChoice<AudioTrack>;
  /** Its first entry, without a language, stands for none. */
  subtitles: TrackChoice<TextTrack> & { isTextTrackSelectionRestricted: boolean };
  closedCaption: {
    setDisplaySettings: Controls['updateHtmlTextTrackDisplaySettings'];
    activeDisplaySettings: TextTrackDisplaySettings;
    resetDisplaySettings: Controls['resetHtmlTextTrackDisplaySettings'];
  };
  overlayStyles: { backgroundColor: string };
  pauseVideo: () => void;
  playVideo: () => void;
  wasVideoPausedByUser: boolean;
  player?: Player;
};
