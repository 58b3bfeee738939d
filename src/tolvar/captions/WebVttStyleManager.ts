/*
 * Downloads the caption files of the offered tracks, rewrites their style blocks for one player's
 * container and puts those of the active track into a style element. A track change starts the
 * downloads without waiting for them. Whichever comes later, the choice of a track or the answer
 * for its file, brings in the rules. The rewritten selectors match only while the container
 * carries the scope class, so that class is checked again on every change.
 */
import type { Observable } from 'rxjs';
import { WebVTTParser } from '../../core/webVtt';
import { errorToString, getEl } from '../player/helpers';
import type { CreateLogger, Logger, TextTrack, TextTrackState } from '../player/types';
import { keepCueRules } from './keepCueRules';
import { extractStyles } from './TextTrackCueHelpers';

const STYLE_ELEMENT_ID = 'kq-vtt-styles';

type Config = {
  onTextTrackChange: Observable<TextTrackState>;
  onTextTrackContainerChange: Observable<HTMLElement | string>;
  playerId: number;
  textTrackContainer: HTMLElement | string;
  createLogger: CreateLogger;
};

type Entry = { track: TextTrack; styles: string[] };

/** Lets the rules in a caption file style the captions of one player, and nothing else. */
export class WebVttStyleManager {
  private readonly scopeClass: string;
  private readonly scopeSelector: string;
  private readonly logger: Logger;
  private readonly parser = new WebVTTParser();
  private entries: Entry[] = [];
  private styleElement?: HTMLStyleElement;
  private activeTrack?: TextTrack;
  private container?: HTMLElement;
  private detachListener?: () => void;

  constructor(private config: Config) {
    this.scopeClass = `tolvar-vtt-style-${config.playerId}`;
    this.scopeSelector = `.${this.scopeClass} .kq-text-track__wrapper`;
    this.logger = config.createLogger('WebVttStyleManager');
    this.scopeStyles();
    // Comes last, as a stream that emits at once runs the handlers right here, and they need the
    // scope names and the logger.
    this.attachListener();
  }

  destroy() {
    this.detachListener?.();
    this.styleElement?.remove();
    this.styleElement = undefined;
    // A download still under way then finds no entry, so it can't put a style element back after
    // this.
    this.entries = [];
    this.container?.classList.remove(this.scopeClass);
  }

  private attachListener() {
    const tracks = this.config.onTextTrackChange.subscribe(this.onTextTrackChange);
    const containers = this.config.onTextTrackContainerChange.subscribe(
      this.onTextTrackContainerChange,
    );
    this.detachListener = () => {
      tracks.unsubscribe();
      containers.unsubscribe();
    };
  }

  private onTextTrackChange = ({ textTracks, currentTextTrack }: TextTrackState) => {
    this.scopeStyles();
    for (const track of textTracks) this.generateStyles(track);
    if (currentTextTrack) {
      this.activeTrack = currentTextTrack;
      // A file still loading has an entry without styles, so this clears the previous track's
      // rules until the answer comes.
      this.enableStylesForTrack(currentTextTrack);
    } else if (this.styleElement) {
      this.activeTrack = undefined;
      this.styleElement.textContent = '';
    }
  };

  private onTextTrackContainerChange = (container: HTMLElement | string) => {
    this.container = getEl(container);
    this.scopeStyles();
  };

  private scopeStyles() {
    if (this.container?.classList.contains(this.scopeClass)) return;
    this.container ??= getEl(this.config.textTrackContainer);
    this.container?.classList.add(this.scopeClass);
  }

  /** Each file is asked for once. */
  private async generateStyles(track: TextTrack) {
    const { src, label, lang, kind } = track;
    if (!src || this.getStylesByTextTrack(track)) return;
    // Stored before the first `await`: another track change during the download finds the entry
    // and doesn't fetch again. After a failure it stays, empty, so the file isn't retried.
    this.entries.push({ track, styles: [] });
    try {
      const answer = await fetch(src);
      // `fetch` resolves for a 404 as well; without this the error page would be parsed as
      // captions.
      if (!answer.ok) throw new Error(`The server answered ${answer.status}`);
      const { styles } = this.parser.parse(await answer.text());
      this.setTrackStyles(track, styles.map(this.extractStyles));
      // The viewer may have switched during the download. Styles of a track that is no longer
      // active just wait in their entry.
      if (this.activeTrack && this.getTextTracksMatch(this.activeTrack, track)) {
        this.enableStylesForTrack(track);
      }
    } catch (error) {
      this.logger.error('Failed to download track', { label, lang, src, kind }, error);
    }
  }

  /**
   * Caught for each block, so that one bad block becomes an empty string and the file's other
   * blocks still count.
   */
  private extractStyles = (text: string) => {
    try {
      return keepCueRules(extractStyles(text, this.scopeSelector), this.scopeSelector);
    } catch (error) {
      this.logger.error(`Failed to extract styles from WebVTT. Error: ${errorToString(error)}`);
      return '';
    }
  };

  private enableStylesForTrack(track: TextTrack) {
    const entry = this.getStylesByTextTrack(track);
    if (entry) this.injectStyles(entry.styles.join('\n'));
  }

  private injectStyles(text: string) {
    if (!this.styleElement) {
      this.styleElement = document.createElement('style');
      this.styleElement.id = STYLE_ELEMENT_ID;
      document.head.append(this.styleElement);
    }
    this.styleElement.textContent = text;
  }

  private getStylesByTextTrack(track: TextTrack) {
    return this.entries.find((entry) => this.getTextTracksMatch(entry.track, track));
  }

  /**
   * The address plays no part: two tracks alike in kind, label and language share one entry, and
   * only the first one's file is fetched.
   */
  private getTextTracksMatch(track: TextTrack, other: TextTrack) {
    return track.kind === other.kind && track.label === other.label && track.lang === other.lang;
  }

  private setTrackStyles(track: TextTrack, styles: string[]) {
    const entry = this.getStylesByTextTrack(track);
    if (entry) entry.styles = styles;
  }
}
