// @vitest-environment happy-dom
import { act } from 'react';
import { expect, it, vi } from 'vitest';
import type { Controls } from '../../../../tolvar/container/controls';
import { drawForTest } from '../../../../tolvar/container/drawForTest';
import type { PlayerState } from '../../../../tolvar/container/playerState';
import { ContainerForTest } from '../../../../tolvar/container/testing';
import { AUTO_LEVEL } from '../../../../tolvar/player/defaultConfig';
import { BandwidthUsage } from '../../../../tolvar/player/enums';
import type { TextTrackDisplaySettings } from '../../../../tolvar/player/types';
import type { TextTrackOption } from './enums';
import { Settings } from './Settings';
import type { SettingsOptions } from './SettingsContext';
import { CAPTION_STYLES } from './text-tracks/captionStyles';
import { isSettingsNode } from './utils';

/**
 * The bitrate follows from the height, so 360 gives 360000 and no two heights share a bitrate.
 */
const level = (id: number, height: number) => ({
  id,
  height,
  width: 0,
  bitrate: height * 1000,
  label: '',
});
const text = (label: string, lang: string) => ({ kind: 'subtitles', label, lang });
const ENGLISH = text('English', 'en');

/**
 * Has more than one of each kind of track and level, so that all four entries of the main list
 * appear. The automatic level must be among the levels, as data saver looks for it there.
 */
const FILM: Partial<PlayerState> = {
  audioTracks: [
    { id: 1, label: 'English', lang: 'en' },
    { id: 2, label: 'Deutsch', lang: 'de' },
  ],
  audioTrack: { id: 1, label: 'English', lang: 'en' },
  textTracks: [ENGLISH, text('Deutsch', 'de')],
  currentTextTrack: ENGLISH,
  useHtmlTextTracks: true,
  levels: [level(0, 360), level(1, 720), AUTO_LEVEL],
  queueItems: [],
};
/**
 * Both forms of an entry, bare and labelled.
 */
const SPEEDS = [0.5, { label: 'Normal', value: 1 }, 2];

/**
 * Draws the settings, opens them with a press on their button, and returns ways to read and drive
 * them. The controls are spies that change no state, so what depends on the player changes only
 * through `update`.
 */
function openSettings(state: Partial<PlayerState> = FILM, options: SettingsOptions = {}) {
  const controls: Record<string, ReturnType<typeof vi.fn>> = {};
  for (const name of [
    'setPlaybackRate',
    'setAudioTrack',
    'setTextTrack',
    'setLevel',
    'setCurrentBandwidthUsage',
    'updateHtmlTextTrackDisplaySettings',
    'resetHtmlTextTrackDisplaySettings',
    'toggleIsAutoplayQueueEnabled',
  ]) {
    controls[name] = vi.fn();
  }
  const keepOverlayActivated = vi.fn();
  // The defaults are the state and options of the first drawing, so `update(FILM)` without wishes
  // goes back to the first options. Wishes are spread last and can therefore replace `SPEEDS`.
  const getContent = (now = state, wishes = options) => (
    <ContainerForTest
      state={now}
      controls={controls as Partial<Controls>}
      overlayStates={{ keepOverlayActivated }}
    >
      <Settings playbackSpeeds={SPEEDS} {...wishes} />
      <button type="button" id="elsewhere" />
    </ContainerForTest>
  );
  const { page, draw, press, find } = drawForTest(getContent());
  press('.kq-settings > button');
  // A row that contains buttons is left out in favour of the buttons themselves: the quality
  // heading counts as "Quality" and "Simplified", not as one joined text. Rows of the main list
  // don't count while one of its entries is selected.
  const getRows = () =>
    [
      ...page.querySelectorAll<HTMLElement>('.kq-settings-menu li, .kq-settings-menu li button'),
    ].filter(
      (row) =>
        !row.querySelector('button') &&
        !row.closest('.kq-settings-menu--item-selected .kq-settings-menu__menu-items'),
    );
  return {
    controls,
    keepOverlayActivated,
    press,
    find,
    update: (now: Partial<PlayerState>, wishes?: SettingsOptions) => draw(getContent(now, wishes)),
    getTexts: () => getRows().map((row) => row.textContent),
    // The selector looks at the end of the class, which finds the tick's own element; a row has
    // one only while it is active.
    getTicked: () =>
      getRows().find((row) => row.querySelector('[class$="active-item"]'))?.textContent,
    choose: (...labels: string[]) => {
      for (const label of labels) {
        // The rows are read anew for each label, because the click before may have drawn another
        // page: "Deutsch" exists only once "Audio" has been pressed.
        const row = getRows().find(({ textContent }) => textContent === label);
        if (!row)
          throw new Error(`No "${label}" in ${getRows().map((shown) => shown.textContent)}`);
        // `act` lets React finish drawing before the next label is looked for.
        act(() => row.click());
      }
    },
    // Goes to whatever has the focus and bubbles, so that the handlers of the row and of the menu
    // around it both get it. `repeat` stands for a key held down.
    key: (key: string, repeat = false) =>
      act(() =>
        (document.activeElement ?? document.body).dispatchEvent(
          new KeyboardEvent('keydown', { key, repeat, bubbles: true, cancelable: true }),
        ),
      ),
  };
}

