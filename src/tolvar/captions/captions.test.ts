// @vitest-environment happy-dom
import { BehaviorSubject } from 'rxjs';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { DEFAULT_CONFIG } from '../player/defaultConfig';
import { createLocalizationService } from '../player/localization';
import type { TextTrackDisplaySettings } from '../player/types';
import { findShifts } from './keepApart';
import { keepCueRules } from './keepCueRules';
import { TextTrackController } from './TextTrackController';
import { extractStyles, getCueMaxSize, getCuePosition } from './TextTrackCueHelpers';

/**
 * The scope that `WebVttStyleManager` builds for `playerId` 7, which the controller below is
 * given; the two must change together.
 */
const S = '.tolvar-vtt-style-7 .kq-text-track__wrapper';

it.each([
  ['::cue { color: yellow; }', `${S} > * { color: yellow !important; }`],
  ['::cue(b) { font-weight: bold }', `${S} b { font-weight: bold !important; }`],
  ['::cue(.loud) {\n  color: red;\n}', `${S} .loud { color: red !important; }`],
  ['::cue(b, body) { color: red; }', `${S} b, ${S} body { color: red !important; }`],
  // What would reach beyond the captions, or fetch something
  ['body { display: none; }', ''],
  ['::cue-region { color: red; }', ''],
  ['@import url("https://tv/all.css");\n::cue { color: red; }', ''],
  ['::cue { position: fixed; color: red; }', `${S} > * { color: red !important; }`],
  ['::cue { background: url(https://tv/a.png); }', ''],
  ['::cue { background: u\\72l(https://tv/a.png); }', ''],
  ['::cue { background: image-set("https://tv/a.png" 1x); }', ''],
  ['::cue([a=") { color: x"], body //**/* }\n::cue(b*/) { visibility: hidden; }', ''],
  [
    '::cue([lang="en"]) { font-family: "Arial"; }',
    `${S} [lang="en"] { font-family: "Arial" !important; }`,
  ],
  ['::cue { color: red; } } body { display: none; }', `${S} > * { color: red !important; }`],
])('of a caption file, %j holds for captions alone', (written, expected) => {
  expect(keepCueRules(extractStyles(written, S), S)).toBe(expected);
});

it('a long style sheet without a rule keeps no television busy', () => {
  const start = performance.now();
  // None of these has a closing brace, so no piece counts as a rule and the result is empty. In
  // the last text the first comment opening runs to the end and takes everything with it.
  for (const text of ['x', 'a ', '/*']) expect(keepCueRules(text.repeat(200_000), S)).toBe('');
  // Searched anew from each place it would take a minute.
  expect(performance.now() - start).toBeLessThan(5000);
});

// Columns are position, anchor, size and start. At 70, centred, the nearer edge is 30 away, so the
// size is 2 * 30 = 60 and the start 70 - 60 / 2 = 40. In the last row the start would be 120 and
// is clamped to 100.
it.each([
  [30, 'left', 70, 30],
  [30, 'right', 30, 0],
  [30, 'center', 60, 0],
  [70, 'center', 60, 40],
  [120, 'left', -20, 100],
])(
  'a cue at %i, anchored %s, has room for %i and begins at %i',
  (position, anchor, size, start) => {
    expect(getCueMaxSize(position, anchor)).toBe(size);
    expect(getCuePosition(position, anchor, size)).toBe(start);
  },
);

it('captions that show together cover none of each other, and keep their order', () => {
  // Boxes are full width unless a row gives its sides; 50 is the middle that parts upper from
  // lower ones.
  const toBox = ([top, bottom, left = 0, right = 100]: number[]) => ({ top, bottom, left, right });
  const shifts = (...boxes: number[][]) => findShifts(boxes.map(toBox) as never, 50);
  // Lower boxes are placed from the bottom up. The first stays at 90, the third moves from 85 to
  // 80 to clear it, and the second then goes from 80 to 70.
  expect(shifts([90, 100], [80, 90], [85, 95])).toEqual([0, -10, -5]);
  // Upper boxes are placed from the top down, and of two that are equal the earlier stays. The
  // third moves to 10, and the second, pushed past both, ends at 20 instead of 5.
  expect(shifts([0, 10], [5, 15], [0, 10])).toEqual([0, 15, 10]);
  // The same height, but side by side: without a shared width nothing has to move.
  expect(shifts([90, 100, 0, 40], [90, 100, 60, 100])).toEqual([0, 0]);
});

