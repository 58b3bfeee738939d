import type Hls from 'hls.js';
import type { SubtitleFile } from './types';

/**
 * The subtitles of one stream, from files beside it or from within. The browser reads and times
 * them; the player draws the lines itself, so that its controls never cover them.
 */
export class Subtitles {
  languages: string[] = [];
  onLines?: (lines: string[]) => void;
  #elements: HTMLTrackElement[] = [];
  #hls?: Hls;

  constructor(readonly video: HTMLVideoElement) {
    video.textTracks.addEventListener('addtrack', this.#listen);
  }

  offerFiles(files: readonly SubtitleFile[]) {
    this.#clear();
    this.languages = files.map(({ language }) => language);
    this.#elements = files.map(({ language, uri }) => {
      const element = document.createElement('track');
      element.kind = 'subtitles';
      element.srclang = language;
      element.src = uri;
      return element;
    });
    this.video.append(...this.#elements);
  }

  offerStream(hls: Hls) {
    this.#clear();
    this.#hls = hls;
    // Read and timed, but drawn by the player.
    hls.subtitleDisplay = false;
    this.languages = hls.subtitleTracks.map(({ lang }) => lang ?? '');
  }

  /** -1 for none. */
  choose(index: number) {
    if (this.#hls) this.#hls.subtitleTrack = index;
    this.#elements.forEach(({ track }, position) => {
      track.mode = position === index ? 'hidden' : 'disabled';
    });
    this.#tell();
  }

  destroy() {
    this.#clear();
    this.video.textTracks.removeEventListener('addtrack', this.#listen);
  }

  #clear() {
    for (const element of this.#elements) element.remove();
    this.#elements = [];
    this.#hls = undefined;
    this.languages = [];
    this.onLines?.([]);
  }

  #listen = ({ track }: TrackEvent) => track?.addEventListener('cuechange', this.#tell);

  #tell = () => {
    const lines: string[] = [];
    for (const { kind, mode, activeCues } of this.video.textTracks) {
      if (kind !== 'subtitles' || mode === 'disabled') continue;
      for (const cue of activeCues ?? []) {
        lines.push(...textOf(cue as VTTCue).split('\n'));
      }
    }
    this.onLines?.(lines.filter((line) => line.trim()));
  };
}

/** Without the marks for voices and fonts. */
const textOf = (cue: VTTCue) => cue.getCueAsHTML().textContent ?? '';
