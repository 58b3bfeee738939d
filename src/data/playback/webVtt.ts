/** One cue of a WebVTT file: its start in milliseconds and its lines of text. */
export type Cue = { start: number; part: string[] };

const TIMING = /^(?:(\d+):)?(\d{2}):(\d{2})\.(\d{3})\s+-->/;

function toCue(block: string): Cue[] {
  const lines = block.split('\n');
  // The first line may be the cue's name.
  const index = lines.findIndex((line, position) => position < 2 && TIMING.test(line));
  const [, hours = '0', minutes, seconds, rest] = TIMING.exec(lines[index] ?? '') ?? [];
  if (!minutes) return [];
  const start = (Number(hours) * 3600 + Number(minutes) * 60 + Number(seconds)) * 1000;
  const part = lines.slice(index + 1).filter((line) => line.trim());
  return [{ start: start + Number(rest), part }];
}

/** The cues of a file in its order; a text that is no WebVTT throws. */
export function vttToJson(text: string): Cue[] {
  const body = text.replace(/^\uFEFF/, '').replace(/\r\n?/g, '\n');
  if (!body.startsWith('WEBVTT')) throw new Error('Not a WebVTT file');
  return body.split(/\n{2,}/).flatMap(toCue);
}