const ALL = ['Playback speed', 'Audio', 'Subtitles/CC', 'Quality'];

// Each row gives a name, changes laid over `FILM`, options, and the texts expected. An empty list
// of speeds takes the speed entry away, and so does casting.
it.each<[string, Partial<PlayerState>, SettingsOptions, string[]]>([
  ['a film', {}, {}, ALL],
  ['a queue', { queueItems: [{}, {}] as never }, {}, [...ALL, 'Autoplay next']],
  ['casting', { isCasting: true }, {}, ['Audio', 'Subtitles/CC']],
  ['one quality', { levels: FILM.levels?.slice(1) }, {}, ALL.slice(0, 3)],
  [
    'one restricted caption track',
    { textTracks: [ENGLISH], isTextTrackSelectionRestricted: true },
    {},
    ['Playback speed', 'Audio', 'Quality'],
  ],
  [
    'wishes',
    {},
    {
      hideAudioTracks: true,
      playbackSpeeds: [],
      qualityLevelsOptions: { hideQualityLevels: true },
    },
    ['Subtitles/CC', 'Quality'],
  ],
])('the main list of %s', (_, state, options, texts) => {
  expect(openSettings({ ...FILM, ...state }, options).getTexts()).toEqual(texts);
});

it('entries come and go with the player; some wishes count from the first showing on', () => {
  const settings = openSettings();
  settings.update({ ...FILM, isCasting: true });
  expect(settings.getTexts()).not.toContain('Playback speed');
  settings.update(FILM);
  // Comes after the first showing, so neither wish counts: the speeds below are still the first
  // three, and the qualities have no bitrate.
  settings.update(FILM, { playbackSpeeds: [4], qualityLevelsOptions: { showBitrate: true } });
  settings.choose('Playback speed');
  expect(settings.getTexts()).toEqual(['Playback speed', '0.5', 'Normal', '2']);
  // `FILM` names no rate, so this tick rests on the rate of 1 in the container's own state.
  expect(settings.getTicked()).toBe('Normal');
  // The first label is now the heading of the page, which leads back to the main list where
  // "Quality" is.
  settings.choose('Playback speed', 'Quality');
  expect(settings.getTexts()).toEqual(['Quality', 'Simplified', '360p', '720p', 'Auto']);
});

// A level from the list comes with its variant, here 0, while data saver passes the automatic
// level alone. "Off" is a call with undefined.
it.each<[string[], string, unknown[]]>([
  [['Playback speed', '2'], 'setPlaybackRate', [2]],
  [['Audio', 'Deutsch'], 'setAudioTrack', [FILM.audioTracks?.[1]]],
  [['Subtitles/CC', 'Off'], 'setTextTrack', [undefined]],
  [['Quality', '720p'], 'setLevel', [FILM.levels?.[1], 0]],
  [['Quality', '720p'], 'setCurrentBandwidthUsage', [BandwidthUsage.AUTO]],
  [['Quality', 'Simplified', 'Data saver'], 'setLevel', [AUTO_LEVEL]],
])('%j does it and leads back, unless the caller wants to stay', (path, operation, values) => {
  const settings = openSettings();
  settings.choose(...path);
  expect(settings.controls[operation]).toHaveBeenCalledWith(...values);
  expect(settings.getTexts()).toEqual(ALL);

  const staying = openSettings(FILM, { collapseOnSelection: false });
  staying.choose(...path);
  // The page is still there if its last row can be found.
  expect(staying.getTexts()).toContain(path.at(-1));
});

