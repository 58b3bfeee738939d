import type { MediaInfo as DashTrack, MediaPlayerClass } from 'dashjs';
import {
  TextTrackController,
  type TextTrackControllerConfig,
} from '../../captions/TextTrackController';
import type { RawTextTrack } from '../../captions/TextTrackCueHelpers';
import { TextTrackModes } from '../../player/enums';
import type { TextTrack } from '../../player/types';
import { hasStream, readLabel } from './engine';
import { takeViewersSize } from './takeViewersSize';

type Config = TextTrackControllerConfig & { dash: MediaPlayerClass };

const isTtml = ({ codec = '' }: DashTrack) => /ttml|stpp/i.test(codec ?? '');

/** Captions of a DASH stream, which its engine loads and puts into the video element. */
export class DashTextTrackController extends TextTrackController {
  private readonly dash: MediaPlayerClass;
  private chosen?: TextTrack;

  constructor(config: Config) {
    super(config);
    this.dash = config.dash;
    this.dash.on('manifestLoaded', this.lendLayer);
    this.dash.on('allTextTracksAdded', this.handleTracksAdded);
    this.dash.on('captionRendered', this.handleCaption);
  }

  override reset() {
    this.chosen = undefined;
    super.reset();
  }

  override destroy() {
    this.dash.off('manifestLoaded', this.lendLayer);
    this.dash.off('allTextTracksAdded', this.handleTracksAdded);
    this.dash.off('captionRendered', this.handleCaption);
    super.destroy();
  }

  override setCurrentTextTrack(track?: TextTrack) {
    this.chosen = track;
    super.setCurrentTextTrack(track);
    // The engine takes away what it draws itself.
    if (!track && hasStream(this.dash)) this.dash.setTextTrack(-1);
  }

  /** TTML has a layout of its own, which the engine draws. */
  private lendLayer = () => {
    const layer = this.getEngineLayer();
    if (layer && this.dash.getTTMLRenderingDiv() !== layer) this.dash.attachTTMLRenderingDiv(layer);
  };

  private handleCaption = ({ captionDiv }: { captionDiv: HTMLDivElement }) =>
    takeViewersSize(captionDiv);

  /** The engine shows what it adds. Each period of a stream adds its own. */
  private handleTracksAdded = () => {
    if (!this.element) return;
    for (const track of this.element.textTracks) track.mode = TextTrackModes.DISABLED;
    if (this.chosen) super.setCurrentTextTrack(this.chosen);
  };

  /** The engine's own texts, in its order. */
  private getInfos(): DashTrack[] {
    const infos = hasStream(this.dash) ? this.dash.getTracksFor('text') : [];
    return infos.sort((one, other) => (one.index ?? 0) - (other.index ?? 0));
  }

  /** The engine labels its tracks with their ids, which may be missing, else with the language. */
  private findInfo({ label, language }: RawTextTrack): DashTrack | undefined {
    const infos = this.getInfos();
    return (
      infos.find(({ id, lang }) => String(id) === label && lang === language) ??
      infos.find(({ id }) => String(id) === label) ??
      infos.find(({ lang }) => lang === label)
    );
  }

  protected override activateTrack(track: RawTextTrack, list: RawTextTrack[]) {
    const info = list.includes(track) ? this.findInfo(track) : undefined;
    this.dash.setTextTrack(info ? this.getInfos().indexOf(info) : -1);
    for (const each of list) {
      each.mode = each === track ? TextTrackModes.SHOWING : TextTrackModes.DISABLED;
    }
  }

  /** An element keeps all tracks that an engine ever gave it. */
  protected override filterRawTrack(track: RawTextTrack, index: number, list: RawTextTrack[]) {
    const { kind, label, language } = track;
    const info = this.findInfo(track);
    const isDrawn = !!info && (!!this.getEngineLayer() || !isTtml(info));
    const isPresent = !!this.getTextTrackSrc(kind, label, language) || isDrawn;
    return isPresent && super.filterRawTrack(track, index, list);
  }

  protected override parseTextTrack(track: RawTextTrack): TextTrack {
    const info = this.findInfo(track);
    if (!info) return super.parseTextTrack(track);
    const language = info.lang || track.language;
    const label = readLabel(info.labels) || info.lang || track.label;
    return {
      kind: track.kind,
      label: this.localization.formatLanguageLabel('text', language, label),
      lang: this.localization.formatLanguageCode('text', language),
    };
  }
}
