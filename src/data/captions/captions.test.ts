/*
 * Checks the caption options on their way from the viewer's choice to the renderer's update, the
 * filling up of incomplete styles, and the saving of each choice through the real store and its
 * saga.
 */
import { expect, test, vi } from 'vitest';
import { configureStore } from '../../app/store/configureStore';
import { $storage } from '../../core/storage';
import {
  formatDisplaySettings,
  formatToCCDisplaySetting,
  getCurrentTabOptions,
  getFontStyles,
} from './captionStyleBuilders';
import {
  type CaptionDisplayOptions,
  type DisplaySettingFieldType,
  defaultDisplayOptions,
} from './closedCaptionDisplaySettings';
import { SubtitlesCustomisationActions as Actions } from './SubtitlesCustomisation';

/** The option of a field as the viewer finds it in its list. */
function pick(type: DisplaySettingFieldType, identifier: string) {
  // An unknown field gives no list at all and an unknown identifier finds nothing; both end in the
  // error below instead of a puzzling comparison later.
  const option = getCurrentTabOptions({ type })?.find((entry) => entry.identifier === identifier);
  if (!option) throw new Error(`${type} has no ${identifier}`);
  return option;
}

const red = pick('fontColor', 'closedCaptionColourRed');
const depressed = pick('characterEdgeStyle', 'closedCaptionEdgeDepressed');

/**
 * Each case holds its name, the style in force as far as it differs from the default, the field
 * and identifier chosen, and the part of the update that matters.
 */
const cases: [string, Partial<CaptionDisplayOptions>, [DisplaySettingFieldType, string], object][] =
  [
    [
      'a new opacity keeps the colour',
      { fontColor: red },
      ['fontOpacity', 'semi_opaque'],
      { fontColor: { type: 'fontOpacity', value: 'rgba(255,0,0,0.75)' } },
    ],
    [
      'a new edge colour keeps the edge',
      { characterEdgeStyle: depressed },
      ['characterEdgeColor', 'closedCaptionColourYellow'],
      {
        characterEdgeStyle: {
          identifier: 'closedCaptionEdgeDepressed',
          cssValue: 'rgba(255,255,0,1) 1px 1px, rgba(255,255,0,1) -1px -1px',
        },
      },
    ],
    [
      'no edge has no colour',
      {},
      ['characterEdgeStyle', 'closedCaptionNone'],
      { characterEdgeStyle: { cssValue: 'none' } },
    ],
    [
      'a font is a bare list of families',
      {},
      ['fontStyle', 'Small Capitals'],
      { fontFamily: '"ostrel-CC-SmallCapitals-font", "Marcellus SC", sans-serif' },
    ],
  ];

test.each(cases)('%s', (_name, style, [field, identifier], update) => {
  // The style is completed first, because the formatter reads the colour, opacity or edge that
  // belongs to the choice from it.
  const current = formatDisplaySettings(style);
  expect(formatToCCDisplaySetting(pick(field, identifier), current)).toMatchObject(update);
});

test('an incomplete style takes the rest from the default one, in its order', () => {
  // The cast lets in "other", a field no style has, which must not come through.
  const style = formatDisplaySettings({ windowColor: red, other: red } as never);
  // Comparing the keys as lists checks their order too.
  expect(Object.keys(style)).toEqual(Object.keys(defaultDisplayOptions));
  expect(getFontStyles(style)).toEqual({
    color: 'rgba(255,255,255,1)',
    fontSize: '3rem',
    fontFamily: 'sans-serif',
    textShadow: 'none',
  });
});

test('each choice is kept on the device with the rest of the style', async () => {
  const store = configureStore();
  // Before the first save there is no entry; the text "null" then parses to null, and the
  // comparison fails and is tried again.
  const stored = async () => JSON.parse((await $storage.get('subtitlesCustomisation')) ?? 'null');

  // Null changes no field but still causes a save, so the default style is written.
  store.dispatch(Actions.setSubtitlesCustomisation(null));
  await vi.waitFor(async () => expect(await stored()).toEqual(defaultDisplayOptions));
  store.dispatch(Actions.setSubtitlesCustomisation({ fontColor: red }));
  // The saga saves asynchronously, so the entry is polled until it shows the new colour.
  await vi.waitFor(async () =>
    expect(await stored()).toEqual({ ...defaultDisplayOptions, fontColor: red }),
  );
});