it('captions: the tracks, behind them their look, behind that a page for each side of it', () => {
  const settings = openSettings();
  settings.choose('Subtitles/CC', 'Options', 'Font size');
  // Font size has no preset, so nothing is ticked until the viewer chooses.
  expect(settings.getTicked()).toBeUndefined();
  settings.choose('150%');
  expect(settings.controls.updateHtmlTextTrackDisplaySettings).toHaveBeenCalledWith({
    fontSize: { identifier: '150%', value: '1.5em' },
  });
  // The spy left the player's state as it was; the tick moves because the page keeps its own
  // selection.
  expect(settings.getTicked()).toBe('150%');
  // "Font size" is the heading and leads back to the options. "Reset" stays there, which is why
  // "Options" can be pressed next.
  settings.choose('Font size', 'Reset');
  expect(settings.controls.resetHtmlTextTrackDisplaySettings).toHaveBeenCalled();
  settings.choose('Options');
  expect(settings.getTicked()).toBe('English');
  // While casting, the button to the options is gone from the heading.
  settings.update({ ...FILM, isCasting: true });
  expect(settings.getTexts()).toEqual(['Subtitles/CC', 'Off', 'English', 'Deutsch']);
});

const yellow = { identifier: 'YELLOW', value: 'rgba(255, 255, 0, 0.5)', opacityLabel: '50%' };

// The columns are the option, the choice, the settings before it, the choice shown as present, and
// the change expected. Nothing is drawn here, as both functions work on plain values.
it.each<[TextTrackOption, string, TextTrackDisplaySettings, string | undefined, unknown]>([
  [
    'FONT_COLOR',
    'GREEN',
    {},
    undefined,
    { fontColor: { identifier: 'GREEN', value: 'rgba(0, 128, 0, 1)' } },
  ],
  [
    'FONT_COLOR',
    'GREEN',
    { fontColor: yellow },
    'YELLOW',
    { fontColor: { identifier: 'GREEN', value: 'rgba(0, 128, 0, 0.5)', opacityLabel: '50%' } },
  ],
  [
    'FONT_OPACITY',
    '25%',
    {},
    '100%',
    { fontColor: { identifier: 'WHITE', value: 'rgba(255, 255, 255, 0.25)', opacityLabel: '25%' } },
  ],
  [
    'WINDOW_OPACITY',
    '0%',
    {},
    '100%',
    { windowColor: { identifier: 'BLACK', value: 'rgba(0, 0, 0, 0)', opacityLabel: '0%' } },
  ],
  [
    'BACKGROUND_OPACITY',
    '100%',
    { backgroundColor: yellow },
    '50%',
    {
      backgroundColor: {
        identifier: 'YELLOW',
        value: 'rgba(255, 255, 0, 1)',
        opacityLabel: '100%',
      },
    },
  ],
  [
    'CHARACTER_EDGE_STYLE',
    'None',
    {},
    undefined,
    { characterEdgeStyle: { cssProperty: 'textShadow', cssValue: 'none', label: 'None' } },
  ],
])('caption style %s: %s', (option, choice, settings, before, change) => {
  expect(CAPTION_STYLES[option].getChoice(settings)).toBe(before);
  // `toEqual` passes over undefined fields, so the first row needn't mention the `opacityLabel`
  // that is there without a value.
  expect(CAPTION_STYLES[option].getChange(choice, settings)).toEqual(change);
});

it('is led by the keyboard, and gives the focus back', async () => {
  const settings = openSettings();
  const isOpen = () => !!settings.find('.kq-settings--open');
  expect(document.activeElement?.textContent).toBe('Playback speed');
  settings.key('ArrowDown');
  settings.key('Enter');
  // The first Enter opened the page and moved the focus to its heading. If the repeat counted as a
  // press, it would lead straight back out.
  settings.key('Enter', true);
  expect(document.activeElement?.textContent).toBe('Audio');
  settings.key('Enter');
  expect(document.activeElement?.textContent).toBe('Playback speed');
  settings.key('Escape');
  expect(isOpen()).toBe(false);
  expect(document.activeElement).toBe(settings.find('.kq-settings > button'));
  // One call on opening and one on closing; moving between pages makes none.
  expect(settings.keepOverlayActivated.mock.calls).toEqual([[true], [false, true]]);

  settings.press('.kq-settings > button');
  // Lets timers that are already due run between the press that opens the menu and those that
  // follow.
  await new Promise((resolve) => setTimeout(resolve));
  settings.press('.kq-settings-menu');
  expect(isOpen()).toBe(true);
  settings.press('#elsewhere');
  expect(isOpen()).toBe(false);
});

it('what lies deep inside the settings belongs to them, up to nine steps', () => {
  const outer = document.createElement('div');
  outer.className = 'kq-settings-menu';
  const chain = [outer];
  for (let depth = 1; depth <= 10; depth += 1) {
    chain.push((chain.at(-1) as HTMLElement).appendChild(document.createElement('div')));
  }
  // `chain[n]` lies n steps below the outer element, so nine steps still count and ten don't. Null
  // belongs to nothing.
  expect([chain[9], chain[10], null].map((element) => isSettingsNode(element))).toEqual([
    true,
    false,
    false,
  ]);
});