describe('on a platform that shows no text tracks', () => {
  // Served by the stubbed `fetch` under these paths. Both proper files have a cue showing at
  // second 3, but only the English one has a style block.
  const files: Record<string, string> = {
    '/en.vtt':
      'WEBVTT\n\nSTYLE\n::cue { color: yellow; }\n\n1\n00:02.000 --> 00:05.000 line:0\nDusk\nand lamps\n',
    '/ar.vtt': 'WEBVTT\r\n\r\n00:02.000 --> 01:00:05.000\r\nالغروب',
    '/broken.vtt': '<html>',
  };
  const log = { debug: vi.fn(), info: vi.fn(), warn: vi.fn(), error: vi.fn() };
  let asked: string[];
  let video: HTMLVideoElement;
  let screen: HTMLElement;
  let captions: TextTrackController;
  const displaySettings = new BehaviorSubject<TextTrackDisplaySettings>({});

  beforeEach(() => {
    asked = [];
    vi.stubGlobal('fetch', async (address: string) => {
      asked.push(address);
      return new Response(files[address], { status: files[address] ? 200 : 404 });
    });
    // Holds both words that `isXboxOne` looks for once it has lowered the case.
    vi.spyOn(navigator, 'userAgent', 'get').mockReturnValue('Xbox One; Edge/44');
    video = document.createElement('video');
    screen = document.createElement('div');
    screen.id = 'captions';
    // The controller gets its container as the id `captions`, so the element has to be in the
    // document first.
    document.body.append(screen);
    captions = new TextTrackController({
      createLogger: () => log,
      localizationService: createLocalizationService(() => DEFAULT_CONFIG.localization),
      elementSource: new BehaviorSubject<HTMLVideoElement | undefined>(video),
      enableWebVttStylesWithHtmlTextTracks: true,
      useHtmlTextTracks: false,
      textTrackContainer: 'captions',
      playerId: 7,
      displaySettings,
    });
  });

  afterEach(() => {
    captions.destroy();
    screen.remove();
    vi.restoreAllMocks();
    // `restoreAllMocks` doesn't undo stubbed globals, so `fetch` needs this call of its own.
    vi.unstubAllGlobals();
  });

  const offer = (...languages: string[]) => {
    for (const lang of languages) {
      captions.addTextTrack({ kind: 'subtitles', label: '', lang, src: `/${lang}.vtt` });
    }
  };
  const choose = (lang: string) =>
    captions.setCurrentTextTrack(captions.getTextTracks().find((track) => track.lang === lang));
  // Nothing plays here, so the time comes from a stubbed getter and the event is sent by hand.
  const moveTo = (time: number) => {
    vi.spyOn(video, 'currentTime', 'get').mockReturnValue(time);
    video.dispatchEvent(new Event('timeupdate'));
  };
  // Undefined means that there is no style element; an empty string means that there is one
  // without rules.
  const styles = () => document.getElementById('kq-vtt-styles')?.textContent;

  it('the page draws the chosen track, with the styles of its file and the viewer', async () => {
    const told = vi.fn();
    captions.onTextTrackChange.subscribe(({ currentTextTrack }) => told(currentTextTrack?.label));
    // English is offered twice, yet must be listed once. The labels are left empty, so the names
    // expected below are made from the languages.
    offer('en', 'ar', 'en');
    expect(captions.getTextTracks().map(({ label }) => label)).toEqual(['English', 'Arabic']);
    expect(captions.getCurrentTextTrack()).toBeUndefined();

    choose('en');
    moveTo(3);
    await vi.waitFor(() => expect(screen.textContent).toBe('Dusk\nand lamps'));
    expect(told).toHaveBeenLastCalledWith('English');
    expect(styles()).toBe(`${S} > * { color: yellow !important; }`);
    // The rule is of use only if its selector meets what was drawn: the one match is the text
    // inside the cue's wrapper.
    expect(document.querySelectorAll(`${S} > *`)).toHaveLength(1);

    displaySettings.next({ fontColor: { value: 'red' } });
    expect(screen.style.getPropertyValue('--kq-caption-color')).toBe('red');
    // White letters are read on bright pictures, too.
    expect(screen.style.getPropertyValue('--kq-caption-background')).toBe('rgba(0,0,0,0.75)');

    choose('ar');
    await vi.waitFor(() => expect(screen.textContent).toBe('الغروب'));
    // The Arabic file brings no styles, so the yellow must go while the element itself stays.
    expect(styles()).toBe('');
    captions.setCurrentTextTrack();
    expect(screen.textContent).toBe('');
    expect(told).toHaveBeenLastCalledWith(undefined);
  });

  it('another item begins without the tracks, lines and styles of the last one', async () => {
    offer('en');
    choose('en');
    moveTo(3);
    await vi.waitFor(() => expect(screen.textContent).toContain('Dusk'));
    captions.reset();
    expect(screen.textContent).toBe('');
    expect(captions.getTextTracks()).toEqual([]);
    expect(styles()).toBeUndefined();

    asked = [];
    // The stubbed time still stands at 3, so the line shows again without another `moveTo`.
    offer('en');
    choose('en');
    await vi.waitFor(() => expect(screen.textContent).toContain('Dusk'));
    await vi.waitFor(() => expect(styles()).toContain('yellow'));
  });

  // `broken` is answered with status 200 but holds no captions; `missing` has no entry in `files`
  // and gets a 404.
  it.each(['broken', 'missing'])('a file that is %s leaves the others', async (lang) => {
    offer(lang, 'ar');
    choose(lang);
    // Waiting for both errors makes sure that the failure has happened before the viewer turns to
    // the other track.
    await vi.waitFor(() => expect(log.error).toHaveBeenCalledTimes(2));
    choose('ar');
    moveTo(3);
    await vi.waitFor(() => expect(screen.textContent).toBe('الغروب'));
  });
});
