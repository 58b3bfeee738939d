/*
 * Runs one file with the format's variations through the parser and through the conversion to
 * milliseconds.
 */
import { expect, it } from 'vitest';
import { vttToJson, WebVTTParser } from './webVtt';

it('reads the cues of a file, with or without names, hours and notes', () => {
  // Each piece ends in a line break, so joining them makes the blank lines that part the blocks.
  const file = [
    '\uFEFFWEBVTT - Chapters\r\n00:00.000 --> 00:01.500\r\nTitle\r\n',
    'NOTE 00:01.000 --> is no cue\r\n',
    'STYLE\r\n::cue { color: red }\r\n',
    'intro\r\n00:00:01.500 --> 00:00:05.000 align:start\r\nFirst\r\nline\r\n',
    '01:30.000 --> 01:40.000\r\nSecond\r\n',
  ].join('\r\n');
  // The last cue starts at 1 min 30 s, which is 90 s or 90,000 ms.
  expect(vttToJson(file)).toEqual([
    { start: 0, part: ['Title'] },
    { start: 1500, part: ['First', 'line'] },
    { start: 90_000, part: ['Second'] },
  ]);
  const { styles, cues } = new WebVTTParser().parse(file);
  expect(styles).toEqual(['::cue { color: red }']);
  expect(cues[1]).toMatchObject({ endTime: 5, settings: { align: 'start' } });
  expect(() => vttToJson('<html>Not found</html>')).toThrow();
});
