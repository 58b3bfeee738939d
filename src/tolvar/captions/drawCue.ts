import {
  getCueMaxSize,
  getCuePosition,
  isVttCue,
  mapCueAlignToJustifyContent,
  mapCueAlignToTextAlign,
} from './TextTrackCueHelpers';

export const TEXT_WRAPPER_CONTAINER_CLASSNAME = 'kq-text-track__wrapper-container';
export const TEXT_TRACK_TEXT_CLASSNAME = 'kq-text-track__text';

export type CueClassNames = {
  /** Whether the rules of the caption file are to reach the cue. */
  enableWebVttStylesWithHtmlTextTracks: boolean;
  htmlTextTrackTextTrackCueClassName?: string;
  htmlTextTrackVttCueClassName?: string;
};

/** As many lines of text as the picture is taken to have. */
const LINES = 16;
const ANCHORS: Record<string, string> = { 'line-left': 'left', 'line-right': 'right' };
const POSITIONS: Record<string, number> = { left: 0, right: 100 };

/** The side of a line on which it starts from a place, not from the edge of the screen. */
function place({ style }: HTMLElement, cue: VTTCue) {
  const textAlign = mapCueAlignToTextAlign(cue.align);
  const { positionAlign = 'auto' } = cue;
  const anchor = positionAlign === 'auto' ? textAlign : (ANCHORS[positionAlign] ?? positionAlign);
  const position = typeof cue.position === 'number' ? cue.position : (POSITIONS[anchor] ?? 50);
  const size = Math.min(cue.size, getCueMaxSize(position, anchor));
  const start = getCuePosition(position, anchor, size);
  style.textAlign = textAlign;
  style.alignSelf = textAlign === 'right' ? 'flex-end' : mapCueAlignToJustifyContent(cue.align);
  style.marginLeft = `${start}%`;
  style.marginRight = `${100 - start - size}%`;
  if (typeof cue.line !== 'number') return;
  const line = cue.line < 0 ? LINES + cue.line : cue.line;
  const height = cue.snapToLines ? (100 * line) / (LINES - 1) : cue.line;
  const share = `${Math.min(Math.max(height, 0), 100)}%`;
  // Its own height counts in, so that no cue leaves the picture.
  Object.assign(style, { position: 'absolute', top: share, transform: `translateY(-${share})` });
}

const joined = (...names: (string | false | undefined)[]) => names.filter(Boolean).join(' ');

/** A window, in it what the file's own rules may style, in it the text. */
export function drawCue(cue: TextTrackCue, classNames: CueClassNames): HTMLElement {
  const container = document.createElement('div');
  container.className = joined(
    TEXT_WRAPPER_CONTAINER_CLASSNAME,
    classNames.htmlTextTrackVttCueClassName,
  );
  const wrapper = document.createElement('div');
  if (classNames.enableWebVttStylesWithHtmlTextTracks) wrapper.className = 'kq-text-track__wrapper';
  const text = document.createElement('span');
  text.className = joined(TEXT_TRACK_TEXT_CLASSNAME, classNames.htmlTextTrackTextTrackCueClassName);
  if (isVttCue(cue)) {
    text.append(cue.getCueAsHTML());
    place(container, cue);
  } else {
    text.append((cue as { text?: string }).text ?? '');
  }
  wrapper.append(text);
  container.append(wrapper);
  return container;
}
