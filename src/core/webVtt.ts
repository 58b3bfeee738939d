export type ParsedCue = {
  /** Seconds. */
  startTime: number;
  endTime: number;
  text: string;
  /** As written: `{ line: '85%', align: 'start' }`. */
  settings: Record<string, string>;
};

const TIME = String.raw`(?:(\d+):)?(\d{2}):(\d{2}\.\d{3})`;
const TIMING = new RegExp(String.raw`^\s*${TIME}\s+-->\s+${TIME}(.*)$`);

const toSeconds = (hours = '0', minutes = '0', seconds = '0') =>
  Number(hours) * 3600 + Number(minutes) * 60 + Number(seconds);

function parseCue(block: string): ParsedCue[] {
  const lines = block.split('\n');
  // The first line may be the cue's name.
  const index = lines.findIndex((line, position) => position < 2 && TIMING.test(line));
  const timing = TIMING.exec(lines[index] ?? '');
  if (!timing) return [];
  const settings = (timing[7] ?? '').trim().split(/\s+/).filter(Boolean);
  return [
    {
      startTime: toSeconds(timing[1], timing[2], timing[3]),
      endTime: toSeconds(timing[4], timing[5], timing[6]),
      text: lines.slice(index + 1).join('\n'),
      settings: Object.fromEntries(settings.map((setting) => setting.split(/:(.*)/).slice(0, 2))),
    },
  ];
}

/** Reads captions, chapters and the list of their pictures. */
export class WebVTTParser {
  /** The cues and style sheets in the file's order; a text that is no WebVTT throws. */
  parse(text: string): { styles: string[]; cues: ParsedCue[] } {
    const body = text
      .replace(/^\uFEFF/, '')
      .replace(/\r\n?/g, '\n')
      .trimEnd();
    if (!/^WEBVTT(\s|$)/.test(body)) throw new Error('Not a WebVTT file');
    // Some files begin with their first cue right below the heading.
    const blocks = body.split(/\n{2,}/);
    return {
      styles: blocks.flatMap((block) => /^STYLE[ \t]*\n([\s\S]*)/.exec(block)?.[1] ?? []),
      cues: blocks.flatMap(parseCue),
    };
  }
}

/** A cue by its start in milliseconds and its lines of text. */
export type Cue = { start: number; part: string[] };

export const vttToJson = (text: string): Cue[] =>
  new WebVTTParser().parse(text).cues.map((cue) => ({
    start: Math.round(cue.startTime * 1000),
    part: cue.text.split('\n').filter((line) => line.trim()),
  }));
